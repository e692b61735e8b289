namespace Game.Online;

/// <summary>A friend's row. It is filled and tapped as any other.</summary>
public sealed class FriendRankingData : PlayerRankingData;
