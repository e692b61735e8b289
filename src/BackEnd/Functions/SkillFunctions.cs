namespace BackEnd;

/// <summary>The player's skills and the trainings that raise them.</summary>
sealed class SkillFunctions : AccountFunctions
{
    static readonly TimeSpan videoTime = TimeSpan.FromMinutes(10);

    /// <summary>The game's numbers for what a skill can do now.</summary>
    enum State { Available, InProcess, BlockTrainer, BlockLevel, BlockCompleted }

    Training Training => Account.Training;
    /// <summary>How many trainings may run at the same time: one more with every third level.</summary>
    int Places => 1 + Account.Career.Level / 3;

    public object GetSkills()
    {
        var answer = Training.Skills.ToDictionary(skill => skill.Key, object (skill) => new
        {
            skill.Value.Level,
            State = (int)StateOf(skill.Value),
            JustUnlocked = skill.Value.JustFinished,
            RemainingSeconds = skill.Value.Ends is { } ends ? Account.SecondsTo(ends) : 0
        });
        foreach (var skill in Training.Skills.Values) skill.JustFinished = false;
        answer["MaxTrainings"] = Places;
        answer["CurrentTrainings"] = Training.Running;
        return answer;
    }

    State StateOf(Training.Skill skill)
    {
        if (skill.Ends is not null) return State.InProcess;
        if (skill.Level >= Training.Highest) return State.BlockCompleted;
        if (skill.Level >= HighestFor(Account.Collection.HighestTrainer)) return State.BlockTrainer;
        return Training.Running >= Places ? State.BlockLevel : State.Available;
    }

    internal static int HighestFor(int trainerLevel)
    {
        var table = TitleData.Numbers("TRAINER_HIGHEST_SKILLS");
        return (int)table[Math.Clamp(trainerLevel, 1, table.Length) - 1];
    }

    internal static int CoinsFor(int skill) => TitleData.Whole("TRAINING_BASE_COINS_COST") * skill - TitleData.Whole("TRAINING_COINS_OFF");

    Training.Skill Find(int type) =>
        type >= 0 && type < Training.Names.Length
            ? Training.Skills[Training.Names[type]]
            : throw Refusal.WrongArguments($"there is no skill {type}");

    /// <param name="WithGems">The player pays the coins that he lacks with gems.</param>
    public object StartUnlockSkill(int Type, bool WithGems)
    {
        var skill = Find(Type);
        if (StateOf(skill) is not State.Available and var state) throw Refusal.NotAllowed($"skill {Type} cannot be trained: {state}");
        if (Account.Energy.Pieces < 1) throw Refusal.NotAllowed("there is no energy for a training");
        Account.Wallet.PayCoins(CoinsFor(skill.Level), WithGems);
        Account.Energy.Change(-1, Account.Now);
        skill.Ends = Account.Now + TimeSpan.FromMinutes(TitleData.Numbers("TRAINING_UNLOCK_TIMES")[skill.Level - Training.First]);
        return GetSkills();
    }

    /// <summary>Takes some minutes off. The training may have ended while the video ran.</summary>
    public object VideoUnlockSkill(int Type)
    {
        Find(Type).Ends -= videoTime;
        Training.GoOn(Account.Now);
        return GetSkills();
    }

    /// <param name="Gems">What the game has taken. It is charged also when the training has ended here a moment before.</param>
    public object PayUnlockSkill(int Type, int Gems = 0)
    {
        var skill = Find(Type);
        if (skill is { Ends: null, JustFinished: false } && Gems < 1) throw Refusal.NotAllowed($"skill {Type} is not being trained");
        Account.Wallet.PayGems(Math.Max(Gems, skill.Ends is { } ends ? GemsFor(ends - Account.Now) : 0));
        if (skill.Ends is not null) skill.Finish();
        return GetSkills();
    }

    /// <summary>Long trainings are cheaper by the minute.</summary>
    internal static int GemsFor(TimeSpan left)
    {
        // The game's countdown is up to a second ahead.
        var minutes = (int)Math.Ceiling(Math.Max(0, Math.Ceiling(left.TotalSeconds) - 1) / 60);
        var bracket = Array.FindIndex(TitleData.Numbers("TRAINING_UNLOCK_TIMES"), time => time > minutes);
        return (int)MathF.Ceiling(TitleData.Numbers("TRAINING_GEMS_PRICE")[Math.Max(0, bracket - 1)] * minutes);
    }

    /// <summary>A point that a drink has given. A training of the same skill runs on.</summary>
    public object IncreaseSkillByDrink(int Type)
    {
        if (Account.Shop.SkillPoints < 1) throw Refusal.NotAllowed("there is no skill point to give");
        Account.Shop.SkillPoints--;
        Find(Type).Raise();
        return GetSkills();
    }

    /// <summary>One skill, or several with lists as texts.</summary>
    public object UpdateSkill(string op, string skill = "", float amount = 0, string skills = "", string amounts = "")
    {
        foreach (var (name, value) in Changes.Read(skill, amount, skills, amounts))
        {
            var found = Training.Skills.GetValueOrDefault(name) ?? throw Refusal.WrongArguments($"there is no skill '{name}'");
            found.Level = (int)Math.Clamp(Changes.IsSet(op) ? value : found.Level + value, Training.First, Training.Highest);
        }
        return Done;
    }
}
