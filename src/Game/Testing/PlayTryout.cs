namespace Game.Testing;

/// <summary>
/// Lists the stored plays by kind and plays the chosen one, with celebration, replays and retries. Then the list comes back.
/// </summary>
public sealed class PlayTryout : Component
{
    [Child("Kinds")] readonly ListView kinds = null!;
    [Child("Plays")] readonly ListView playsOfKind = null!;
    [Child("Button_Difficulty")] readonly Button difficultyButton = null!;
    [Child("Button_Difficulty/Label")] readonly Label difficultyLabel = null!;
    [Child("Button_Swipes")] readonly Button swipesButton = null!;
    [Child("Button_Swipes/Label")] readonly Label swipesLabel = null!;

    List<StoredPlay> plays = [];
    string kind = "";
    SCSequenceDifficulty difficulty = SCSequenceDifficulty.NORMAL;
    AutoPlayer autoPlayer = null!;

    protected override void Started()
    {
        plays = StoredPlay.ReadAll();
        kind = plays[0].Kind;
        autoPlayer = Scenes.Root.All<AutoPlayer>().First();
        autoPlayer.IsEnabled = false;
        difficultyButton.Tapped += NextDifficulty;
        swipesButton.Tapped += ChangeWhoSwipes;
        Show();
    }

    void NextDifficulty()
    {
        difficulty = difficulty == SCSequenceDifficulty.IMPOSSIBLE ? SCSequenceDifficulty.TUTORIAL : difficulty + 1;
        Show();
    }

    void ChangeWhoSwipes()
    {
        autoPlayer.IsEnabled = !autoPlayer.IsEnabled;
        Show();
    }

    void Choose(string chosen)
    {
        kind = chosen;
        Show();
    }

    void Show()
    {
        kinds.Fill(plays.Select(play => play.Kind).Distinct(), ShowKind);
        playsOfKind.Fill(plays.Where(play => play.Kind == kind), ShowPlay);
        difficultyLabel.Text = $"{difficulty}";
        swipesLabel.Text = autoPlayer.IsEnabled ? "It swipes" : "I swipe";
    }

    void ShowKind(Widget row, string name)
    {
        var button = (Button)row;
        button.Find<Label>("Label").Text = name;
        button.Selected = name == kind;
        button.Tapped = new();
        button.Tapped += () => Choose(name);
    }

    void ShowPlay(Widget row, StoredPlay play)
    {
        var button = (Button)row;
        button.Find<Label>("Label_Name").Text = play.Name;
        button.Find<Label>("Label_Difficulty").Text = play.IsAutomatic ? "" : $"{play.Difficulty}";
        button.Tapped = new();
        button.Tapped += () => Launch(play);
    }

    void Launch(StoredPlay play)
    {
        Object.Active = false;
        var request = play.Request(difficulty) with
        {
            skipCelebration = false,
            skipGoalReplay = false,
            maxReplayTime = SCPublicParams.Instance.REPLAY_TIME,
        };
        ZVCamera.InstanceOrNone?.FadeIn(SCPublicParams.Instance.FADE_OUT_TIME, 0);
        VuruduCore.LaunchSequence(request, _ => Object.Active = true);
    }
}
