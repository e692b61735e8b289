namespace Game.Testing;

/// <summary>A play as the match finds it in the database.</summary>
public sealed record StoredPlay(string Name, string Type, bool IsAutomatic, int Difficulty, string Description)
{
    public string Kind => IsAutomatic ? $"auto-{Type}" : Type;
    /// <summary>An automatic play that must end without a goal.</summary>
    public bool MustMiss => IsAutomatic && Type == nameof(SCTypes.AutoplayType.Fail);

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

    /// <summary>As a match between two ordinary teams asks for it.</summary>
    public SCSequenceConfig Request(SCSequenceDifficulty difficulty = SCSequenceDifficulty.NORMAL)
    {
        SequenceMNG.LastLoadedSequenceName = Name;
        if (!IsAutomatic) return PlayTry.Request(Description, Enum.Parse<SCTypes.SequenceType>(Type), difficulty);
        var request = PlayTry.Request(Description, difficulty: difficulty);
        request.sequenceType = MustMiss ? SCSequenceType.MissedGoalCinematic : SCSequenceType.GoalCinematic;
        request.ReplayEnabled = false;
        return request;
    }
}
