using static Game.Match.Core.SCTypes;

namespace Game.Characters;

/// <summary>Decides what the two teams of a match wear, and tells all who show it: shaders, plays, shirt icons, crowd and flags.</summary>
/// <remarks>"Friend" is the user's side and "enemy" the rival, whichever of them plays at home.</remarks>
public sealed partial class MaterialsMNG : Component, ISingle
{
    public const string BOOTS_BASE = MaterialConfigurer.BOOTS_PATH;
    const int KitCases = 4;

    Kit friendKit, enemyKit;
    /// <summary>That side plays away and could not keep its home kit.</summary>
    bool amigoEquipacionVisitante, enemigoEquipacionVisitante;
    bool thirdOutfit;

    public Signal OnChangeEquipacionCallback = new();

    /// <summary>How often the kit button was pressed, from 0 to 3 and round again.</summary>
    public int CasosEquipacion { get; set; }
    public List<Material> Botas { get; set; } = [];
    public IReadOnlyList<Texture> TShirtsTypes => ShirtPatterns.Textures;

    public TipoEquipacion FriendClothesType => friendKit.Pattern;
    public SKColorF FriendTShirt1Color => friendKit.First;
    public SKColorF FriendTShirt2Color => friendKit.Second;
    public SKColorF FriendPantsColor => friendKit.Shorts;
    public TipoEquipacion EnemyClothesType => enemyKit.Pattern;
    public SKColorF EnemyTShirt1Color => enemyKit.First;
    public SKColorF EnemyTShirt2Color => enemyKit.Second;
    public SKColorF EnemyPantsColor => enemyKit.Shorts;

    /// <summary>Kits, crests, crowd and flags for a fixture.</summary>
    public void SetEquipaciones(Encuentro encuentro)
    {
        var (home, visitors) = TeamsOf(encuentro);
        var isFriendAtHome = encuentro.PlayerIsLocal();
        var choice = KitClash.ChoiceOfVisitors(home, visitors);
        thirdOutfit = choice == KitChoice.Third;
        DressBoth(isFriendAtHome, home, visitors, choice);
    }

    public void SetEquipacionesOnline(int creatorId, int rivalId, bool isCreatorTurn)
    {
        Debugger.Log("BACKENDMNG", $"creatorId: {creatorId} rivalId: {rivalId}");
        var creator = Fallbacks.TeamOrPlaceholder(creatorId);
        var rival = Fallbacks.TeamOrPlaceholder(rivalId);
        var choice = KitClash.ClashOnline(creator, rival) ? KitChoice.Away : KitChoice.Home;
        DressBoth(isCreatorTurn, creator, rival, choice);
        var (home, away) = (Kit.HomeOf(creator), KitClash.KitOfVisitors(creator, rival, choice));
        ShowOnIcon(matTShirtSpriteHome, home);
        ShowOnIcon(matTShirtSpriteAway, away);
    }

    void DressBoth(bool isFriendAtHome, EquipoBase home, EquipoBase visitors, KitChoice choice)
    {
        if (isFriendAtHome) enemigoEquipacionVisitante = choice != KitChoice.Home;
        else amigoEquipacionVisitante = choice != KitChoice.Home;
        if (isFriendAtHome) SetCrests(home, visitors);
        else SetCrests(visitors, home);
        Dress(isFriendAtHome, Kit.HomeOf(home));
        Dress(!isFriendAtHome, KitClash.KitOfVisitors(home, visitors, choice));
        DressSupporters(home);
    }

    static void SetCrests(EquipoBase friend, EquipoBase enemy)
    {
        if (MaterialConfigurer.InstanceOrNone is not { } configurer) return;
        configurer.ConfigureAllyShields(friend.ID, random: true);
        configurer.ConfigureEnemyShields(enemy.ID, random: true);
    }

    public int GetCasesChangeEquipacion() => CasosEquipacion = CasosEquipacion < KitCases - 1 ? CasosEquipacion + 1 : 0;

