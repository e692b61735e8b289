namespace Game.Ui.Economy;

/// <summary>What a card gives, as the details and the upgrade list it: skills and tactic bonuses, or a tactic's own data.</summary>
sealed class CardValues
{
    const float UnusedSkillAlpha = 0.45f;

    readonly CardBase card;
    readonly IReadOnlyList<CardSkills> skills;
    readonly SceneObject m_skillContainer;

    public CardValues(SceneObject panel, CardBase card, IReadOnlyList<CardSkills> skills)
    {
        (this.card, this.skills) = (card, skills);
        m_skillContainer = panel.Find($"Container_Data_{(card.IsTactic ? "Tactic" : card.CardType)}");
        m_skillContainer.Active = true;
    }

    /// <param name="withGains">Also what the next level adds.</param>
    public void Show(bool withGains)
    {
        if (card.IsTactic)
        {
            ShowStrength(m_skillContainer.Find("Attack_Info"), withGains);
            ShowPair(m_skillContainer.Find("Tactic_Info"));
            return;
        }
        m_skillContainer.Find<ListView>("Table_Skills").Fill(skills, (row, skill) =>
        {
            FillRow(row, skill.IconName, skill.NameKey, $"{card.GetSkillValue(skill)}", withGains ? card.GainOf(skill) : 0);
            row.Alpha = card.GetSkillValue(skill) > 0 ? 1 : UnusedSkillAlpha;
        });
        var tactics = m_skillContainer.Find<ListView>("Table_Tactics");
        tactics.Fill(card.BoostedTactics, (row, entry) =>
            FillRow(row, CardWords.BonusIcon(entry), CardWords.BonusNameKey(entry), $"+{card.CurrentLevel}", withGains ? 1 : 0));
        tactics.Active = tactics.Count > 0;
    }

    static void FillRow(Widget row, string icon, string nameKey, string value, int gain)
    {
        row.Find<Picture>("Icon").Source = icon;
        row.Find<Label>("Label_Tactic").Key = nameKey;
        row.Find<Label>("Label_Num").Text = value;
        CardWords.ShowGain(row, gain);
    }

    void ShowStrength(SceneObject info, bool withGains)
    {
        var deck = InventoryManager.Instance;
        info.Find<Label>("Label_K_Attack").Key = CardWords.KindKey(card.IsDefence);
        info.Find<Label>("Label_Number_Attack").Text = $"{deck.GetTacticPower(card)}";
        BonusRows.Show(info.Find($"Table_Bonus/Info_{(card.IsDefence ? "Defense" : "Attack")}_Tactic_Bonus"), card.Strength);
        BonusRows.Show(info.Find($"Table_Bonus/Info_{card.CardRarity}_Boots_Bonus"), deck.GetBootsBonus(card));
        BonusRows.Show(info.Find("Table_Bonus/Info_Trainer_Bonus"), deck.GetTrainerBonus(card));
        CardWords.ShowGain(info, withGains ? card.GainOf(card.StrengthSkill) : 0);
    }

    /// <summary>The card's own board stands in the places named "Attack", and the tactic that it beats in those named "Defense".</summary>
    void ShowPair(SceneObject info)
    {
        var beaten = Tactics.BeatenBy(card.ID);
        ShowBoard("Attack", card.ID, card.IsDefence);
        ShowBoard("Defense", beaten, !card.IsDefence);

        void ShowBoard(string place, string tactic, bool isDefence)
        {
            info.Find<Label>($"Label_K_{place}").Key = CardWords.KindKey(isDefence);
            info.Find<Label>($"Label_Tactic_{place}").Key = $"K_{tactic}_Name";
            info.Find<Picture>($"Icon_Tactic_{place}").Source = $"Spr_{tactic}";
        }
    }
}
