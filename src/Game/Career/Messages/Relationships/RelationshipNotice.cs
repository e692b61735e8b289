namespace Game.Career.Messages;

/// <summary>A relationship has changed. Its bar moves when the player has read why.</summary>
public abstract class RelationshipNotice(MSG_Types type, MSG_Locations loc, string text, string relationship, string titleKey, int points)
    : Message_Extended(type, loc, relationship, text)
{
    public override void Show()
    {
        Report($"{GetType().Name} {concept.ToUpperInvariant()}");
        PopUps.ShowBarPopupOk(messageText, titleKey, Ok, concept, OnPopUpButton).SetSpeaker(Speaker);
    }

    public override void OnAccept()
    {
        if (locked) return;
        base.OnAccept();
        ChangeRelationship(points);
        OnChanged();
        LingerAndFinish();
    }

    public override void OnCancel() { }

    protected virtual string Speaker => PopUpBar.SpeakerOf(concept);
    protected virtual void OnChanged() { }
}
