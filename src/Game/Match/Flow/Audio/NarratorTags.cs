namespace Game.Match.Flow;

/// <summary>Keeps a line true to the match: to the score, the kind of play, and the place on the pitch.</summary>
public static class NarratorTags
{
    const int BigScoreGoals = 3;

    static BallController Ball => BallController.Instance;
    public static Agent? Holder => AIManager.InstanceOrNone?.AgentWithBall.OrNone();
    public static Agent? HolderOrLast => Holder ?? AIManager.InstanceOrNone?.LastAgentWithBall.OrNone();

    public static void AddCurrentResultTag(this VoiceEvent evt, bool requiered, bool filter)
    {
        // A play that is tried out has no match around it.
        var score = MatchCore.InstanceOrNone?.CurrentResult ?? default;
        var result = MatchCore.InstanceOrNone?.GetResultType() ?? ResultType.Draw;
        var isDraw = result == ResultType.Draw;

        evt.AllowIf(score is { HomeGoals: 2, AwayGoals: 0 }, "TwoZero")
            .AllowIf(score is { HomeGoals: 0, AwayGoals: 0 }, "ZeroZero")
            .AllowIf(score.HomeGoals + score.AwayGoals >= BigScoreGoals, "ScoreBig");
        if (filter) evt.AddFilter([.. Enum.GetNames<ResultType>().Except([$"{result}"])]).AllowIf(isDraw, "Equalizer");
        if (isDraw) evt.AddOptional("GoalToWin");
        evt.AllowIf(result == ResultType.Defeat && Math.Abs(score.HomeGoals - score.AwayGoals) == 1, "GoalToDraw");
        if (requiered) evt.AddRequired($"{result}");
        else evt.AddOptional($"{result}");
    }

    public static void AddShootMode(this VoiceEvent evt)
    {
        if (HolderOrLast is not { } footballer) return;
        if (footballer.CurrentAgentShootMode == Agent.AgentShootMode.HEAD_SHOOT) evt.AddRequired("HeadShot");
        else evt.AddFilter("HeadShot");
    }

    public static void AddSequenceType(this VoiceEvent evt)
    {
        switch (SequenceMNG.Instance.SequenceType)
        {
            case SCTypes.SequenceType.Corner:
                evt.AddRequired("Corner");
                break;
            case SCTypes.SequenceType.Counter:
                evt.AddRequired("Counter");
                break;
            case SCTypes.SequenceType.FreeKick:
                var isDirect = Holder?.CurrentActionPoint.OrNone() is { AllowShoot: true };
                evt.AddRequired("Freekick").AddOptional(isDirect ? "GoalChance" : "ActionPoint");
                break;
            case SCTypes.SequenceType.Penalty:
                evt.AddRequired("Penalti");
                break;
            case SCTypes.SequenceType.GoalkeeperMinigame:
                var isPenalty = SequenceMNG.LastLoadedSequenceName.Contains("Penalty", StringComparison.OrdinalIgnoreCase);
                evt.AddRequired(isPenalty ? "Penalti" : "Freekick");
                break;
            default:
                evt.AddFilter("Corner", "Counter", "Freekick", "Penalti");
                break;
        }
    }

    public static void AddBallPositionFieldZone(this VoiceEvent evt) => evt.AddFieldZone(Ball.CurrentBallPosition());
    public static void AddPathEndFieldZone(this VoiceEvent evt) =>
        evt.AddFieldZone((Ball.PathEndPoint + Ball.FinalBallPosition) / 2);

    /// <summary>
    /// Rules out the zones that a place is not in. The numbers are metres from the centre spot, z towards the attacked goal.
    /// </summary>
    public static void AddFieldZone(this VoiceEvent evt, Vector3 place)
    {
        const float WingsFromX = 15;
        evt.AddFilter(place.Z switch
        {
            > 30 => ["BackZone", "MediumZone"],
            > 15 => ["BoxZone", "BackZone"],
            < -15 => ["NearZone", "BoxZone", "MediumZone"],
            > -15 and < 10 => ["BackZone", "NearZone", "BoxZone"],
            _ => [],
        });
        if (Math.Abs(place.X) < WingsFromX) evt.AddFilter("BandsZone");
    }
}
