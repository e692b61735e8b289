using Engine.Testing;

namespace Game.Testing;

/// <summary>Plays the handshake with a finger: he lures the other hand over, and then takes it.</summary>
public static class Haggler
{
    /// <summary>Parts of the table: the gap that he keeps, and how far his hand moves in a second.</summary>
    const float Gap = 0.16f, Speed = 0.45f;
    const float FingerBand = 0.5371f, TakenBelowTips = 0.05f, LastCallSeconds = 2.5f;

    public static HandShakeMinigame? Running => Menu_Production_LS.InstanceOrNone?.Object.All<HandShakeMinigame>().FirstOrDefault();

    /// <summary>Where he wants his hand a moment later.</summary>
    /// <param name="greed">How much of the most that can be had he holds out for, 0 to 1.</param>
    public static float NextReach(Negotiator other, float reach, float greed, float seconds)
    {
        var isContent = other.Generosity >= greed || other.maxTime - other.ElapsedTime < LastCallSeconds;
        var wanted = isContent ? 1 : 1 - other.enemyCurrentL - Gap;
        return Math.Clamp(reach + Math.Clamp(wanted - reach, -Speed * seconds, Speed * seconds * (isContent ? 3 : 1)), 0, 1);
    }

    public static void PlayWhenItBegins(Person person)
    {
        person.Until("the negotiation begins", () => Running is not null);
        person.Deeds.Negotiations++;
        person.Pause();
        var greed = person.Whims.Between(0.3f, 1);
        do Play(person.Game.Game, greed);
        while (IsSentBack(person));
    }

    /// <summary>The first handshake of a career does not count on the other's side of the table.</summary>
    static bool IsSentBack(Person person)
    {
        var isOver = false;
        person.Until("the handshake counts, or he tries again",
            () => (isOver = Running is null || person.Sees("Panel_NewContract")) || Running!.IsOpen);
        return !isOver;
    }

    /// <summary>Until the hands have stopped.</summary>
    public static void Play(TestGame game, float greed, Action? eachFrame = null)
    {
        var (table, reach) = (Running!, 0f);
        var arm = table.Find<Widget>("Arm_User");
        var across = arm.Position.X * arm.Root!.Scale;
        Vector2 Finger() => new(across, Window.Size.Y * (0.5f + (0.5f - reach) * FingerBand + TakenBelowTips));
        while (table.Exists() && table.IsOpen)
        {
            Touches.Set(0, Finger(), isDown: true);
            game.Frames();
            eachFrame?.Invoke();
            reach = NextReach(table.Negotiator, reach, greed, Clock.Frame);
        }
        Touches.Set(0, Finger(), isDown: false);
        game.Frames();
        Touches.Set(0, Finger(), isDown: false);
    }
}
