/*
 * Carries the data of one career in public fields, filled by the long constructor or one by one
 * after the empty one. Nation, team and competition are neighbouring integers in that constructor,
 * so swapped arguments still compile.
 */
namespace Game.Career.Player;

/// <summary>A career in the list of careers.</summary>
public sealed class Profile
{
    public int ID, NationID, TeamID, CompetitionID, Age, TShirtNumber;
    public string Name = "", PFID = "", BEID = "", FriendCode = "";
    public bool ConvocadoSeleccion, EndCareer;

    public Profile() { }

    public Profile(int id, string name, int nationID, int teamID, int competitionID, bool convocadoSeleccion, int tshirt, int age, string pfid, string friendCode, bool pendcareer) =>
        (ID, Name, NationID, TeamID, CompetitionID, ConvocadoSeleccion, TShirtNumber, Age, PFID, FriendCode, EndCareer) = (id, name, nationID, teamID, competitionID, convocadoSeleccion, tshirt, age, pfid, friendCode, pendcareer);
}
