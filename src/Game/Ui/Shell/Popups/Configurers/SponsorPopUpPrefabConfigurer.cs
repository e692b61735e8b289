namespace Game.Ui.Shell;

/// <summary>A sponsor's emblem with his name and what he pays.</summary>
public sealed class SponsorPopUpPrefabConfigurer : Component
{
    [Child("Item_Sponsor")] readonly Picture sponsorSprite = null!;
    [Child("Label_Name")] readonly Label sponsorName = null!;
    [Child("Base_Coin/Label_Num")] readonly Label sponsorIncome = null!;

    public void SetSponsorConfig(string psponsorname, string psponsorsprite, int psponsorincome)
    {
        sponsorSprite.Source = psponsorsprite;
        sponsorName.Text = Texts.Resolve(psponsorname);
        sponsorIncome.Text = $"{psponsorincome}";
    }
}
