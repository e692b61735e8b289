namespace Game.Ui.Events;

/// <summary>The box on the reward panel: it lands closed, bursts open, and ducks under each tap.</summary>
public sealed class OpeningBox : Component
{
    [Child("Container_Closed")] readonly Widget closed = null!;
    [Child("Container_Closed/Spr_Box")] readonly Picture closedPicture = null!;
    [Child("Spr_Box_Open")] readonly Picture open = null!;
    [Child("Spr_Box_Open")] readonly ScaleTween duck = null!;
    [Child("Container_Card_Left")] readonly Widget pile = null!;
    [Child("Container_Card_Left/Label_Card_Num")] readonly Label cardsLeft = null!;

    public void Arrive(string sprite)
    {
        (closedPicture.Source, open.Source) = (sprite, $"{sprite}_Open");
        Object.Active = true;
    }

    /// <summary>How many different cards are still inside.</summary>
    public void Count(int cards) => cardsLeft.Text = $"{cards}";

    public void Open()
    {
        if (open.Active) return;
        closed.Active = false;
        open.Active = true;
        pile.Active = cardsLeft.Text != "";
        SoundMNG.Instance.SoundAbrirCaja();
    }

    public void CardTapped() => duck.Play();
    public void CardReleased() => duck.Play(forward: false);
    public void Leave() => ((Widget)Object).Leave();
}
