namespace Game.Ui.Career;

/// <summary>The tile of one kind of sponsor.</summary>
public sealed class SponsorPrefabConfigurer : Component
{
    const string Grey = "#767C8EFF", LightGrey = "#A7ADBCFF";

    [Child("Item_Sponsor")] readonly Picture picture = null!;
    [Child("Item_Sponsor_Off")] readonly Picture lockedPicture = null!;
    [Child("Label_Name")] readonly Label name = null!;
    [Child("Base_Coin")] readonly Widget coin = null!;
    [Child("Base_Coin/Label_Num")] readonly Label income = null!;
    [Child("Bend")] readonly Widget bend = null!;
    [Child("Base")] readonly Widget ground = null!;

    public void SetSponsorConfig(string psponsorname, string psponsorsprite, int psponsorincome, bool plocked)
    {
        (picture.Source, lockedPicture.Source) = (psponsorsprite, $"{psponsorsprite} grey");
        (picture.Active, lockedPicture.Active) = (!plocked, plocked);
        (name.Text, income.Text) = (psponsorname, $"{psponsorincome}");
        bend.Ground = Either("#3756FFFF", Grey);
        ground.Ground = new(Either("#012D87FF", LightGrey), Either("#181E32FF", Grey));
        coin.Ground = Either("#E51067FF", LightGrey);
        income.Tint = Either("#FFFFFFFF", Grey);

        SKColor Either(string unlocked, string locked) => Colors.GetColor(plocked ? locked : unlocked);
    }
}
