using Tests.Casino;

namespace Tests.Visual;

/// <summary>The hub, a long hand of blackjack, a won game of high card, and two visits by invitation.</summary>
sealed class CardTablesScene : CasinoScene
{
    protected override void Steps()
    {
        StartOnSocialPage();
        var coins = Player.getCoins;
        EnterCasino();
        PicturesInBothShapes("hub");

        WinAtBlackjack(coins);
        WinAtHighCard(coins);
        TapAndWait("Panel_Casino/Button_Back");
        Check("the casino is gone", () => !Hub.Object.All<CasinoGUI>().Any());
        CheckAccount();

        AcceptInvitation();
        Picture("invited");
        TapAndWait("Panel_Casino/Button_Back");
        Expect(Texts.Get("K_YouHaventBet"));
        TapAndWait("Button_Accept_Centered");
        Until("the popup has gone", () => !ZVPopUpMNG.Instance.ThereIsAnActivePopup);
        Check("leaving without a game costs ten", () => RelacionesMNG.Instance.getValue(RelacionesMNG.TEAM) == 40);

        AcceptInvitation();
        TapAndWait("Button_HighCard");
        TapAndWait("Panel_HighCard/Button_Play");
        Until("the game is lost or won", () =>
        {
            Casino.Get<CartaAltaMNG>().High();
            return !Casino.Get<CartaAltaMNG>().bJugando;
        });
        Seconds(0.5f);
        TapAndWait("Panel_Bets/Button_Back");
        TapAndWait("Panel_Casino/Button_Back");
        Check("one game keeps the promise", () => !ZVPopUpMNG.Instance.ThereIsAnActivePopup && !Promise.Casino.IsOpen);
    }

    void WinAtBlackjack(int coins)
    {
        var blackjack = Casino.Get<Blackjack>();
        using (new StackedPile(blackjack.cards, "4 2 3 2 3 A 4 3 2 2 A 2 4"))
        {
            TapAndWait("Button_BlackJack");
            Tap("Button_Up");
            Tap("Button_Up");
            Tap("Button_Deal");
            Seconds(2.6f);
            PicturesInBothShapes("blackjack");
            for (var hit = 0; hit < 5; hit++)
            {
                TapAndWait("Button_Hit");
                Seconds(0.5f);
            }
            Tap("Button_Stand");
            Until("the hand is over", () => !blackjack.bJugando);
        }
        Seconds(0.6f);
        PicturesInBothShapes("blackjack won");
        Check("20 beats the dealer, and 250 have become 500", () => blackjack.playersHand == 20 && Player.getCoins == coins + 250);
        TapAndWait("Panel_Bets/Button_Back");
    }

    void WinAtHighCard(int coins)
    {
        Texts.Language = "German";
        var highCard = Casino.Get<CartaAltaMNG>();
        using (new StackedPile(highCard.lusadas, "7 Q 3 10 A", Decks.Instance.HighCard))
        {
            TapAndWait("Button_HighCard");
            TapAndWait("Panel_HighCard/Button_Play");
            foreach (var (number, guess) in new[] { "High", "Low", "High", "High" }.Index())
            {
                Until("a guess is wanted", () => !highCard.bCambioCarta);
                Seconds(0.5f);
                if (number == 2) PicturesInBothShapes("high card");
                TapAndWait($"Button_{guess}");
            }
        }
        PicturesInBothShapes("high card won");
        Check("four right guesses double the smallest bet", () => Player.getCoins == coins + 300);
        TapAndWait("Panel_Bets/Button_Back");
    }

    /// <summary>The team's invitation comes over the page before the match, in the place of whatever Play has brought.</summary>
    void AcceptInvitation()
    {
        Navigation.OnButtonPlayMatch();
        ZVPopUpMNG.Instance.DismissAndClear();
        new Message_QUESTION_SHOPPING(MSG_Locations.PREMATCH, RelacionesMNG.TEAM, "Casino?", swCasino: true).Show();
        Seconds(1);
        Tap("Button_Accept");
        Seconds(2);
        Check("only the casino is shown", () => Sight.PlaceOf("Button_HighCard") is not null && Sight.PlaceOf("Button_Social") is null);
    }
}
