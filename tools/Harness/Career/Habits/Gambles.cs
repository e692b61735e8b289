namespace Game.Testing;

/// <summary>In the casino he mostly plays one round of any game for the smallest bet, and leaves.</summary>
sealed class Gambles : Habit
{
    const float ShareOfVisitsPlayed = 0.85f;
    const int StandsFrom = 16, MiddleCard = 8;

    public override bool Act(Person person)
    {
        if (!person.Reaches("Panel_Casino/Button_Back")) return false;
        var casino = Menu_Production_LS.Instance.ScreenOf<CasinoGUI>();
        if (PlayerMNG.Instance.getCoins >= BetLadder.Unit && person.Whims.Fraction() < ShareOfVisitsPlayed)
            person.Whims.Pick<Action<Person, CasinoGUI>>([PlayBlackjack, PlayHighCard, BetOnHorse])(person, casino);
        person.Tap("Panel_Casino/Button_Back");
        return true;
    }

    static void PlayBlackjack(Person person, CasinoGUI casino)
    {
        var table = casino.Get<Blackjack>();
        person.Tap("Button_BlackJack");
        person.Tap(table.showDealButton ? "Button_Deal" : "Button_Rebet");
        person.Until("the hand is over", () =>
            !person.TryTap(table.playersHand < StandsFrom ? "Button_Hit" : "Button_Stand") && !table.bJugando);
        person.Tap("Panel_Bets/Button_Back");
    }

    static void PlayHighCard(Person person, CasinoGUI casino)
    {
        var table = casino.Get<CartaAltaMNG>();
        person.Tap("Button_HighCard");
        person.Tap("Panel_HighCard/Button_Play");
        person.Until("the game is over", () =>
            !person.TryTap(table.iCartaActual < MiddleCard ? "Button_High" : "Button_Low") && !table.bJugando);
        person.Tap("Panel_Bets/Button_Back");
    }

    static void BetOnHorse(Person person, CasinoGUI casino)
    {
        person.Tap("Button_HorseRacing");
        person.Tap($"TablaCaballo{1 + person.Whims.Whole(0, Caballo.InARace)}/Button_Bet");
        person.Tap("Panel_HorseRace/Button_Continue");
        person.Tap("Panel_HorseRace/Button_Exit");
    }
}
