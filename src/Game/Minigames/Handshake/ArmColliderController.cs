namespace Game.Minigames;

/// <summary>The player's arm in a negotiation: it goes with the finger, and slides back when that lets go.</summary>
public sealed class ArmColliderController : Component
{
    /// <summary>The middle part of the screen's height in which the finger moves the arm from end to end.</summary>
    const float FingerBand = 0.5371f;
    /// <summary>Units a second.</summary>
    const float resetSpeed = 700;

    /// <summary>How far below the fingertips the arm was taken.</summary>
    float m_touchDelta;
    Routine? resetArmCoroutine;

    /// <summary>0 at the player's edge of the table, 1 at the club's.</summary>
    public float Reach
    {
        get;
        private set
        {
            field = value;
            Object.LocalPosition = new(0, (0.5f - value) * Negotiator.MaxDistance, 0);
        }
    }

    /// <summary>It stays where it is, whatever the finger does.</summary>
    public bool IsFrozen { get; private set; }

    float ScreenHeight => Get<Widget>().Root!.Size.Height;
    float BandHeight => FingerBand * ScreenHeight;
    float screenLowerLimit => (ScreenHeight - BandHeight) / 2;
    float ArmOnBand => screenLowerLimit + Reach * BandHeight;

    protected override void Created()
    {
        var pointer = Get<Widget>().Pointer;
        pointer.DragStarted += drag =>
        {
            CancelReset();
            SetInitialY(ScreenHeight - drag.Start.Y);
        };
        pointer.Dragged += drag => MoveArm(ScreenHeight - drag.Place.Y);
        pointer.DragEnded += _ => ResetArmPosition();
    }

    public void Restore()
    {
        CancelReset();
        (Reach, IsFrozen) = (0, false);
    }

    public void Freeze()
    {
        CancelReset();
        IsFrozen = true;
    }

    /// <param name="y">From the screen's lower edge.</param>
    public void SetInitialY(float y) => m_touchDelta = ArmOnBand - y;

    /// <summary>A finger above the arm draws it up to itself.</summary>
    public void MoveArm(float y)
    {
        if (IsFrozen) return;
        var reach = (y + Math.Max(0, m_touchDelta) - screenLowerLimit) / BandHeight;
        Reach = Math.Clamp(reach, 0, 1);
        if (reach < 0) SetInitialY(y);
    }

    public void ResetArmPosition()
    {
        if (!IsFrozen && resetArmCoroutine is not { IsRunning: true }) resetArmCoroutine = Run(SlideBack());
    }

    public void CancelReset() => StopRoutines();

    IEnumerator<Wait> SlideBack()
    {
        while (Reach > 0)
        {
            Reach = Math.Max(0, Reach - resetSpeed * Clock.Frame / Negotiator.MaxDistance);
            yield return Wait.NextFrame;
        }
    }
}
