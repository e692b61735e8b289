using Forge.Plays;

namespace Forge.Checks;

/// <summary>Every play can be built and played, and there are enough of each kind.</summary>
sealed class PlaysHoldTogether : Check
{
    const int FewestOfAKind = 8, FewestAutomatic = 4;

    static readonly SCTypes.SequenceType[] ownKinds = [SCTypes.SequenceType.Training, SCTypes.SequenceType.FightMinigame, SCTypes.SequenceType.GoalkeeperMinigame, SCTypes.SequenceType.Tutorial];

    public override IEnumerable<string> Faults()
    {
        var plans = PlayReader.ReadAll().ToList();
        foreach (var fault in plans.SelectMany(PlayRules.Faults)) yield return fault.Message;
        foreach (var twice in plans.GroupBy(plan => (plan.Table, plan.Name)).Where(group => group.Count() > 1)) yield return twice.Last().Text.Fault($"there is another play called '{twice.Key.Name}'").Message;
        foreach (var kind in Enum.GetValues<SCTypes.SequenceType>().Except(ownKinds)) if (TooFew("Sequences", $"{kind}", FewestOfAKind) is { } fault) yield return fault;
        foreach (var kind in Enum.GetValues<SCTypes.AutoplayType>()) if (TooFew("Autoplay", $"{kind}", FewestAutomatic) is { } fault) yield return fault;

        string? TooFew(string table, string kind, int fewest)
        {
            var count = plans.Count(plan => plan.Table == table && plan.Type == kind);
            return count < fewest ? $"content/plays has {count} plays of the kind {kind} in {table}: the same ones come back too soon with fewer than {fewest}" : null;
        }
    }
}
