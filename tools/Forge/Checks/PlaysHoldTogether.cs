using Forge.Plays;

namespace Forge.Checks;

/// <summary>Every play can be built and played, and there are enough of each kind.</summary>
sealed class PlaysHoldTogether : Check
{
    /// <summary>With fewer plays of a kind, the same ones come back too soon.</summary>
    const int FewestOfAKind = 8, FewestAutomatic = 4;

    static readonly SCTypes.SequenceType[] seldomAskedFor = [SCTypes.SequenceType.Training, SCTypes.SequenceType.Tutorial];

    public override IEnumerable<string> Faults()
    {
        var plans = PlayReader.ReadAll().ToList();
        var kinds = Enum.GetValues<SCTypes.SequenceType>().Except(seldomAskedFor).Select(kind => $"{kind}");
        return
        [
            .. plans.SelectMany(PlayRules.Faults).Select(fault => fault.Message),
            .. NamesUsedTwice(plans),
            .. TooFew(plans, SequenceDB.SEQUENCES_TABLE_NAME, kinds, FewestOfAKind),
            .. TooFew(plans, SequenceDB.AUTOPLAY_TABLE_NAME, Enum.GetNames<SCTypes.AutoplayType>(), FewestAutomatic),
        ];
    }

    static IEnumerable<string> NamesUsedTwice(List<PlayPlan> plans) => plans
        .GroupBy(plan => plan.Name)
        .SelectMany(same => same.Skip(1))
        .Select(plan => plan.Text.Fault($"there is another play called '{plan.Name}'").Message);

    static IEnumerable<string> TooFew(List<PlayPlan> plans, string table, IEnumerable<string> kinds, int fewest)
    {
        foreach (var kind in kinds)
        {
            var count = plans.Count(plan => plan.Table == table && plan.Type == kind);
            if (count < fewest) yield return $"content/plays has {count} plays of the kind {kind} in {table}, and needs {fewest}";
        }
    }
}
