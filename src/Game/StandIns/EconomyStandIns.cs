namespace Game.Economy;

static class EconomyStandIns
{
    extension(AnalyticsMNG analytics)
    {
        [StandIn] public void OpenBox(int price, string item, string param) { }
    }
}
