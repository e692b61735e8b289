namespace Game.App.Saves;

/// <summary>What achievements ask and give, and how far the player is with them.</summary>
// These names are the save format: careers of old versions are read by them.
static class AchievementRecords
{
    /// <summary>The lists that hold a value for each step, and what the log calls them.</summary>
    static readonly (string Key, string Title)[] listsBySteps =
    [
        ("Steps", "STEPS"), ("ExpReward", "EXP REWARDS"), ("CoinReward", "COIN REWARDS"),
        ("EnergyReward", "ENERGY REWARDS"), ("GemsReward", "GEMS REWARDS"),
    ];

    public static SaveNode WriteProgress(List<Achievement> all) => SaveNode.List(all.Select(achievement => new SaveNode
    {
        ["ID"] = achievement.ID,
        ["CurrentStep"] = achievement.CurrentStep,
        ["Completed"] = achievement.Completed,
        ["Collected"] = achievement.Collected,
        ["Finished"] = achievement.Finished,
    }));

    public static List<AchievementProgress> ReadProgress(SaveNode list) => [.. list.Select(node => new AchievementProgress(
        node["ID"].Int, node["CurrentStep"].Int, node["Completed"].Bool, node["Collected"].Bool, node["Finished"].Bool))];

    /// <summary>Null for a type that the game does not know. Lists of the wrong length are reported, and kept whole.</summary>
    public static Achievement? ReadAchievement(SaveNode node)
    {
        var id = node["ID"].Int;
        var steps = node["MaxSteps"].Int;
        foreach (var (key, title) in listsBySteps.Where(list => node[list.Key].Count() != steps))
        {
            var fault = $"MAXSTEPS ({steps}) DIFERENTE A LISTA DE {title} ({node[key].Count()})";
            Debugger.LogWarning("ARCHIVEMENT", $"WARNING: ACHIEVEMENT: {id} {fault}");
        }
        return Achievement.NewAchievement(id, node["Type"].Text, node["Description"].Text, steps, node["Steps"].Ints,
            Numbers("ExpReward"), Numbers("CoinReward"), Numbers("EnergyReward"), Numbers("GemsReward"), node["ExtraParam"].Text);

        List<float> Numbers(string key) => [.. node[key].Select(number => number.Single)];
    }
}
