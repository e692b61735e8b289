namespace Game.Online.Records;

/// <summary>The answer with one room, or with a list of rooms.</summary>
public sealed class RoomsAPIMessage : KamunoAPIBaseMessage
{
    public List<RoomInfo> Rooms { get; private set; } = [];

    protected override void Take(Fields answer) => Rooms =
    [
        .. (answer.IsArray ? answer.Items : [answer])
            .Select(room => new RoomInfo(room["id"].Text, room["address"].Text, room["port"].Whole, room["ticket"].Text)),
    ];
}
