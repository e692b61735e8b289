namespace Game.Career.Player;

/// <summary>The player's mood before a match, 0 to 1, and what it does to his skills. It is drawn once for each match.</summary>
public sealed class MoralMNG : Component, ISingle
{
    const float Unknown = -1, Even = 0.5f, StateWidth = 0.2f;
    const int States = 5;

    /// <summary>The most that each source can add to the mood. What girlfriend and luxury add is taken from the share of chance.</summary>
    public float RelationsFactor { get; set; } = 0.3f;
    public float GirlfriendFactor { get; set; } = 0.2f;
    public float ItemsFactor { get; set; } = 0.3f;
    public float RandomFactor { get; set; } = 0.7f;
    public float MinMoralSkillsMul { get; set; } = 0.75f;
    public float MaxMoralSkills { get; set; } = 1.25f;
    /// <summary>The least mood of a new player, by the ELO that he has gained.</summary>
    public Curve EarlyGameMoralBonus { get; set; } = Curve.Parse("0 0");

    public float SkillsMultiplier => KMath.Remap(CalculateMoral(), 0, 1, MinMoralSkillsMul, MaxMoralSkills);

    public float CalculateMoral()
    {
        if (CompetitionManager.InstanceOrNone?.TemporadaOrNone is not { } season) return Even;
        var isSameMatch = Settings.Get(PlayerPrefKeys.LAST_MATCH, -1) == season.PartidosAcumulados;
        if (isSameMatch && Settings.Get(PlayerPrefKeys.MORAL, Unknown) is var stored and not Unknown) return stored;

        var moral = GetRelationshipsMoral() + GetBalancedMoral();
        if (!isSameMatch) moral = Math.Max(moral, EarlyGameMoralBonus.At(PlayerMNG.Instance.RealElo));
        Settings.Set(PlayerPrefKeys.LAST_MATCH, season.PartidosAcumulados);
        Settings.Set(PlayerPrefKeys.MORAL, moral);
        return moral;
    }

    public float GetRelationshipsMoral() =>
        KMath.Remap(RelationsINFO.BOSS + RelationsINFO.TEAM + RelationsINFO.FANS, 0, 300, 0, RelationsFactor);

    public float GetBalancedMoral()
    {
        var items = Dice.Between(0, KMath.Remap(LujoMNG.Instance.getSumaLujoComprados(), 0, 100, 0, ItemsFactor));
        var girl = Dice.Between(0, KMath.Remap(RelationsINFO.GIRL, 0, 100, 0, GirlfriendFactor));
        return girl + items + Dice.Between(0, RandomFactor - (items + girl));
    }

    /// <summary>0 to 4, as the screens show it.</summary>
    public int GetPlayerMoralState() => StateOf((int)MathF.Round(CalculateMoral() / StateWidth));

    /// <summary>The rival's mood, 0 to 4. It looks random but is fixed for a match, and is lower when the player is frustrated.</summary>
    public int GetRivalMoralState() => StateOf(GetPlayerMoralState() + DifficultyMNG.Instance.GetFrustationLevel() switch
    {
        > DifficultyMNG.FrustationLevel.Normal => 0,
        < DifficultyMNG.FrustationLevel.Normal => 2,
        _ => RivalsWhim(CalculateMoral() * 100, MatchINFO.RivalID) + 1,
    });

    static int RivalsWhim(float percent, int rival)
    {
        var direction = (percent % 2 == 0) == (rival % 2 == 0) ? 1 : -1;
        var mixed = percent * rival;
        return mixed % 5 == 0 ? 0 : mixed % 6 == 0 ? 2 * direction : direction;
    }

    static int StateOf(int step) => Math.Clamp(step, 1, States) - 1;
}
