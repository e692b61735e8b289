namespace Game.Match.Flow;

/// <summary>Both teams, the score and the minute. The home side is on the left, and a gold line marks the player's side.</summary>
public sealed class ScoreBoard : Component
{
    /// <summary>A board drops in the first time. Later it simply appears, so as not to distract from the play.</summary>
    public enum Entry { First = 0, Again = 1 }

    static readonly Motion dropIn = new(Time: 0.55f, Move: new(0, -260), Alpha: 0, Ease: "spring");
    static readonly Motion appear = new(Time: 0.25f, Alpha: 0);
    static readonly Motion newScore = new(Time: 0.6f, Scale: 1.8f, Ease: "spring");

    [Child("Teams/Left/Shirt")] readonly Picture TShirtLeft = null!;
    [Child("Teams/Right/Shirt")] readonly Picture TShirtRight = null!;
    [Child("Teams/Left/Label_Team")] readonly Label LabelTeamLeft = null!;
    [Child("Teams/Right/Label_Team")] readonly Label LabelTeamRight = null!;
    [Child("Teams/Left/Own")] readonly Widget ownLeft = null!;
    [Child("Teams/Right/Own")] readonly Widget ownRight = null!;
    [Child("Teams/Label_Result")] readonly Label LabelResult = null!;

    /// <summary>The label for the minute. Not every board has one.</summary>
    public Label? LabelTime { get; set; }
    /// <summary>Before the kick-off there is no score to show.</summary>
    public bool ShowVS { get; set; }
    public Entry State { get; private set; }

    protected override void Created()
    {
        FillData();
        LabelResult.Text = "0-0";
    }

    public void Enter(Entry how)
    {
        State = how;
        ((Widget)Object).Play(how == Entry.First ? dropIn : appear);
    }

    public void FillData()
    {
        FillTeams();
        LabelResult.Text = ShowVS ? " VS " : $"{MatchINFO.GetHomeScore()}-{MatchINFO.GetAwayScore()}";
        LabelTime?.Text = $"{MatchINFO.Time}";
    }

    /// <summary>Fills the board, and lets a score that has changed leap out.</summary>
    public void Refresh()
    {
        var before = LabelResult.Text;
        FillData();
        if (LabelResult.Text != before) LabelResult.Play(newScore);
    }

    void FillTeams()
    {
        if (OnlineMatchINFO.OnlineMatchStarted)
        {
            ShowShirts(OnlineMatchINFO.IdCreatorTeam, OnlineMatchINFO.IdRivalTeam);
            ShowNames(OnlineMatchINFO.CreatorPlayerName, OnlineMatchINFO.RivalPlayerName);
        }
        else if (MatchINFO.Encuentro is not null)
        {
            ShowShirts(MatchINFO.HomeTeamID, MatchINFO.AwayTeamID);
            ShowNames(MatchINFO.HomeTeamName, MatchINFO.AwayTeamName);
        }
        ownLeft.Active = MatchINFO.IsPlayerAtHome;
        ownRight.Active = !ownLeft.Active;
    }

    void ShowShirts(int homeID, int awayID) => ShowShirts(TShirtLeft, TShirtRight, homeID, awayID);

    public static void ShowShirts(Picture left, Picture right, int homeID, int awayID)
    {
        var kits = MaterialsMNG.Instance;
        left.Source = kits.GetSpriteTShirt(PatternOf(homeID));
        left.Material = kits.matTShirtSpriteHome;
        right.Source = kits.GetSpriteTShirt(PatternOf(awayID));
        right.Material = kits.matTShirtSpriteAway;
    }

    void ShowNames(string home, string away)
    {
        LabelTeamLeft.Text = home;
        LabelTeamRight.Text = away;
        LabelTeamLeft.Tint = LabelTeamRight.Tint = Colors.GetColor(Colors.ColorBlueDark02);
    }

    static SCTypes.TipoEquipacion PatternOf(int teamID)
    {
        if (DataManager.Instance.FindTeam(teamID) is { } team) return team.TipoEquipacion;
        Debugger.LogError("BACKENDMNG", "Equipo no encontrado en el diccionario, seteando tipo de equipación random.");
        return SCTypes.TipoEquipacion.Cuadros;
    }
}
