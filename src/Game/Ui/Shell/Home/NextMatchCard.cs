namespace Game.Ui.Shell;

/// <summary>Competition, round and the two teams of the next match, the home side on the left.</summary>
public sealed class NextMatchCard : Component
{
    const int FinalPhase = 110;

    [Child("Label_Competition")] readonly Label competitionLabel = null!;
    [Child("Label_Stage")] readonly Label stageLabel = null!;
    [Child("Label_Final")] readonly Label finalLabel = null!;

    public bool PlayerIsLocal { get; private set; }

    public void Show(Encuentro fixture, CompeticionBase competition)
    {
        var kits = MaterialsMNG.Instance;
        PlayerIsLocal = fixture.PlayerIsLocal();
        kits.SetupTShirtsSprites(fixture);
        ShowTeam("Left", fixture.EquipoLocalID, kits.matTShirtSpriteHome, PlayerIsLocal);
        ShowTeam("Right", fixture.EquipoVisitanteID, kits.matTShirtSpriteAway, !PlayerIsLocal);
        competitionLabel.Text = competition.NameAndCode;
        ShowStage(competition);
        if (competition is FaseGrupos groups
            && Math.Min(groups.BuscarGrupoDeEquipo(fixture.EquipoLocalID), groups.BuscarGrupoDeEquipo(fixture.EquipoVisitanteID)) < 0)
            Debugger.LogError("TMP", "El índice grupo de uno de los dos equipos es -1.");
    }

    void ShowStage(CompeticionBase competition)
    {
        finalLabel.Active = !competition.IsLiga() && competition.PhaseInfo == FinalPhase;
        stageLabel.Active = !finalLabel.Active;
        stageLabel.Text = competition.IsLiga() ? CompetitionTexts.Matchday(competition.JornadaActual) : competition.StageName;
    }

    void ShowTeam(string side, int teamID, Material colors, bool isPlayers)
    {
        var team = DataManager.Instance.Equipos[teamID];
        var shirt = Find<Picture>($"Team_{side}/Sprite_Tshirt_{side}");
        (shirt.Source, shirt.Material) = (MaterialsMNG.Instance.GetSpriteTShirt(team.TipoEquipacion), colors);
        var (own, rival) = (Find<Label>($"Team_{side}/Label_Team"), Find<Label>($"Team_{side}/Label_Rival"));
        own.Text = rival.Text = team.ShownName;
        (own.Active, own.Tint) = (isPlayers, Colors.GetColor(Colors.ColorUserTeam));
        (rival.Active, rival.Tint) = (!isPlayers, Colors.GetColor(Colors.ColorRivalTeam));
        StarRow.Show(Find($"Team_{side}/Star_Team"), teamID);
    }
}
