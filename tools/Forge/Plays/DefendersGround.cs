namespace Forge.Plays;

/// <summary>A pass to an opponent's feet is lost, whoever would be quicker: he need not run at all.</summary>
static class DefendersGround
{
    /// <summary>Metres to each side of him, and from there to where a team-mate can be meant: both have moved on a little by then.</summary>
    const float Reach = 1.6f, Clear = 1;

    /// <summary>The places at a pass where a defender takes the ball. Where a team-mate can be meant as well, the race decides.</summary>
    public static IEnumerable<PlannedGift> At(PlayPlan plan, PlannedPoint pass)
    {
        var isLesson = plan.Table != SequenceDB.SEQUENCES_TABLE_NAME || plan.Type == nameof(SCTypes.SequenceType.Tutorial);
        if (isLesson || pass is not { CanPass: true, Kick: ActionPoint.ShotType.DEFAULT }) return [];
        var mates = plan.Attack.Select(mate => PassView.PlaceAt(plan, pass, mate.Name)).Where(place => !pass.Contains(place));
        Vector2[] meant = pass.AimOnGrass is { } aim ? [aim, .. mates] : [.. mates];
        Vector2[] taken = [.. meant, .. meant.Select(place => PointReader.Landing(pass.Place, place))];
        return plan.Defence
            .Select(one => Around(one.Name, PassView.PlaceAt(plan, pass, one.Name)))
            .Where(ground => !taken.Any(place => IsNear(place, ground)));
    }

    static bool IsNear(Vector2 place, PlannedGift ground) =>
        Vector2.Distance(place, Vector2.Clamp(place, ground.From, ground.To)) < Clear;

    static PlannedGift Around(string defender, Vector2 place) =>
        new(defender, place - new Vector2(Reach), place + new Vector2(Reach), PointReader.Always);
}
