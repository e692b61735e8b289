/*
 * Holds the footballer's identity, club, balances, energy and rating in memory, and tells
 * listeners through signals when they change. The Update methods set the value first and raise the
 * signal after it, so a listener that reads back gets the new state. InitializeVars and the plain
 * property setters raise nothing, which suits filling in a whole career at once. The club has one
 * way in, EquipoID, because MatchINFO holds the same number and has to follow.
 */
namespace Game.Career.Player;

/// <summary>What the coach and the club think of a new player's first matches.</summary>
public enum StatusPlayer { Normal, InitialBonus }

/// <summary>The player's footballer: who he is, what he owns and how strong he is.</summary>
public sealed partial class PlayerMNG : Component, ISingle
{
    public const int DEFAULT_ELO = 500;
    const int MostEnergyPieces = 20;

    int equipoID, energyPieces = MostEnergyPieces;
    AgentStyleAndColor style = new();

    public Signal OnPlayerDataUpdatedCallback = new(), OnEnergyDataUpdatedCallback = new(), OnExperienceUpdatedCallback = new(),
        OnCoinsUpdatedCallback = new(), OnLevelUpdatedCallback = new(), OnGemsUpdatedCallback = new();

    public string Nombre { get; private set; } = "";
    public int NacionID { get; set; }
    public bool ConvocadoSeleccion { get; set; }
    public int TShirtNumber { get; set; } = 10;
    public int getprofileID { get; private set; }
    public int getAge { get; private set; } = 16;
    public StatusPlayer getStatus { get; private set; }
    public int Elo { get; set; } = DEFAULT_ELO;
    /// <summary>What the last match changed.</summary>
    public int EloDelta { get; set; }
    /// <summary>
    /// Distance from the starting rating, negative below it: an Elo of 470 gives -30.
    /// </summary>
    public int RealElo => Elo - DEFAULT_ELO;
    public string getName() => Nombre;

    /// <summary>The player's club.</summary>
    public int EquipoID
    {
        get => equipoID;
        // Sets the club here and in MatchINFO in one step. Writing equipoID directly would leave
        // MatchINFO with the old club.
        set => MatchINFO.PlayerTeamID = equipoID = value;
    }

    /// <summary>Sits on the bench whatever the coach thinks.</summary>
    public bool GetForzarSustituto { get; set; }
    /// <summary>0 not called up, 1 on the bench, 2 in the team.</summary>
    public int MatchSummonStatus { get; private set; } = 2;
    [StandIn]
    public int CheckStatusConvocado() => MatchSummonStatus;

    public int getCoins { get; private set; }
    public int Gems { get; set; } = 50;
    public int getGems => Gems;
    [StandIn]
    public int getEnergy() => 100;
    public int getEnergyPieces() => energyPieces;
    public int getMaxEnergyPieces() => MostEnergyPieces;

    /// <summary>
    /// Raises no signal, so a caller that wants open views to follow has to see to that itself. The
    /// order of the arguments matters, as several neighbours are plain integers.
    /// </summary>
    public void InitializeVars(int profileID, string name, int teamID, int nationID, bool convocadoSeleccion, int tshirt, int age)
    {
        getprofileID = profileID;
        Nombre = name;
        EquipoID = teamID;
        NacionID = nationID;
        ConvocadoSeleccion = convocadoSeleccion;
        TShirtNumber = tshirt;
        getAge = age;
    }

    public void UpdateName(string name)
    {
        Nombre = name;
        OnPlayerDataUpdatedCallback.Raise();
    }

    /// <summary>How his footballer looks.</summary>
    public AgentStyleAndColor GetPlayerAgentStyle() => style;
    public void SetPlayerAgentStyle(AgentStyleAndColor look, bool updatePlayfab) => style = look;

    public void UpdateEquipo(int teamID)
    {
        EquipoID = teamID;
        OnPlayerDataUpdatedCallback.Raise();
    }

    public void UpdateStatus(StatusPlayer status)
    {
        // Setting the same status again is silent, unlike UpdateName and UpdateEquipo, which raise
        // the signal even for an equal value.
        if (getStatus == status) return;
        getStatus = status;
        OnPlayerDataUpdatedCallback.Raise();
    }

    public void UpdateCoins(int amount, bool notifyUpdaters)
    {
        // The amount is a change and not the new balance: with 50 coins, -20 leaves 30. When
        // notifyUpdaters is false, listeners keep showing the old balance until the signal is next
        // raised.
        getCoins += amount;
        if (notifyUpdaters) OnCoinsUpdatedCallback.Raise();
    }

    /// <summary>A negative amount is spent.</summary>
    public void UpdateGems(int amount)
    {
        Gems += amount;
        OnGemsUpdatedCallback.Raise();
    }

    /// <summary>
    /// Works from the present count and leaves the limits to the setter: 18 pieces and +5 give 20,
    /// while 3 pieces and -5 give 0.
    /// </summary>
    public void UpdateEnergyPieces(int amount) => SetEnergyPiecesWithoutSave(energyPieces + amount);

    public void SetEnergyPiecesWithoutSave(int amount)
    {
        // An amount out of range is cut to 0 or 20 instead of being refused. The signal follows
        // even if the count stays the same.
        energyPieces = Math.Clamp(amount, 0, MostEnergyPieces);
        OnEnergyDataUpdatedCallback.Raise();
    }

    [StandIn]
    public bool CheckEnergyBeforeMatch() => true;
}
