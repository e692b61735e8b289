namespace Game.Testing;

/// <summary>What the game promises a player who comes for an evening at a time, and whether a career has kept it.</summary>
/// <param name="isDiligent">He trains and upgrades.</param>
public sealed class Pace(bool isDiligent)
{
    const int TopClubStrength = 80, EarliestSeason = 6, LatestSeason = 10;
    const int SeveralBoxes = 5, SomeRetries = 5;
    static readonly TimeSpan longestFirstWait = TimeSpan.FromMinutes(5);

    readonly List<Evening> evenings = [];
    int season;

    /// <summary>The first season in which he played for one.</summary>
    public int? TopClubFrom { get; private set; }
    public int? NationFrom { get; private set; }

    internal void Add(Evening evening) => evenings.Add(evening);

    internal void LookAtCareer()
    {
        var player = PlayerMNG.Instance;
        season = Life.Season.AñoActual;
        if (DataManager.Instance.Equipos[player.EquipoID].Fuerza >= TopClubStrength) TopClubFrom ??= season;
        if (player.ConvocadoSeleccion) NationFrom ??= season;
    }

    /// <summary>The promises that were not kept, as far as the career has come.</summary>
    public IEnumerable<string> Misses() =>
    [
        .. evenings.Take(1).SelectMany(MissesOfFirst),
        .. evenings.Index().Skip(1).SelectMany(later => MissesOfLater(later.Item).Select(miss => $"evening {later.Index + 1} {miss}")),
        .. MissesOfGoal("a top club", TopClubFrom),
        .. MissesOfGoal("his national team", NationFrom),
    ];

    static IEnumerable<string> MissesOfFirst(Evening first)
    {
        if (first.LongestWait > longestFirstWait) yield return "the first evening has a long wait";
        if (first.WonBoxesOpened < SeveralBoxes) yield return "the first evening opens too few won boxes";
        if (first.Negotiations == 0) yield return "the first evening has no negotiation";
        if (first.LuxuryItems == 0) yield return "the first evening brings no luxury";
    }

    static IEnumerable<string> MissesOfLater(Evening later)
    {
        if (later.WonBoxesOpened + later.TimedBoxesOpened + later.Upgrades + later.Levels + later.SkillPoints == 0)
            yield return "brings no box, upgrade, level or skill";
        if (later.Retries < SomeRetries) yield return "pays for too few retries";
    }

    IEnumerable<string> MissesOfGoal(string goal, int? reachedIn)
    {
        if (reachedIn < (isDiligent ? EarliestSeason : int.MaxValue)) yield return $"he has reached {goal} already in season {reachedIn}";
        else if (isDiligent && (reachedIn ?? season) > LatestSeason) yield return $"he has not reached {goal} by season {LatestSeason}";
    }
}
