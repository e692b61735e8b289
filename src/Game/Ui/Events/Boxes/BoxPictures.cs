namespace Game.Ui.Events;

/// <summary>A box that cannot be taken yet is its own picture without colour.</summary>
static class BoxPictures
{
    public static string Of(BoxTypes type, bool isEnabled) => isEnabled ? $"Spr_Box_{type}" : $"Spr_Box_{type}_Disabled";

    [NamesPictures]
    static void Name()
    {
        foreach (var type in Enum.GetValues<BoxTypes>()) Picture.AddName(Of(type, isEnabled: false), $"{Of(type, isEnabled: true)} grey");
    }
}
