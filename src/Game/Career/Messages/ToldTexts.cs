namespace Game.Career.Messages;

/// <summary>Texts of which none comes again before all of its kind have been told, also after a restart.</summary>
static class ToldTexts
{
    /// <summary>One of these keys.</summary>
    public static string Pick(IEnumerable<string> keys)
    {
        List<string> told = [.. Settings.Get(PlayerPrefKeys.TOLD_NEWS, "").Split(',', StringSplitOptions.RemoveEmptyEntries)];
        var picked = Dice.PickUnused([.. keys.Distinct()], told);
        Settings.Set(PlayerPrefKeys.TOLD_NEWS, string.Join(',', told));
        return picked;
    }
}
