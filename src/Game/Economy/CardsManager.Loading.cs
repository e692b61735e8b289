using System.Globalization;

namespace Game.Economy;

partial class CardsManager
{
    void LoadCards() => CardsLoaded = true;
}
