namespace Game.Minigames;

/// <summary>The judge of the memory game: two tries to turn up one pair.</summary>
public sealed class Logic
{
    const int Tries = 2;

    readonly MemoryCard?[] cards = new MemoryCard?[2];
    string carta0 = "", carta1 = "";

    /// <summary>Failed tries so far.</summary>
    public int nroftries { get; set; }
    public bool bGanar { get; set; }
    /// <summary>Lost, and the screen has not shown it yet.</summary>
    public bool bPerder { get; set; }
    /// <summary>The game is over, won or lost.</summary>
    public bool bPausa { get; set; }

    public void CheckCards(MemoryCard card)
    {
        if (!cards[0].Exists())
        {
            (cards[0], carta0) = (card, card.Face);
            return;
        }
        (cards[1], carta1) = (card, card.Face);
        nroftries++;
        if (carta0 == carta1) GameEnd();
        else if (nroftries < Tries)
        {
            SoundMNG.Instance.SoundCancel();
            CardsNotMatching();
        }
        else
        {
            SoundMNG.Instance.SoundNoEnergy();
            GameOver();
        }
    }

    public void GameEnd()
    {
        SoundMNG.Instance.SoundNextRound();
        (nroftries, bGanar, bPausa) = (0, true, true);
    }

    public void GameOver() => (nroftries, bPerder, bPausa) = (0, true, true);

    public void CardsNotMatching()
    {
        foreach (var card in cards) card?.Hide();
        Array.Clear(cards);
        carta0 = carta1 = "";
    }
}
