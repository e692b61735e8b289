namespace Game.Ui.Events;

/// <summary>Endless energy as a reward, for so many minutes.</summary>
sealed class ChallengePackEnergy24InfoPopup(string minutes) : ChallengePackItemInfoPopup
{
    public override (string Picture, string Text) Look =>
        ("Energy_24", $"{GetTimeInfiniteEnergy(minutes)} {Texts.Get("K_Box_EndlessEnergy")}");

    /// <summary>As in "01:30:00". The hours go beyond 24.</summary>
    public static string GetTimeInfiniteEnergy(string minutes) =>
        TimeSpan.FromMinutes(uint.Parse(minutes, System.Globalization.CultureInfo.InvariantCulture)).ToClockFormat();
}
