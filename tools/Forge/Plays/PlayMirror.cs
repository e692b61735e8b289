/*
 * Mirrors a plan in place by negating x, so a second Turn brings the first wing back. Turn
 * replaces the items of the plan's lists through Replace, and the overloads of Across each know
 * what has a side in their type.
 */
namespace Forge.Plays;

/// <summary>Moves a play to the other wing, where the other foot takes it.</summary>
static class PlayMirror
{
    public static void Turn(PlayPlan plan)
    {
        plan.LooseBall = Across(plan.LooseBall);
        plan.Goalkeeper = Across(plan.Goalkeeper);
        Replace(plan.Attack, Across);
        Replace(plan.Defence, Across);
        Replace(plan.Runs, Across);
        Replace(plan.Points, Across);
        Replace(plan.Leads, Across);
    }

    static PlannedFootballer Across(PlannedFootballer one) => one with { Place = Across(one.Place), Faces = Across(one.Faces) };
    static PlannedRun Across(PlannedRun run) => run with { To = Across(run.To) };

    static PlannedLead Across(PlannedLead lead)
    {
        Replace(lead.Runs, Across);
        return lead with { Place = Across(lead.Place), Target = Across(lead.Target) };
    }

    /// <summary>
    /// The copy made by 'with' shares its lists with the old point, so the runs and gifts are
    /// changed inside those lists and not in the copy.
    /// </summary>
    static PlannedPoint Across(PlannedPoint point)
    {
        Replace(point.Runs, Across);
        // The two x values also change places, so that From stays the smaller corner: 2 to 6
        // becomes -6 to -2. Clamping to the area relies on that order.
        Replace(point.Gifts, gift => gift with { From = gift.From with { X = -gift.To.X }, To = gift.To with { X = -gift.From.X } });
        return point with
        {
            Place = Across(point.Place),
            Looks = Across(point.Looks),
            Faces = Across(point.Faces),
            Aim = point.Aim * new Vector3(-1, 1, 1),
            Bend = -point.Bend,
            Leg = point.Leg switch
            {
                ActionPoint.ShootingLeg.LEFT => ActionPoint.ShootingLeg.RIGHT,
                ActionPoint.ShootingLeg.RIGHT => ActionPoint.ShootingLeg.LEFT,
                var either => either,
            },
        };
    }

    static Vector2 Across(Vector2 place) => place with { X = -place.X };
    /// <summary>
    /// No place stays no place, as multiplying null gives null.
    /// </summary>
    static Vector2? Across(Vector2? place) => place * new Vector2(-1, 1);

    /// <summary>
    /// Goes by index because a list may not be changed while foreach walks it.
    /// </summary>
    static void Replace<T>(List<T> items, Func<T, T> change)
    {
        for (var i = 0; i < items.Count; i++) items[i] = change(items[i]);
    }
}
