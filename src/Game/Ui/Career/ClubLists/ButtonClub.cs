namespace Game.Ui.Career;

/// <summary>A club that wants the player, with the wage that it offers.</summary>
public sealed class ButtonClub : ClubRow
{
    [Child("Container_Salary/Label_Salary_Num")] readonly Label salary = null!;

    TransferGUI GUITransfer = null!;

    /// <summary>The club's whole name.</summary>
    public string teamTLA { get; private set; } = "";
    public int leagueID { get; private set; }
    public int wage { get; private set; }

    public void Init(TransferGUI owner, EquipoBase club, int leagueID)
    {
        (GUITransfer, teamTLA, this.leagueID) = (owner, club.Nombre, leagueID);
        wage = ProgressionMNG.Instance.TeamsWages[club.ID];
        Show(club);
    }

    public override void OnClick() => GUITransfer.ButtonClubClick(ID, wage, leagueID, Get<Widget>());

    protected override void ShowChoice(bool isChosen)
    {
        base.ShowChoice(isChosen);
        var promised = ProgressionMNG.GetNegotiationConditions(ID)?.Agreed.Salary ?? wage;
        salary.Text = (isChosen ? "[FFFFFF]" : "[313B3DFF]") + promised;
    }
}
