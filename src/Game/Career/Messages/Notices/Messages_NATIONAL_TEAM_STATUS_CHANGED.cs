namespace Game.Career.Messages;

/// <summary>At a season's end the player's country calls him, or does so no longer.</summary>
public sealed class Messages_NATIONAL_TEAM_STATUS_CHANGED(MSG_Locations loc, string text, MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Message_Base(MSG_Types.NATIONAL_TEAM_STATUS_CHANGED, loc, text, source)
{
    const int In = 1, Out = -1;

    /// <summary>Tells the player if his place in the squad is another than he last heard.</summary>
    public static void ShowIfChanged()
    {
        var status = Player.ConvocadoSeleccion ? In : Out;
        if (Settings.Get(PlayerPrefKeys.NATIONAL_TEAM_SUMMONED, Out) == status) return;
        Settings.Set(PlayerPrefKeys.NATIONAL_TEAM_SUMMONED, status);
        var text = Texts.Get(status == In ? "K_SummonedNationalTeam" : "K_NotSummonedNationalTeam");
        new Messages_NATIONAL_TEAM_STATUS_CHANGED(MSG_Locations.AFTERMATCH, text).Show();
    }

    public override void Show() => Say(Player.ConvocadoSeleccion ? People.HappyCoach : People.Coach);
    public override void OnAccept() => DismissAndFinish();
    public override void OnCancel() { }
}
