namespace Game.Career.Messages;

/// <summary>The pictures of those who bring a message without a bar.</summary>
public static class People
{
    public const string Guide = "Guide_Point", GuideCheers = "Guide_Cheer", Coach = "Coach", HappyCoach = "Coach_Happy",
        AngryCoach = "Coach_Angry", Sponsor = "Sponsor", Fixer = "Fixer";
}
