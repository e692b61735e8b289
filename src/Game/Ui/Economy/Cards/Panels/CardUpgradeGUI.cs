namespace Game.Ui.Economy;

/// <summary>The show of a card that rises a level. It does not wait for the account, which was told when it began.</summary>
public sealed class CardUpgradeGUI : Component, ISingle
{
    /// <summary>Game seconds.</summary>
    const float FirstLookSeconds = 0.6f, SecondsBeforeSound = 0.5f, ChargingSeconds = 1, SecondsBeforeSkills = 0.5f,
        SecondsBeforeNewValues = 1, SecondsOpen = 10;
    const int FewestStars = 10, MostStars = 49;

    [Child("Ground")] readonly Picture ground = null!;
    [Child("Container_Name/Label_Name")] readonly Label cardName = null!;
    [Child("Container_Name/Label_NewLevel")] readonly Label newLevel = null!;
    [Child("Container_Card")] readonly Widget cardHost = null!;
    [Child("Sparks")] readonly Sparks sparks = null!;
    [Child("Flash")] readonly Widget flash = null!;
    [Child("Container_Base/Container_UpgradeGives")] readonly Widget experience = null!;
    [Child("Container_Base/Label_Continue")] readonly Widget goOn = null!;

    CardBase m_cardData = null!;
    CardValues values = null!;
    InventoryCardConfigurer cardItem = null!;
    InventoryCardConfigurer? m_cardUpgrading;
    int m_cardLevel = 1;

    /// <summary>False after the level-up when the account has refused it.</summary>
    bool HasRisen => m_cardData.CurrentLevel > m_cardLevel;

    public static CardUpgradeGUI Open() => CardDesk.OpenOverMenu<CardUpgradeGUI>("Panel_CardUpgrade");

    public void StartUpgrade(CardBase cardRef, InventoryCardConfigurer? cardUpgrading)
    {
        (m_cardData, m_cardUpgrading, m_cardLevel) = (cardRef, cardUpgrading, cardRef.CurrentLevel);
        cardItem = InventoryCardConfigurer.Make(cardHost, cardRef);
        cardItem.SetConfig(cardRef, null);
        cardHost.TakesTouches = false;
        ground.Source = $"Reveal_{cardRef.CardRarity} cover";
        cardName.Key = cardRef.TitleKey;
        values = new(Object, cardRef, [.. cardRef.ShortSkills]);
        FillNextLevelInfo();
        Run(DelayedLevelUp(FirstLookSeconds));
    }

    public void FillSkillsInfo() => values.Show(withGains: false);
    public void FillUpgradeSkillsInfo() => values.Show(withGains: true);
    public void FillOverallInfo() => cardItem.UpgradeFinished();

    public void FillNextLevelInfo()
    {
        FillUpgradeSkillsInfo();
        experience.Find<Label>("Label_XP_Upgrade").Text = m_cardData.UpgradeExperienceText;
        experience.Active = true;
    }

    IEnumerator<Wait> DelayedLevelUp(float delay)
    {
        yield return Wait.GameSeconds(delay + SecondsBeforeSound);
        SoundMNG.Instance.SoundSubirCarta();
        cardHost.Parent!.Get<ScaleTween>().Restart();
        yield return Wait.GameSeconds(ChargingSeconds);
        InventoryManager.Instance.LevelUpCard(m_cardData.ID);
        if (!HasRisen)
        {
            ClosePanel();
            yield break;
        }
        flash.Active = true;
        sparks.Play();
        yield return Wait.GameSeconds(SecondsBeforeSkills);
        SoundMNG.Instance.SoundSubirSkills();
        Run(CloseOnTap(SecondsOpen));
        cardItem.Face.ShowNextLevel();
        newLevel.Text = CardWords.LevelText(m_cardData.CurrentLevel);
        newLevel.Active = goOn.Active = true;
        FillOverallInfo();
        Run(NewValues());
    }

    IEnumerator<Wait> NewValues()
    {
        yield return Wait.GameSeconds(SecondsBeforeNewValues);
        FillSkillsInfo();
    }

    IEnumerator<Wait> CloseOnTap(float timeout)
    {
        for (var wait = UtilsGUI.WaitForSecondsOrTap(timeout, SoundMNG.Instance.SoundBoton); wait.MoveNext();)
            yield return wait.Current;
        ClosePanel();
    }

    /// <summary>
    /// The Training page celebrates the new level at once. After an upgrade elsewhere that waits until the menu comes back, from a match for
    /// example.
    /// </summary>
    static void OweCelebration()
    {
        Settings.Set(PlayerPrefKeys.LEVEL_TO_CELEBRATE, 1);
        Settings.Save();
    }

    public void ClosePanel()
    {
        // It may have left by itself just before he clicked.
        LastPress.Uncover();
        InventoryManager.Instance.FinishLevelUpCard(m_cardData.ID);
        if (m_cardData.CardType == CardTypes.Trainer) SkillsMNG.Instance.UpdateTrainingStatus(notify: true);
        if (HasRisen)
        {
            var reward = CardsManager.Instance.GetExpUpgradeReward(m_cardData.CardRarity, m_cardLevel - 1);
            var level = PlayerMNG.Instance.getLevel();
            PlayerMNG.Instance.UpdateExperience(reward, "", test: false);
            if (PlayerMNG.Instance.getLevel() > level) OweCelebration();
            FX.Experience(cardHost.Position, FX.CornerExperiencePosition(), Dice.ForShow.Whole(FewestStars, MostStars + 1));
            DifficultyMNG.Instance.OnUpgradeCard();
        }
        m_cardUpgrading.OrNone()?.UpgradeFinished();
        Object.Destroy();
    }
}
