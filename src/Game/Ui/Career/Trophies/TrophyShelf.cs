namespace Game.Ui.Career;

/// <summary>A row of trophies with one in the middle, and under it the seasons in which that one was won.</summary>
public sealed class TrophyShelf : Component
{
    public sealed record Win(int Year, string Competition, string Team, string Nation = "");

    public sealed record Trophy(string Sprite, IReadOnlyList<Win> Wins);

    /// <summary>The size of a trophy that is not in the middle.</summary>
    const float SideScale = 280 / 300f;

    [Child("ScrollView_Award_Item")] readonly Scroll shelf = null!;
    [Child("ScrollView_Award_Item/Grid_Awards")] readonly ListView items = null!;
    [Child("Grid_Awards")] readonly ListView details = null!;
    [Child("Label_NoTrophies")] readonly Label nothing = null!;
    [Child("Panel_Button_Award_Item/Button_Prev_Num")] readonly Button previous = null!;
    [Child("Panel_Button_Award_Item/Button_Next_Num")] readonly Button next = null!;

    IReadOnlyList<Trophy> m_trophiesList = [];
    int m_selectedTrophyIndex;

    protected override void Created()
    {
        previous.Tapped += OnPrevTrophyButtonClick;
        next.Tapped += OnNextTrophyButtonClick;
        shelf.CenterStarted += OnTrophyCentered;
        shelf.DragStarted += () => SoundMNG.InstanceOrNone?.SoundSfxSwipeNations();
    }

    public static string NameOf(PlayerAward award) => Texts.Get(award == PlayerAward.POTY_National ? "K_POTY_NationalTeam" : $"K_{award}");

    /// <summary>Without a trophy one empty place is shown.</summary>
    public void FillTrophies(IReadOnlyList<Trophy> trophies)
    {
        m_trophiesList = trophies;
        nothing.Active = trophies.Count == 0;
        items.Fill(trophies.DefaultIfEmpty(), (item, trophy) =>
        {
            if (trophy is null) item.Get<UserAwardItemConfigurer>().ShowDisabled();
            else item.Get<UserAwardItemConfigurer>().SetSprite(trophy.Sprite);
        });
        shelf.CenterOnItem(0, smooth: false);
        Select(0);
    }

    public void OnPrevTrophyButtonClick() => MoveTo(m_selectedTrophyIndex - 1);
    public void OnNextTrophyButtonClick() => MoveTo(m_selectedTrophyIndex + 1);

    void MoveTo(int index)
    {
        shelf.CenterOnItem(index);
        Select(index);
    }

    void OnTrophyCentered(Widget centeredItem) => Select(items.Rows.ToList().IndexOf(centeredItem));

    void Select(int index)
    {
        m_selectedTrophyIndex = index;
        previous.Enabled = index > 0;
        next.Enabled = index < m_trophiesList.Count - 1;
        foreach (var (place, item) in items.Rows.Index()) item.Scale = new(place == index ? 1 : SideScale);
        FillTrophyDetails(m_trophiesList.ElementAtOrDefault(index)?.Wins ?? []);
    }

    void FillTrophyDetails(IReadOnlyList<Win> wins) => details.Fill(wins, (row, win) =>
    {
        var labels = row.Get<UserAwardItemDataConfigurer>();
        labels.SetYear(win.Year);
        labels.SetCompetition(win.Competition);
        labels.SetTeam(win.Team);
        labels.SetNation(win.Nation);
    });
}
