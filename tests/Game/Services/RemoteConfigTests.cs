namespace Tests.Services;

public class RemoteConfigTests
{
    /// <summary>As a game that starts with these values in the file that its settings name.</summary>
    internal static void Fetch(TestGame game, string values, string address = "remote.json")
    {
        File.WriteAllText(Path.Combine(Path.GetDirectoryName(Settings.File)!, "remote.json"), values);
        Settings.Set("REMOTE_CONFIG", address);
        if (FirebaseInit.InstanceOrNone is null) Scenes.Active.Add(new SceneObject("Readiness")).Add<FirebaseInit>();
        RemoteConfigParams.Instance.Init();
        game.Frames(4);
    }

    [Theory]
    [InlineData("""{ "show_ads": true, "show_ads_matches": "9", "free_retry": 0.5 }""", "remote.json", true, 9, 0.5)]
    [InlineData("""{ "show_ads": "perhaps", "show_ads_matches": "many", "free_retry": "NaN" }""", "remote.json", true, 5, 0)]
    [InlineData("""{ "show_ads": tr""", "remote.json", false, 5, 0)]
    [InlineData("[]", "remote.json", false, 5, 0)]
    [InlineData("{}", "/dev/zero", false, 5, 0)]
    [InlineData("{}", "missing.json", false, 5, 0)]
    [InlineData("{}", "http://127.0.0.1:1/remote.json", false, 5, 0)]
    public void What_is_fetched_replaces_the_defaults_as_far_as_it_can_be_read(
        string values, string address, bool showsAds, long matches, double freeRetry)
    {
        using var game = new TestGame();
        Fetch(game, values, address);
        Assert.Equal((showsAds, matches, freeRetry, 1),
            (RemoteConfigs.show_ads, RemoteConfigs.show_ads_matches, RemoteConfigs.free_retry, RemoteConfigs.initial_bonus_mul));
    }
}
