using Engine.Interface;

namespace Engine.Testing;

/// <summary>What no player should meet on any screen: a button that does nothing, or a text that shows its key.</summary>
public static class Blemishes
{
    public static List<string> Shown()
    {
        var widgets = Sight.Widgets();
        return
        [
            .. widgets.OfType<Button>().Where(IsDead).Select(button => $"{button} does nothing"),
            .. widgets.OfType<Label>().Where(ShowsKey).Select(label => $"{label} shows {label.Text}"),
        ];
    }

    /// <summary>Toggles, sliders and fields act by themselves.</summary>
    static bool IsDead(Button button) =>
        button is not (Toggle or Slider or Input) && button is { Enabled: true, Tapped.IsEmpty: true, Held.IsEmpty: true, HasPointer: false }
        && Sight.WayTo(button) is not null;

    static bool ShowsKey(Label label) => label.IsShown && label.Text.StartsWith("K_", StringComparison.Ordinal);
}
