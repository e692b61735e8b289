/*
 * Turns an action point into a JSON record and sets up an existing point from such a record. Write
 * gathers the settings, the places of the child objects and the ids of footballers; Read takes
 * them back in sections for kick, zone, autoplay and the other players. Both leave runs, markings
 * and the minigame to PointRecords, which control points use too. Footballers and run targets are
 * stored by id and looked up while reading, so they must exist before Read is called. A key must
 * be spelt alike in both halves and need not match its property: PassPower is stored as
 * PassShootBlend.
 */
using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>Writes and reads an action point's record in a play's description.</summary>
static class ActionPointRecord
{
    // Defaults for descriptions that leave these values out
    const float UnsaidMaxDistance = 32, UnsaidVisibleWeight = 0.33f;

    public static JsonObject Write(ActionPoint point)
    {
        // The two look-at places come from Find, not from the properties of the same name, because
        // ApplyConfig points those properties at the goal centre when passing is not allowed. Find
        // still gives the point's own children, so the record keeps their places.
        var record = new JsonObject
        {
            ["position"] = point.Object.Position.ToPlayText(),
            ["size"] = point.Get<BoxCollider>().Size.ToPlayText(),
            ["Id"] = $"{point.Id}",
            ["PlayerLookAt"] = point.Find("PlayerLookAt").LocalPosition.ToPlayText(),
            ["CameraLookAt"] = point.Find("CameraLookAt").LocalPosition.ToPlayText(),
            ["AutoplayShootPoint"] = point.AutoplayShootPoint.LocalPosition.ToPlayText(),
            ["AllowShoot"] = point.AllowShoot.ToPlayText(),
            ["AllowPass"] = point.AllowPass.ToPlayText(),
            ["AllowInterceptionKick"] = point.AllowInterceptionKick.ToPlayText(),
            ["ForceSwipeTarget"] = point.ForceSwipeTarget.ToPlayText(),
            ["ShootType"] = $"{(int)point.ShootType}",
            ["ShootingLeg"] = $"{(int)point.Leg}",
            ["ApplyPlayerLookAt"] = point.ApplyPlayerLookAt.ToPlayText(),
            ["ApplyMaxLowShootDistance"] = point.ApplyMaxLowShootDistance.ToPlayText(),
            ["MaxLowShootDistance"] = point.MaxLowShootDistance.ToPlayText(),
            ["ApplyMinDistance"] = point.ApplyMinDistance.ToPlayText(),
            ["MinDistance"] = point.MinDistance.ToPlayText(),
            ["ApplyMaxLowPassDistance"] = point.ApplyMaxLowPassDistance.ToPlayText(),
            ["MaxLowPassDistance"] = point.MaxLowPassDistance.ToPlayText(),
            ["ApplyMaxDistance"] = point.ApplyMaxDistance.ToPlayText(),
            ["MaxDistance"] = point.MaxDistance.ToPlayText(),
            ["ApplyAngle"] = point.ApplyAngle.ToPlayText(),
            ["Angle"] = point.Angle.ToPlayText(),
            ["PassShootBlend"] = point.PassPower.ToPlayText(),
            ["AutoplayLowSoot"] = point.AutoplayLowSoot.ToPlayText(),
            ["AutoPlayEffectDirection"] = point.AutoPlayEffectDirection.ToPlayText(),
            ["AutoPlayEffectMaxDist"] = point.AutoPlayEffectMaxDist.ToPlayText(),
            ["MustBeVisibleAgents"] =
                new JsonArray([.. point.MustBeVisibleAgents.Select(agent => new JsonObject { ["AgentId"] = $"{agent.Id}" })]),
            ["MustBeVisibleAgentsWeight"] = point.MustBeVisibleWeight.ToPlayText(),
            ["DesmarkingAgents"] = PointRecords.Write(point.DesmarkAgents),
            ["MarkingSetup"] = PointRecords.Write(point.MarkingSetup),
        };
        // Added after the initialiser because the number of keys depends on the kind of minigame.
        record.WriteMinigame(point.GetOrNone<MinigameController>());
        if (point.ForceGoalkeeperDificulty != SCSequenceDifficulty.NONE)
            record["ForceGoalKeeperDificulty"] = $"{(int)point.ForceGoalkeeperDificulty}";
        // The order of the areas must be kept: CheckDifficultyAreas lets the first one with Life
        // left decide. Life is written as it stands now, after any passes have been taken off it.
        record["DifficultyAreas"] = new JsonArray([.. point.dificultyAreas.Select(area => area.GetJson())]);
        return record;
    }

