namespace Tests.Visual;

/// <summary>A scene in which something is bought.</summary>
abstract class ShopScene : MenuScene
{
    protected static PlayerMNG Player => PlayerMNG.Instance;
    protected static ShopMNG Stock => ShopMNG.Instance;
    protected static ShopGUI Shop => Navigation.GetShopGUI();
    protected static (int Coins, int Gems) Money => (Player.getCoins, Player.getGems);

    protected static T OnPage<T>(string path) where T : class => Shop.Find<T>($"{Shop.findChildPrefix}/{path}");
    protected static bool IsShown(string pathOrText) => Sight.PlaceOf(pathOrText) is not null;

    protected void OpenShop(string? tab = null)
    {
        TapAndWait("Button_Shop");
        if (tab is not null) TapAndWait(tab);
    }

    protected void SetEnergy(int pieces)
    {
        Career.Give(energy: pieces - Player.getEnergyPieces());
        Seconds(1);
    }

    /// <summary>The account has taken what the game has, and has it still after a restart.</summary>
    protected void RestartWithSameMoney()
    {
        var before = Money;
        Career.Settle();
        Career.Restart();
        Seconds(1);
        Check("the account has the same money", () => Money == before);
    }

    /// <summary>Tall in English, then wide and tall in German.</summary>
    protected void Pictures(string name)
    {
        Picture(name);
        Texts.Language = "German";
        Seconds(0.5f);
        Picture($"{name} German");
        Resize(1280, 720);
        Seconds(0.5f);
        Picture($"{name} wide");
        Texts.Language = "English";
        Resize(540, 960);
        Seconds(0.5f);
    }
}
