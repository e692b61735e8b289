namespace Game.Testing;

/// <summary>A play as the match finds it in the database.</summary>
public sealed record StoredPlay(string Name, string Type, bool IsAutomatic, int Difficulty, string Description)
{
    public string Kind => IsAutomatic ? $"auto-{Type}" : Type;
    /// <summary>The match has counted on the outcome before the play begins.</summary>
    public bool MustMiss => Type is nameof(SCTypes.AutoplayType.Fail) or nameof(SCTypes.SequenceType.DividedFail);
    public bool MustScore => IsAutomatic && !MustMiss;

    public static List<StoredPlay> ReadAll()
    {
        using var database = Database.OpenToRead(Content.PathOfMade(SequenceDB.DATABASE_FILE));
        var played = database.Rows("select * from Sequences order by Type, Difficulty, Name")
            .Select(row => new StoredPlay(row["Name"], row["Type"], IsAutomatic: false, int.Parse(row["Difficulty"]), row["Data"]));
        var automatic = database.Rows("select * from Autoplay order by Type, Name")
            .Select(row => new StoredPlay(row["Name"], row["Type"], IsAutomatic: true, Difficulty: 0, row["Data"]));
        return [.. played, .. automatic];
    }

    public static StoredPlay Named(string name)
    {
        var all = ReadAll();
        return all.Find(play => play.Name == name) ?? throw ContentException.Unknown("play", name, all.Select(play => play.Name));
    }

    /// <summary>What its author calls the footballers.</summary>
    public Dictionary<int, string> NamesById()
    {
        var play = PlayDescription.Parse(Description);
        return play.Records("attack").Concat(play.Records("defense")).ToDictionary(man => man.Whole("id"), man => $"{man["name"]}");
    }

    /// <summary>As a match between two ordinary teams asks for it.</summary>
    public SCSequenceConfig Request(SCSequenceDifficulty difficulty = SCSequenceDifficulty.NORMAL)
    {
        SequenceMNG.LastLoadedSequenceName = Name;
        if (!IsAutomatic) return WithDuelsOutcome(TryoutPlay.Request(Description, Enum.Parse<SCTypes.SequenceType>(Type), difficulty));
        var request = TryoutPlay.Request(Description, difficulty: difficulty);
        request.sequenceType = MustMiss ? SCSequenceType.MissedGoalCinematic : SCSequenceType.GoalCinematic;
        request.ReplayEnabled = false;
        return request;
    }

    /// <summary>Who has won the duel of tactics is quicker to the loose ball.</summary>
    static SCSequenceConfig WithDuelsOutcome(SCSequenceConfig request) => request.playSequenceType switch
    {
        SCTypes.SequenceType.Divided => request with
        {
            PlayerSkills = request.PlayerSkills with { Anticipation = 1, Speed = 0.75f }, EnemyTeamPower = 50,
        },
        SCTypes.SequenceType.DividedFail => request with
        {
            PlayerSkills = request.PlayerSkills with { Anticipation = 0, Speed = 0.5f }, EnemyTeamPower = 77, ReplayEnabled = false,
        },
        _ => request,
    };
}
