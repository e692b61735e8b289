/*
 * Converts the parts that action points and control points share between objects and JSON: runs
 * into space, markings and an optional minigame. Objects are written as ids and found again
 * through SequenceMNG, so footballers and run targets must be registered before reading. An id
 * that leads nowhere raises an error, except that ReadMinigame catches a ContentException, logs it
 * and leaves the point without a minigame.
 */
using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>What action and control points have in common in a play's description: runs into space, markings and a minigame.</summary>
static class PointRecords
{
    // Keys
    const string Runs = "DesmarkingAgents", Runner = "AgentId", RunTo = "DesmarkPointId";
    const string Markings = "MarkingSetup", Marking = "MarkingId", Marked = "MarkedId";
    const string MinigameType = "MinigameType";

    public static JsonArray Write(IEnumerable<DesmarkingNode> runs) => [.. runs.Select(Write)];
    public static JsonArray Write(IEnumerable<ActionPoint.AgentMarking> markings) => [.. markings.Select(Write)];

    /// <summary>
    /// The target must carry a DesmarkPoint. Its id is taken as it is now, so a new number given by
    /// DesmarkPoint.GetJson must be set before this runs.
    /// </summary>
    static JsonObject Write(DesmarkingNode run) =>
        new() { [Runner] = $"{run.DesmarkAgent.Id}", [RunTo] = $"{run.DesmarkObject.Get<DesmarkPoint>().Id}" };

    /// <summary>
    /// For a free defender MarkedAgent is null, and MarkedId is written as an empty text rather
    /// than left out.
    /// </summary>
    static JsonObject Write(ActionPoint.AgentMarking marking) =>
        new() { [Marking] = $"{marking.MarkingAgent.Id}", [Marked] = $"{marking.MarkedAgent?.Id}" };

    static DesmarkingNode ReadRun(JsonObject run)
    {
        var place = SequenceMNG.Instance.GetDesmarkPointById(run.Whole(RunTo));
        return new(AgentIn(run, Runner), place ?? throw run.Unreadable(RunTo, "the number of a place to run to"));
    }

    /// <summary>
    /// Only the marked footballer may be missing, which gives a free defender. If one is named but
    /// cannot be found, AgentIn throws instead of treating the defender as free.
    /// </summary>
    static ActionPoint.AgentMarking ReadMarking(JsonObject marking) =>
        new(AgentIn(marking, Marking), marking.Says(Marked) ? AgentIn(marking, Marked) : null);

    extension(JsonObject record)
    {
        public List<DesmarkingNode> ReadRuns() => [.. record.Records(Runs).Select(ReadRun)];
        public List<ActionPoint.AgentMarking> ReadMarkings() => [.. record.Records(Markings).Select(ReadMarking)];

        /// <summary>Older descriptions know nothing of minigames: that is no reason to refuse them.</summary>
        public void ReadMinigame(Component point)
        {
            try
            {
                var type = record.Choice<MinigameController.MinigameType>(MinigameType);
                if (type == MinigameController.MinigameType.None) return;
                var minigame = new MinigameController { Minigame = type };
                if (type == MinigameController.MinigameType.FightRun) ReadFight(record, minigame);
                // Added last, so a fight whose values cannot be read never leaves a half-filled
                // minigame on the point.
                point.Object.Add(minigame);
            }
            catch (ContentException error)
            {
                var what = $"Error de parseo de tipo por versión antigua de {point.GetType().Name} (no tiene nada de minijuegos)";
                Log.Write("MATCH", $"{what}: {error.Message}", LogLevel.Warning);
            }
        }

        public void WriteMinigame(MinigameController? minigame)
        {
            // The type is written even without a minigame, as None, and ReadMinigame stops at that
            // value.
            record[MinigameType] = $"{minigame?.Minigame ?? MinigameController.MinigameType.None}";
            if (minigame is not { Minigame: MinigameController.MinigameType.FightRun }) return;
            // A FightRun must have its Defender set by now, and that object must carry an Agent.
            record["MiniGameDefender"] = $"{minigame.Defender!.Get<Agent>().Id}";
            record["FightVictoryType"] = $"{minigame.FightVictoryType}";
            record["MinigameTestingMode"] = minigame.MinigameTestingMode.ToPlayText();
            record["MiniGameFightAttackerStat"] = minigame.AttackerStat.ToPlayText();
            record["MiniGameFightDefenderStat"] = minigame.DefenderStat.ToPlayText();
            record["MiniGameFightMinLimit"] = minigame.MinLimit.ToPlayText();
            record["MiniGameFightMaxLimit"] = minigame.MaxLimit.ToPlayText();
        }
    }

    static void ReadFight(JsonObject record, MinigameController minigame)
    {
        // Defender holds the scene object, not the Agent, which is why WriteMinigame fetches the
        // Agent from it again.
        minigame.Defender = AgentIn(record, "MiniGameDefender").Object;
        minigame.FightVictoryType = record.Choice<MinigameController.MinigameFightType>("FightVictoryType");
        minigame.MinigameTestingMode = record.Flag("MinigameTestingMode");
        minigame.AttackerStat = record.Number("MiniGameFightAttackerStat");
        minigame.DefenderStat = record.Number("MiniGameFightDefenderStat");
        minigame.MinLimit = record.Number("MiniGameFightMinLimit");
        minigame.MaxLimit = record.Number("MiniGameFightMaxLimit");
    }

    /// <summary>
    /// Fails in the same way whether the id is unknown or its object has no Agent, so callers never
    /// get null.
    /// </summary>
    public static Agent AgentIn(JsonObject record, string key) =>
        SequenceMNG.Instance.GetAgentById(record.Whole(key))?.Get<Agent>()
            ?? throw record.Unreadable(key, "the number of a footballer of the play");
}
