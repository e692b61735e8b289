namespace Game.Online.Records;

/// <summary>The game server's settings for all games, as names and texts.</summary>
public sealed class ConfigAPIDataMessage : KamunoAPIBaseMessage
{
    public OrderedDictionary<string, string> ConfigParams { get; } = [];

    public override string ToJSON() => DictionaryToJSON(ConfigParams);

    protected override void Take(Fields answer)
    {
        foreach (var (key, value) in answer.MustBeObject().Members) ConfigParams[key] = value.Text;
    }
}
