namespace Game.Economy;

/// <summary>How the gem packs of the account's catalogue are shown.</summary>
public sealed class ShopDataContent
{
    /// <param name="LocalizedTitle">A text's key, as is the description.</param>
    public sealed record DataContent(string Id, string LocalizedTitle, string LocalizedDescription, string SpriteName);

    public List<DataContent> LocalData => field ??= [.. ShopFiles.Read("gem_packs").Select(pack =>
        new DataContent(pack["Id"].Text, pack["LocalizedTitle"].Text, pack["LocalizedDescription"].Text, pack["SpriteName"].Text))];

    public DataContent? GetLocalData(string id) => LocalData.Find(pack => pack.Id == id);
}
