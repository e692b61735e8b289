namespace Game.Career.Messages;

/// <summary>The partner has been left alone for too long.</summary>
public sealed class Message_GIRLFRIEND_ANGRY(MSG_Locations loc, string text = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Notice(MSG_Types.GIRLFRIEND_ANGRY, loc, text, source)
{
    public override int CalculatePriority()
    {
        if (IsForced) return Forced;
        Report($"Novia enfurruñada -> semana actual:{Season.SemanasTotales}"
            + $" - Ultima jornada cita:{Relations.LastFixtureGirlfriendImprovedRelation}");
        return priority = Relations.IsGirlfriendNeglected ? MessagesPriorities.GIRLFRIEND_ANGRY : 0;
    }

    public override void Generate() => messageText = Texts.Get("K_WarningGirlfriendUnhappy");
    public override void Show() => Say(PopUpBar.LetDownSpeakerOf(RelacionesMNG.GIRLFRIEND));
}
