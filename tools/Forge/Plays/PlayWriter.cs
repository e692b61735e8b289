using System.Text.Json.Nodes;

namespace Forge.Plays;

/// <summary>Writes a plan as the description that the game builds the play from. All values are texts.</summary>
sealed class PlayWriter(PlayPlan plan)
{
    /// <summary>Boxes stand on the grass and are as high as a man can jump.</summary>
    const float BoxHeight = 4;
    /// <summary>Metres. A low shot must reach the far post too.</summary>
    const float LowShotReserve = 2;
    /// <summary>Metres. A pass this long takes the longest swing of the leg.</summary>
    const float LongPass = 40;
    /// <summary>How far the camera turns from the aim to the receiver, who may have moved on since the play began.</summary>
    const float TowardsReceiver = 0.1f;

    static readonly Vector3 usualShot = new(3, 0.8f, PlayPlan.GoalLine);

    public JsonObject Write()
    {
        var play = new JsonObject
        {
            ["SequenceDifficulty"] = $"{plan.Difficulty}",
            ["attack"] = List(plan.Attack, Footballer),
            ["defense"] = List(plan.Defence, Footballer),
            ["actionPoints"] = List(plan.Points, Point),
            ["controlPoints"] = List(plan.Leads, Lead),
            ["desmarkPoints"] = List(plan.Runs, run => new JsonObject { ["position"] = Place(run.To), ["Id"] = $"{run.Id}" }),
            // Without these two keys the goalkeeper would begin wherever the last play left him.
            ["goalkeeperPos"] = Place(plan.Goalkeeper),
            ["goalkeeperRot"] = Turn.Towards(-Vector3.UnitZ).ToPlayText(),
        };
        if (plan.GoalkeeperMisses is { } misses) play["goalkeeperFactorFallo"] = misses.ToPlayText();
        if (plan.GoalkeeperPlacing is { } placing) play["goalkeeperFactorPosicionamiento"] = placing.ToPlayText();
        play["useGoalkeeper"] = plan.HasGoalkeeper.ToPlayText();
        // Without a place the ball is at the foot of whoever starts.
        if (plan.LooseBall is { } ball) play["ballPosition"] = Place(ball);
        if (plan.Elements.Count > 0) play["trainingElements"] = List(plan.Elements, element => element.DeepClone());
        return play;
    }

    JsonObject Footballer(PlannedFootballer one)
    {
        var facing = (one.Faces ?? FirstLook(one)) - one.Place;
        var record = new JsonObject
        {
            ["position"] = Place(one.Place),
            ["rotation"] = Turn.Towards(new(facing.X, 0, facing.Y)).ToPlayText(),
            ["rol"] = RoleOf(one),
            // For authors and tests: the game does not read it.
            ["name"] = one.Name,
            ["zone"] = $"{one.ZoneIn(plan)}",
        };
        if (one.Marks is { } marked) record["marking"] = IdOf(marked);
        if (one.InWall) record["wall"] = "True";
        if (one.Starts) record["start"] = "true";
        if (one.IsUser) record["player"] = "true";
        record["id"] = $"{one.Id}";
        if (one.Multipliers.Count > 0) record["multipliers"] = Multipliers(one);
        return record;
    }

    /// <summary>A man's looks go with his role, and his shirt with his place in the list. So the role follows the place.</summary>
    string RoleOf(PlannedFootballer one) => $"{(SCTypes.AgentRol)(one.IsAttacker ? plan.Attack : plan.Defence).IndexOf(one)}";

    /// <summary>Who has the ball looks where he is going, all others at the ball.</summary>
    Vector2 FirstLook(PlannedFootballer one)
    {
        if (!one.Starts || plan.LooseBall is not null) return plan.BallAtStart;
        if (plan.Leads is [var lead, ..]) return lead.Place;
        var first = plan.Points[0];
        return first.Contains(one.Place) ? first.Facing : first.NearestTo(one.Place);
    }

    static JsonObject Multipliers(PlannedFootballer one)
    {
        var record = new JsonObject();
        foreach (var skill in SideReader.Skills.Values) record[skill] = one.Multipliers.GetValueOrDefault(skill, 1).ToPlayText();
        return record;
    }

