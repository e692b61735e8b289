namespace Game.Ui.Career;

/// <summary>A club at which a career can begin.</summary>
public sealed class ButtonLeague : ClubRow
{
    NewCareerGUI GUILoadCareer = null!;

    public string teamName { get; private set; } = "";

    public void Init(NewCareerGUI owner, EquipoBase club)
    {
        (GUILoadCareer, teamName) = (owner, club.Nombre);
        Show(club);
    }

    public override void OnClick() => GUILoadCareer.OnButtonTeamClick(ID, Get<Widget>());
}
