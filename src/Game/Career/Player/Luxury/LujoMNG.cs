using Game.App.Saves;

namespace Game.Career.Player;

/// <summary>The luxury that the player owns. The account knows what he has; how worn it is stands in a file of the career.</summary>
public sealed class LujoMNG : Component, ISingle
{
    const string LogTag = "JSON", Gadget = "Phone";
    const int MostLuxury = 100, SecondsInMinute = 60;

    /// <summary>What the newspaper writes about.</summary>
    static readonly string[] houses = ["Bungalow", "ChaletSki", "Stable", "Chalet01", "Chalet02", "Chalet03"],
        vehicles = ["Motorbike", "OffRoader", "SportsCar", "Boat", "Yatch", "Jet"];

    readonly HashSet<ComprableItemLuxury> ownedLuxury = [];
    /// <summary>All that the shop has, by name, each with its wear.</summary>
    Dictionary<string, ComprableItemLuxury> dLujo = [];
    /// <summary>The names of what he owns by the account. Null until the inventory has come.</summary>
    HashSet<string>? m_luxuryPfab;

    public Signal OnLuxuryUpdatedCallback = new(), OnLuxuryItemRemovedCallback = new(), OnLuxuryItemBoughtCallback = new();

    /// <summary>Something was just bought, and what. The newspaper clears the flag when it has told.</summary>
    public bool HasTecnology { get; set; }
    public string ItemTecnology { get; set; } = "";
    public bool HasHouse { get; set; }
    public string ItemHouse { get; set; } = "";
    public bool HasVehicle { get; set; }
    public string ItemVehicle { get; set; } = "";

    IEnumerable<ComprableItemLuxury> InUse => dLujo.Values.Where(item => item.DurRest > 0);
    static SaveFile File => SaveFile.OfProfile("Lujo.txt");
    static PlayerMNG Player => PlayerMNG.Instance;

    public Dictionary<string, ComprableItemLuxury> getLuxuryItems() => dLujo;
    public void setLujosDictionary(Dictionary<string, ComprableItemLuxury> catalogue) => dLujo = catalogue;
    public HashSet<ComprableItemLuxury> GetOwnedLuxury() => ownedLuxury;
    public HashSet<ComprableItemLuxury> GetOwnedLuxuryByType(LuxuryType type) => [.. ownedLuxury.Where(item => item.Category == type)];
    public int GetCoachBonus() => InUse.Sum(item => item.CoachBonus);
    public int GetTeamBonus() => InUse.Sum(item => item.TeamBonus);
    public int GetFansBonus() => InUse.Sum(item => item.FansBonus);
    public int getSumaLujoComprados() => Math.Clamp(InUse.Sum(item => item.Luxury), 0, MostLuxury);
    public int CalculatePropertiesCount() => InUse.Count(item => item.Category == LuxuryType.PROPERTY);

    protected override void Started() => ProfileManager.Instance.OnProfileLoadedCallback += LoadData;

    /// <summary>Whether something is about to break, and what.</summary>
    public bool CheckRepararLujo(out string key)
    {
        key = InUse.FirstOrDefault(item => item.DurRest == 1)?.Name ?? "";
        return key != "";
    }

    /// <summary>Empty when he has none that runs.</summary>
    public string GetRandomVehiculo() =>
        InUse.Where(item => item.Category == LuxuryType.VEHICLE).ToList() is [_, ..] garage ? Dice.Pick(garage).Name : "";

    /// <summary>It stays his, and can be repaired.</summary>
    public void EliminarVehiculo(string key)
    {
        if (!dLujo.TryGetValue(key, out var vehicle)) return;
        vehicle.DurRest = 0;
        Changed();
    }

    /// <summary>Buys or repairs. The shop has seen to it that the player can pay.</summary>
    public bool ComprarItem(string key, bool withGems)
    {
        var item = dLujo[key];
        if (item.DurRest == item.DurMax) return false;
        var (isRepair, durabilityBefore) = (ownedLuxury.Contains(item), item.DurRest);
        var cost = isRepair ? item.ReparationCost : item.Price;
        if (!isRepair) MakeNews(key);
        SoundMNG.Instance.SoundComprar();
        Player.Spend(cost, item.NeedGems);
        PlayfabManager.Instance.BuyLuxury(key, cost, withGems, ReadAccount, onFailed: () =>
        {
            item.DurRest = durabilityBefore;
            Changed();
        });
        EnergyOverTimeMNG.Instance.UpdateRemainingSeconds(-SecondsInMinute * item.Energy);
        Receive(item);
        return true;
    }

