namespace BackEnd;

/// <summary>What people think of the footballer, 0 to 100, and three counters of the game.</summary>
sealed class Relations
{
    static readonly string[] people =
    [
        "Trainer", "Team", "Fans", "Sponsor", "Girlfriend", "TrainerNationalTeam", "NationalTeam", "FansNationalTeam",
    ];
    static readonly string[] counters = ["MaxMinigamePlays", "PlayfabCurrentGirlfriend", "LastFixtureGirlfriendImprovedRelation"];

    public Dictionary<string, float> Values { get; set; } = New();

    public static Dictionary<string, float> New() => people.Concat(counters).ToDictionary(name => name, name => name switch
    {
        "Trainer" or "Team" or "Fans" => 50f,
        "MaxMinigamePlays" => 3f,
        _ => 0f
    });

    public void Change(string name, float amount, bool isSet)
    {
        if (!Values.TryGetValue(name, out var value))
            throw Refusal.WrongArguments($"there is no relationship '{name}', only {string.Join(", ", Values.Keys)}");
        // A club may set more than can be earned.
        if (isSet) Values[name] = amount;
        else Values[name] = counters.Contains(name) ? value + amount : Math.Clamp(value + amount, 0, 100);
    }
}
