namespace Game.Match.Flow;

/// <summary>A puff in a side's colour for one tap of a fight.</summary>
public sealed class TapEffectGUI : Component
{
    /// <summary>Game time.</summary>
    const float LifeSeconds = 0.5f;

    [Child("Team_Color")] readonly Bar puff = null!;

    public void Play(bool friend)
    {
        puff.Value = 1;
        puff.Tint = ZVFightMinigameGUITapCount.ColorOf(friend);
        Get<TweenPlayer>().Play();
        CallAfter(LifeSeconds, Object.Destroy);
    }
}
