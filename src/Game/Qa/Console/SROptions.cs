namespace Game.Qa;

/// <summary>The console's main page: it simulates the player's next match, and opens one further page at a time.</summary>
public sealed class SROptions : SROptionsBase
{
    const string Frequent = "Uso frecuente", Pages = "QA OPTIONS";

    public enum Simulation { Ganar, Empatar, Perder, Simular }

    SROptionsBase? current;

    public static SROptions Current { get; } = new();

    [Category(Frequent), DisplayName("Simulación")] public Simulation SimulationType { get; set => Store(ref field, value); }
    [Category(Frequent), DisplayName("Partidos")] public int BunchSimulations { get; set => Store(ref field, value); } = 1;
    [Category(Frequent), DisplayName("Ver pospartido")] public bool ShowPostmatch { get; set => Store(ref field, value); }

    [Category(Pages), Sort(0)] public void Currency() => AddOption<QA_Currency>();
    [Category(Pages), Sort(1)] public void Resources() => AddOption<QA_Resources>();
    [Category(Pages), Sort(2)] public void Progression() => AddOption<QA_Progression>();
    [Category(Pages), Sort(3)] public void Inventory() => AddOption<QA_Inventory>();
    [Category(Pages), Sort(4)] public void RewardedVideos() => AddOption<QA_RewardedVideos>();
    [Category(Pages), Sort(5)] public void Gacha() => AddOption<QA_Gacha>();
    [Category(Pages), Sort(6)] public void Skills() => AddOption<QA_Skills>();
    [Category(Pages), Sort(7)] public void Data() => AddOption<QA_Data>();
    [Category(Pages), Sort(7)] public void Quality() => AddOption<QA_Quality>();

    static CompetitionManager Competitions => CompetitionManager.Instance;

    void AddOption<T>() where T : SROptionsBase, new()
    {
        if (current is T) return;
        if (current is not null) DebugConsole.RemoveOptionContainer(current);
        DebugConsole.AddOptionContainer(current = new T());
    }

    [Category(Frequent), DisplayName("Simular partido")]
    public void SimulateMatch()
    {
        if (!ZVGameManager.IsMenu() || Competitions.TemporadaOrNone is not { TemporadaJugadorFinalizada: false })
        {
            Print("Only the next match of a running season can be simulated, and only from the menu.");
            return;
        }
        if (TutorialManager.Instance.IsLeading)
        {
            Print("The guide is leading: skip the tutorial first.");
            return;
        }
        // The pre-match screen is skipped here. Without this call the last match's figures would count again.
        ZVGameManager.Instance.ConfigureNextMatch();
        switch (SimulationType)
        {
            case Simulation.Empatar: SimulateDraw(); break;
            case Simulation.Simular: SimulateNatural(); break;
            default: SimulateWinOrLose(SimulationType == Simulation.Ganar); break;
        }
        Simulate();
    }

    static void SimulateWinOrLose(bool win)
    {
        (Competitions.WinMatch, Competitions.LoseMatch) = (win, !win);
        MatchINFO.QA_SkipMatch(win);
    }

    static void SimulateDraw() => MatchINFO.QA_SkipDraw();

    static void SimulateNatural()
    {
        var planned = DifficultyMNG.Instance.CalculateResult();
        var own = MatchINFO.IsPlayerLocal ? 0 : 1;
        MatchINFO.QA_Skip(planned[own], planned[1 - own]);
    }

    /// <summary>Reports the result to the account. Only a single report costs energy.</summary>
    void Simulate()
    {
        if (BunchSimulations < 2) SimulateOne(consumeEnergy: true);
        else SimulateBunch(BunchSimulations);
    }

    void SimulateOne(bool consumeEnergy) => MatchINFO.QA_UpdateToPlayfab(_ => OnMatchSimulated(), consumeEnergy);

    /// <summary>Each report waits for the one before it. One that fails ends the chain.</summary>
    void SimulateBunch(int remaining)
    {
        if (remaining < 1) throw new ArgumentException("Hay que simular al menos un partido.");
        if (remaining == 1) SimulateOne(consumeEnergy: false);
        else MatchINFO.QA_UpdateToPlayfabNoEnergy(_ => SimulateBunch(remaining - 1));
    }

    void OnMatchSimulated()
    {
        MatchGains.Book();
        Competitions.SimularSiguienteJornadaWithoutSave();
        Menu_Production_LS.Instance.HideMainNavPanel();
        ZVGameManager.Instance.OnMenuUnloadCallback.Raise();
        // The signal has told Home and the displays that the menu goes, but here it stays: they must follow the data again.
        Menu_Production_LS.Instance.ContainerHomeGUI.FollowData();
        // A display may build parts of itself when it joins, so they are all found first.
        var displays = Menu_Production_LS.Instance.Object.All<ZVUpdater>().Where(display => !display.manualSubscription).ToList();
        displays.ForEach(GUIUpdatersMNG.Instance.Suscribe);
        Menu_Production_LS.Instance.ShowPostMatch(true);
        if (!Competitions.TemporadaActual.TemporadaJugadorFinalizada) Competitions.InitCurrentTemporadaGUI();
        Competitions.SaveDataDirect();
        ZVGameManager.Instance.LastMatchSkipped = true;
        if (!ShowPostmatch) ZVReloadManager.Instance.Reload();
    }
}
