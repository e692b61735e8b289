/*
 * Goes through the wardrobe's categories, comparing what the avatar wears with what the profile
 * has stored. The coins run through the steps as one calculation: 1000 at the start, 750 after the
 * shirt, still 750 after the failed shoes, then set to 333 for the trousers and 0 after them. The
 * restart near the end checks the choices of all the earlier steps together, so a changed choice
 * there needs a change in that check too.
 */
namespace Tests.Visual;

/// <summary>Clothes are tried on and bought, a colour and a number are chosen, and all of it is his after a restart.</summary>
sealed class LooksScene : ShopScene
{
    /// <summary>
    /// The same key buys a piece and puts on one that he owns. The vest is what he wears at the
    /// start.
    /// </summary>
    const string Key = "Container_Info/Button_Buy", Shirt = "Camiseta01", Vest = "CamisetaTirantes02";

    static UserProfileData Profile => Player.UserProfileData;
    static DressedAvatar Avatar => Hub.AvatarLuxuryShop!.Get<DressedAvatar>();

    protected override void Steps()
    {
        StartAtHome();
        // Giving the difference brings him to exactly 1000, whatever he began with.
        Career.Give(coins: 1000 - Player.getCoins);
        OpenLooks();
        Pictures("extras");
        BuyAShirt();
        FailToBuyShoes();
        PayWithGems();
        Choose("Button_Hair");
        TapAndWait("Pelo01");
        TapAndWait(Key);
        Check("the hair with which he began stays his", () => Profile.HairStyle == "Pelo01" && !IsShown("Pelo03/Unlock"));
        TapAndWait("Button_Color_08");
        Pictures("hair");
        Choose("Button_Tattoos");
        TapAndWait("Tattoo_02");
        TapAndWait("Container_SkinColors/Table/Button_Color_03");
        Check("a tattoo of a later level is locked", () => IsShown(Texts.Get("K_Locked")));
        Picture("tattoo");
        // Starting from 57 makes sure that the 58 in the later checks comes from the tap.
        Player.TShirtNumber = 57;
        Choose("Button_Numbers");
        TapAndWait("Table/58");
        Check("the large shirt has the number", () => OnPage<Label>("Luxury_Panel/Container_Clothes_Info/Item/Label_Number").Text == "58");
        Pictures("number");

        RestartWithSameMoney();
        Check("his look has stayed", () => (Profile.Shirt, Profile.Pants, Profile.HairColor, Profile.SkinColor, Player.TShirtNumber)
            == (Shirt, "Vaqueros02", "color8", "color3", 58));
        OpenLooks();
        Choose("Button_Shirts");
        var before = Money;
        // He wears the shirt after the restart, so the vest goes first: that way each round puts
        // on something other than what he has on.
        foreach (var shirt in new[] { Vest, Shirt })
        {
            TapAndWait(shirt);
            TapAndWait(Key);
            Check($"he puts {shirt} on for nothing", () => Profile.Shirt == shirt && IsShown($"{shirt}/Equiped") && Money == before);
        }
    }

    void OpenLooks()
    {
        OpenShop("Tab_Luxury");
        TapAndWait("Button_Toggle");
    }

    void Choose(string category)
    {
        var strip = OnPage<Scroll>("Luxury_Panel/ScrollView_Categories");
        // The button may lie outside the visible part of the strip, so it is scrolled into view,
        // and the strip gets time to rest before the tap.
        strip.GoTo(strip.Find<Widget>($"Table_Clothes/{category}"));
        Seconds(0.6f);
        TapAndWait(category);
    }

    void BuyAShirt()
    {
        Choose("Button_Shirts");
        TapAndWait(Shirt);
        Check("it is only tried on", () => Avatar.NameAt(WornAt.Shirt) == Shirt && Profile.Shirt == Vest);
        Pictures("shirt");
        // No waiting here, so that the second tap comes right behind the first. One shirt costs
        // 250 and leaves 750; a double purchase would leave 500.
        Tap(Key);
        TapAndWait(Key);
        Check("two taps buy it once", () => Profile.Shirt == Shirt && Player.getCoins == 750);
        Career.Settle();
    }

    /// <summary>
    /// The fault is limited to BuyLook, so other calls to the account still work. The shoes are
    /// first worn and must then come off, with the coins as they were.
    /// </summary>
    void FailToBuyShoes()
    {
        Choose("Button_Shoes");
        TapAndWait("Zapatillas04");
        Picture("shoes");
        (Career.Faults.Only, Career.Faults.Error, Running.AllowsErrors) = ("BuyLook", 500, true);
        TapAndWait(Key);
        Career.Settle();
        (Career.Faults.Only, Career.Faults.Error) = ("", 0);
        Seconds(5);
        Check("shoes that the account did not sell come off", () => Profile.Shoes == Wardrobe.Nothing && Player.getCoins == 750
            && IsShown("Zapatillas04/Unlock"));
        // Errors stay allowed until the five seconds and the check are over, because the refusal
        // may be reported after the fault has been lifted.
        Running.AllowsErrors = false;
    }

    void PayWithGems()
    {
        // The trousers cost 350, so he gets 333: from 750 that is a gift of -417. The missing 17
        // are paid with two gems, which leaves no coins.
        Career.Give(coins: 350 - 17 - Player.getCoins);
        var gems = Player.getGems;
        Choose("Button_Trousers");
        TapAndWait("Vaqueros02");
        TapAndWait(Key);
        TapAndWait("2");
        Career.Settle();
        Check("17 missing coins cost two gems", () => Money == (0, gems - 2));
        Picture("trousers");
    }
}
