using Engine.Testing;

namespace Game.Testing;

/// <summary>The automatic player's finger in minigames: it taps through fights and swipes to shots. A careless one loses some.</summary>
public sealed class MinigameFinger(AutoPlayer player)
{
    const int FingerId = 8;
    /// <summary>Real seconds, about what a person with a mouse needs.</summary>
    const float BetweenTaps = 0.13f, ReactionSeconds = 0.35f, SwipeSeconds = 0.2f;
    const int MostTapsOfCareless = 8;
    /// <summary>In a fight of balance it taps above this value.</summary>
    const float Balance = 0.5f;

    /// <summary>Where a tap touches nothing else.</summary>
    public static Vector2 FreePlace => Window.Size * new Vector2(0.5f, 0.6f);

    /// <summary>The finger's way on the screen from below the goalkeeper to a point of the world.</summary>
    public static Vector2[] WayTo(Vector3 target)
    {
        var save = MinigameConfig.GetGoalkeeperMinigameConfig()!;
        var camera = save.MinigameCamera;
        return [camera.ToScreen(save.MinigameGoalkeeper.Object.Position - Vector3.UnitY), camera.ToScreen(target)];
    }

    public IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.NextFrame;
            if (!player.IsEnabled) continue;
            if (BaseMinigameFight.InstanceOrNone is { } fight) yield return player.Run(Fight(fight));
            else if (MinigameGoalkeeper.InstanceOrNone is { IsAwaitingSwipe: true }) yield return player.Run(Save());
        }
    }

    IEnumerator<Wait> Fight(BaseMinigameFight fight)
    {
        var value = Balance;
        fight.OnCurrentValueChanged += now => value = now;
        var tapsLeft = Dice.Fraction() < player.WildShare ? Dice.Whole(0, MostTapsOfCareless) : int.MaxValue;
        var isDown = false;
        for (var nextTap = Clock.Real + BetweenTaps; fight.Exists() || isDown;)
        {
            // Between two frames, as the window does it: then everybody sees a tap exactly once.
            yield return Wait.EndOfFrame;
            var isDue = !isDown && Clock.Real >= nextTap;
            if (isDue) nextTap += BetweenTaps;
            var isNeeded = fight is MinigameFightTapCount || value > Balance;
            isDown = isDue && fight.Exists() && isNeeded && (tapsLeft-- > 0 || Clock.Scale == 0);
            Touches.Set(FingerId, FreePlace, isDown);
        }
        Touches.Set(FingerId, FreePlace, isDown: false);
    }

    IEnumerator<Wait> Save()
    {
        yield return Wait.RealSeconds(ReactionSeconds);
        if (!MinigameGoalkeeper.InstanceOrNone.Exists()) yield break;
        var stray = new Vector3(Dice.Between(-1f, 1f), Dice.Between(-1f, 1f), 0) * player.Scatter;
        yield return player.Run(Move(WayTo(MinigameConfig.GetGoalkeeperMinigameConfig()!.SavePoint + stray), SwipeSeconds));
        // The swipe is judged in the frame after its end.
        yield return Wait.NextFrame;
    }

    static IEnumerator<Wait> Move(Vector2[] way, float seconds)
    {
        foreach (var _ in Finger.Along(way, seconds, FingerId)) yield return Wait.NextFrame;
    }
}
