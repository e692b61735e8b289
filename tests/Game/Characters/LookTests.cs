using static Tests.Characters.Studio;

namespace Tests.Characters;

public class LookTests
{
    static IEnumerable<string> StylesOf(SceneObject footballer) =>
        HairOf(footballer).Select(piece => piece.Object.Name["Player:".Length..]);

    [Theory]
    [InlineData(0, 0, "Pelo01 Barba01", "Skin0")]
    [InlineData(17, 8, "Bigote01", "Skin0")]
    [InlineData(3, 0, "Pelo04", "Skin0")]
    [InlineData(3, 4, "Pelo08 Barba02", "Skin2")]
    public void A_look_follows_from_team_and_role(int team, int role, string styles, string skin)
    {
        using var studio = new Studio();
        var footballer = studio.Stand();
        Looks.ChangeHairAndFacialHairAgent(footballer, team, role);
        Assert.Equal(styles.Split(' '), StylesOf(footballer));
        Assert.Equal(skin, SkinOf(footballer).Name);
    }

    [Fact]
    public void The_users_hair_colour_goatee_and_face_are_his_alone()
    {
        using var studio = new Studio();
        var user = studio.Stand();
        var other = studio.Stand();
        var before = (HairOf(other)[0].Material.Color("_Color"), SkinOf(other).Color("_HairColor"));
        Looks.SetAgentStyleAndColor(user, new() { hairStyle = "Hair02", facialHairStyle = "Bigote02", hairColorIndex = 7, skinColor = 1 });
        Assert.Equal(["Pelo02", "Bigote02"], StylesOf(user));
        Assert.Equal(new SKColor(195, 73, 73), HairOf(user)[0].Material.Color("_Color"));
        Assert.Equal(before, (HairOf(other)[0].Material.Color("_Color"), SkinOf(other).Color("_HairColor")));
    }

    [Fact]
    public void What_a_look_names_wrongly_falls_back_and_is_logged_once()
    {
        using var studio = new Studio();
        var user = studio.Stand();
        Looks.SetAgentStyleAndColor(user, new() { facialHairStyle = "Barba02", facialHairColorIndex = -1 });
        Assert.Empty(studio.Game.Lines("KITS"));

        var foreign = new AgentStyleAndColor { hairStyle = "Wig", hairColorIndex = 99, facialHairStyle = "Whiskers", skinColor = 9 };
        Looks.SetAgentStyleAndColor(user, foreign);
        Looks.SetAgentStyleAndColor(user, foreign);

        Assert.Equal(["Pelo01", "Barba02"], StylesOf(user));
        Assert.All(HairOf(user), piece => Assert.Equal(new SKColor(78, 46, 7), piece.Material.Color("_Color")));
        Assert.Equal("Skin0", SkinOf(user).Name);
        Assert.Equal(2, studio.Game.Lines("KITS").Count());
    }

    [Fact]
    public void A_team_with_a_negative_id_still_has_looks()
    {
        using var studio = new Studio();
        var footballer = studio.Stand();
        Looks.ChangeHairAndFacialHairAgent(footballer, teamID: -7, rol: 1);
        Assert.Equal("Pelo01", StylesOf(footballer).First());
    }

    [Fact]
    public void A_look_is_stored_with_five_keys_in_their_order()
    {
        const string Stored = """{"hairStyle":"Pelo03","facialHairStyle":"","hairColorIndex":2,"facialHairColorIndex":5,"skinColor":1}""";
        var look = AgentStyleAndColor.FromJSON(Stored);
        Assert.Equal(Stored, look.ToJSON());
        Assert.Equal(new("Pelo03", Variant: -1, Color: 2), look.GetByType(CustomizationItemType.Hair));
        Assert.Null(look.GetByType(CustomizationItemType.FacialHair));
    }

    [Theory]
    [InlineData(0, 0, 0, 0, 0)]
    [InlineData(0.5f, 0.5f, 0.5f, 0, 0)]
    [InlineData(1, 1, 0, 60, 1)]
    [InlineData(1, 0, 1, 300, 1)]
    [InlineData(0.8f, 0.2f, 0.5f, 330, 0.75f)]
    [InlineData(0.2f, 0.8f, 0.5f, 150, 0.75f)]
    [InlineData(0.2f, 0.5f, 0.8f, 210, 0.75f)]
    public void A_colour_has_a_hue_and_comes_back_from_it(float red, float green, float blue, float degrees, float saturation)
    {
        var color = new SKColorF(red, green, blue);
        var converted = HSBColor.FromColor(color);
        Assert.Equal(degrees / 360, converted.h, 1e-5f);
        Assert.Equal(saturation, converted.s, 1e-5f);
        Assert.InRange(KitClash.Distance(color, converted.ToColor()), 0, 1e-5f);
    }

    [Fact]
    public void Hues_blend_the_short_way_round() => Assert.Equal(0.05f, HSBColor.Lerp(new(0.9f, 1, 1), new(0.1f, 1, 1), 0.75f).h, 1e-5f);

    [Fact]
    public void Every_part_of_a_footballer_has_four_levels_each_with_less_than_half_the_triangles()
    {
        using var studio = new Studio();
        var parts = studio.Stand().All<SkinnedModel>().Concat(studio.Stand("GoalkeeperModel").All<SkinnedModel>());
        foreach (var finest in parts.Select(part => part.Mesh!).Distinct())
        {
            var corners = new List<int>();
            for (var mesh = finest; mesh is not null; mesh = mesh.Coarser)
            {
                Assert.All(mesh.Points.Concat(mesh.Normals), vector => Assert.True(float.IsFinite(vector.Length()), finest.Name));
                corners.Add(mesh.Slots.Sum(slot => slot.Length));
            }
            Assert.Equal(4, corners.Count);
            Assert.All(corners.Zip(corners.Skip(1)), pair => Assert.True(pair.Second * 2 < pair.First, finest.Name));
        }
    }
}
