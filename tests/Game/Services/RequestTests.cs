namespace Tests.Services;

public class RequestTests
{
    static CardBase Card(string id) => CardsManager.Instance.GetCardByID(id)!;

    /// <summary>The service knows the keys letter for letter.</summary>
    public static readonly TheoryData<Action<PlayfabManager>, string> Requests = new()
    {
        { facade => facade.BuyCard("Boots_Rare_01", 3, true, result => { }),
            """BuyItem {"itemId":"Boots_Rare_01","amount":3,"withGems":true}""" },
        { facade => facade.BuyCard("Boots_Rare_01", 0, false, result => { }), """BuyItem {"itemId":"Boots_Rare_01","withGems":false}""" },
        { facade => facade.UpgradeCard("Boots_Rare_01", true, false, () => { }),
            """UpgradeCard {"itemId":"Boots_Rare_01","Tutorial":true,"WithGems":false}""" },
        { facade => facade.EquipItem("Tactic_Defense_Zona", CardTypes.DefenseTactic, null),
            """EquipCard {"itemId":"Tactic_Defense_Zona","cardType":"DefenseTactic"}""" },
        { facade => facade.ConsumeBoxCard(Card("Boots_Legendary_01"), () => { }),
            """ConsumeCardsFromChest {"ItemId":"Boots_Legendary_01","ItemClass":"LegendaryItems"}""" },
        { facade => facade.OpenTutorialBox(result => { }), """OpenBox {"BoxId":"Tutorial"}""" },
        { facade => facade.OpenBoxSlot(2, result => { }), """OpenBoxSlot {"Index":2}""" },
        { facade => facade.BuyLuxury("Phone", 800, true, null), """BuyLuxury {"ItemId":"Phone","RepairCost":800,"WithGems":true}""" },
        { facade => facade.ProcessMessage(PlayfabManager.MESSAGE_ADD_ENERGY, -1, () => { }),
            """ProcessMessage {"Operation":"AddEnergy","Amount":-1}""" },
        { facade => facade.StartUnlockSkill(SCTypes.TrainingType.Lucha, true, skills => { }),
            """StartUnlockSkill {"Type":3,"WithGems":true}""" },
        { facade => facade.UpdateRelationsData(["Trainer", "Team", "Fans"], [60, 50, 50.5f], PlayfabManager.OpType.SET),
            """UpdateRelationship {"relations":"[\u0022Trainer\u0022,\u0022Team\u0022,\u0022Fans\u0022]","""
            + """
            "amounts":"[\u002260\u0022,\u002250\u0022,\u002250.5\u0022]","op":"set"}
            """ },
        { facade => facade.RemoveSponsor(), """UpdateSponsors {"amount":-1}""" },
        { facade => facade.SetProfileData("Ana", 16, 4, false, 7, 10, 2),
            """SetProfileData {"Name":"Ana","Age":16,"TeamID":4,"ConvocadoSeleccion":false,"""
            + """
            "CompetitionID":7,"TShirtNumber":10,"NationID":2}
            """ },
        { facade => facade.OnMatchSimulated(1, 0, 2, 1, 3, 500, 650, false, result => { }),
            """SimulateMatch {"PlayerGoals":1,"PlayerAssists":0,"EnemyGoals":2,"TeamGoals":1,"GoalOpportunities":3,"""
            + """
            "EloPlayer":500,"EloRival":650,"ConsumeEnergy":false}
            """ },
        { facade => facade.FacebookShareNewspaperReward(), """FacebookShareReward {"Name":"Newspaper"}""" },
    };

    [Theory]
    [MemberData(nameof(Requests))]
    public void A_request_carries_the_keys_of_its_function(Action<PlayfabManager> send, string expected)
    {
        using var account = new AccountGame(newCareer: false);
        send(AccountGame.Facade);
        Assert.Equal([expected], account.Line.Calls);
    }
}
