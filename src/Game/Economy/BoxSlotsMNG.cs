namespace Game.Economy;

/// <summary>The four places in which boxes wait until they open.</summary>
[StandIn]
public sealed class BoxSlotsMNG : Component, ISingle
{
    public enum SlotState { EMPTY, LOCKED, UNLOCKED, OPEN, READY }

    public const int Slots = 4;
    public List<SlotState> SlotStates { get; } = [.. new SlotState[Slots]];
    public void CheckFirstEmptySlot() { }
}
