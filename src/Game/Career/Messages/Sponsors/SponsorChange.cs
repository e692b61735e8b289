namespace Game.Career.Messages;

/// <summary>A sponsor comes or goes. The fixer, who had to stand back for this news, follows it.</summary>
public abstract class SponsorChange(MSG_Locations loc, string text, MSG_SOURCE source)
    : Message_Base(MSG_Types.SPONSOR_UNLOCK, loc, text, source)
{
    protected static PatrocinadoresMNG Sponsors => PatrocinadoresMNG.Instance;

    public override void OnAccept()
    {
        DismissAndFinish();
        Message_Base? outcome = !Scheduler.Manipulation ? null
            : Scheduler.ManipulationSucess ? new Message_MANIPULATION_SUCCESS(MSG_Locations.AFTERMATCH)
            : new Message_MANIPULATION_FAILED(MSG_Locations.AFTERMATCH);
        outcome?.Generate();
        outcome?.Show();
    }

    public override void OnCancel() => OnFinish();

    protected void ShowSponsor(bool isLost)
    {
        Report(messageText);
        var number = Sponsors.getTotalDesbloqueados() + (isLost ? 1 : 0);
        if (!Sponsors.getdPatrocinadores().TryGetValue(number, out var entry)) return;
        var (name, picture) = (Texts.Get(entry[0]), $"Item_Sponsor_0{number}");
        if (isLost)
        {
            PopUps.ShowPopUpImageSponsorLost(messageText, "", Ok, name, picture, 0, OnPopUpButton);
            SoundMNG.Instance.SoundSfxSponsorLost();
        }
        else
        {
            PopUps.ShowPopUpImageSponsorOk(messageText, "", Ok, name, picture, PatrocinadoresMNG.PayOf(sponsors: 1), OnPopUpButton);
            SoundMNG.Instance.SoundSfxNewSponsor();
        }
    }
}
