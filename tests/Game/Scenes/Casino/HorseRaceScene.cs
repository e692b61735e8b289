namespace Tests.Visual;

/// <summary>Races until one is lost and one is won. "./browse HorseRace" shows them in 3D.</summary>
sealed class HorseRaceScene : CasinoScene
{
    const int Bet = 100, MostRaces = 20;

    static CarreraCaballosManager Race => CarreraCaballosManager.Instance;
    static IEnumerable<int> Horses => Enumerable.Range(1, Caballo.InARace);

    readonly List<string> names = [];

    protected override void Steps()
    {
        StartOnSocialPage();
        EnterCasino();
        Tap("Button_HorseRacing");
        Seconds(2.2f);
        var smallest = PayoutOf(1);
        Tap("Button_Up");
        Check("a higher bet keeps the odds", () => PayoutOf(1) == 2 * smallest);
        PicturesInBothShapes("odds");

        var results = new HashSet<bool>();
        for (var race = 0; race < MostRaces && results.Count < 2; race++) results.Add(BetOnFavourite());
        Check("he has won and lost", () => results.Count == 2);
        Check("no name came twice in the first ten races", () => names.Take(60).CountBy(name => name).All(name => name.Value == 1));
        CheckAccount();

        TapAndWait("Button_Exit");
        Check("the racecourse is gone", () => !Scenes.IsLoaded(CarreraCaballosManager.SceneName) && !Air.HasFog);
        Expect("Button_HorseRacing");
    }

    bool BetOnFavourite()
    {
        names.AddRange(Horses.Select(Race.GetCaballoName));
        var (horse, coins) = (Horses.MaxBy(Race.GetCaballoFuerza), Player.getCoins);
        var payout = PayoutOf(horse);
        Tap($"TablaCaballo{horse}/Button_Bet");
        Check("the stake is taken", () => Player.getCoins == coins - Bet);
        Until("the finish is shown slowly", () => Clock.Scale < 1, atMostSeconds: 25);
        PicturesInBothShapes("live order");
        Until("the result is there", () => Sight.PlaceOf("Panel_HorseRace/Button_Continue") is not null, atMostSeconds: 15);
        Seconds(1);
        var hasWon = Race.GetCaballoPos(horse) == 1;
        PicturesInBothShapes(hasWon ? "won" : "lost");
        Check("there are six places", () => Clock.Scale == 1 && Horses.Select(Race.GetCaballoPos).Order().SequenceEqual(Horses));
        Check("only a win pays, and once", () => Player.getCoins == coins - Bet + (hasWon ? payout : 0));
        Tap("Panel_HorseRace/Button_Continue");
        Seconds(2.3f);
        Check("the counter, hidden during the race, has kept up", () =>
            Casino.Find<Label>("Panel_Bets/Container_UserCoins/Container_Coin/Label_Value").Text == $"{Player.getCoins}");
        return hasWon;
    }

    static int PayoutOf(int horse) => int.Parse(Casino.Find<Label>($"Panel_HorseRace/Panel/TablaCaballo{horse}/LabelMonedas").Text);
}
