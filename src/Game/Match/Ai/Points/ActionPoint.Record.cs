using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>Its record in a play's description.</summary>
public sealed partial class ActionPoint
{
    // Defaults for descriptions that leave these values out
    const float UnsaidMaxDistance = 32, UnsaidVisibleWeight = 0.33f;

    /// <summary>Gives the point this id and writes its record. A negative id leaves its id as it is.</summary>
    public JsonObject GetJson(int id)
    {
        if (id >= 0) Id = id;
        var record = new JsonObject
        {
            ["position"] = Object.Position.ToPlayText(),
            ["size"] = Get<BoxCollider>().Size.ToPlayText(),
            ["Id"] = $"{Id}",
            ["PlayerLookAt"] = Find("PlayerLookAt").LocalPosition.ToPlayText(),
            ["CameraLookAt"] = Find("CameraLookAt").LocalPosition.ToPlayText(),
            ["AutoplayShootPoint"] = AutoplayShootPoint.LocalPosition.ToPlayText(),
            ["AllowShoot"] = AllowShoot.ToPlayText(),
            ["AllowPass"] = AllowPass.ToPlayText(),
            ["AllowInterceptionKick"] = AllowInterceptionKick.ToPlayText(),
            ["ForceSwipeTarget"] = ForceSwipeTarget.ToPlayText(),
            ["ShootType"] = $"{(int)ShootType}",
            ["ShootingLeg"] = $"{(int)Leg}",
            ["ApplyPlayerLookAt"] = ApplyPlayerLookAt.ToPlayText(),
            ["ApplyMaxLowShootDistance"] = ApplyMaxLowShootDistance.ToPlayText(),
            ["MaxLowShootDistance"] = MaxLowShootDistance.ToPlayText(),
            ["ApplyMinDistance"] = ApplyMinDistance.ToPlayText(),
            ["MinDistance"] = MinDistance.ToPlayText(),
            ["ApplyMaxLowPassDistance"] = ApplyMaxLowPassDistance.ToPlayText(),
            ["MaxLowPassDistance"] = MaxLowPassDistance.ToPlayText(),
            ["ApplyMaxDistance"] = ApplyMaxDistance.ToPlayText(),
            ["MaxDistance"] = MaxDistance.ToPlayText(),
            ["ApplyAngle"] = ApplyAngle.ToPlayText(),
            ["Angle"] = Angle.ToPlayText(),
            ["PassShootBlend"] = PassPower.ToPlayText(),
            ["AutoplayLowSoot"] = AutoplayLowSoot.ToPlayText(),
            ["AutoPlayEffectDirection"] = AutoPlayEffectDirection.ToPlayText(),
            ["AutoPlayEffectMaxDist"] = AutoPlayEffectMaxDist.ToPlayText(),
            ["MustBeVisibleAgents"] =
                new JsonArray([.. MustBeVisibleAgents.Select(agent => new JsonObject { ["AgentId"] = $"{agent.Id}" })]),
            ["MustBeVisibleAgentsWeight"] = MustBeVisibleWeight.ToPlayText(),
            ["DesmarkingAgents"] = PointRecords.Write(DesmarkAgents),
            ["MarkingSetup"] = PointRecords.Write(MarkingSetup),
        };
        record.WriteMinigame(GetOrNone<MinigameController>());
        if (ForceGoalkeeperDificulty != SCSequenceDifficulty.NONE) record["ForceGoalKeeperDificulty"] = $"{(int)ForceGoalkeeperDificulty}";
        record["DifficultyAreas"] = new JsonArray([.. dificultyAreas.Select(area => area.GetJson())]);
        return record;
    }

    public void SetupFromJson(JsonObject jsonActionPoint)
    {
        var record = jsonActionPoint;
        Object.Position = record.Vector("position");
        Get<BoxCollider>().Size = record.Vector("size");
        Id = record.Whole("Id");
        PlayerLookAt.LocalPosition = record.Vector("PlayerLookAt");
        CameraLookAt.LocalPosition = record.Vector("CameraLookAt");
        if (record.Says("AutoplayShootPoint")) AutoplayShootPoint.LocalPosition = record.Vector("AutoplayShootPoint");
        ReadKick(record);
        ReadZone(record);
        ReadAutoplay(record);
        ReadOthers(record);
        record.ReadMinigame(this);
        dificultyAreas = [.. record.Records("DifficultyAreas").Select(DificultyAreas.Read)];
    }

    void ReadKick(JsonObject record)
    {
        AllowPass = record.Flag("AllowPass", true);
        AllowShoot = record.Flag("AllowShoot");
        AllowInterceptionKick = record.Flag("AllowInterceptionKick", true);
        ShootType = (ShotType)record.Whole("ShootType", 0);
        Leg = (ShootingLeg)record.Whole("ShootingLeg", (int)ShootingLeg.RIGHT);
        PassPower = record.Number("PassShootBlend", 0);
        ApplyPlayerLookAt = record.Flag("ApplyPlayerLookAt", true);
    }

    void ReadZone(JsonObject record)
    {
        ApplyMaxLowShootDistance = record.Flag("ApplyMaxLowShootDistance");
        MaxLowShootDistance = record.Number("MaxLowShootDistance");
        ApplyAngle = record.Flag("ApplyAngle", false);
        Angle = record.Number("Angle", SCPublicParams.Instance.SHOOTZONE_DEFUALT_ANGLE);
        // Older descriptions call the minimum distance "MinHighShootDistance".
        var isOld = !record.Says("ApplyMinDistance");
        ApplyMinDistance = record.Flag(isOld ? "ApplyMinHighShootDistance" : "ApplyMinDistance");
        MinDistance = record.Number(isOld ? "MinHighShootDistance" : "MinDistance");
        ApplyMaxLowPassDistance = record.Flag("ApplyMaxLowPassDistance");
        MaxLowPassDistance = record.Number("MaxLowPassDistance");
        ApplyMaxDistance = record.Flag("ApplyMaxDistance", false);
        MaxDistance = record.Number("MaxDistance", UnsaidMaxDistance);
    }

    void ReadAutoplay(JsonObject record)
    {
        AutoplayLowSoot = record.Flag("AutoplayLowSoot", false);
        ForceSwipeTarget = record.Flag("ForceSwipeTarget", false);
        AutoPlayEffectDirection = record.Number("AutoPlayEffectDirection", 0);
        AutoPlayEffectMaxDist = record.Number("AutoPlayEffectMaxDist", 0);
        ForceGoalkeeperDificulty = (SCSequenceDifficulty)record.Whole("ForceGoalKeeperDificulty", 0);
    }

    void ReadOthers(JsonObject record)
    {
        MustBeVisibleAgents = [.. record.Records("MustBeVisibleAgents").Select(agent => PointRecords.AgentIn(agent, "AgentId"))];
        MustBeVisibleWeight = record.Number("MustBeVisibleAgentsWeight", UnsaidVisibleWeight);
        // If any run names no runner, all runs are dropped, but the point is still used.
        DesmarkAgents = record.Records("DesmarkingAgents").All(run => run.Says("AgentId")) ? record.ReadRuns() : [];
        MarkingSetup = record.ReadMarkings();
    }
}
