namespace Game.Testing;

/// <summary>What the tireless player never presses, not even blindly: it would end his career or reach out of the game.</summary>
static class Taboos
{
    static readonly string[] names = ["Button_Reset", "Button_Support"];

    public static bool Include(Button button) => names.Contains(button.Name);

    public static bool Cover(Vector2 place) => Screen.ButtonAt(place) is { } button && Include(button);
}
