namespace Game.Ui.Shell;

/// <summary>The popup in which a drink's points are given to relationships. Nothing opens yet, and the points are kept.</summary>
[StandIn]
public sealed class SocialRelationsPopupController
{
    public static SocialRelationsPopupController Open() => new();
    public void SetSocialSkillAmount(int points) { }
    public void SetCurrentDrink(ComprableEnergy drink) { }
}
