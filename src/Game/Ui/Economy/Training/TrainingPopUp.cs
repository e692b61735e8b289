using static Game.Match.Core.SCTypes;

namespace Game.Ui.Economy;

/// <summary>The training of one skill: its price, its countdown, or what stands in its way. Its manager decides and sells.</summary>
public sealed class TrainingPopUp : Component
{
    const string LogTag = "TRAINING", Open = "Available_InProcess/", EnergyPrice = "1/4";
    const float Percent = 100;
    const int LevelsForAPlace = 3;

    [Child("Available_InProcess")] readonly Widget availableInProcess = null!;
    [Child(Open + "Button_Train")] readonly Button buttonTrain = null!;
    [Child(Open + "Button_Video_Gems_Small")] readonly Button buttonGems = null!;
    [Child(Open + "Button_Watch_Video_Small")] readonly Button buttonVideo = null!;
    [Child("Button_Close")] readonly Button buttonClose = null!;
    [Child("Block_Trainer")] readonly Widget blockTrainer = null!;
    [Child("Block_Level")] readonly Widget blockLevel = null!;
    [Child("Block_Complete")] readonly Widget blockComplete = null!;
    [Child(Open + "Timer/Timer_Off")] readonly Widget timerAvailable = null!;
    [Child(Open + "Timer/Timer_On")] readonly Widget timerInProcess = null!;
    [Child(Open + "Timer/Timer_Off/Label_Time")] readonly Label labelTimerAvailable = null!;
    [Child(Open + "Timer/Timer_On/Label_Time")] readonly Label labelTimerInProcess = null!;
    [Child(Open + "Button_Video_Gems_Small/Price/Label_Price")] readonly Label labelPriceGems = null!;
    [Child(Open + "Button_Train/Soft_Coin_Cost/Label_Soft_Coin_Cost")] readonly Label labelPriceCoins = null!;
    [Child(Open + "Button_Train/Life_Cost/Label_Life_Cost")] readonly Label labelPriceEnergy = null!;
    [Child("Label_Skill_Info")] readonly Label labelSkillInfo = null!;
    [Child("Picture_Skill")] readonly Picture picture = null!;
    [Child("Skills")] readonly Widget skillLine = null!;
    [Child("Skills/Icon")] readonly Picture icon = null!;
    [Child("Skills/Label_Skill")] readonly Label labelSkill = null!;
    [Child("Skills/Progress_Train_Fill/Skill_Level/Label_Level")] readonly Label labelLevel = null!;
    [Child("Skills/Progress_Train_Addition")] readonly Bar progressBarIncrement = null!;

    TrainingType m_SkillType;
    TrainingProgressBarUpdater bar = null!;

    static SkillsMNG Skills => SkillsMNG.Instance;

    public Button GetCloseButton() => buttonClose;
    public Button GetTrainButton() => buttonTrain;
    public Button GetGemsButton() => buttonGems;

    protected override void Created()
    {
        buttonTrain.Tapped += OnTrainButton;
        buttonGems.Tapped += OnPayGemsButton;
        buttonVideo.Tapped += OnVideoButton;
        buttonClose.Tapped += OnCloseButton;
    }

    public void Init(TrainingType type)
    {
        Skills.OnStateChange += OnStateChange;
        Skills.OnTrainingTimeUpdate += OnUpdateTimeRemaining;
        // An answer of the account can change the training's state without raising its own signal.
        Skills.OnHabilitiesUpdatedCallback += ShowPresentState;
        m_SkillType = type;
        Debugger.Log(LogTag, $"Popup training init {type}");
        (labelSkill.Key, labelSkillInfo.Key) = (type.Skill.NameKey, $"K_Help_HUD_{type.Skill}");
        picture.Source = icon.Source = type.Skill.IconName;
        bar = TrainedSkills.Follow(skillLine, type);
        Skills.UpdateTrainingStatus(notify: false);
        ShowPresentState();
    }

    void ShowPresentState() => SetTrainingState(Skills.GetState(m_SkillType));

    public void OnStateChange(TrainingType type, TrainingState state)
    {
        if (type != m_SkillType) return;
        Debugger.Log(LogTag, $"Training {type} state: {state}");
        SetTrainingState(state);
    }

    public void OnUpdateTimeRemaining(TrainingType type, int remainingSeconds)
    {
        if (type != m_SkillType) return;
        labelTimerInProcess.Text = TimeSpan.FromSeconds(remainingSeconds).ToStringFormat();
        labelPriceGems.Number = Skills.GetGemsToUnlock(type);
    }

    void SetTrainingState(TrainingState state)
    {
        labelLevel.Text = m_SkillType.LevelText;
        progressBarIncrement.Value = (bar.GetFloatValue() + (state == TrainingState.BlockCompleted ? 0 : 1)) / Percent;
        Debugger.Log(LogTag, $"Training state: {state}");
        buttonTrain.Active = timerAvailable.Active = state == TrainingState.Available;
        buttonGems.Active = buttonVideo.Active = timerInProcess.Active = state == TrainingState.InProcess;
        availableInProcess.Active = state is TrainingState.Available or TrainingState.InProcess;
        blockTrainer.Active = blockLevel.Active = blockComplete.Active = false;
        switch (state)
        {
            case TrainingState.Available: SetAvailableState(); break;
            case TrainingState.InProcess: SetInProcessState(); break;
            case TrainingState.BlockLevel: SetBlockLevel(); break;
            case TrainingState.BlockTrainer: SetBlockTrainer(); break;
            default: SetBlockComplete(); break;
        }
    }

    void SetAvailableState()
    {
        labelTimerAvailable.Text = TimeSpan.FromSeconds(Skills.GetTimeToUnlock((int)Skills.GetLevel(m_SkillType))).ToStringFormat();
        labelPriceCoins.Number = Skills.GetSCPrice(m_SkillType);
        labelPriceEnergy.Text = EnergyPrice;
    }

    void SetInProcessState() => OnUpdateTimeRemaining(m_SkillType, (int)Skills.GetTimeRemaining(m_SkillType));

    void SetBlockLevel() => Block(blockLevel, Texts.Get("K_Training_Info")
        .Replace("$level", $"{Skills.EntrenamientosMax * LevelsForAPlace}").Replace("$value", $"{Skills.EntrenamientosMax + 1}"));

    void SetBlockTrainer() => Block(blockTrainer, Texts.Get("K_TrainingUnavailable_Coach")
        .Replace("$value", $"{Skills.GetRequieredTrainerLevel(m_SkillType)}"));

    void SetBlockComplete() => Block(blockComplete, Texts.Get("K_TrainingUnavailable_Complete"));

    static void Block(Widget panel, string message) => (panel.Find<Label>("Label_Block_Message").Text, panel.Active) = (message, true);

    public void OnTrainButton() => Skills.StartUnlock(m_SkillType);
    public void OnPayGemsButton() => Skills.PayUnlock(m_SkillType);
    public void OnVideoButton() => Skills.VideoUnlock(m_SkillType);

    public void OnCloseButton() => Object.Destroy();
}
