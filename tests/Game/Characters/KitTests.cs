using static Game.Match.Core.SCTypes;
using static Game.Match.Core.SCTypes.TipoEquipacion;
using static Tests.Characters.Studio;

namespace Tests.Characters;

public sealed class KitTests : IDisposable
{
    const int Home = 1, Visitors = 2, Unknown = 987654;

    readonly Studio studio = new();

    static (SKColorF, SKColorF) Friends => (Kits.FriendTShirt1Color, Kits.FriendTShirt2Color);
    static (SKColorF, SKColorF) Enemies => (Kits.EnemyTShirt1Color, Kits.EnemyTShirt2Color);
    static (SKColorF, SKColorF) Shown(Material material) => (material.ColorA, material.ColorB);

    public void Dispose() => studio.Dispose();

    [Theory]
    [InlineData("Red White", Lisa, "Blue White", Lisa, "Yellow Green", "Blue White")]
    [InlineData("Red White", Lisa, "Crimson White", Lisa, "Yellow Green", "Yellow Green")]
    [InlineData("Red White", Cuadros, "Blue OrangeRed", RayasVerticales, "Yellow Green", "Yellow Green")]
    [InlineData("Red White", Lisa, "Blue OrangeRed", RayasVerticales, "Yellow Green", "Blue OrangeRed")]
    [InlineData("Red White", Cuadros, "Blue OrangeRed", Lisa, "Yellow Green", "Blue OrangeRed")]
    [InlineData("Blue Red", Cuadros, "Red White", Cuadros, "Yellow Green", "Red White")]
    [InlineData("Red White", Lisa, "Crimson White", Cuadros, "OrangeRed Green", "White White")]
    [InlineData("Yellow Blue", Lisa, "Gold White", Cuadros, "Gold Green", "Black Black")]
    public void Only_the_visitors_change_their_shirt_whichever_side_the_user_is_on(
        string home, TipoEquipacion homePattern, string visitors, TipoEquipacion pattern, string visitorsAway, string worn)
    {
        Club(Home, home, "Purple Purple", homePattern);
        Club(Visitors, visitors, visitorsAway, pattern);

        Kits.SetEquipaciones(Fixture(Home, Visitors, users: Home));
        Assert.Equal((ColorsOf(home), ColorsOf(worn)), (Friends, Enemies));

        Kits.SetEquipaciones(Fixture(Home, Visitors, users: Visitors));
        Assert.Equal((ColorsOf(worn), ColorsOf(home)), (Friends, Enemies));
        var isThird = worn != visitors && worn != visitorsAway;
        Assert.Equal(isThird ? Lisa : pattern, Kits.FriendClothesType);
        Assert.Equal(worn == visitors ? (SKColorF)SKColors.Gray : ColorsOf(worn).Second, Kits.FriendPantsColor);

        Kits.SetupTShirtsSprites(Home, Visitors);
        Assert.Equal(ColorsOf(worn), Shown(Kits.matTShirtSpriteAway));
        Assert.Equal(Kits.FriendPantsColor, Kits.matTShirtSpriteAway.ExactColor("_Shorts"));
    }

    [Fact]
    public void Colours_exactly_half_apart_do_not_clash()
    {
        var home = Club(Home, "Black Black", "White White");
        var visitors = Club(Visitors, "Black Black", "White White");
        visitors.ColorLocal1 = new(0.5f, 0, 0);
        Assert.Equal(KitChoice.Home, KitClash.ChoiceOfVisitors(home, visitors));
    }

    [Theory]
    [InlineData("Red White", "Blue White", true)]
    [InlineData("DeepPink White", "Blue White", false)]
    [InlineData("Blue HotPink", "Gold Black", false)]
    [InlineData("HotPink Gold", "DeepSkyBlue White", false)]
    [InlineData("DarkOrchid HotPink", "Gold SkyBlue", false)]
    public void A_goalkeeper_wears_another_colour_where_a_team_has_his(string friends, string enemies, bool keepsHis)
    {
        SKColorF his = SKColors.HotPink;
        var ((one, two), (three, four)) = (ColorsOf(friends), ColorsOf(enemies));
        var worn = KitClash.KeeperColor(his, new(one, two, one, Cuadros), new(three, four, three, Cuadros));
        Assert.Equal(keepsHis, worn == his);
        Assert.All(new[] { one, two, three, four }, shirt => Assert.True(KitClash.Distance(worn, shirt) >= 0.5f));
    }

