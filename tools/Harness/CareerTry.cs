using BackEnd;
using Engine.Testing;
using Game.App.Saves;

namespace Game.Testing;

/// <summary>
/// The real game without a window: it starts as it does for a player, with the embedded account service, and stands at Home in a
/// career whose tutorial is over. It can be closed and opened again on the same data.
/// </summary>
public sealed class CareerTry : IDisposable
{
    /// <summary>Enough for a slow service.</summary>
    const float StartSeconds = 120;

    /// <summary>A new career at Home.</summary>
    public CareerTry(int seed = 1, float frameSeconds = 1 / 30f, ReadyCareer? career = null) : this(new TestGame(seed, frameSeconds))
    {
        Launch(career ?? new());
        WaitForHome();
    }

    CareerTry(TestGame game)
    {
        Game = game;
        Service = OpenService();
    }

    /// <summary>A device on which the game has never run. Launch starts it.</summary>
    public static CareerTry Installed(int seed = 1, float frameSeconds = 1 / 30f) => new(new TestGame(seed, frameSeconds));

    /// <summary>A device with a copy of the files that "--data" names.</summary>
    public static CareerTry With(string data, float frameSeconds = 1 / 30f)
    {
        var game = new TestGame(frameSeconds: frameSeconds);
        CopyFiles(data, Folder);
        Settings.Open(Settings.File);
        return new(game);
    }

    public TestGame Game { get; }
    public AccountService Service { get; private set; }
    /// <summary>Makes the service slow, failing or deaf.</summary>
    public Faults Faults => Service.Faults;

    public static bool IsAtHome => ZVGameManager.InstanceOrNone is { IsCareerLoaded: true } manager && !manager.Splash_Screen.Exists()
        && ZVGameManager.IsMenu() && !LoadingScreenHelper.Instance.IsLoading;

    /// <summary>Cheap enough for every frame: looking for a manager that is not there would search the whole menu.</summary>
    public static MatchMNG? MatchOrNone => Scenes.IsLoaded(ZVValues.ZV_MATCH_GAMEPLAY_SCENE_NAME) ? MatchMNG.InstanceOrNone : null;

    /// <summary>Opens the game and waits for nothing.</summary>
    /// <param name="career">Without one, a device that has no career meets the tutorial, as a new player does.</param>
    public void Launch(ReadyCareer? career = null, string? deviceLanguage = null)
    {
        Device.Language = deviceLanguage ?? Texts.Language;
        GameServices.HandOver(Service, Service.DeviceId);
        GameLaunch.Begin(career: career);
    }

    public void WaitForHome() => Game.Until(() => IsAtHome, StartSeconds);

    /// <summary>Runs frames until the service has nothing left to answer.</summary>
    public void Settle()
    {
        Game.Frames(2);
        Game.Until(() => Service.IsIdle, StartSeconds);
    }

    /// <summary>The game ends, and stays closed for a while. The service has no faults afterwards.</summary>
    /// <param name="isKilled">It gets no chance to save.</param>
    public void Close(double hours = 0, bool isKilled = false)
    {
        if (!isKilled)
        {
            Window.Closing.Raise();
            Settings.SaveChanges();
        }
        SaveQueue.Finish();
        Service.Dispose();
        Game.Reboot();
        Clock.Pass(TimeSpan.FromHours(hours));
        Service = OpenService();
    }

    /// <summary>Harder than a close without saving: the service does not hear what the game asked in its last frame either.</summary>
    public void Kill()
    {
        (Faults.IsAway, Faults.Only) = (true, "");
        Close(isKilled: true);
    }

    /// <summary>Closes the game, and opens it again up to Home.</summary>
    public void Restart(double hours = 0, bool isKilled = false)
    {
        Close(hours, isKilled);
        Launch();
        WaitForHome();
    }

    /// <summary>As the window does it: no frame runs, and the next one is as long as the pause. After 15 minutes it reloads.</summary>
    public void Minimise(TimeSpan time)
    {
        Window.Minimised.Raise();
        Window.Restored.Raise();
        Loop.RunFrame((float)time.TotalSeconds);
        Game.Frames();
    }

    /// <summary>On the account and in the game alike.</summary>
    public void Give(int coins = 0, int gems = 0, int energy = 0)
    {
        var (account, player) = (PlayfabManager.Instance, PlayerMNG.Instance);
        account.ProcessMessage(PlayfabManager.MESSAGE_ADD_COINS, coins, () => { });
        account.ProcessMessage(PlayfabManager.MESSAGE_ADD_GEMS, gems, player.FetchCurrencyStatus);
        account.ProcessMessage(PlayfabManager.MESSAGE_ADD_ENERGY, energy, player.FetchEnergyStatus);
        Settle();
    }

    public void RaiseToLevel(int level)
    {
        var player = PlayerMNG.Instance;
        while (player.Level < level) player.UpdateExperience(player.MaxExp - player.CurExp, nameof(CareerTry), test: false);
        player.ClearLevelJustChanged();
        Settle();
    }

    /// <summary>The season plays on without the player, at most to its end, and is saved.</summary>
    public void SkipMatchdays(int count)
    {
        var competitions = CompetitionManager.Instance;
        for (; count > 0 && !competitions.TemporadaActual.TemporadaJugadorFinalizada; count--)
            competitions.SimularSiguienteJornadaWithoutSave();
        competitions.SaveDataDirect();
        ZVGameManager.Instance.ConfigureNextMatch();
        Settle();
    }

    /// <summary>While the game is closed, the service's folder is lost.</summary>
    public void ForgetAccount()
    {
        Service.Dispose();
        Directory.Delete(AccountService.FolderIn(Folder), recursive: true);
        Service = OpenService();
    }

    /// <summary>Closes the game and leaves its career in a folder that the real window takes as "--data".</summary>
    public void CopyTo(string data)
    {
        Close();
        CopyFiles(Folder, data);
    }

    static void CopyFiles(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            Storage.WriteSafely(Path.Combine(to, Path.GetRelativePath(from, file)), File.ReadAllBytes(file));
    }

    public void Dispose()
    {
        SaveQueue.Finish();
        GameServices.HandOver(GameServices.Nobody, "");
        Service.Dispose();
        Game.Dispose();
    }

    static string Folder => Path.GetDirectoryName(Storage.Folder)!;
    static AccountService OpenService() => new(AccountService.FolderIn(Folder));
}
