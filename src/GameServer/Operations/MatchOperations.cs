using System.Text.Json;

namespace GameServer;

/// <summary>In the first protocol each play is reported here. In the second the creator referees, and reports only the end.</summary>
sealed class MatchOperations(Matches matches, Players players) : IOperations
{
    const int MostIntermediates = 32, LongestIntermediate = 4096;

    sealed record ScoreSheet(int CreatorGoals, int RivalGoals, int CurrentPlayIndex);

    public void Offer(Gate gate)
    {
        gate.Post("/match", request => Search(request, version: 1));
        gate.Post("/play", InMatch(TakeResult));
        gate.Post("/play/intermediate", InMatch(TakeIntermediate));
        gate.Post("/play/ready", InMatch(TakeReady));
        gate.Post("/v2/match", request => Search(request, version: 2));
        gate.Get("/v2/match", InMatch((match, player, _) => matches.Describe(match, player)));
        gate.Post("/v2/match/finished", InMatch(Finish));
        gate.Post("/v2/match/cancel", InMatch(Cancel));
    }

    object Search(Request request, int version)
    {
        var player = players.CurrentInLeague(request);
        return matches.FindOrCreate(player, version).SeenBy(player, version);
    }

    Func<Request, object> InMatch(Func<OnlineMatch, Player, Request, object> operation) => request =>
    {
        var player = players.Current(request);
        return operation(matches.Of(player), player, request);
    };

    object TakeResult(OnlineMatch match, Player player, Request request)
    {
        var name = request.Field("result", RESULT_PARAMETER_NOT_FOUND);
        if (!Enum.IsDefined(typeof(PlayResult), name) || name == nameof(PlayResult.NOTSET)) throw new Refusal(RESULT_PARAMETER_INCORRECT);
        CheckTurn(match, player);
        match.Result = Enum.Parse<PlayResult>(name);
        if (match.Result is PlayResult.GOAL or PlayResult.PASS_AND_GOAL) match.SideOf(player).Goals++;
        match.Intermediates.Clear();
        if (++match.CurrentPlay < match.Plays) matches.Save(match);
        else matches.Finish(match);
        return match.SeenBy(player, version: 1);
    }

    object TakeIntermediate(OnlineMatch match, Player player, Request request)
    {
        var step = request.Data<JsonElement>(PLAY_JSON_PARSE_ERROR);
        if (step.ValueKind != JsonValueKind.Object || step.GetRawText().Length > LongestIntermediate)
            throw new Refusal(PLAY_JSON_PARSE_ERROR);
        CheckTurn(match, player);
        if (match.Intermediates.Count >= MostIntermediates) throw new Refusal(PLAY_INTERNAL_INDEX_ERROR);
        match.Intermediates.Add(step);
        matches.Save(match);
        return Gate.Done;
    }

    static void CheckTurn(OnlineMatch match, Player player)
    {
        if (match is not { Version: 1, Status: MatchStatus.WAITING_PLAY }) throw new Refusal(PLAY_NOT_WAITING_A_PLAY);
        if (match.OnTurn(match.CurrentPlay)?.Id != player.Id) throw new Refusal(PLAY_NOT_PLAYER_TURN);
    }

    object TakeReady(OnlineMatch match, Player player, Request request)
    {
        match.SideOf(player).IsReady = true;
        matches.Save(match);
        return Gate.Done;
    }

    object Finish(OnlineMatch match, Player player, Request request)
    {
        if (match is not { Version: 2, Rival: { } rival } || !matches.IsOpen(match)) throw new Refusal(PLAY_NOT_WAITING_A_PLAY);
        if (player.Id != match.Creator.Id) throw new Refusal(PLAY_NOT_PLAYER_TURN);
        var sheet = request.Data<ScoreSheet>(PLAY_JSON_PARSE_ERROR);
        if (sheet.CurrentPlayIndex != match.Plays) throw new Refusal(PLAY_INTERNAL_INDEX_ERROR);
        foreach (var (side, goals) in new[] { (match.Creator, sheet.CreatorGoals), (rival, sheet.RivalGoals) })
            side.Goals = goals >= 0 && goals <= match.PlaysOf(side) ? goals : throw new Refusal(RESULT_PARAMETER_INCORRECT);
        matches.Finish(match);
        return Gate.Done;
    }

    /// <summary>Before the match has begun he thinks better of it. Afterwards a game says this only when the other one has gone.</summary>
    object Cancel(OnlineMatch match, Player player, Request request)
    {
        if (match.Status != MatchStatus.ENDED) matches.BreakOff(match, stayed: match.SideOf(player));
        else if (!matches.TakeBack(match, player)) throw new Refusal(CANT_CANCEL_FINISHED_MATCH);
        return Gate.Done;
    }
}
