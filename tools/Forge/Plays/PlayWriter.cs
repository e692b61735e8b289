using System.Text.Json.Nodes;

namespace Forge.Plays;

/// <summary>Writes a plan as the description that the game builds the play from. All values are texts.</summary>
static class PlayWriter
{
    /// <summary>Boxes stand on the grass and are as high as a man can jump.</summary>
    const float BoxHeight = 4;
    /// <summary>A low shot may come from a little further than the box's middle.</summary>
    const float LowShotReserve = 2;

    public static JsonObject Write(PlayPlan plan)
    {
        var play = new JsonObject
        {
            ["SequenceDifficulty"] = $"{plan.Difficulty}",
            ["attack"] = List(plan.Attack, one => Footballer(one, plan, isAttacker: true)),
            ["defense"] = List(plan.Defence, one => Footballer(one, plan, isAttacker: false)),
            ["actionPoints"] = List(plan.Points, point => Point(point, plan)),
            ["controlPoints"] = List(plan.Leads, lead => Lead(lead, plan)),
            ["desmarkPoints"] = List(plan.Runs, run => new JsonObject { ["position"] = Place(run.To), ["Id"] = $"{run.Id}" }),
        };
        if (plan.Goalkeeper is { } place) play["goalkeeperPos"] = Place(place);
        if (plan.GoalkeeperMisses is { } misses) play["goalkeeperFactorFallo"] = misses.ToPlayText();
        if (plan.GoalkeeperPlacing is { } placing) play["goalkeeperFactorPosicionamiento"] = placing.ToPlayText();
        play["useGoalkeeper"] = plan.HasGoalkeeper.ToPlayText();
        // Without a place the ball is at the foot of whoever starts.
        if (plan.LooseBall is { } ball) play["ballPosition"] = Place(ball);
        return play;
    }

    static JsonArray List<T>(IEnumerable<T> items, Func<T, JsonNode> write) => [.. items.Select(write)];

    static JsonObject Footballer(PlannedFootballer one, PlayPlan plan, bool isAttacker)
    {
        var record = new JsonObject
        {
            ["position"] = Place(one.Place),
            ["rotation"] = Facing(one, isAttacker).ToPlayText(),
            ["rol"] = one.Role,
            ["zone"] = $"{(-one.Zone.X / 2).ToPlayText()},{(-one.Zone.Y / 2).ToPlayText()},{one.Zone.X.ToPlayText()},{one.Zone.Y.ToPlayText()}",
        };
        if (one.Marks is { } marked) record["marking"] = $"{plan.Find(marked)!.Id}";
        if (one.InWall) record["wall"] = "True";
        if (one.Starts) record["start"] = "true";
        if (one.IsUser) record["player"] = "true";
        record["id"] = $"{one.Id}";
        if (one.Multipliers.Count > 0)
            record["multipliers"] = new JsonObject(new[] { "Power", "Technique", "FreeKicks", "Strength", "Speed" }.Select(skill => KeyValuePair.Create(skill, (JsonNode?)one.Multipliers.GetValueOrDefault(skill, 1).ToPlayText())));
        return record;
    }

    static Quaternion Facing(PlannedFootballer one, bool isAttacker) =>
        one.Faces is { } point ? Turn.Towards(new(point.X - one.Place.X, 0, point.Y - one.Place.Y)) : isAttacker ? Quaternion.Identity : new(0, 1, 0, 0);

    static JsonObject Point(PlannedPoint point, PlayPlan plan)
    {
        var looks = point.Looks ?? (point.CanPass && point.Aim is { } aimed ? new(aimed.X, aimed.Z) : PlayPlan.GoalCentre);
        var aim = point.Aim ?? (point.CanPass ? new(looks.X, 0, looks.Y) : new(3, 0.8f, PlayPlan.GoalLine));
        var toGoal = Vector2.Distance(point.Place, PlayPlan.GoalCentre);
        var record = new JsonObject
        {
            ["position"] = Place(point.Place),
            ["size"] = Box(point.Size),
            ["Id"] = $"{point.Id}",
            ["PlayerLookAt"] = Place(looks - point.Place),
            ["CameraLookAt"] = Place(looks - point.Place),
            ["AutoplayShootPoint"] = (aim - new Vector3(point.Place.X, 0, point.Place.Y)).ToPlayText(),
            ["AllowShoot"] = point.CanShoot.ToPlayText(),
            ["AllowPass"] = point.CanPass.ToPlayText(),
            ["ShootType"] = $"{point.Kick}",
            ["ShootingLeg"] = $"{point.Leg}",
            ["ApplyMaxLowShootDistance"] = point.CanShoot.ToPlayText(),
            ["MaxLowShootDistance"] = (toGoal + LowShotReserve).ToPlayText(),
            ["PassShootBlend"] = Math.Clamp(Vector2.Distance(point.Place, looks) / 40, 0, 1).ToPlayText(),
            ["AutoplayLowSoot"] = point.AimIsLow.ToPlayText(),
            ["AutoPlayEffectDirection"] = Math.Sign(point.Bend).ToString(),
            ["AutoPlayEffectMaxDist"] = MathF.Abs(point.Bend).ToPlayText(),
        };
        AddLimit(record, "MinDistance", point.Near);
        AddLimit(record, "MaxDistance", point.Far);
        AddLimit(record, "MaxLowPassDistance", point.LowPass);
        AddLimit(record, "Angle", point.Angle);
        record["MustBeVisibleAgents"] = List(point.Sees, name => new JsonObject { ["AgentId"] = $"{plan.Find(name)!.Id}" });
        record["DesmarkingAgents"] = Runners(point.Runs, plan);
        record["MarkingSetup"] = List(point.Marks, mark => new JsonObject { ["MarkingId"] = $"{plan.Find(mark.Defender)!.Id}", ["MarkedId"] = mark.Attacker is null ? "" : $"{plan.Find(mark.Attacker)!.Id}" });
        record["MinigameType"] = "None";
        record["DifficultyAreas"] = List(point.Gifts, gift => new JsonObject { ["AgentId"] = $"{plan.Find(gift.Receiver)!.Id}", ["CornerA"] = Place(gift.From), ["CornerB"] = Place(gift.To), ["Life"] = $"{gift.Times}" });
        return record;
    }

    /// <summary>A limit that nobody set still needs its keys.</summary>
    static void AddLimit(JsonObject record, string key, float? value) => (record[$"Apply{key}"], record[key]) = ((value is not null).ToPlayText(), (value ?? 0).ToPlayText());

    static JsonArray Runners(List<PlannedRun> runs, PlayPlan plan) => List(runs, run => new JsonObject { ["AgentId"] = $"{plan.Find(run.Runner)!.Id}", ["DesmarkPointId"] = $"{run.Id}" });

    static JsonObject Lead(PlannedLead lead, PlayPlan plan) => new()
    {
        ["position"] = Place(lead.Place),
        ["scale"] = Box(lead.Size),
        ["goToTarget"] = (lead.Target is not null).ToPlayText(),
        ["goToTargetPosition"] = Place(lead.Target ?? lead.Place),
        ["goToTargetIfRol"] = lead.Role,
        ["actionId"] = $"{plan.Points.FindIndex(point => lead.To is { } name && point.Name == name)}",
        ["DesmarkingAgents"] = Runners(lead.Runs, plan),
        ["MarkingSetup"] = new JsonArray(),
        ["MinigameType"] = "None",
    };

    static string Place(Vector2 place) => new Vector3(place.X, 0, place.Y).ToPlayText();
    static string Box(Vector2 size) => new Vector3(size.X, BoxHeight, size.Y).ToPlayText();
}