    /// <summary>The kit button. Case 0 is the usual kits; in 1 the visitors change, in 2 both teams, in 3 only the home team.</summary>
    public void ChangeEquipacion(int cases, bool IsNextMatch)
    {
        var fixture = IsNextMatch ? NextFixture() : MatchINFO.Encuentro ?? NextFixture();
        if (fixture is null)
        {
            Fallbacks.Tell("there is no fixture to choose kits for");
            return;
        }
        SetEquipaciones(fixture);
        SetupTShirtsSprites(fixture);
        if (cases is 1 or 2) SwapKitOfVisitors(fixture);
        if (cases is 2 or 3) SwapKitOfHomeTeam(fixture);
        OnChangeEquipacionCallback.Raise();
        ConfigureCrowd(fixture);
    }

    static Encuentro? NextFixture() => CompetitionManager.Instance.TemporadaOrNone?.GetSiguienteEncuentroJugador();

    /// <summary>Home kit for away kit, or the other way round. A third kit stays on, though its icon shows the home colours.</summary>
    void SwapKitOfVisitors(Encuentro fixture)
    {
        var (_, visitors) = TeamsOf(fixture);
        var areFriends = !fixture.PlayerIsLocal();
        var hadChanged = areFriends ? amigoEquipacionVisitante : enemigoEquipacionVisitante;
        var kit = hadChanged ? Kit.HomeOf(visitors) : Kit.AwayOf(visitors);
        if (!thirdOutfit) Dress(areFriends, kit);
        ShowOnIcon(matTShirtSpriteAway, kit);
    }

    void SwapKitOfHomeTeam(Encuentro fixture)
    {
        var kit = Kit.AwayOf(TeamsOf(fixture).Home);
        Dress(fixture.PlayerIsLocal(), kit);
        ShowOnIcon(matTShirtSpriteHome, kit);
    }

    static (EquipoBase Home, EquipoBase Visitors) TeamsOf(Encuentro fixture) =>
        (Fallbacks.TeamOrPlaceholder(fixture.EquipoLocalID), Fallbacks.TeamOrPlaceholder(fixture.EquipoVisitanteID));

    public void SetTrainingTshirt() => Dress(isFriend: true, Kit.Training);

    public void SetFriendClothes(SKColorF shirtColor1, SKColorF shirtColor2, SKColorF pantsColor, TipoEquipacion type) =>
        Dress(isFriend: true, new(shirtColor1, shirtColor2, pantsColor, type));

    public void SetEnemyClothes(SKColorF shirtColor1, SKColorF shirtColor2, SKColorF pantsColor, TipoEquipacion type) =>
        Dress(isFriend: false, new(shirtColor1, shirtColor2, pantsColor, type));

    void Dress(bool isFriend, Kit kit)
    {
        if (isFriend) friendKit = kit;
        else enemyKit = kit;
        GlobalsOf(isFriend).Publish(kit);
    }

    static KitGlobals GlobalsOf(bool isFriend) => isFriend ? KitGlobals.Friend : KitGlobals.Enemy;

    public Texture GetTextureTShirt(TipoEquipacion type) => ShirtPatterns.TextureOf(type);

    /// <summary>What a goalkeeper wears in this match, if this is his usual colour.</summary>
    public SKColorF KeeperColor(SKColorF usual) => KitClash.KeeperColor(usual, friendKit, enemyKit);

    public SKColorF GetNameColor(SKColorF shirtColor1) => Kit.TextColorOn(shirtColor1);

    public bool ColorSimilarity(SKColorF a, SKColorF b, float range) => KitClash.Distance(a, b) < range;

    public float ColorMagnitude(SKColorF col) => KitClash.Magnitude(col);

    /// <summary>The shared material of the steered footballer's boots, showing the pair that he has equipped.</summary>
    public Material GetPlayerBoots()
    {
        var boots = MaterialConfigurer.Instance.GetPlayerBootsMaterial();
        boots.Set("_MainTex", TextureOf(SequenceConfigHelper.Steered?.Boots));
        return boots;
    }

    public static Texture TextureOf(CardBase? boots) =>
        MaterialConfigurer.Instance.GetBootTexture(boots?.SpriteName?.Replace("Spr_", "") is { Length: > 0 } pair ? pair : BOOTS_BASE);

    /// <summary>Anybody's. The player's own are <see cref="GetPlayerBoots"/>.</summary>
    public Material GetRandomBoots() => Dice.Pick(Botas);

    public Texture GetRandomBootsTexture() => MaterialConfigurer.Instance.GetRandomBootsTexture();
}
