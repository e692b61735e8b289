namespace Engine.Animation;

/// <summary>
/// Keeps a standing foot where it touched down, whatever the game does with the body above it.
/// A foot that is left too far behind, as in a turn on the spot or after a stop, catches up with a small step.
/// </summary>
sealed class StandingFoot
{
    /// <summary>A foot that has stood for these seconds, these metres off its place, takes a step.</summary>
    const float RestingSeconds = .3f, Awkward = .1f;
    /// <summary>Metres that a foot is held back at most. Farther than Elsewhere, the body counts as put in another place.</summary>
    const float Longest = .3f, Elsewhere = .9f;
    const float StepSeconds = .2f, StepHeight = .06f;
    /// <summary>The lag with which a lifted foot comes back to its clip.</summary>
    const float ReturnSeconds = .06f;
    /// <summary>A foot that moves at this speed is carried so many metres above the grass, and gets there at this speed.</summary>
    const float SwingSpeed = 2, Clearance = .06f, RiseSpeed = 2.5f;

    Vector3 spot, slip, stepFrom, lastToes;
    float stoodSeconds, height;
    /// <summary>Metres a second at which the clips move it over the grass.</summary>
    float speed;
    /// <summary>How far its small step has come; 1 when it takes none.</summary>
    float stepPart = 1;

    public bool IsHeld { get; private set; }
    bool IsStepping => stepPart < 1;

    /// <summary>Returns how far the foot must be moved from where its clip has it. All places are in the world.</summary>
    public Vector3 Follow(Vector3 toes, bool stands, bool isUpright, StandingFoot other, float seconds)
    {
        if (seconds > 0) speed = ((toes - lastToes) with { Y = 0 }).Length() / seconds;
        lastToes = toes;
        var moved = Hold(toes, stands, other, seconds);
        // Clips that are mixed can lead a moving foot through the grass.
        var needed = isUpright && !IsHeld ? Clearance * Easing.Between(0, SwingSpeed, speed) : 0;
        height = Math.Clamp(needed, height - RiseSpeed * seconds, height + RiseSpeed * seconds);
        return moved with { Y = IsHeld ? 0 : Math.Max(moved.Y, height - toes.Y) };
    }

    Vector3 Hold(Vector3 toes, bool stands, StandingFoot other, float seconds)
    {
        if (IsStepping) return Step(seconds);
        if (!stands)
        {
            IsHeld = false;
            return slip *= 1 - Easing.Follow(seconds, ReturnSeconds);
        }
        if (!IsHeld) TouchDown(toes + slip);
        stoodSeconds += seconds;
        slip = (spot - toes) with { Y = 0 };
        var distance = slip.Length();
        if (distance > Elsewhere) slip = default;
        else if (distance > Longest) slip *= Longest / distance;
        spot = toes + slip;
        var mustStep = distance > Longest || distance > Awkward && stoodSeconds > RestingSeconds;
        // The step waits until the other foot stands, unless the body is being carried along quickly.
        if (mustStep && (other.IsHeld || speed > SwingSpeed)) BeginStep();
        return slip;
    }

    void TouchDown(Vector3 place)
    {
        IsHeld = true;
        spot = place;
        stoodSeconds = 0;
    }

    void BeginStep()
    {
        IsHeld = false;
        stepFrom = slip;
        stepPart = 0;
    }

    Vector3 Step(float seconds)
    {
        stepPart = Math.Min(1, stepPart + seconds / StepSeconds);
        slip = stepFrom * (1 - Easing.Smooth(stepPart));
        return slip + Vector3.UnitY * StepHeight * MathF.Sin(stepPart * MathF.PI);
    }
}
