namespace Game.Career.Messages;

/// <summary>The newspaper's main story, in the player's language.</summary>
public sealed record MessageNewspaper(MSG_NewsTypes Type, string Title, string Text)
{
    /// <summary>Only some kinds bring a picture of their own.</summary>
    public string? Img { get; init; }
    /// <summary>The club that the story is about, where that is not the player's own.</summary>
    public int? OtherClub { get; init; }
    /// <summary>The luxury that the story is about.</summary>
    public string? ItemName { get; init; }
    /// <summary>What the story does to relationships, in per cent of their values, in the order in which they change.</summary>
    public OrderedDictionary<string, int> relationships { get; init; } = [];

    /// <summary>Fills a placeholder such as "$clubname" in headline and text.</summary>
    public MessageNewspaper With(string placeholder, object value) =>
        this with { Title = Fill(Title, placeholder, $"{value}"), Text = Fill(Text, placeholder, $"{value}") };

    /// <summary>In English it is "the Rovers’ bus", not "the Rovers’s".</summary>
    static string Fill(string text, string placeholder, string value) =>
        (value.EndsWith('s') ? text.Replace(placeholder + "’s", value + "’") : text).Replace(placeholder, value);
}
