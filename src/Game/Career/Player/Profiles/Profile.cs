/*
 * Carries the data of one career in public fields that can be changed at any time, set singly
 * after the empty constructor or together by the long one.
 */
namespace Game.Career.Player;

/// <summary>A career in the list of careers.</summary>
public sealed class Profile
{
    public int ID, NationID, TeamID, CompetitionID, Age, TShirtNumber;
    public string Name = "", PFID = "", BEID = "", FriendCode = "";
    public bool ConvocadoSeleccion, EndCareer;

    public Profile() { }

    public Profile(int id, string name, int nationID, int teamID, int competitionID, bool convocadoSeleccion, int tshirt, int age,
        string pfid, string friendCode, bool pendcareer)
    {
        // BEID has no parameter and keeps its initial value here; a caller that needs it sets it
        // afterwards.
        ID = id;
        Name = name;
        NationID = nationID;
        TeamID = teamID;
        CompetitionID = competitionID;
        ConvocadoSeleccion = convocadoSeleccion;
        TShirtNumber = tshirt;
        Age = age;
        PFID = pfid;
        FriendCode = friendCode;
        EndCareer = pendcareer;
    }
}
