using Game.Online.Records;
using Game.Testing;
using static Game.Online.PollingMatch;

namespace Tests.Online;

/// <summary>The older match, fed with answers by hand. It knows no server, so its own requests come to nothing.</summary>
public sealed class PollingTests : IDisposable
{
    readonly CareerTry career = new();
    readonly OnlineMatchMNG manager;

    public PollingTests()
    {
        OnlineMatchMNG.Instance.Object.DestroyNow();
        manager = ZVGameManager.Instance.Object.Add(new SceneObject("Polling")).Add<OnlineMatchMNG>();
        manager.StartMatch();
    }

    public void Dispose() => career.Dispose();

    void Feed(string status, string more = "")
    {
        var json = $$"""{"status":"{{status}}","creatorteam":175,"rivalteam":60,"creatorname":"Ana","rivalname":"Ben"{{more}}}""";
        manager.OnSuccess(KamunoAPIBaseMessage.Read<MatchAPIDataMessage>(json));
        career.Game.Seconds(1.2f);
    }

    [Fact]
    public void The_25th_wait_for_a_rival_gives_up()
    {
        for (var wait = 1; wait < MAX_RIVAL_WAIT_COUNTER; wait++) Feed("WAITING_RIVAL");
        Assert.True(OnlineMatchMNG.OnLineMatchInProgress && manager.ImTheHost);
        manager.OnRivalNotFoundCallback += LoadingOnlineGUI.Instance.SetOpponentNotFound;
        Feed("WAITING_RIVAL");
        Assert.False(OnlineMatchMNG.OnLineMatchInProgress);
        Assert.NotNull(Sight.PlaceOf("Label_K_OpponentNotFound"));
    }

    [Fact]
    public void Answers_lead_from_the_pairing_to_the_result()
    {
        List<string> told = [];
        manager.OnTurnChangedCallback += isOwn => told.Add($"turn {isOwn}");
        for (var poll = 1; poll < MAX_WAIT_FOR_CANCEL; poll++) Feed("WAITING_PLAY");
        Assert.Equal(Status.WAITING_CANCEL, manager.CurrentStatus);
        Feed("WAITING_PLAY");
        Feed("WAITING_PLAY", ",\"creatorready\":true");
        Assert.Equal(Status.WAITING_FOR_TWO_PLAYERS_READY, manager.CurrentStatus);
        Feed("WAITING_PLAY", ",\"creatorready\":true,\"rivalready\":true");
        career.Game.Seconds(10);
        Feed("WAITING_PLAY", ",\"waitingyou\":true");
        Feed("WAITING_PLAY");
        manager.OnResultChangedCallback += (creator, rival) => told.Add($"{creator} - {rival}");
        Feed("ENDED", ",\"endstatus\":\"NORMAL\",\"goals\":2,\"rivalgoals\":1");
        Assert.Equal(["turn True", "turn False", "1 - 2"], told);
        Assert.Equal((Status.ENDED, ResultType.Victory), (manager.CurrentStatus, OnlineMatchINFO.Result));
    }
}
