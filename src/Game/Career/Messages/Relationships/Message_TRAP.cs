namespace Game.Career.Messages;

/// <summary>A question to which both answers are wrong.</summary>
public sealed class Message_TRAP : Message_Extended
{
    const int Damage = -15;

    GenericBarPopupConfigurer? m_popUpBarConfigurer;

    /// <param name="text2">What is said after a yes.</param>
    public Message_TRAP(MSG_Locations loc, string relationship, string text, string text2, MSG_SOURCE source = MSG_SOURCE.AUTO)
        : base(MSG_Types.TRAP, loc, relationship, text, source) => messageTextExtra = text2;

    public override void Show()
    {
        foreach (var text in new[] { messageText, messageTextExtra }) Report($"{concept.ToUpperInvariant()}: {text}");
        m_popUpBarConfigurer = PopUps.ShowBarPopupOkCancel(messageText, "K_TrapTitle", Ok, Cancel, concept, OnPopUpButton);
    }

    public override void OnAccept()
    {
        if (locked) return;
        base.OnAccept();
        m_popUpBarConfigurer?.SetText(messageTextExtra);
        Spring();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        Spring();
    }

    void Spring()
    {
        m_popUpBarConfigurer?.DisableButtons();
        ChangeRelationship(Damage);
        LingerAndFinish();
    }
}
