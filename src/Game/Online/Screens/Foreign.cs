namespace Game.Online;

/// <summary>What a server or another player names, which this game may not know.</summary>
public static class Foreign
{
    /// <summary>Translated if it is a key, else as it was typed.</summary>
    public static string Text(string? textOrKey) => Texts.Has(textOrKey ?? "") ? Texts.Get(textOrKey!) : Label.Verbatim(textOrKey);

    /// <summary>The picture's name, or an empty text if the game has no such picture.</summary>
    public static string Picture(string? name) => Engine.Interface.Picture.Names.Contains(name) ? name! : "";
}
