namespace Game.Online.Records;

/// <summary>The game server's news, in its order.</summary>
public sealed class NewsAPIMessage : KamunoAPIBaseMessage
{
    public List<News> News { get; private set; } = [];

    protected override void Take(Fields answer) =>
        News = [.. answer.MustBeArray().Items.Select(item => new News(item["title"].TextOrNone, item["body"].TextOrNone))];
}
