using Game.App.Saves;

namespace Game.Career.Player;

/// <summary>The careers on this device. Its signal tells the managers when to read the files of one.</summary>
public sealed class ProfileManager : Component, ISingle
{
    public const string NoAccountID = "none";
    const string LogTag = "JSON";
    const int None = -1;

    /// <summary>Once for each career that is loaded or made, when all of the account's data has come.</summary>
    public Signal<int> OnProfileLoadedCallback = new();

    public Dictionary<int, Profile> Profiles { get; private set; } = [];
    /// <summary>How many careers there were when the game started.</summary>
    public int TotalProfiles { get; private set; }
    public int CurrentProfileID { get; private set; } = None;
    public bool HasCurrentProfile => CurrentProfileID != None;
    public Profile CurrentProfile => Profiles[CurrentProfileID];

    static SaveFile File => SaveFile.Shared("Profiles");
    static PlayerMNG Player => PlayerMNG.Instance;

    protected override void Started()
    {
        LoadProfilesJson();
        TotalProfiles = Profiles.Count;
    }

    /// <summary>A damaged file counts as none: the career then comes back from the account.</summary>
    public void LoadProfilesJson() => File.TryRead(list =>
    {
        Debugger.Log(LogTag, "Cargando Profiles desde el archivo JSON...");
        Profiles = list.Select(JsonSerializer.DeserializeProfile).ToDictionary(profile => profile.ID);
        Debugger.Log(LogTag, $"Carga completa. Se han cargado {Profiles.Count} profiles.");
    });

    public void SaveProfilesJson(Dictionary<int, Profile> profiles)
    {
        Debugger.Log(LogTag, "Guardando Profiles en formato JSON...");
        if (File.Write(SaveNode.List(profiles.Values.Select(JsonSerializer.SerializeProfile))))
            Debugger.Log(LogTag, "Profiles correctamente guardados");
    }

    /// <summary>0 for a club without one.</summary>
    public int FindPlayerLeague(int teamID) =>
        (CompetitionManager.Instance.TemporadaOrNone?.EquiposTemporada.GetValueOrDefault(teamID) ?? DataManager.Instance.Equipos[teamID])
            .GetLeague()?.ID ?? 0;

    /// <summary>
    /// Adds a career, in place of one with the same number. It is always sent to the account, whatever updatePlayfab says.
    /// </summary>
    public void CreateProfileData(int profileID, string name, int nationID, int teamID, bool convocadoSeleccion, int tshirtNumber,
        string pfid, string friendcode, bool updatePlayfab, int age)
    {
        CurrentProfileID = profileID;
        Profiles[profileID] = new(
            profileID, name, nationID, teamID, FindPlayerLeague(teamID), convocadoSeleccion, tshirtNumber, age, pfid, friendcode, false);
        Directory.CreateDirectory(SaveFile.FolderOf(profileID));
        Publish(CurrentProfile, name);
    }

    /// <summary>Stores how the selected career stands now. A tried-out career is not in the list, and is skipped.</summary>
    public void UpdateSelectedProfile()
    {
        if (!Profiles.TryGetValue(DataManager.SelectedProfile, out var profile)) return;
        (profile.Age, profile.TeamID, profile.TShirtNumber) = (Player.getAge, ChallengeInfoState.CareerClubID, Player.TShirtNumber);
        (profile.ConvocadoSeleccion, profile.CompetitionID) = (Player.ConvocadoSeleccion, FindPlayerLeague(profile.TeamID));
        Publish(profile, Player.Nombre);
    }

    void Publish(Profile profile, string name)
    {
        SaveProfilesJson(Profiles);
        Player.CurrentProfileDataPlayfab =
            new(profile.TeamID, profile.NationID, profile.CompetitionID, profile.Age, profile.TShirtNumber, profile.ConvocadoSeleccion);
        CareerAccount.OrNone?.SetProfileData(
            name, profile.Age, profile.TeamID, profile.ConvocadoSeleccion, profile.CompetitionID, profile.TShirtNumber, profile.NationID);
    }

    public void DeleteProfileFromDictionary(int profileID)
    {
        if (!Profiles.Remove(profileID)) Debugger.LogError("LOAD", "Esa Key No Existe");
        SaveProfilesJson(Profiles);
        PlayerPrefKeys.DeleteProfilePlayerPrefs(profileID);
    }

    /// <summary>The selected career is as the account has it.</summary>
    public void ProfileLoaded(PlayerMNG.ProfileDataPlayfab record)
    {
        var id = DataManager.SelectedProfile;
        Profiles[id] = new(id, Player.Nombre, record.NationID, record.TeamID, record.CompetitionID, record.ConvNatSelection,
            record.TShirtNumber, record.Age, NoAccountID, "", false);
        ProfileLoaded(id);
    }

    public void ProfileLoaded(int profileID)
    {
        CurrentProfileID = profileID;
        OnProfileLoadedCallback.Raise(profileID);
        DataManager.Instance.LoadAllTeamsNames();
    }
}
