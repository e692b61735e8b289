namespace Game.Career.Player;

/// <summary>Counts down to the next energy that comes back. The account gives it: this only knows when to ask.</summary>
public sealed class EnergyOverTimeMNG : Component, ISingle
{
    const float FirstCheckSeconds = 3, CheckSeconds = 30, SecondsUntilAskedAgain = 3;

    /// <summary>The countdown, while it runs.</summary>
    Routine? LocalCoroutineRef;

    /// <summary>The countdown has a new start.</summary>
    public Signal OnEnergyOverTimeUpdated = new();

    /// <summary>Seconds of one step of recovery.</summary>
    public int TimeToRecoverFullOneEnergyPiece { get; set; }
    public int RemainingSeconds { get; private set; }
    public bool DataLoaded { get; private set; }

    protected override void Started() => AppPause.InstanceOrNone?.Ended += OnPauseEnded;

    public void EnergyDataFetched(int remainingSeconds, bool energyRecovered)
    {
        (RemainingSeconds, DataLoaded) = (remainingSeconds, true);
        OnEnergyOverTimeUpdated.Raise();
        if (remainingSeconds < 1) LocalCoroutineRef?.Stop();
        else if (LocalCoroutineRef is not { IsRunning: true }) LocalCoroutineRef = Run(CountDown());
    }

    /// <summary>When the account has not answered: without its answer no countdown would begin again.</summary>
    public void AskAgain()
    {
        var player = PlayerMNG.Instance;
        CancelCalls(player.FetchEnergyStatus);
        CallAfter(SecondsUntilAskedAgain, player.FetchEnergyStatus);
    }

    public void UpdateRemainingSeconds(int delta) => RemainingSeconds += delta;

    public IEnumerator<Wait> CheckEnergyRefill()
    {
        yield return Wait.GameSeconds(FirstCheckSeconds);
        while (true)
        {
            PlayerMNG.Instance.FetchEnergyStatus();
            yield return Wait.GameSeconds(CheckSeconds);
        }
    }

    IEnumerator<Wait> CountDown()
    {
        while (RemainingSeconds > 0)
        {
            if (--RemainingSeconds < 1) PlayerMNG.Instance.FetchEnergyStatus();
            yield return Wait.GameSeconds(1);
        }
    }

    /// <summary>Any number of steps may have passed, so the account is asked.</summary>
    void OnPauseEnded(float seconds)
    {
        if (RemainingSeconds < 1) return;
        RemainingSeconds = Math.Max(0, RemainingSeconds - (int)seconds);
        PlayerMNG.Instance.FetchEnergyStatus();
    }
}
