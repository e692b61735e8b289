namespace Game.Services;

/// <summary>A reminder that the device shows while the player is away. The time is local.</summary>
public sealed record KamunoNotificationData(string Text, string Title, string Icon, DateTime When)
{
    /// <summary>What the device calls it. Null until it is scheduled.</summary>
    public object? Id { get; set; }
}
