namespace Game.Career.Messages;

/// <summary>A relationship loses ten points. Accepting also closes one open promise: that of shopping first, else the casino's.</summary>
public sealed class Message_DECREASE_RELATIONSHIP(MSG_Locations loc, string ptext, string relationship)
    : RelationshipNotice(MSG_Types.RELATIONSHIP_DECREASE, loc, ptext, relationship, "K_RelationshipDecreaseTitle", points: -10)
{
    protected override string Speaker => PopUpBar.LetDownSpeakerOf(concept);

    protected override void OnChanged()
    {
        if (Promise.Shopping.IsOpen) Promise.Shopping.Close();
        else if (Promise.Casino.IsOpen) Promise.Casino.Close();
    }
}
