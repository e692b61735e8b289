namespace Game.Ui.Events;

/// <summary>The plate of the free box or of the goals box.</summary>
public sealed class TimedBoxView : Component
{
    /// <summary>Collecting: the time is over, and goals are missing.</summary>
    public enum Phase { Waiting, Collecting, Ready }

    const string Info = "Container_Info/";

    [Child(Info + "Label_Open")] readonly Label open = null!;
    [Child(Info + "Label_Next")] readonly Label next = null!;
    [Child(Info + "Label_Time")] readonly Label time = null!;
    [Child(Info + "Sprite_Ball")] readonly Picture ball = null!;
    [Child(Info + "Label_Progress")] public readonly LabelLerper Progress = null!;
    [Child(Info + "Base")] readonly Widget plate = null!;
    [Child("Container_Icon/Rays")] readonly Picture rays = null!;

    Phase? shown;

    public BoxTypes BoxType { get; set; }
    /// <summary>The name of the rim around the plate.</summary>
    public string SecondBase { get; set; } = "";

    public Button Button => (Button)Object;

    public void Show(Phase phase, TimeSpan left)
    {
        if (phase == Phase.Waiting) time.TickInUnits(left);
        if (phase == shown) return;
        shown = phase;
        open.Active = rays.Active = phase == Phase.Ready;
        next.Active = phase != Phase.Ready;
        next.Key = phase == Phase.Waiting ? "K_Next" : "K_ToOpen";
        time.Active = phase == Phase.Waiting;
        ball.Active = Progress.Object.Active = phase == Phase.Collecting;
        plate.Ground = phase switch
        {
            Phase.Waiting => Blend("#012D87FF", "#3756FFFF"),
            Phase.Collecting => Blend("#767C8EFF", "#A7ADBCFF"),
            _ => Blend("#E51067FF", "#FF8C01FF"),
        };
        Find<Widget>(Info + SecondBase).Ground = phase == Phase.Ready ? Blend("#FFEA40F4", "#FF8C01FF") : Blend("#FFFFFFC8", "#FFFFFFC8");
        var rocking = Object.All<TurnTween>().Single();
        rocking.Get<Picture>().Source = BoxPictures.Of(BoxType, isEnabled: phase != Phase.Waiting);
        if (phase == Phase.Ready) rocking.Restart();
        else rocking.Reset();
    }

    static Tone Blend(string top, string bottom) => new((SKColor)Colors.GetColor(top), (SKColor)Colors.GetColor(bottom));
}
