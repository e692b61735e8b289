namespace Game.Services;

/// <summary>The boxes that wait in the player's slots, first slot first.</summary>
public sealed class ZVSlotsResult : ZVCloudScriptResult
{
    public List<SlotItem> Slots { get; set; } = [];

    public sealed class SlotItem
    {
        /// <summary>A slot state by its name.</summary>
        public string State { get; set; } = "";
        public string Id { get; set; } = "";
        /// <summary>A box type by its name. Missing in an empty slot.</summary>
        public string BoxType { get; set; } = "";
        public int Level { get; set; }
        public bool UnlockingByTime { get; set; }
        public long RemainingSeconds { get; set; }
    }
}
