namespace Game.Economy;

/// <summary>The boxes that the player can meet, and every opening of one. The account decides what is inside.</summary>
public sealed class BoxManager : Component, ISingle
{
    /// <summary>In the place of a level: the player's own.</summary>
    public const int PlayersLevel = -1;
    const string TutorialBox = "Tutorial";
    const int TutorialCards = 5, TutorialCoins = 15, MostUniqueCards = 11, TestOpenings = 10;

    /// <summary>The box now holds what it gave.</summary>
    public Signal<BoxBase> OnStartOpenCardBoxCallback = new();
    /// <summary><see cref="TestRewardBox"/> has asked for all its boxes.</summary>
    public Signal OnBoxOpened = new();
    /// <summary>An opening that was begun has come to nothing.</summary>
    public Signal OnOpeningFailed = new();

    /// <summary>By identifier: those of the player's level, and those of the levels that wait in his slots.</summary>
    public Dictionary<string, BoxBase> BoxesDictionary { get; set; } = [];

    static PlayfabManager Account => PlayfabManager.Instance;

    public void InitData() => BoxesDictionary = [];

    public void LoadBoxesFromDB()
    {
        BoxesDictionary.Clear();
        Add(PlayerMNG.Instance.getLevel());
        foreach (var level in BoxSlotsMNG.Instance.GetSlotBoxesLevels()) AddBoxesToDictionary(level);
    }

    public void AddBoxesToDictionary(int level)
    {
        Debugger.Log("SHOP", $"Añadimos cajas de nivel {level} al diccionario.");
        Add(level);
    }

    void Add(int level)
    {
        foreach (var box in BoxRows.Read(level)) BoxesDictionary.TryAdd(box.ID, box);
    }

    /// <summary>A fresh, closed box. Null when the database has no single one of that type and level.</summary>
    public BoxBase? BuildBoxByType(BoxTypes type, int level = PlayersLevel)
    {
        if (type == BoxTypes.Tutorial) return new(TutorialBox, 1, type, 0, TutorialCards, TutorialCoins, [], []);
        return BoxRows.Read(level == PlayersLevel ? PlayerMNG.Instance.getLevel() : level, type) is [var box] ? box : null;
    }

    /// <summary>Opens the free box or the goals box.</summary>
    /// <param name="slotName">Where it stood, for the analytics.</param>
    public void RewardBox(BoxTypes type, string slotName)
    {
        if (BuildBoxByType(type) is not { } box) Debugger.LogError("SHOP", "Se produjo un error al leer la caja");
        else if (type == BoxTypes.Goals) Account.OpenGoalsBox(box.ID, result => OpenBox(result, slotName), OpeningFailed);
        else if (type == BoxTypes.Small) Account.OpenFreeBox(box.ID, result => OpenBox(result, slotName), OpeningFailed);
    }

    /// <summary>The account takes the gems. A box that is paid and not opened is opened there at the next login.</summary>
    public void PurchaseBox(string boxID) => Account.BuyBox(boxID, paid =>
    {
        PlayerMNG.Instance.FetchCurrencyStatus();
        OpenOwnedBox(boxID, "");
    });

    public void PurchaseBox(BoxBase box) => PurchaseBox(box.ID);

    /// <summary>Buys the box of that type for the player's level.</summary>
    public void PurchaseBox(BoxTypes type)
    {
        if (BuildBoxByType(type) is { } box) PurchaseBox(box);
    }

    /// <summary>Opens a box that the account has sold or given to the player.</summary>
    public void OpenOwnedBox(string boxID, string slotName) => Account.OpenBox(boxID, result => OpenBox(result, slotName), OpeningFailed);

    public void OpenTutorialBox() => Account.OpenTutorialBox(result => OpenBox(result, ""), OpeningFailed);

    /// <summary>Fills the box with what the account says it gave, and has it shown. Nothing is credited here.</summary>
    public void OpenBox(ZVBoxResult? playfabBox, string slotName)
    {
        if (playfabBox?.Contents is not { } contents)
        {
            Debugger.LogError("SHOP", "La compra del cofre no ha sido efectiva por alguna circunstancia. NO SE PUEDEN COMPRAR GEMAS AÚN.");
            OpeningFailed();
            return;
        }
        var box = contents.BoxId == TutorialBox ? BuildBoxByType(BoxTypes.Tutorial) : BoxesDictionary.GetValueOrDefault(contents.BoxId);
        if (box is null)
        {
            Debugger.LogWarning("SHOP", $"The box '{contents.BoxId}' is not in the catalogue, and is not shown.");
            OpeningFailed();
            return;
        }
        (box.RewardedCoins, box.RewardedGems, box.RewardedCards) = (contents.Coins, contents.Gems, CardsOf(contents));
        OnStartOpenCardBoxCallback.Raise(box);
        AnalyticsMNG.Instance.OpenBox(box.Price, $"{box.BoxType}", slotName);
    }

    /// <summary>Opens nothing: only the account can say what is in a box.</summary>
    public void OpenBox(BoxBase box, string slotName) => Debugger.LogError("SHOP", "OPEN BOX METHOD OBSOLETE.");

    /// <summary>The copies of each card, in the order in which they are shown: the rarest last.</summary>
    static Dictionary<CardBase, int> CardsOf(ZVBoxResult.BoxContent contents)
    {
        var cards = new Dictionary<CardBase, int>();
        foreach (var items in new[] { contents.CommonItems, contents.RareItems, contents.EpicItems, contents.LegendaryItems })
            foreach (var item in items ?? [])
                if (CardsManager.Instance.GetCardByID(item.ItemId) is { } card) cards[card] = cards.GetValueOrDefault(card) + item.Amount;
        return cards;
    }

    /// <summary>Slots and timers were changed ahead of the answer: they are read again.</summary>
    public void OpeningFailed()
    {
        OnOpeningFailed.Raise();
        // Without a connection another popup speaks, and everything is read when it is back.
        if (!Account.LoggedIn) return;
        ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp(Texts.Get("K_Error"));
        BoxSlotsMNG.Instance.Reload();
        RewardsMNG.Instance.Reload();
        PlayerMNG.Instance.FetchCurrencyStatus();
    }

    /// <summary>How many different cards a box of this size holds, roughly.</summary>
    public int GetUniqueCardsOfBox(BoxBase box)
    {
        var copiesOfEach = box.TotalCards switch { < 48 => 7f, < 100 => 12f, _ => 30f };
        return Math.Clamp((int)MathF.Round(box.TotalCards / copiesOfEach), 1, MostUniqueCards);
    }

    /// <summary>For authors: asks for the free box or the goals box several times. The account refuses those that are not due.</summary>
    public void TestRewardBox(BoxTypes type, int amount)
    {
        for (var opening = 0; opening < amount; opening++) RewardBox(type, "");
        OnBoxOpened.Raise();
    }

    /// <summary>For authors: tries the obsolete way of opening once a second.</summary>
    public IEnumerator<Wait> OpenTestBox()
    {
        for (var opening = 0; opening < TestOpenings && BuildBoxByType(BoxTypes.Small) is { } box; opening++)
        {
            OpenBox(box, "");
            yield return Wait.GameSeconds(1);
        }
    }
}
