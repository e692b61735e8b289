namespace Game.Ui.Shell;

/// <summary>What a popup shows, and who hears of its buttons. What has no text is left out.</summary>
public sealed record PopUpConfig(
    string? Text, string? Title, string? OkText, string? CancelText = null, string? Picture = null, Action<PopUpButtons>? Listener = null);
