namespace Game.Ui.Shell;

/// <summary>Lets the label in its widget run through it from right to left, again and again.</summary>
#pragma warning disable CS8981
public sealed class scrollText : Component
{
    float offsetLabelX;

    /// <summary>Units in a game second.</summary>
    public float velocity { get; set; } = 1;

    Label oLabel => field ??= Object.All<Label>().First();

    protected override void Frame()
    {
        var offsetLimit = (Get<Widget>().Width + oLabel.Width) / 2;
        offsetLabelX += velocity * Clock.Frame;
        if (offsetLabelX > offsetLimit) offsetLabelX = -offsetLimit;
        oLabel.LocalPosition = new(-offsetLabelX, 0, 0);
    }
}
