/*
 * Turns the state of an inscription into the text of gifts to pay, and takes luxury and looks into
 * the game once they are given. GetRewardCode gets the wins and coins from the ChallengePlayerData
 * and the final prize from the ChallengeData, with GetNameRewards settling a single prize. GiftOf
 * writes the "type,name" pairs, also for the packs of FinalRewardData, and TakeIn splits such
 * pairs again. Nothing is stored here: what the player owns is read at each call, so a purchase in
 * between can change the prize that is named.
 */
using static Game.Economy.ChallengeData;

namespace Game.Economy;

/// <summary>What an inscription pays, written as the gifts that the account knows, such as "Item,Boots_Rare_01;Coins,450".</summary>
public static class ChallengeRewards
{
    const string BodyPrefix = "Cuerpo256_";

    public static string GetRewardCode(ChallengeData data, ChallengePlayerData player)
    {
        List<string> gifts = [];
        // The final prize needs all stages won, while coins are paid for any number of wins. A
        // prize paid with soft coins adds no coins, so before the last stage its code is empty.
        if (player.NumVictoriesPlayer >= data.TotalStages)
            gifts.Add(data.AreALotOfRewards() ? data.GetCurrentJSONRewardCode() : GiftOf(data.FinalRewardType, GetNameRewards(data)));
        if (!data.IsPaidWithSoftCoins) gifts.Add(FormattableString.Invariant($"Coins,{player.GetCurrentReward()}"));
        return string.Join(';', gifts);
    }

    public static string GiftOf(RewardType type, string name) => $"{GetTypeInString(type)},{Bare(name)}";
    public static bool IsAlternativeRewards(ChallengeData data) => data.FinalRewardAlt.Length > 0;

    /// <summary>The single final reward as he would get it now.</summary>
    public static string GetNameRewards(ChallengeData data)
    {
        // The first alternative that he does not own wins. With A and B on the list and A owned he
        // gets B, and he gets B again when he owns both.
        if (IsAlternativeRewards(data))
            return Array.Find(data.FinalRewardAlt, name => !GetAllItemsBoughtByPlayer().Contains(Bare(name))) ?? data.FinalRewardAlt[^1];
        return data.FinalRewardType == RewardType.BOOTS ? BootsReward.IfSold(GetRewadsBoots(data), data.FinalReward) : data.FinalReward;
    }

    public static string GetRewadsBoots(ChallengeData data) =>
        BootsReward.Nearest(data.FinalReward, PlayerMNG.Instance.getLevel(), BootsReward.IsSold);

    public static HashSet<string> GetAllItemsBoughtByPlayer() =>
    [
        .. PlayerMNG.Instance.UserProfileData.BoughtItems, PlayerMNG.Instance.UserProfileData.Tattoo,
        .. LujoMNG.Instance.GetOwnedLuxury().Select(item => item.Name),
    ];

    /// <summary>
    /// Null when no look has this name, which is how Exists recognises an unknown tattoo.
    /// </summary>
    public static AppearanceShopItem? GetComprableApperanceRewardAppearance(string name) =>
        ShopMNG.Instance.Looks.All.FirstOrDefault(item => item.ItemName == Bare(name));

    /// <summary>Whether the game has such a thing to give.</summary>
    public static bool Exists(RewardType type, string name) => type switch
    {
        RewardType.ENERGY or RewardType.GEMS => uint.TryParse(name, System.Globalization.CultureInfo.InvariantCulture, out _),
        RewardType.LUXURY => ShopMNG.Instance.GetLuxury().ContainsKey(name),
        RewardType.TATTOO => GetComprableApperanceRewardAppearance(name) is not null,
        _ => CardsManager.Instance.CardsDictionary.ContainsKey(name),
    };

    /// <summary>The account has given them. The panel reads money, energy and cards as it shows them; the rest is taken in here.</summary>
    public static void TakeIn(string[] gifts)
    {
        // A gift such as "Coins,450" matches neither pattern and is passed over.
        foreach (var gift in gifts.Select(gift => gift.Split(',')))
            if (gift is ["Luxury", var luxury]) LujoMNG.Instance.ReceiveGift(luxury);
            else if (gift is ["Appearance", var look]) ShopMNG.Instance.Looks.SetBought(GetComprableApperanceRewardAppearance(look)!, true);
    }

    static string Bare(string name) => name.Replace(BodyPrefix, "");
}
