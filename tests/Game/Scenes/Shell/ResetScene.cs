using Game.App.Saves;

namespace Tests.Visual;

/// <summary>A fresh start leaves nothing of the career, also not what is saved while the player waits, and touches nothing else.</summary>
sealed class ResetScene : MenuScene
{
    protected override void Steps()
    {
        StartAtHome();
        var elsewhere = Directory.CreateDirectory(Path.Combine(Storage.Folder, "..", "elsewhere")).FullName;
        Storage.WriteSafely(Path.Combine(elsewhere, "letter.txt"), []);
        if (!OperatingSystem.IsWindows()) Directory.CreateSymbolicLink(Storage.PathOf("link"), elsewhere);
        Credentials.Set("password", "kept");
        Career.Give(coins: 5000);
        TapAndWait("Button_Settings");
        TapAndWait("Button_Reset");
        TapAndWait("Button_Accept");
        Picture("waiting");
        Storage.WriteText("late.txt", "old");
        Settings.Set("late", 1);
        var before = ZVGameManager.Instance;
        Until("the game restarts", () => before.IsDestroyed, atMostSeconds: 15);
        Check("what was saved meanwhile is gone", () => !Storage.Exists("late.txt") && !Settings.Has("late"));
        Check("the rest is there", () => File.Exists(Path.Combine(elsewhere, "letter.txt")) && Credentials.Get("password") == "kept");
        Seconds(5);
        Check("the money is gone", () => PlayerMNG.Instance.getCoins < 5000);
    }
}
