using static Game.Career.Messages.MSG_Types;

namespace Game.Career.Messages;

/// <summary>Suggests one item of the shop. One that the catalogue does not have is not shown.</summary>
public sealed class Message_BUY(MSG_Locations loc, MSG_Types type, MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Message_Extended(type, loc, text: Texts.Get(suggestions[type].TextKey), source: source)
{
    const string Drink = "Item_Drink", Person = "Item_Agent";

    /// <param name="Picture">Boots and staff look like their cards. A drink has its own picture.</param>
    sealed record Suggestion(string View, string ItemId, string TextKey, string? Picture = null, int Stars = 0);

    static readonly Dictionary<MSG_Types, Suggestion> suggestions = new()
    {
        [BUY_BOOTS] = new("Item_Boots", "BootsL1", "K_MesaggeBoots", "Spr_Boots_Common_01"),
        [BUY_DRINK_REL_SKILL] = new(Drink, "EngHabRel", "K_GetEnergySkillRelPostMatchMessage"),
        [BUY_DRINK_SKILL] = new(Drink, "EngHab", "K_GetEnergySkillPostMatchMessage"),
        [BUY_DRINK] = new(Drink, "EngMax", "K_MesaggeEnergy"),
        [BUY_DRINKMAX] = new(Drink, "Lightning", "K_GetDrinkLightingPostMatchMessage"),
        [BUY_AGENT] = new(Person, "AgentAmateur", "K_GetAgentPostMatchMessage", "Spr_Agent_Common_01", Stars: 1),
        [BUY_AGENT_PRO] = new(Person, "AgentPro", "K_GetAgentProPostMatchMessage", "Spr_Agent_Rare_01", Stars: 2),
        [BUY_AGENT_GAL] = new(Person, "AgentExp", "K_GetAgentExpertPostMatchMessage", "Spr_Agent_Epic_01", Stars: 3),
        [BUY_TRAINER] = new(Person, "TrainAmateur", "K_GetTrainerPostMatchMessage", "Spr_Trainer_Common_01", Stars: 1),
        [BUY_TRAINER_PRO] = new(Person, "TrainPro", "K_GetTrainerProPostMatchMessage", "Spr_Trainer_Rare_01", Stars: 2),
        [BUY_TRAINER_GAL] = new(Person, "TrainExp", "K_GetTrainerExpertPostMatchMessage", "Spr_Trainer_Epic_01", Stars: 3),
    };

    Suggestion Suggested => suggestions[Type];
    ShopResourceData.ItemTab itemTab =>
        Suggested.View == Drink ? ShopResourceData.ItemTab.DRINKS : ShopResourceData.ItemTab.RESOURCES;
    Comprable? Item => ShopMNG.Instance.GetAllComprables().GetValueOrDefault(Suggested.ItemId);

    public override void Show()
    {
        Report(messageText);
        if (Item is not { } item)
        {
            Report($"the shop does not sell {Suggested.ItemId}");
            return;
        }
        var itemGo = Scheduler.InstantiateItemMessagePrefab(Suggested.View);
        itemGo.Find<Picture>("Item").Source = Suggested.Picture ?? NameToSpritesAndLocatizationDB.getSpriteName(Suggested.ItemId)!;
        for (var star = 1; star <= Suggested.Stars; star++) itemGo.Find($"Star_0{star}").Active = true;
        PopUpImages.ShowCoins(itemGo, item.Price);
        PopUps.ShowPopUpImageOkAndClose(messageText, Ok, itemGo, OnPopUpButton);
    }

    public override void OnAccept()
    {
        ShopHelper.Instance.BuyItem(Suggested.ItemId, itemTab, null, Item!.Price, withGems: false);
        Menu_Production_LS.InstanceOrNone?.ContainerHomeGUI.UpdateOwnedItems();
        DismissAndFinish();
    }

    public override void OnCancel() => DismissAndFinish();
}
