namespace Game.Economy;

/// <summary>Picture, name and description of an item by its key. Texts come in the language of the moment.</summary>
public static class NameToSpritesAndLocatizationDB
{
    sealed record Entry(string Sprite, string? NameKey = null, bool IsDescribed = false);

    static Dictionary<string, Entry>? entries;

    public static void initializeDB() => entries ??= Build();

    public static string? getSpriteName(string pkey) => Find(pkey)?.Sprite;
    public static string? getItemLocalization(string pkey) => NameKeyOf(pkey) is { } key ? Texts.Get(key) : null;
    public static string? getItemDescription(string pkey) => DescriptionKeyOf(pkey) is { } key ? Texts.Get(key) : null;

    public static string? NameKeyOf(string item) => Find(item)?.NameKey;
    public static string? DescriptionKeyOf(string item) => Find(item) is { IsDescribed: true } entry ? $"{entry.NameKey}_Info" : null;

    static Entry? Find(string item)
    {
        initializeDB();
        return entries!.GetValueOrDefault(item);
    }

    static Dictionary<string, Entry> Build()
    {
        var all = new Dictionary<string, Entry>
        {
            ["Coins"] = new("15Monedas"),
            ["E"] = new("BalonLogo"),
            ["Pack1"] = new("PackPago01"),
            ["Pack2"] = new("PackPago02"),
            ["Pack3"] = new("PackPago03"),
            ["EngMax"] = new("Item_Drink_01", "K_DrinkNrg"),
            ["Lightning"] = new("Item_Drink_02", "K_DrinkNrgBolt"),
            ["EngHab"] = new("Item_Drink_03", "K_DrinkNrgSkills"),
            ["EngRel"] = new("Item_Drink_04", "K_DrinkNrgMotivation"),
            ["EngHabRel"] = new("Item_Drink_05", "K_DrinkNrgComplete"),
            ["LightningPack"] = new("Item_Drink_06", "K_DrinkNrgBoltx4"),
            ["TrainAmateur"] = new("Item_Trainer_01", "K_AmateurTrainer"),
            ["TrainPro"] = new("Item_Trainer_02", "K_ProfessionalTrainer"),
            ["TrainExp"] = new("Item_Trainer_03", "K_SuperstarTrainer"),
            ["TrainOff"] = new("Item_Trainer_Off"),
            ["AgentAmateur"] = new("Item_Agent_01", "K_AmateurAgent"),
            ["AgentPro"] = new("Item_Agent_02", "K_ProfessionalAgent"),
            ["AgentExp"] = new("Item_Agent_03", "K_SuperstarAgent"),
            ["AgentOff"] = new("Item_Agent_Off"),
            ["BootsOff"] = new("Item_Boots_Off"),
            ["Phone"] = Luxury("01_Mobile", "Smartphone"),
            ["ArcadeFight"] = Luxury("03_Arcade", "FightGame"),
            ["ArcadeFut"] = Luxury("04_VuruduMachine", "FootballGame"),
            ["Billar"] = Luxury("06_BilliarTable", "Pool"),
            ["Jukebox"] = Luxury("07_JukeBox", "Jukebox"),
            ["Motorbike"] = Luxury("33_Motorbike", "Motorbike"),
            ["OffRoader"] = Luxury("34_OffRoader", "StationWagon"),
            ["SportsCar"] = Luxury("35_Car", "SportsCar"),
            ["Yatch"] = Luxury("40_Yacht", "Yacht"),
            ["Jet"] = Luxury("42_Jet", "Jet"),
            ["Bungalow"] = Luxury("60_Bungalow", "Bungalow"),
            ["Stable"] = Luxury("61_Stable", "HorseStable"),
            ["ChaletSki"] = Luxury("62_ChaletSki", "SkiChalet"),
            ["Chalet02"] = Luxury("63_ChaletPool", "VillaPool"),
            ["Chalet01"] = Luxury("64_ChaletBeach", "VillaBeach"),
            ["Chalet03"] = Luxury("65_Mansion", "Mansion"),
        };
        string[] ranks = ["Basic", "Beginner", "Advanced", "Master", "Professional", "Expert", "Superstar"];
        int[] bootsPictures = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 7, 7];
        foreach (var (place, picture) in bootsPictures.Index())
            all[$"BootsL{place + 1}"] = new($"Item_Boots_{picture:00}", $"K_{ranks[Math.Min(place, ranks.Length - 1)]}Boots");
        foreach (var gym in new[] { "Weight", "Boxing", "Bicycle", "StrengthMachine", "Treadmill" })
            all[$"Gym_{gym}"] = new($"Item_Gym_{gym}", $"K_Gym_{gym}");
        foreach (var (place, size) in new[] { 30, 75, 125, 250, 500, 1000, 2500, 5000 }.Index())
            all[$"{size}Coins"] = new($"Item_Coin_{place + 1:00}", $"K_Shop_Coins_{place + 1:00}", IsDescribed: true);
        return all;
    }

    static Entry Luxury(string picture, string name) => new($"Item_{picture}", $"K_Item_{name}", IsDescribed: true);
}
