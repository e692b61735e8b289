namespace Game.Ui.Competition;

/// <summary>The sheet that sums a competition up for the player: his team, how far it came, and his own figures.</summary>
public sealed class CompetitionReview : Component
{
    [Child("Item_Cup")] readonly Picture trophy = null!;
    [Child("Container_Row_Club/Label_Club_User")] readonly Label team = null!;
    [Child("Container_Row_League/Label_League")] readonly Label cup = null!;
    [Child("Container_Row_League/Label_League_User")] readonly Label division = null!;
    [Child("Container_Row_Position/Label_Position_User")] readonly Label position = null!;

    /// <summary>For a competition of the running season.</summary>
    public void Show(CompeticionBase competition)
    {
        var hasWonCup = competition is FaseEliminatoria { EquiposClasificados: [var champion] } && champion == competition.PlayersTeam;
        ShowTrophy(UtilsGUI.CalculateCompetitionSprite(competition), hasWonCup || competition is Liga { PlayersPosition: 1 });
        team.Text = DataManager.Instance.Equipos[competition.PlayersTeam].ShownName;
        cup.Text = competition.CupName;
        division.Text = competition.IsLiga() ? competition.StageAndCountry : competition.CountryOrCode;
        position.Text = competition switch
        {
            Liga => CompetitionTexts.Place(competition.PlayersPosition),
            _ when hasWonCup => Texts.Get("K_Champion"),
            _ => competition.StageName,
        };
        PlayerFigures.Fill(Object, competition.PlayersFigures);
    }

    /// <summary>For a competition that has gone into his history.</summary>
    public void Show(CompetitionHistory past)
    {
        ShowTrophy(past.CompetitionSpriteName, past.CompetitionWon);
        team.Text = past.ShownTeam;
        cup.Text = CompetitionTexts.NameOf(past.CompetitionNameID);
        division.Text = past.CompetitionType == TipoCompeticion.Liga ? past.ShownName : past.CountryOrCode;
        position.Text = past.ShownResult;
        PlayerFigures.Fill(Object, past.CompetitionStats);
    }

    /// <summary>A cup that he has not won is grey, as everywhere.</summary>
    void ShowTrophy(string picture, bool isWon) => (trophy.Source, trophy.Saturation) = (picture, isWon ? 1 : 0);
}