    JsonObject Point(PlannedPoint point)
    {
        var aim = point.Aim ?? usualShot;
        var record = new JsonObject
        {
            ["position"] = Place(point.Place),
            ["size"] = Box(point.Size),
            ["Id"] = $"{point.Id}",
            ["PlayerLookAt"] = Place(point.Facing - point.Place),
            ["CameraLookAt"] = Place(PassView.Of(plan, point) - point.Place),
            ["AutoplayShootPoint"] = (aim - new Vector3(point.Place.X, 0, point.Place.Y)).ToPlayText(),
            ["AllowShoot"] = point.CanShoot.ToPlayText(),
            ["AllowPass"] = point.CanPass.ToPlayText(),
            ["AllowInterceptionKick"] = (!point.NeedsTouch).ToPlayText(),
            ["ShootType"] = $"{(int)point.Kick}",
            // A set piece's run-up leads to the ball only as long as nothing turns its taker.
            ["ApplyPlayerLookAt"] = (!point.IsSetPiece).ToPlayText(),
            ["ShootingLeg"] = $"{(int)point.Leg}",
            ["PassShootBlend"] = Math.Min(Vector2.Distance(point.Place, point.Facing) / LongPass, 1).ToPlayText(),
            ["AutoplayLowSoot"] = point.AimIsLow.ToPlayText(),
            ["ForceSwipeTarget"] = point.ForcesAim.ToPlayText(),
            ["ForceGoalKeeperDificulty"] = $"{(int)point.Keeper}",
            ["AutoPlayEffectDirection"] = $"{Math.Sign(point.Bend)}",
            ["AutoPlayEffectMaxDist"] = MathF.Abs(point.Bend).ToPlayText(),
            ["MustBeVisibleAgents"] = List(point.Sees, name => new JsonObject { ["AgentId"] = IdOf(name) }),
            ["MustBeVisibleAgentsWeight"] = TowardsReceiver.ToPlayText(),
            ["DesmarkingAgents"] = Runners(point.Runs),
            ["MarkingSetup"] =
                List(point.Marks, mark => new JsonObject { ["MarkingId"] = IdOf(mark.Defender), ["MarkedId"] = IdOf(mark.Attacker) }),
            ["MinigameType"] = plan.IsSave ? "Goalkeeper" : "None",
            ["DifficultyAreas"] = List([.. DefendersGround.At(plan, point), .. point.Gifts], Gift),
        };
        AddLimit(record, "MaxLowShootDistance", point.CanShoot ? FarthestFromGoal(point) + LowShotReserve : null);
        AddLimit(record, "MinDistance", point.Near);
        AddLimit(record, "MaxDistance", point.CanShoot ? point.Far : point.Reach);
        AddLimit(record, "MaxLowPassDistance", point.LowPass);
        AddLimit(record, "Angle", point.CanShoot ? point.Angle : point.PassAngle);
        return record;
    }

    static float FarthestFromGoal(PlannedPoint point) => (Vector2.Abs(PlayPlan.GoalCentre - point.Place) + point.Size / 2).Length();

    /// <summary>A limit that nobody set still needs its keys.</summary>
    static void AddLimit(JsonObject record, string key, float? value)
    {
        record[$"Apply{key}"] = (value is not null).ToPlayText();
        record[key] = (value ?? 0).ToPlayText();
    }

    JsonObject Gift(PlannedGift gift) =>
        new() { ["AgentId"] = IdOf(gift.Receiver), ["CornerA"] = Place(gift.From), ["CornerB"] = Place(gift.To),
            ["Life"] = $"{gift.Times}" };

    JsonArray Runners(List<PlannedRun> runs) =>
        List(runs, run => new JsonObject { ["AgentId"] = IdOf(run.Runner), ["DesmarkPointId"] = $"{run.Id}" });

    JsonObject Lead(PlannedLead lead)
    {
        var record = PlainLead(lead);
        if (lead.Fight is not { } fight) return record;
        var skills = fight.Skills ?? default;
        record["MinigameType"] = "FightRun";
        record["MiniGameDefender"] = IdOf(fight.Defender);
        record["FightVictoryType"] = $"{fight.Kind}";
        record["MinigameTestingMode"] = (fight.Skills is not null).ToPlayText();
        record["MiniGameFightAttackerStat"] = skills.X.ToPlayText();
        record["MiniGameFightDefenderStat"] = skills.Y.ToPlayText();
        record["MiniGameFightMinLimit"] = fight.Limits.X.ToPlayText();
        record["MiniGameFightMaxLimit"] = fight.Limits.Y.ToPlayText();
        return record;
    }

    JsonObject PlainLead(PlannedLead lead) => new()
    {
        ["position"] = Place(lead.Place),
        ["scale"] = Box(lead.Size),
        ["goToTarget"] = (lead.Target is not null).ToPlayText(),
        ["goToTargetPosition"] = Place(lead.Target ?? lead.Place),
        ["goToTargetIfRol"] = plan.Find(lead.Role) is { } one ? RoleOf(one) : lead.Role,
        ["actionId"] = $"{plan.Points.FindIndex(point => point.Name == lead.To)}",
        ["DesmarkingAgents"] = Runners(lead.Runs),
        ["MarkingSetup"] = new JsonArray(),
        ["MinigameType"] = "None",
    };

    string IdOf(string? name) => name is null ? "" : $"{plan.Find(name)!.Id}";

    static JsonArray List<T>(IEnumerable<T> items, Func<T, JsonNode> write) => [.. items.Select(write)];
    static string Place(Vector2 place) => new Vector3(place.X, 0, place.Y).ToPlayText();
    static string Box(Vector2 size) => new Vector3(size.X, BoxHeight, size.Y).ToPlayText();
}
