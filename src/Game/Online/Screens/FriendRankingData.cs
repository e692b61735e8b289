namespace Game.Online;

/// <summary>A friend's row: a row of the ranking that can also show his picture from the social network.</summary>
public sealed class FriendRankingData : PlayerRankingData
{
    /// <summary>The row stays as it is for an empty address, and when the download fails.</summary>
    public IEnumerator<Wait> GetPictureFromFacebook(string url) => WebPictures.Show(url, texture =>
    {
        Find("Container_Picture").Active = true;
        Find<Picture>("Container_Picture/Facebook_Picture").Texture = texture;
    });
}
