namespace Game.Minigames;

/// <summary>High card: is the hidden card higher or lower? Four right guesses in a row win, and an equal card loses.</summary>
public sealed class CartaAltaMNG() : CasinoGame("Button_HighCard", "Panel_HighCard")
{
    public const int GuessesToWin = 4;
    const float SecondsUntilPraise = 0.3f, PraiseSeconds = 1.5f, SlideSeconds = 0.3f, SecondsUntilNextCard = 0.5f;

    /// <summary>Where the hidden card lies, and where the one to beat does.</summary>
    [Child("Panel_HighCard/CartasInstancias/pPos1")] readonly Widget pPos1 = null!;
    [Child("Panel_HighCard/CartasInstancias/pPos2")] readonly Widget pPos2 = null!;
    [Child("Panel_HighCard/CartasInstancias/ParticleCarta")] readonly Sparks ParticleCarta = null!;
    [Child("Panel_HighCard/Label_Rule")] readonly Label rule = null!;

    WhatCard? oCartaActual, oCartaNueva;

    public override float BestOdds => ZVValues.HIGH_CARD_ODDS.Max();
    public override bool IsStakeOut => bJugando;
    public DrawPile lusadas { get; } = new(Decks.Instance.Of(Decks.Instance.HighCard));
    /// <summary>Right guesses in this game.</summary>
    public int iCartasAcertadas { get; private set; }
    public int iCartaActual => oCartaActual?.cardNumber ?? 0;
    public int iCartaNueva => oCartaNueva?.cardNumber ?? 0;
    public bool bJugando { get; private set; }
    /// <summary>The last guess is still being shown.</summary>
    public bool bCambioCarta { get; private set; }

    public override void Open()
    {
        ResetAll();
        rule.Text = Texts.Get("K_HighCard_Rule").Replace("$odds", $"{ZVValues.HIGH_CARD_ODDS[0]}");
        base.Open();
    }

    public override void Close() => Restart();

    public void Play()
    {
        if (bJugando || !PayStake()) return;
        bJugando = true;
        ResetAll();
        Blank();
        oCartaActual = CrearCarta(pPos2, "CartaInicio");
    }

    public void High() => Guess(isHigher: true);
    public void Low() => Guess(isHigher: false);

    void Guess(bool isHigher)
    {
        if (!bJugando) Debugger.Log(CasinoGUI.LogTag, "No estas en Juego");
        if (!bJugando || bCambioCarta) return;
        DescubrirCarta();
        if (isHigher ? iCartaNueva <= iCartaActual : iCartaNueva >= iCartaActual)
        {
            Debugger.Log(CasinoGUI.LogTag, $"{iCartaActual}{(isHigher ? " Es menor " : " Es mayor ")}{iCartaNueva} FAIL!!!");
            Lose();
        }
        else if (++iCartasAcertadas == GuessesToWin) Win();
        else Run(CambioCarta());
    }

    void DescubrirCarta()
    {
        pPos1.Clear();
        SoundMNG.Instance.SoundCartas();
        oCartaNueva = CrearCarta(pPos1, "CartaNueva");
    }

    WhatCard CrearCarta(Widget place, string name)
    {
        var card = lusadas.Draw().LayOn(place);
        card.Object.Name = name;
        return card;
    }

    void Blank()
    {
        SoundMNG.Instance.SoundCartas();
        pPos1.Add("CardFaceDown");
    }

    /// <summary>The new card takes the place of the one that it has beaten.</summary>
    IEnumerator<Wait> CambioCarta()
    {
        bCambioCarta = true;
        yield return Wait.GameSeconds(SecondsUntilPraise);
        SoundMNG.Instance.SoundAcertar();
        ParticleCarta.Play();
        yield return Wait.GameSeconds(PraiseSeconds);
        ParticleCarta.Stop();

        var (beaten, next) = (oCartaActual!.Get<Widget>(), oCartaNueva!.Get<Widget>());
        var way = next.Position - beaten.Position;
        beaten.Leave();
        pPos2.Add(next);
        next.Play(new Motion(SlideSeconds, Move: way.AsVector2() / pPos2.Look.Scale));
        yield return Wait.GameSeconds(SlideSeconds);
        beaten.Destroy();
        yield return Wait.GameSeconds(SecondsUntilNextCard);
        (oCartaActual, oCartaNueva, next.Name) = (oCartaNueva, null, "CartaUsada");
        Blank();
        bCambioCarta = false;
    }

    void Win()
    {
        Restart();
        Cashier.Pay((int)(ZVValues.HIGH_CARD_ODDS[0] * placeBet));
        oCasinoGUI.Ganar();
    }

    void Lose()
    {
        Restart();
        oCasinoGUI.Perder();
    }

    public void Restart()
    {
        StopRoutines();
        bJugando = bCambioCarta = false;
    }

    public void ResetAll()
    {
        pPos1.Clear();
        pPos2.Clear();
        (oCartaActual, oCartaNueva, iCartasAcertadas) = (null, null, 0);
    }
}
