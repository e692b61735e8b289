namespace Game.Services;

/// <summary>Whether the account service is closed for maintenance.</summary>
public sealed class MaintenanceInfo
{
    public bool Enabled { get; set; }
    public bool EnabledByDate { get; set; }
    public int RemainingSeconds { get; set; }
}
