namespace Game.Match.Flow;

/// <summary>Holds all that minigames draw over a play, and announces each of them with a banner that throbs until it begins.</summary>
public sealed class MinigamesGUI : Component, ISingle
{
    /// <summary>Real seconds.</summary>
    const float FirstVibration = 0.3f, BetweenVibrations = 0.6f;

    static readonly SCEventTypes[] endsOfBanner =
    [
        SCEventTypes.FightMinigameStarted, SCEventTypes.GoalkeeperMinigameStart, SCEventTypes.GoalkeeperMinigameTouchFinished,
        SCEventTypes.GoalkeeperMinigameTutorialStart, SCEventTypes.SequenceEnd,
    ];

    [Child("Incoming_Minigame")] readonly Widget banner = null!;
    [Child("Incoming_Minigame/Plate")] readonly Tween throb = null!;
    [Child("Incoming_Minigame/Plate/Label_Title")] readonly Label title = null!;
    [Child("Incoming_Minigame/Label_Advice")] readonly Label advice = null!;

    readonly Subscriptions subscriptions = new();

    protected override void Created()
    {
        subscriptions.Add(SCEventTypes.MinigamePreStart, ShowIncomingMinigame);
        foreach (var happening in endsOfBanner) subscriptions.Add(happening, HideIncomingMinigame);
    }

    protected override void Destroyed() => subscriptions.Clear();

    public void ShowIncomingMinigame()
    {
        var fight = AIManager.Instance.AgentWithBall.OrNone()?.SavedNextPoint.ControlPoint?.Minigame;
        title.Key = fight is null ? "K_Incoming_Save" : "K_Incoming_Fight";
        advice.Key = fight?.FightVictoryType switch
        {
            MinigameController.MinigameFightType.Standard => "K_Incoming_TapSteadily",
            MinigameController.MinigameFightType.TapCount => "K_Incoming_TapFast",
            _ => "K_Incoming_Swipe",
        };
        banner.Active = true;
        StopRoutines();
        Run(Vibrate());
    }

    public void HideIncomingMinigame()
    {
        banner.Active = false;
        StopRoutines();
    }

    IEnumerator<Wait> Vibrate()
    {
        yield return Wait.RealSeconds(FirstVibration);
        while (true)
        {
            Device.Vibrate();
            throb.Restart();
            yield return Wait.RealSeconds(BetweenVibrations);
        }
    }

    /// <summary>Adds a hand that shows how to tap. Whoever asks for it destroys it.</summary>
    public SceneObject AddTapHint() => AddHint("MultiTap_Gesture", "K_Icon_Tap");
    public SceneObject AddSwipeHint() => AddHint("Slice_Gesture", "K_Icon_Swipe");

    SceneObject AddHint(string gesture, string textKey)
    {
        var hint = Object.Add("Icons_Hands_Gestures");
        hint.Find(gesture).Active = true;
        hint.Find<Label>("Label_K_Icon").Key = textKey;
        return hint;
    }
}
