using static Game.Services.AdsManager;

namespace Game.Services;

/// <summary>Has adverts, and shows them over the game. It answers on the game's thread.</summary>
public interface IAdSource
{
    void Load(string unitId, Action loaded, Action<string> failed);
    /// <param name="closed">Hears whether it was watched to its end.</param>
    void Show(AdsCoreAdType type, Action<bool>? closed = null);
    void HideBanner();
}
