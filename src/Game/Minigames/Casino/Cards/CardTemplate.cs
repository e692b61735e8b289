namespace Game.Minigames;

/// <summary>A card of a deck, and what it counts in that deck's game.</summary>
public sealed record CardTemplate(string Rank, string Suit, int Value)
{
    /// <summary>Lays it face up on a place of the table, which shows from now on.</summary>
    public WhatCard LayOn(Widget place)
    {
        place.Active = true;
        var card = place.Add("PlayingCard").Add(new WhatCard { cardNumber = Value });
        var rank = card.Find<Label>("Label_Rank");
        rank.Text = Rank;
        if (Suit is "Hearts" or "Diamonds") rank.Tint = rank.Layouts.Theme.Color("press");
        foreach (var pip in card.Object.All<Picture>()) pip.Source = $"Casino_Suit_{Suit}";
        return card;
    }
}
