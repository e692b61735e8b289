using static Game.Economy.CardSkills;

namespace Game.Ui.Economy;

/// <summary>What the screens say about a card: its words, pictures and numbers.</summary>
public static class CardWords
{
    const string TacticPrefix = "Tactic_";

    static readonly CardSkills[] ofPlayer = [Power, Technique, FreeKicks, Fight, Speed];
    static readonly CardSkills[] ofAgent = [SalaryBonus, GoalBonus, AssistBonus, SponsorBonus];

    public static string LevelText(int level) => $"{Texts.Get("K_Level")} {level}";

    extension(CardBase card)
    {
        public bool IsDefence => card.CardType == CardTypes.DefenseTactic;

        /// <summary>Title and picture are worked out from the id, because a cloned card carries neither.</summary>
        public string TitleKey => $"K_{card.ID}_Name";
        public string Art => card.SpriteName ?? $"Spr_{card.ID}";

        public string LevelTextAt(int level) => level < card.MaxLevel ? LevelText(level) : Texts.Get("K_MaxLevel");

        /// <summary>The skills that its kind lists, in their order.</summary>
        public IReadOnlyList<CardSkills> ListedSkills => card.IsTactic ? [] : card.CardType == CardTypes.Agent ? ofAgent : ofPlayer;
        /// <summary>The same without what boots leave as it is, for a short list.</summary>
        public IEnumerable<CardSkills> ShortSkills => card.ListedSkills.Where(skill =>
            card.CardType != CardTypes.Boots || skill is not (Speed or Fight) || card.GetSkillValue(skill) > 0);
        public IEnumerable<string> BoostedTactics => card.TacticBonus.Where(entry => entry != "");

        /// <summary>What the next level adds.</summary>
        public int GainOf(CardSkills skill) => card.GetNextLevelSkills().GetValueOrDefault(skill) - card.GetSkillValue(skill);

        /// <summary>"+6 XP": what its next upgrade gives the player.</summary>
        public string UpgradeExperienceText =>
            $"+{CardsManager.Instance.GetExpUpgradeReward(card.CardRarity, card.CurrentLevel - 1)} {Texts.Get("K_Exp")}";
    }

    extension(CardSkills skill)
    {
        public string IconName => skill switch
        {
            SalaryBonus => "Icon_Agent_Salary",
            GoalBonus => "Icon_Agent_Goal",
            AssistBonus => "Icon_Agent_Assistance",
            SponsorBonus => "Icon_Agent_Sponsor",
            _ => $"Icon_Skill_{skill}",
        };

        public string NameKey => skill switch
        {
            SalaryBonus => "K_Salary",
            GoalBonus => "K_Goal_Bonus",
            AssistBonus => "K_Assist_Bonus",
            SponsorBonus => "K_Sponsor_Bonus",
            _ => $"K_Skill_{skill}",
        };
    }

    public static string KindKey(bool isDefence) => isDefence ? "K_Defense" : "K_Attack";

    /// <param name="entry">One of a card's tactic bonuses, such as "Attack_Contra".</param>
    public static string BonusIcon(string entry) => entry.StartsWith('A') ? "Icon_Tactic_Attack" : "Icon_Tactic_Defense";
    public static string BonusNameKey(string entry) => $"K_{TacticPrefix}{(entry == "Defense_Zone" ? "Defense_Zona" : entry)}_Name";

    /// <summary>The light behind a card that is shown large.</summary>
    public static string RaysOf(CardRarity rarity) => rarity switch
    {
        CardRarity.Common => "rays faint",
        CardRarity.Rare => "rays blue",
        CardRarity.Epic => "rays purple",
        _ => "rays amber",
    };

    /// <summary>The green mark beside a value, for a gain above 0.</summary>
    public static void ShowGain(SceneObject value, int gain)
    {
        var mark = value.Find("Container_Num_Upgrade");
        mark.All<Label>().First().Text = $"+{gain}";
        mark.Active = gain > 0;
    }
}
