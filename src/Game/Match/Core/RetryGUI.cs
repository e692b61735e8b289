namespace Game.Match.Core;

/// <summary>Offers another try after a failed play: its price, the time left, and the button.</summary>
public sealed class RetryGUI : Component, ISingle
{
    public void ShowRetryPanel() { }
    public void CloseRetryPanel() { }
    public void OnRetryClick() { }
}
