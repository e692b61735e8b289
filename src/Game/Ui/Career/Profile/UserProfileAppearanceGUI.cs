using static Game.Ui.Career.UserProfileGUI;

namespace Game.Ui.Career;

/// <summary>The second page of the player's own profile, on which he dyes his hair, and the switch between the two pages.</summary>
public sealed class UserProfileAppearanceGUI : Component
{
    const string Page = "Panel_UserProfile/Data_Appearance/", InfoPage = "UserInfo", AppearancePage = "Appearance";
    const float HeadHeightMetres = 1.5f, CloseUpMetres = 0.95f;

    [Child("Panel_UserProfile")] readonly Widget panel = null!;
    [Child(Page + "Toggle_VuruduStreet")] readonly Button toggle = null!;
    [Child(Page + "Container_Tabs_Street")] readonly Widget ContainerTabsStreet = null!;
    [Child(Page + "Container_Tabs_Vurudu")] readonly Widget ContainerTabsVurudu = null!;
    [Child(Page + "Container_Player3D/Player3D_Position")] readonly Stage stage = null!;

    /// <summary>When set, the colour buttons dye his beard in place of his hair.</summary>
    public bool facialHairTab { get; set; }

    protected override void Started()
    {
        toggle.Tapped += Toggle;
        foreach (var (index, color) in LookColors.Hair.Index())
        {
            var (soccer, street) = (ColorButton(ContainerTabsVurudu, index), ColorButton(ContainerTabsStreet, index));
            soccer.Ground = street.Ground = color;
            soccer.Tapped += () => ColorVurudu(index);
            street.Tapped += () => ColorStreet(index);
        }
        ContainerTabsStreet.Find("Panel_Color").Active = false;
        ColorStreet(0);
        var record = PlayerMNG.Instance.UserProfileData;
        SetSelectedColorVurudu(LookColors.HairIndex(facialHairTab ? record.FacialHairColor : record.HairColor));
        Switch(Outfits.Vurudu);
        TabInfo();
    }

    public void TabAppearance() => ShowPage(AppearancePage);
    public void TabInfo() => ShowPage(InfoPage);

    void ShowPage(string page) => TabbedPages.Show(panel, [InfoPage, AppearancePage], page);

    public void Toggle() => Switch(ContainerTabsVurudu.Active ? Outfits.Street : Outfits.Vurudu);
    public void SetStreet() => Switch(Outfits.Street);

    void Switch(Outfits outfit)
    {
        MarkOutfit(toggle, outfit);
        (ContainerTabsVurudu.Active, ContainerTabsStreet.Active) = (outfit == Outfits.Vurudu, outfit == Outfits.Street);
        if (outfit == Outfits.Vurudu) stage.LookAt(new(0, HeadHeightMetres, 0), CloseUpMetres);
        else stage.LookAtWholeBody();
    }

    /// <summary>Marks a colour. Street clothes cannot be dyed, so nothing else changes.</summary>
    public void ColorStreet(int index) => Mark(ContainerTabsStreet, index);

    public void ColorVurudu(int index)
    {
        SetSelectedColorVurudu(index);
        if (facialHairTab) Avatar3DMNG.Instance.ChageUserFacialHairColor(LookColors.NameOf(index));
        else Avatar3DMNG.Instance.ChageUserHairColor(LookColors.NameOf(index));
    }

    public void SetSelectedColorVurudu(int index) => Mark(ContainerTabsVurudu, index);

    static void Mark(Widget tabs, int chosen)
    {
        for (var index = 0; index < LookColors.Hair.Count; index++) ColorButton(tabs, index).Find("Color_On").Active = index == chosen;
    }

    static Button ColorButton(Widget tabs, int index) => tabs.Find<Button>($"Panel_Color/Button_Color_0{index + 1}");
}
