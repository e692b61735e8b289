namespace Game.Career.Messages;

/// <summary>Shows the sponsor who has left last.</summary>
public sealed class Messages_SPONSOR_LOST(MSG_Locations loc, string text, MSG_SOURCE source = MSG_SOURCE.AUTO)
    : SponsorChange(loc, text, source)
{
    public override void Show() => ShowSponsor(isLost: true);
}
