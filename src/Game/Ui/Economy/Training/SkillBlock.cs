using static Game.Match.Core.SCTypes;

namespace Game.Ui.Economy;

/// <summary>One skill on the Training page: its level and the key to train it, or the countdown of its training.</summary>
sealed class SkillBlock
{
    const string Timer = "State_Training/Timer_Small";

    [Child(".")] readonly TrainingSkillInfo info = null!;
    [Child("Button_Info")] readonly Button infoKey = null!;
    [Child("State_Training")] readonly Widget running = null!;
    [Child(Timer + "/Label_Time")] readonly Label time = null!;
    [Child(Timer + "/Button_Video_Gems")] readonly Button finish = null!;
    [Child(Timer + "/Button_Video_Gems/Price/Label_Price")] readonly Label gems = null!;
    [Child("States_No_Training")] readonly Widget resting = null!;
    [Child("States_No_Training/Button_Train")] readonly Button train = null!;
    [Child("States_No_Training/Progress_Train_Fill/Skill_Level/Label_Level")] readonly Label level = null!;

    readonly TrainingType type;

    public SkillBlock(SceneObject block, TrainingType type, Action openPopUp, Action showInfo)
    {
        block.Bind(this);
        info.Training = this.type = type;
        infoKey.Tapped += showInfo;
        train.Tapped += openPopUp;
        finish.Tapped += openPopUp;
    }

    public void ShowState(TrainingState state)
    {
        running.Active = state == TrainingState.InProcess;
        resting.Active = !running.Active;
        level.Text = type.LevelText;
        if (running.Active) ShowTime((int)SkillsMNG.Instance.GetTimeRemaining(type));
    }

    public void ShowTime(int remainingSeconds)
    {
        time.TickInUnits(TimeSpan.FromSeconds(remainingSeconds));
        gems.Number = SkillsMNG.Instance.GetGemsToUnlock(type);
    }

    public void ToggleInfo()
    {
        info.Setup();
        info.Show();
    }
}
