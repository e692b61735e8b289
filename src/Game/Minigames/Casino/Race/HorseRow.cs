namespace Game.Minigames;

/// <summary>All that the betting screen shows of one horse: its row in the table, and its name in the live order.</summary>
sealed class HorseRow(int number, Widget row, Widget tag)
{
    static readonly SKColor colorAzul = new(7, 104, 168), colorAzulSeleccion = new(3, 53, 88), colorGanador = new(37, 170, 231);

    public int Number => number;
    /// <summary>As its object in the race's scene is called.</summary>
    public string Slot { get; } = $"Caballo{number}";
    public Widget Tag => tag;
    public Button BetButton { get; } = row.Find<Button>("Button_Bet");
    /// <summary>How many times the stake a win brings.</summary>
    public int Multiplier { get; set; }

    public int Payout
    {
        get;
        set => row.Find<Label>("LabelMonedas").Text = $"+{field = value}";
    }

    public void Fill(string name, string stars)
    {
        row.Find<Label>("Label_Name").Text = tag.Find<Label>("Label_Name").Text = name;
        row.Find<Picture>("Sprite_Stars").Source = stars;
    }

    public void Mark(bool isPlayers)
    {
        row.Find("Mano").Active = tag.Find("Mano").Active = isPlayers;
        row.Find<Widget>("FondoClaro").Ground = isPlayers ? colorAzulSeleccion : colorAzul;
        row.Find("FXFondo").Active = false;
    }

    /// <summary>Called for all rows in the order in which they are to stand.</summary>
    public void ShowPlace(int place)
    {
        Queue(showsPayout: place == 1 && row.Find("Mano").Active);
        (BetButton.Active, row.Find("Label_Place").Active, row.Find<Label>("Label_Place").Text) = (false, true, $"{place}.");
        if (place != 1) return;
        row.Find<Widget>("FondoClaro").Ground = colorGanador;
        row.Find("FXFondo").Active = true;
    }

    /// <inheritdoc cref="ShowPlace"/>
    public void OfferBet()
    {
        Queue(showsPayout: true);
        (BetButton.Active, row.Find("Label_Place").Active) = (true, false);
    }

    void Queue(bool showsPayout)
    {
        row.Index = row.Parent!.Children.Count - 1;
        row.Find("LabelMonedas").Active = row.Find("SpriteMoneda").Active = showsPayout;
    }
}
