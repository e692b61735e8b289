namespace Game.Presentation;

/// <summary>
/// Icons that burst out of a reward and fly to the counter of its currency. All flights share one layer, the layout RewardEffects,
/// which hides when the last icon has arrived. Places are those of widgets: units from the screen's upper left.
/// </summary>
public sealed class FX : Component
{
    const string MainNavigation = "UI Root/MainNavigationGUI/Panel_MainNav/Container_HUD/";
    /// <summary>One sound for so many coins, a hair above seven and a half.</summary>
    const float CoinsForSound = 7.5000005f;
    const float CoinSoundGapSeconds = 0.15f, CasinoDelaySeconds = 0.8f;
    const int MostIcons = 60, MostSmallIcons = 40;

    static FX instance = null!;
    static bool stopSpawn;

    public static Signal OnGenerationFinishedCallback = new();

    [Child("Effects")] readonly SceneObject widget = null!;
    Routine? m_waitForEndCoroutine;

    public Template prefabCoin { get; set; } = null!;
    public Template prefabCoinSmall { get; set; } = null!;
    public Template prefabEnergy { get; set; } = null!;
    public Template prefabExperience { get; set; } = null!;
    public Template prefabGems { get; set; } = null!;

    [OnRestart]
    static void Restart() => OnGenerationFinishedCallback.Clear();

    protected override void Created()
    {
        instance = this;
        Layer.Active = false;
    }

    SceneObject Layer => Object.Parent!;

    public static void Coins(Vector3 start, Vector3 end, int num) =>
        Launch(instance.prefabCoin, new(start, end, Math.Clamp(num, 1, MostIcons)) { startRandomSpeed = 1 });

    public static void CoinsSmall(Vector3 start, Vector3 end, int num) =>
        Launch(instance.prefabCoinSmall, new(start, end, Math.Clamp(num, 1, MostSmallIcons))
        {
            startRandomSpeed = 0.2f, startVerticalSpeed = 0.7f, travelSpeed = 1, itemsPerSecond = 20,
            finalScale = 0.7f, scaleReductionSpeed = 1, delayScaleReduction = 0.6f,
        });

    public static void CoinsBlackJack(Vector3 start, Vector3 end, int num)
    {
        num = Math.Clamp(num, 1, MostIcons);
        SoundMNG.Instance.SoundSfxMoneditas(1 + (int)(num / CoinsForSound), CoinSoundGapSeconds, CasinoDelaySeconds);
        Launch(instance.prefabCoin, new(start, end, num)
        {
            startRandomSpeed = 2, startDelay = CasinoDelaySeconds, startScaleMultiplier = 3,
        });
    }

    public static void Energy(Vector3 start, Vector3 end, int num, float scale) =>
        Launch(instance.prefabEnergy, new(start, end, Math.Clamp(num, 1, MostSmallIcons)) { startScaleMultiplier = scale });

    public static void Experience(Vector3 start, Vector3 end, int num)
    {
        SoundMNG.Instance.SoundExperienceIncrease();
        Launch(instance.prefabExperience, new(start, end, Math.Clamp(num, 1, MostIcons)));
    }

    public static void Gems(Vector3 start, Vector3 end, int num) =>
        Launch(instance.prefabGems, new(start, end, Math.Clamp(num, 1, MostIcons)));

    static void Launch(Template icon, FXParams flight)
    {
        instance.Layer.Active = true;
        instance.Run(instance.Spawn(icon, flight));
    }

    /// <summary>Ends every flight at once.</summary>
    public static void Clear()
    {
        TravelingParticle.ClearAll();
        stopSpawn = true;
        instance.FinishedGeneration();
    }

    IEnumerator<Wait> Spawn(Template icon, FXParams flight)
    {
        yield return Wait.GameSeconds(flight.startDelay);
        var counter = 0f;
        var produced = 0;
        stopSpawn = false;
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (produced >= flight.ammount || stopSpawn) break;
            counter += Clock.Frame;
            if (counter <= 1 / flight.itemsPerSecond) continue;
            counter = 0;
            produced++;
            CreateIcon(icon, flight);
        }
        m_waitForEndCoroutine?.Stop();
        m_waitForEndCoroutine = Run(WaitForEnd());
    }

    void CreateIcon(Template template, FXParams flight)
    {
        var icon = TravelingParticle.PlaceIcon(template, widget, flight.start);
        icon.Scale *= flight.startScaleMultiplier;
        icon.LocalRotation = Turn.Degrees(0, 0, Dice.Whole(0, 360));
        // The interface counts its heights downwards.
        var push = TravelingParticle.RandomPush(flight.startRandomSpeed) - Vector3.UnitY * flight.startVerticalSpeed;
        icon.Add(new TravelingParticle
        {
            velocity = push, end = flight.end with { Z = 0 }, speed = flight.travelSpeed, minScale = flight.finalScale,
            scaleReductionSpeed = flight.scaleReductionSpeed, delayScaleReduction = flight.delayScaleReduction,
        });
    }

    IEnumerator<Wait> WaitForEnd()
    {
        while (widget.Children.Count > 0) yield return Wait.NextFrame;
        FinishedGeneration();
    }

    void FinishedGeneration()
    {
        StopRoutines();
        m_waitForEndCoroutine = null;
        // Hidden first: whoever listens may launch the next flight at once.
        Layer.Active = false;
        OnGenerationFinishedCallback.Raise();
    }

    public static Vector3 CornerCoinPosition() => CornerPosition("Container_Coin");
    public static Vector3 CornerGemsPosition() => CornerPosition("Container_Gem");
    public static Vector3 CornerExperiencePosition() => MenuPosition(MainNavigation + "Container_Level/Icon");
    public static Vector3 CornerCoinPositionBlackJack() =>
        MenuPosition("UI Root/MiniGames/CasinoGUI/Panel_Bets/Container_UserCoins/Container_Coin/Icon");
    public static Vector3 CornerEnergyPosition() =>
        MenuPosition(MainNavigation + "Container_Energy_State/Progress_Bar_Energy_Heart_01/Icon_Energy");

    /// <summary>An open shop covers the menu's counters and has its own.</summary>
    static Vector3 CornerPosition(string counter) =>
        Scenes.NamedOrNone("Shop_PopUp")?.Find($"Panel_ShopPopup/Container_Shop/{counter}/Icon").Position
        ?? MenuPosition($"{MainNavigation}{counter}/Button_Add/Icon");

    static Vector3 MenuPosition(string path) => Menu_Production_LS.Instance.Find(path).Position;
}