    /// <summary>
    /// Needs a point whose Created has run, since that finds the three child objects moved here.
    /// Their places are local, so they are relative to the point and not to the pitch.
    /// </summary>
    public static void Read(JsonObject record, ActionPoint point)
    {
        point.Object.Position = record.Vector("position");
        point.Get<BoxCollider>().Size = record.Vector("size");
        point.Id = record.Whole("Id");
        point.PlayerLookAt.LocalPosition = record.Vector("PlayerLookAt");
        point.CameraLookAt.LocalPosition = record.Vector("CameraLookAt");
        // A record without this key leaves the child where it already is.
        if (record.Says("AutoplayShootPoint")) point.AutoplayShootPoint.LocalPosition = record.Vector("AutoplayShootPoint");
        ReadKick(record, point);
        ReadZone(record, point);
        ReadAutoplay(record, point);
        ReadOthers(record, point);
        // Must come before the point's Started, which looks for the minigame once and keeps what
        // it finds.
        record.ReadMinigame(point);
        point.dificultyAreas = [.. record.Records("DifficultyAreas").Select(DificultyAreas.Read)];
    }

    static void ReadKick(JsonObject record, ActionPoint point)
    {
        point.AllowPass = record.Flag("AllowPass", true);
        point.AllowShoot = record.Flag("AllowShoot");
        point.AllowInterceptionKick = record.Flag("AllowInterceptionKick", true);
        point.ShootType = (ActionPoint.ShotType)record.Whole("ShootType", 0);
        // A record that names no leg gives RIGHT, while a point that was never read starts with
        // DEFAULT.
        point.Leg = (ActionPoint.ShootingLeg)record.Whole("ShootingLeg", (int)ActionPoint.ShootingLeg.RIGHT);
        point.PassPower = record.Number("PassShootBlend", 0);
        point.ApplyPlayerLookAt = record.Flag("ApplyPlayerLookAt", true);
    }

    /// <summary>
    /// Distances and the angle are read even when their Apply flag is off. They then stay stored on
    /// the point, and ApplyConfig uses the general tuning values instead.
    /// </summary>
    static void ReadZone(JsonObject record, ActionPoint point)
    {
        point.ApplyMaxLowShootDistance = record.Flag("ApplyMaxLowShootDistance");
        point.MaxLowShootDistance = record.Number("MaxLowShootDistance");
        point.ApplyAngle = record.Flag("ApplyAngle", false);
        point.Angle = record.Number("Angle", SCPublicParams.Instance.SHOOTZONE_DEFUALT_ANGLE);
        // Older descriptions call the minimum distance "MinHighShootDistance".
        var isOld = !record.Says("ApplyMinDistance");
        // One test picks both names, so flag and distance come from the same generation of keys.
        // Without ApplyMinDistance, a MinHighShootDistance of 12 becomes MinDistance 12, and a
        // MinDistance in that record is ignored.
        point.ApplyMinDistance = record.Flag(isOld ? "ApplyMinHighShootDistance" : "ApplyMinDistance");
        point.MinDistance = record.Number(isOld ? "MinHighShootDistance" : "MinDistance");
        point.ApplyMaxLowPassDistance = record.Flag("ApplyMaxLowPassDistance");
        point.MaxLowPassDistance = record.Number("MaxLowPassDistance");
        point.ApplyMaxDistance = record.Flag("ApplyMaxDistance", false);
        // The fallback here is 32, not the 15 that a new point starts with.
        point.MaxDistance = record.Number("MaxDistance", UnsaidMaxDistance);
    }

    static void ReadAutoplay(JsonObject record, ActionPoint point)
    {
        point.AutoplayLowSoot = record.Flag("AutoplayLowSoot", false);
        point.ForceSwipeTarget = record.Flag("ForceSwipeTarget", false);
        point.AutoPlayEffectDirection = record.Number("AutoPlayEffectDirection", 0);
        point.AutoPlayEffectMaxDist = record.Number("AutoPlayEffectMaxDist", 0);
        // Write leaves this key out when the difficulty is NONE, so the fallback of 0 is what such
        // a point gets back. The cast does not check that the number belongs to the enum.
        point.ForceGoalkeeperDificulty = (SCSequenceDifficulty)record.Whole("ForceGoalKeeperDificulty", 0);
    }

    static void ReadOthers(JsonObject record, ActionPoint point)
    {
        // AgentIn throws for an id that belongs to no footballer, so one unknown id here stops the
        // reading of the whole point.
        point.MustBeVisibleAgents = [.. record.Records("MustBeVisibleAgents").Select(agent => PointRecords.AgentIn(agent, "AgentId"))];
        point.MustBeVisibleWeight = record.Number("MustBeVisibleAgentsWeight", UnsaidVisibleWeight);
        // If any run names no runner, all runs are dropped, but the point is still used.
        point.DesmarkAgents = record.Records("DesmarkingAgents").All(run => run.Says("AgentId")) ? record.ReadRuns() : [];
        point.MarkingSetup = record.ReadMarkings();
    }
}
