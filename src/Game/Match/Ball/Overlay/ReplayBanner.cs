namespace Game.Match.Ball;

/// <summary>Marks a goal that is shown again, counts the showings, and hides the cuts between them in a short dip to black.</summary>
public sealed class ReplayBanner : Component
{
    /// <summary>Seconds: how long it stays black while everybody goes back, and how long a dip takes.</summary>
    const float Black = 0.1f, Dip = 0.15f;

    [Child("Shown")] readonly Widget shown = null!;
    [Child("Shown/Curtain")] readonly Widget curtain = null!;
    [Child("Shown/Label_Count")] readonly Label count = null!;

    int counted = -1;

    protected override void LateFrame()
    {
        var replay = ReplayMNG.Instance.Goal;
        shown.Active = replay.IsShowing;
        if (!shown.Active) return;
        var fromCut = Math.Min(replay.SecondsSinceCut - Black, replay.Length - replay.Seconds);
        curtain.Alpha = ZVCamera.Instance.Get<GoalReplayCameras>().IsCutting ? 1 : 1 - Math.Clamp(fromCut / Dip, 0, 1);
        if (counted == replay.Repetition) return;
        counted = replay.Repetition;
        count.Text = $"{counted + 1} / {SCPublicParams.Instance.AMMOUNT_OF_GOAL_REPLAYS}";
    }
}
