/*
 * Opens a panel over the event popup with either the contents of a pack or one card and its
 * values. Both ways in pass through Launch, which activates the panel and lets the filling happen
 * only once. Closing merely hides the panel, so a later opening shows what the first one wrote.
 */
using static Game.Economy.CardSkills;
using static Game.Economy.ChallengeData;

namespace Game.Ui.Events;

/// <summary>A closer look at an event's prize: all things of a pack, or one card with its values. Any tap closes it.</summary>
public sealed class ChallengeRewardInfo : Component
{
    [Child("Container_Info_Pack")] readonly Widget pack = null!;
    [Child("Container_Info_Pack/Table_Pack_Items")] readonly ListView packItems = null!;
    [Child("Container_Card_Info_Event")] readonly Widget cardInfo = null!;

    /// <summary>It is filled once.</summary>
    bool m_isInitialized;

    protected override void Created() => Get<Button>().Tapped += ClosePopUp;

    public void ClosePopUp() => Object.Active = false;

    /// <summary>
    /// After the first call the argument is ignored and the panel just reappears. One instance can
    /// therefore serve only one reward.
    /// </summary>
    public void ShowPack(FinalRewardData rewards)
    {
        if (!Launch()) return;
        pack.Active = true;
        packItems.Fill(rewards.Items, (cell, item) => ShowItem(cell, item.Type, item.Name));
    }

    public void ShowCard(string code)
    {
        if (!Launch()) return;
        cardInfo.Active = true;
        var card = ChallengeLook.CardOf(code);
        cardInfo.Find<Label>("Label_Item").Key = $"K_{code}_Name";
        cardInfo.Find<Label>("Card_Data/Label_Rarity").Key = $"K_{card.CardRarity}";
        ChallengeLook.ShowCard(cardInfo.Find("Container_Card"), code);
        // Each row pairs a caption key with the skill whose number is read from the card, so the
        // order in ValuesOf is the order on screen.
        cardInfo.Find<ListView>("Card_Data/Table_Skills").Fill(ValuesOf(card.CardType), (line, value) =>
        {
            line.Find<Label>("Label_Name").Key = value.Key;
            line.Find<Label>("Label_Num").Number = card.GetSkillValue(value.Skill);
        });
    }

    /// <summary>True the first time.</summary>
    bool Launch()
    {
        Object.Active = true;
        // Read before the flag is set, so the result speaks of this call: true for the first,
        // false from the second on.
        var isFirst = !m_isInitialized;
        m_isInitialized = true;
        return isFirst;
    }

    static void ShowItem(Widget cell, RewardType type, string code)
    {
        var isCard = type is RewardType.AGENT or RewardType.BOOTS or RewardType.TRAINER;
        // Each cell holds both looks, and exactly one of them is left active.
        var (host, thing) = (cell.Find("Container_Card"), cell.Find("Container_Thing"));
        (host.Active, thing.Active) = (isCard, !isCard);
        if (isCard) ChallengeLook.ShowCard(host, code);
        else (thing.Find<Picture>("Item").Source, thing.Find<Label>("Label_Item").Text) = ChallengeLook.Of(type, code);
    }

    /// <summary>
    /// Chooses the rows by card type. A trainer repeats the three rows of boots and adds speed and
    /// fight, which makes five, so a change to the boots rows also changes the trainer's.
    /// </summary>
    static (string Key, CardSkills Skill)[] ValuesOf(CardTypes type) => type switch
    {
        CardTypes.Agent =>
            [("K_Salary", SalaryBonus), ("K_Goal_Bonus", GoalBonus), ("K_Assist_Bonus", AssistBonus), ("K_Sponsor_Bonus", SponsorBonus)],
        CardTypes.Boots => [("K_Power", Power), ("K_FreeKicks", FreeKicks), ("K_Technique", Technique)],
        CardTypes.Trainer => [.. ValuesOf(CardTypes.Boots), ("K_Speed", Speed), ("K_Fight", Fight)],
        // A tactic keeps its two values in the first two skills.
        _ => [("K_Attack", Power), ("K_Defense", FreeKicks)],
    };
}
