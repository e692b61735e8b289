namespace Game.Career.Messages;

/// <summary>A message about something, usually a relationship.</summary>
public abstract class Message_Extended(
    MSG_Types type, MSG_Locations loc, string concept = "", string text = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Message_Base(type, loc, text, source)
{
    public string concept { get; protected set; } = concept;
    public string messageTextExtra { get; protected set; } = "";

    public void Init(MSG_Types type, MSG_Locations loc, string concept, string text1, string text2, MSG_SOURCE source)
    {
        Init(type, loc, text1, source);
        (this.concept, messageTextExtra) = (concept, text2);
    }

    protected void ChangeRelationship(int points) => Relations.IncrementarRelacionPorMensaje(concept, points);
}
