namespace Game.Online.Records;

/// <summary>Where the creator of a match waits for his rival.</summary>
/// <param name="Address">Empty when he sits at the server's own machine.</param>
/// <param name="Ticket">Known only to the two whom the server paired. A list of rooms has none.</param>
public sealed record RoomInfo(string Id, string Address, int Port, string Ticket);
