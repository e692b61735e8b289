namespace Game.Ui.Events;

/// <summary>The four slots on the home page.</summary>
[StandIn]
public sealed class BoxSlotsGUI : Component
{
    public void UpdateSlotsGUI() { }
    public void SetTypeSlot(int indexSlot, BoxTypes newType) { }
    public void BoxIntroAnimation(int newbox) { }
}
