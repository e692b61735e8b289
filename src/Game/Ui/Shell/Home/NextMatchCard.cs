namespace Game.Ui.Shell;

/// <summary>Competition, round and the two teams of the next match, the home side on the left.</summary>
public sealed class NextMatchCard : Component
{
    const int FinalPhase = 110;

    [Child("Label_Competition")] readonly Label competitionLabel = null!;
    [Child("Label_Stage")] readonly Label stageLabel = null!;
    [Child("Label_Final")] readonly Label finalLabel = null!;
    [Child("Team_Left/Label_Team")] readonly Label localTeamLabel = null!;
    [Child("Team_Right/Label_Team")] readonly Label visitorTeamLabel = null!;
    [Child("Team_Left/Sprite_Tshirt_Left")] readonly Picture localTeamTshirst = null!;
    [Child("Team_Right/Sprite_Tshirt_Right")] readonly Picture visitorTeamTshirt = null!;

    Encuentro? shown;

    public bool PlayerIsLocal { get; private set; }

    public void Show(Encuentro fixture, CompeticionBase competition)
    {
        var kits = MaterialsMNG.Instance;
        shown = fixture;
        PlayerIsLocal = fixture.PlayerIsLocal();
        kits.SetupTShirtsSprites(fixture);
        ShowTeam("Left", localTeamLabel, fixture.EquipoLocalID, isPlayers: PlayerIsLocal);
        ShowTeam("Right", visitorTeamLabel, fixture.EquipoVisitanteID, isPlayers: !PlayerIsLocal);
        (localTeamTshirst.Source, localTeamTshirst.Material) = (ShirtOf(fixture.EquipoLocalID), kits.matTShirtSpriteHome);
        (visitorTeamTshirt.Source, visitorTeamTshirt.Material) = (ShirtOf(fixture.EquipoVisitanteID), kits.matTShirtSpriteAway);
        competitionLabel.Text = competition.NameAndCountry;
        ShowStage(competition);
        if (competition is FaseGrupos groups
            && Math.Min(groups.BuscarGrupoDeEquipo(fixture.EquipoLocalID), groups.BuscarGrupoDeEquipo(fixture.EquipoVisitanteID)) < 0)
            Debugger.LogError("TMP", "El índice grupo de uno de los dos equipos es -1.");
    }

    /// <summary>They depend on the match that he prepares for, and on his skills.</summary>
    public void ShowStars()
    {
        if (shown is null) return;
        StarRow.Show(Find("Team_Left/Star_Team"), shown.EquipoLocalID);
        StarRow.Show(Find("Team_Right/Star_Team"), shown.EquipoVisitanteID);
    }

    void ShowStage(CompeticionBase competition)
    {
        finalLabel.Active = !competition.IsLiga() && competition.PhaseInfo == FinalPhase;
        stageLabel.Active = !finalLabel.Active;
        stageLabel.Text = competition.IsLiga() ? CompetitionTexts.Matchday(competition.JornadaActual) : competition.StageName;
    }

    static string ShirtOf(int teamID) => MaterialsMNG.Instance.GetSpriteTShirt(DataManager.Instance.Equipos[teamID].TipoEquipacion);

    /// <summary>The player's own side is written in bold, a rival in lighter type. Each has a label of its own.</summary>
    void ShowTeam(string side, Label own, int teamID, bool isPlayers)
    {
        var rival = Find<Label>($"Team_{side}/Label_Rival");
        var compared = Find<Label>($"Panel_Info_Teams/Container_Panel_Tween/Container_Data_Player_{side}/Label_Name");
        own.Text = rival.Text = compared.Text = DataManager.Instance.Equipos[teamID].ShownName;
        (own.Active, own.Tint) = (isPlayers, Colors.GetColor(Colors.ColorUserTeam));
        (rival.Active, rival.Tint) = (!isPlayers, Colors.GetColor(Colors.ColorRivalTeam));
    }
}
