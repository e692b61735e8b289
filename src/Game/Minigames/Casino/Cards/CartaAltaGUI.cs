namespace Game.Minigames;

/// <summary>The keys of the high card table, and its row of right guesses.</summary>
public sealed class CartaAltaGUI : Component
{
    [Child(".")] readonly CartaAltaMNG oCartaAlta = null!;
    [Child(".")] readonly CasinoGUI oCasinoGUI = null!;
    [Child("Panel_HighCard/Button_Play")] readonly Button oBotonPlay = null!;
    [Child("Panel_HighCard/Button_High")] readonly Button oBotonAlta = null!;
    [Child("Panel_HighCard/Button_Low")] readonly Button oBotonBaja = null!;

    SceneObject[] oAciertos = [];

    protected override void Created()
    {
        oAciertos = [.. Enumerable.Range(1, CartaAltaMNG.GuessesToWin).Select(number => Find($"Panel_HighCard/Acierto0{number}"))];
        oBotonPlay.Tapped += OnPlayClick;
        oBotonAlta.Tapped += OnAltaClick;
        oBotonBaja.Tapped += OnBajaClick;
    }

    public void OnPlayClick()
    {
        oCartaAlta.Play();
        MessagesMNG.Instance.UnsetForcedCasino();
        ShowTable();
    }

    public void OnAltaClick() => oCartaAlta.High();
    public void OnBajaClick() => oCartaAlta.Low();

    protected override void Frame()
    {
        if (oCasinoGUI.bCartaAlta && !oCartaAlta.IsCardFlying) ShowTable();
    }

    void ShowTable()
    {
        for (var i = 0; i < oAciertos.Length; i++) oAciertos[i].Active = i < oCartaAlta.iCartasAcertadas;
        oBotonPlay.Active = !oCartaAlta.bJugando && !oCasinoGUI.IsShopOpen;
        oBotonAlta.Active = oBotonBaja.Active = oCartaAlta.bJugando;
        oBotonAlta.Enabled = oBotonBaja.Enabled = !oCartaAlta.bCambioCarta;
        oCasinoGUI.ShowRound(oCartaAlta.bJugando);
    }
}