    public void RegalarItem(string key)
    {
        CareerAccount.OrNone?.GrantGifts([$"Luxury,{key}"], null);
        ReceiveGift(key);
    }

    /// <summary>One that the account has given already.</summary>
    public void ReceiveGift(string key) => Receive(dLujo[key]);

    static void ReadAccount()
    {
        Player.FetchUserInventory(null, notifyGui: false);
        Player.FetchEnergyStatus();
    }

    void MakeNews(string key)
    {
        if (key == Gadget) (HasTecnology, ItemTecnology) = (true, key);
        else if (houses.Contains(key)) (HasHouse, ItemHouse) = (true, key);
        else if (vehicles.Contains(key)) (HasVehicle, ItemVehicle) = (true, key);
    }

    void Receive(ComprableItemLuxury item)
    {
        Player.NoteChange();
        m_luxuryPfab?.Add(item.Name);
        item.DurRest = item.DurMax;
        AddOwnedLuxury(item, notify: true);
        Changed();
    }

    public void AddOwnedLuxury(ComprableItemLuxury item, bool notify)
    {
        ownedLuxury.Add(item);
        if (notify) OnLuxuryItemBoughtCallback.Raise();
    }

    /// <summary>Wears everything by one step. Matches do not.</summary>
    public void RestarJornada()
    {
        foreach (var item in InUse) item.DurRest--;
        ProfileDataUpdater.Instance.UpdateLifestylePercent();
        Changed();
    }

    public void SetLuxuryInventory(List<ZVInventoryResultItem> inventory)
    {
        m_luxuryPfab = [.. inventory.Select(item => item.ItemId)];
        SyncLuxuryWithPlayfab();
    }

    public void LoadData(int profileID)
    {
        Debugger.Log("TMP", $"HasTechnology: {HasTecnology}");
        dLujo = ShopMNG.Instance.GetLuxury();
        // Before the catalogue has come, the file would be written over with nothing.
        if (dLujo.Count == 0) return;
        ForgetAll();
        if (!File.TryRead(Read))
        {
            Debugger.Log(LogTag, "No existe Lujo, se crea.");
            ForgetAll();
            SaveData();
        }
        SyncLuxuryWithPlayfab();
        Debugger.Log(LogTag, "Lujo cargados correctamente.");
        OnLuxuryUpdatedCallback.Raise();
    }

    static void Read(SaveNode list)
    {
        Debugger.Log(LogTag, "Cargando Lujo desde el archivo JSON...");
        JsonSerializer.DeserializeLujo(list);
    }

    void ForgetAll()
    {
        ownedLuxury.Clear();
        foreach (var item in dLujo.Values) item.DurRest = 0;
    }

    /// <summary>Makes the list of owned luxury match the account's.</summary>
    void SyncLuxuryWithPlayfab()
    {
        if (m_luxuryPfab is null) return;
        var differing = dLujo.Values.Where(item => ownedLuxury.Contains(item) != m_luxuryPfab.Contains(item.Name)).ToList();
        foreach (var item in differing)
        {
            var isGone = ownedLuxury.Remove(item);
            item.DurRest = isGone ? 0 : item.DurMax;
            if (!isGone) AddOwnedLuxury(item, notify: true);
            else
            {
                Debugger.LogError("TMP", "Objeto de lujo no encontrado, lo borramos.");
                OnLuxuryItemRemovedCallback.Raise();
            }
        }
        if (differing.Count > 0) Changed();
    }

    void Changed()
    {
        SaveData();
        OnLuxuryUpdatedCallback.Raise();
    }

    public void SaveData()
    {
        Debugger.Log(LogTag, "Guardando Lujo en formato JSON...");
        if (File.Write(JsonSerializer.SerializeLujos(this))) Debugger.Log(LogTag, "Lujo guardado correctamente.");
    }
}
