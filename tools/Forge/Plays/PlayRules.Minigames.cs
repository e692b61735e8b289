/*
 * Checks the plays in which the user saves a kick or fights for the ball. CheckMinigames decides
 * from the plan's type and its first lead which checks apply, and each rule goes through Demand
 * with the text it concerns and the message for the author.
 */
namespace Forge.Plays;

/// <summary>What fights and saves need of a play.</summary>
sealed partial class PlayRules
{
    /// <summary>Metres. On a shorter run the attacker is at his kick before the race's clock has run out.</summary>
    const float ShortestRace = 16;
    const float CrossbarHeight = 2.44f;

    void CheckMinigames()
    {
        if (plan.IsSave) CheckSave();
        // Only the first lead counts, and a plan without leads has no fight.
        var hasFight = plan.Leads is [{ Fight: not null }, ..];
        // Compares both ways: the type without a fight is refused, and so is a fight in another
        // type.
        Demand(hasFight == (plan.Type == nameof(SCTypes.SequenceType.FightMinigame)), plan.Text,
            "a FightMinigame, and no other play, has a 'race' or 'balance' at its first lead");
        if (hasFight) CheckFight(plan.Leads[0], plan.Leads[0].Fight!);
    }

    /// <summary>
    /// The pattern wants exactly one point. An aim on a post or the crossbar, at 3.66 or 2.44,
    /// fails, as does a kick without an aim.
    /// </summary>
    void CheckSave()
    {
        // Only a set piece leaves the camera the time to get behind the goal.
        Demand(plan.Points is [{ IsSetPiece: true, Aim: { X: > -PlayPlan.HalfGoal and < PlayPlan.HalfGoal, Y: < CrossbarHeight } }],
            plan.Text, "a save is one free kick or penalty that 'aims' into the goal");
        var isPenalty = plan.Points.Exists(point => point.Kick == ActionPoint.ShotType.PENALTY);
        Demand(isPenalty == plan.Name.Contains("penalty", StringComparison.OrdinalIgnoreCase), plan.Text,
            "the commentator announces a penalty by the name: a save's penalty, and no free kick, is called 'penalty'");
    }

    void CheckFight(PlannedLead lead, PlannedFight fight)
    {
        var defender = plan.Defence.Find(one => one.Name == fight.Defender);
        Demand(defender is not null, lead.Text, $"nobody in the defence is called '{fight.Defender}'");
        var kick = plan.Points.Find(point => point.Name == lead.To);
        // The starter's X must equal the lead's exactly, but the kick's area need only span it:
        // one in the middle at 2 and 6 wide takes a lead from -1 to 5.
        var isAhead = kick is not null && plan.Starter!.Place.X == lead.Place.X && kick.NearestTo(lead.Place).X == lead.Place.X;
        Demand(isAhead, lead.Text, "nobody turns in a fight: the starter, the lead and the kick that it leads 'to' need the same X");
        // The rest is about the race alone, and needs both the defender and the kick to measure
        // it.
        if (defender is null || kick is null || fight.Kind != MinigameController.MinigameFightType.TapCount) return;

        // The highest speed multiplier at which the defender is no faster than the race's own
        // pace. One without a multiplier counts as 1.
        var fastest = MinigameFightTapCount.UNITS_PER_SECOND / new SCPublicParams().AGENT_MAX_SPEED;
        var isLong = Vector2.Distance(lead.Place, kick.Place) >= ShortestRace;
        Demand(isLong && defender.Multipliers.GetValueOrDefault("Speed", 1) <= fastest, lead.Text,
            $"the race would end undecided: it needs {ShortestRace} metres, and a defender of 'speed {fastest}' at most");
    }
}
