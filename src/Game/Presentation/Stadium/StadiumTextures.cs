namespace Game.Presentation;

/// <summary>The stadium's pictures, by the names that its materials and its scene use. Each is painted when it is first seen.</summary>
public static class StadiumTextures
{
    public static void Register()
    {
        Texture.Know("Blades", GrassArt.Blades);
        Texture.Know("Clouds", GrassArt.Clouds);
        Texture.Know("People", PeopleArt.Sheet);
        Texture.Know("Seats", StandArt.Seats);
        Texture.Know("Steps", StandArt.Steps);
        Texture.Know("Boxes", StandArt.Boxes);
        Texture.Know("Lamps", StandArt.Lamps);
        Texture.Know("SaddleNumbers", SaddleArt.Numbers);
        Texture.Know("Sponsors", SponsorArt.Strip);
        Texture.Know("FollowPhoto", AdvertArt.FollowPhoto);
        Texture.Know("FollowSocial", AdvertArt.FollowSocial);
        Texture.Know("OwnBoard", AdvertArt.OwnBoard);
        Texture.Know("HomeShirt", TShirtRT_Generator.Blank());
        Texture.Know("TeamName", NameRT_Generator.Blank());
        Texture.Know("AwayShirt", TShirtRT_Generator.Blank());
        foreach (var (number, flag) in FlagPatterns.All.Index()) Texture.Know($"Flag{number}", flag);
    }
}