    [Theory]
    [InlineData(0, Home, "Red White", "Yellow Green")]
    [InlineData(1, Home, "Red White", "Crimson Black")]
    [InlineData(1, Visitors, "Red White", "Crimson Black")]
    [InlineData(2, Visitors, "Navy Gold", "Crimson Black")]
    [InlineData(3, Home, "Navy Gold", "Yellow Green")]
    [InlineData(5, Home, "Red White", "Yellow Green")]
    public void The_kit_button_changes_kits_and_the_crowd_follows_the_home_shirt(int kitCase, int users, string home, string visitors)
    {
        Club(Home, "Red White", "Navy Gold");
        Club(Visitors, "Crimson Black", "Yellow Green");
        Fixture(Home, Visitors, users);
        var told = 0;
        Kits.OnChangeEquipacionCallback += () => told++;

        Kits.ChangeEquipacion(kitCase, IsNextMatch: false);

        Assert.Equal((ColorsOf(home), ColorsOf(visitors)), users == Home ? (Friends, Enemies) : (Enemies, Friends));
        Assert.All(new[] { Kits.matCrowd, Kits.matFlags, Kits.matFlagsCrowd }, material => Assert.Equal(ColorsOf(home), Shown(material)));
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_third_kit_stays_on_when_the_kit_button_is_pressed()
    {
        Club(Home, "Red White", "Navy Gold");
        Club(Visitors, "Crimson Black", "OrangeRed Green");
        Fixture(Home, Visitors, users: Home);
        Kits.ChangeEquipacion(1, IsNextMatch: false);
        Assert.Equal(ColorsOf("White White"), Enemies);
        Assert.Equal(ColorsOf("Crimson Black"), Shown(Kits.matTShirtSpriteAway));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    public void The_two_big_flags_differ_when_they_can_and_are_never_plain(int designs)
    {
        Kits.TFlags = [.. Kits.TFlags.Take(designs)];
        Club(Home, "Red Red", "Navy Gold");
        Club(Visitors, "Blue Blue", "Navy Gold");
        for (var draw = 0; draw < 20; draw++)
        {
            Kits.SetEquipaciones(Fixture(Home, Visitors, users: Home));
            Assert.Equal(designs == 1, Kits.matFlags.Texture("_MainTex") == Kits.matFlags2.Texture("_MainTex"));
        }
        Assert.All(new[] { Kits.matFlags, Kits.matFlags2, Kits.matSmallFlags }, flags => Assert.Equal(ColorsOf("Red Gray"), Shown(flags)));
    }

    [Fact]
    public void An_unknown_team_plays_in_the_placeholder_kit_and_is_logged_once()
    {
        Club(Home, "White White", "Navy Gold");
        var fixture = Fixture(Home, Unknown, users: Home);
        Kits.SetEquipaciones(fixture);
        Kits.SetupTShirtsSprites(fixture);
        Assert.Equal((ColorsOf("Red Lime"), Cuadros), (Enemies, Kits.EnemyClothesType));
        Assert.Single(studio.Game.Lines("KITS"));
    }

    [Fact]
    public void Online_the_second_colour_clashes_even_with_a_plain_shirt()
    {
        Club(Home, "Lime White", "Navy Gold");
        Kits.SetEquipacionesOnline(Home, Unknown, isCreatorTurn: true);
        Assert.Equal((ColorsOf("Lime White"), ColorsOf("Blue Lime")), (Friends, Enemies));
    }

    [Theory]
    [InlineData("Yellow Red", "Yellow Red")]
    [InlineData("White Red", "Red White")]
    public void Online_a_red_shirt_is_changed_against_a_white_one_only_when_that_helps(string away, string worn)
    {
        Club(Home, "White Black", "Purple Purple");
        Club(Visitors, "Red White", away);
        Kits.SetEquipacionesOnline(Home, Visitors, isCreatorTurn: true);
        Assert.Equal(ColorsOf(worn), Enemies);
    }

    [Fact]
    public void An_online_rival_from_a_country_outside_the_career_plays_in_his_own_kit()
    {
        Club(Home, "Lime White", "Navy Gold");
        Club(Visitors, "Crimson Black", "OrangeRed Green");
        DataManager.Instance.Equipos.Remove(Visitors, out var rival);
        DataManager.Instance.AllClubs[Visitors] = rival!;
        Kits.SetEquipacionesOnline(Home, Visitors, isCreatorTurn: true);
        Assert.Equal(ColorsOf("Crimson Black"), Enemies);
    }

    [Theory]
    [InlineData("White Black", false)]
    [InlineData("Black White", true)]
    [InlineData("Lime Black", false)]
    [InlineData("Blue White", true)]
    public void Names_are_light_on_dark_shirts_and_dark_on_bright_ones(string shirt, bool isLight)
    {
        var (first, second) = ColorsOf(shirt);
        Configurer.ConfigureEnemyMaterials(first, second, second, Lisa);
        Assert.Equal(isLight, Material.Globals.Color("_EnemyNameColor").Red > 128);
    }

    [Fact]
    public void The_referee_looks_like_neither_team()
    {
        var shirts = DataManager.Instance.Equipos.Values.Select(team => team.ColorLocal1).Distinct().ToList();
        Assert.NotEmpty(shirts);
        foreach (var (friend, enemy) in shirts.SelectMany(friend => shirts.Select(enemy => (friend, enemy))))
        {
            Kits.SetFriendClothes(friend, friend, friend, Lisa);
            Kits.SetEnemyClothes(enemy, enemy, enemy, Lisa);
            var referee = Material.Globals.ExactColor("_RefereeColor");
            Assert.False(Kits.ColorSimilarity(referee, friend, 0.5f) || Kits.ColorSimilarity(referee, enemy, 0.5f));
        }
    }

    [Theory]
    [InlineData(27, true, 7)]
    [InlineData(-3, true, 7)]
    [InlineData(4, false, 4)]
    [InlineData(27, false, 0)]
    public void A_crest_follows_from_the_id(int id, bool random, int crest)
    {
        Configurer.Shields = [.. Configurer.Shields.Take(10)];
        Configurer.ConfigureAllyShields(0, random: false);
        Configurer.ConfigureAllyShields(id, random);
        Assert.Same(Configurer.Shields[crest], Material.Globals.Texture("_AllyDetailTex"));
    }

    [Fact]
    public void Patterns_have_their_places_and_an_unknown_one_counts_as_checks()
    {
        var patterns = Enumerable.Range(0, 10).Select(number => (TipoEquipacion)number).ToList();
        var textures = Kits.TShirtsTypes.ToList();
        var sprites = Kits.TShirtsSprites.ToList();
        Assert.Equal([5, 7, 3, 2, 4, 1, 6, 0, 8, 0], patterns.Select(Kits.GetTextureTShirt).Select(one => textures.IndexOf(one)));
        Assert.Equal([5, 7, 3, 2, 4, 1, 6, 0, 0, 0], patterns.Select(Kits.GetSpriteTShirt).Select(one => sprites.IndexOf(one)));
    }

    [Fact]
    public void Nobody_draws_the_users_own_boots_and_unknown_boots_are_the_first_pair()
    {
        var footballer = studio.Stand();
        var boots = footballer.Find<SkinnedModel>("Player:Geometria/Player:Botas");
        var drawn = new HashSet<Material>();
        for (var draw = 0; draw < 100; draw++)
        {
            Configurer.SetRandomBoots(footballer);
            drawn.Add(boots.Material);
        }
        Assert.Equal([Kits.GetPlayerBoots()], Configurer.Botas.Except(drawn));
        Assert.Same(Kits.GetPlayerBoots().Texture("_MainTex"), Configurer.GetBootTexture("Slippers"));
    }
}
