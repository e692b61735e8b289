namespace Game.Career.Messages;

/// <summary>A goal of the career in rising steps, each with a reward. Its kinds know what is counted.</summary>
public abstract partial class Achievement
{
    internal const string LogTag = "ARCHIVEMENT";

    AchievementProgress m_playerProgress = null!;

    public int ID { get; private set; }
    public AchievementTypes Type { get; private set; }
    /// <summary>The key of its title.</summary>
    public string Description { get; private set; } = "";
    public int MaxSteps { get; private set; }
    /// <summary>What each step asks for, and what it gives.</summary>
    public List<int> Steps { get; private set; } = [];
    public List<float> ExpReward { get; private set; } = [];
    public List<float> CoinReward { get; private set; } = [];
    public List<float> EnergyReward { get; private set; } = [];
    public List<float> GensReward { get; private set; } = [];
    public string ExtraParam { get; private set; } = "";

    public int CurrentStep { get => m_playerProgress.m_currentStep; set => m_playerProgress.m_currentStep = value; }
    /// <summary>The step is reached, and its reward waits.</summary>
    public bool Completed { get => m_playerProgress.m_completed; set => m_playerProgress.m_completed = value; }
    /// <summary>True only between the payment of a step and the advance to the next.</summary>
    public bool Collected { get => m_playerProgress.m_collected; set => m_playerProgress.m_collected = value; }
    public bool Finished { get => m_playerProgress.m_finished; set => m_playerProgress.m_finished = value; }

    public virtual int CurrentValue => 0;
    public virtual int CurrentObjective => Steps.ElementAtOrDefault(CurrentStep);
    /// <summary>It is simply done or not done, and has no count to show.</summary>
    public bool Unique => CurrentObjective < 1;
    public int CompletedSteps => Finished ? MaxSteps : CurrentStep + (Completed ? 1 : 0);
    public bool HasCoinReward => GetCoinReward() > 0;
    public bool HasEnergyReward => GetEnergyReward() > 0;
    public bool HasGemsReward => GetGemsReward() > 0;

    protected virtual bool IsReached => CurrentValue >= CurrentObjective;
    /// <summary>Whether its title has a separate text for an objective of one.</summary>
    protected virtual bool HasSingular => false;

    /// <summary>None, with a line in the log, for a type or a parameter that the game does not know.</summary>
    public static Achievement? NewAchievement(int iD, string type, string description, int maxSteps, List<int> steps,
        List<float> expReward, List<float> coinReward, List<float> energyReward, List<float> gemsReward, string extraParam)
    {
        if (!Enum.TryParse<AchievementTypes>(type, out var kind)) return Refuse($"ERROR CREANDO LOGRO. TIPO NO DEFINIDO: {type}");
        if (OfKind(kind, extraParam) is not { } made)
            return Refuse($"ERROR CREANDO LOGRO, LOGRO NO DEFINIDO: {kind} {extraParam}".TrimEnd());
        (made.ID, made.Type, made.Description, made.MaxSteps, made.ExtraParam) = (iD, kind, description, maxSteps, extraParam);
        (made.Steps, made.ExpReward, made.CoinReward) = (steps, expReward, coinReward);
        (made.EnergyReward, made.GensReward) = (energyReward, gemsReward);
        made.ResetProgress();
        return made;

        static Achievement? Refuse(string why)
        {
            Debugger.LogError(LogTag, why);
            return null;
        }
    }

    public int GetExpReward() => OfStep(ExpReward);
    public int GetCoinReward() => OfStep(CoinReward);
    public int GetEnergyReward() => OfStep(EnergyReward);
    public int GetGemsReward() => OfStep(GensReward);

    public bool CheckCompletion() => !Finished && !Completed && IsReached;

    public string GetName() =>
        Texts.Get(HasSingular && CurrentObjective == 1 ? Description + "1" : Description).Replace("$value", $"{CurrentObjective}");

    public string GetProgressText() => Unique ? "" : $"{Math.Min(CurrentValue, CurrentObjective)} / {CurrentObjective}";

    public void StepAdvance()
    {
        Completed = Collected = false;
        if (CurrentStep < MaxSteps - 1) CurrentStep++;
        else Finished = true;
    }

    /// <summary>The record may be of a version of the game that had more steps.</summary>
    public void SetProgress(AchievementProgress progress)
    {
        m_playerProgress = progress;
        CurrentStep = Math.Clamp(CurrentStep, 0, Math.Max(0, MaxSteps - 1));
    }

    public void ResetProgress() => SetProgress(new(ID, 0, completed: false, collected: false, finished: false));

    int OfStep(List<float> rewards) => (int)rewards.ElementAtOrDefault(CurrentStep);
}
