namespace Game.Services;

/// <summary>What the social network needs of screens that are still to come.</summary>
[StandIn]
static class SocialStandIns
{
    public static bool NewFBProfile { get; set; }
}
