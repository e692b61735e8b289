namespace Game.Testing;

/// <summary>Asks for a play outside any match, between two ordinary teams.</summary>
public static class TryoutPlay
{
    static readonly string[] names = ["Aldana", "Brandt", "Costa", "Dunne", "Ekdal", "Faure", "Galli", "Horvat", "Iwata", "Jansen"];
    static readonly int[] numbers = [.. Enumerable.Range(2, names.Length)];

    /// <summary>A play as a match asks for it, without the long celebration.</summary>
    public static SCSequenceConfig Request(
        string description,
        SCTypes.SequenceType kind = SCTypes.SequenceType.Attack,
        SCSequenceDifficulty difficulty = SCSequenceDifficulty.NORMAL) => TryoutTeams.Dress(new()
    {
        sequenceType = kind == SCTypes.SequenceType.GoalkeeperMinigame ? SCSequenceType.GoalkeeperSequence : SCSequenceType.PlayerGamePlay,
        sequenceJson = description,
        playSequenceType = kind,
        DifficultyMode = difficulty,
        PlayerTeamPower = 45,
        EnemyTeamPower = 45,
        PlayerSkills = new(0.5f, 0.5f, 0.5f, 0.5f, 0.5f),
        useTimeStop = true,
        drawShootZone = true,
        ReplayEnabled = true,
        maxReplayTime = 1,
        skipCelebration = true,
        skipGoalReplay = true,
        friendClothesType = SCTypes.TipoEquipacion.RayasVerticales,
        friendShirtColor1 = SKColor.Parse("#E8402F"),
        friendShirtColor2 = SKColors.White,
        friendPantsColor = SKColors.White,
        enemyClothesType = SCTypes.TipoEquipacion.LisaMangasDistintas,
        enemyShirtColor1 = SKColor.Parse("#1F4FD0"),
        enemyShirtColor2 = SKColor.Parse("#12235E"),
        enemyPantsColor = SKColor.Parse("#12235E"),
        goalKeeperColor = SKColor.Parse("#F2D230"),
        PlayerTeamNames = names,
        OpponentTeamNames = names,
        PlayerTeamNumbers = numbers,
        OpponentTeamNumbers = numbers,
    });
}
