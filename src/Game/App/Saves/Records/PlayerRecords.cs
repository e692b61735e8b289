namespace Game.App.Saves;

/// <summary>The list of careers, and the player with his skills, people, sponsors and contract.</summary>
// These names are the save format: careers of old versions are read by them.
static class PlayerRecords
{
    /// <summary>What a player has whose file says nothing of it.</summary>
    const int UsualEnergyPieces = 20, UsualGems = 50;

    public static SaveNode WriteProfile(Profile profile) => new()
    {
        ["ID"] = profile.ID,
        ["Name"] = profile.Name,
        ["NationID"] = profile.NationID,
        ["TeamID"] = profile.TeamID,
        ["CompetitionID"] = profile.CompetitionID,
        ["ConvocadoSeleccion"] = profile.ConvocadoSeleccion,
        ["TShirt"] = profile.TShirtNumber,
        ["Age"] = profile.Age,
        ["PFID"] = profile.PFID,
        ["Friendcode"] = profile.FriendCode,
    };

    public static Profile ReadProfile(SaveNode node) => new()
    {
        ID = node["ID"].Int,
        Name = node["Name"].Text,
        NationID = node["NationID"].Int,
        TeamID = node["TeamID"].Int,
        CompetitionID = node["CompetitionID"].Int,
        ConvocadoSeleccion = node["ConvocadoSeleccion"].Bool,
        TShirtNumber = node["TShirt"].Int,
        Age = node["Age"].Int,
        PFID = node["PFID"].Text,
        FriendCode = node["Friendcode"].Text,
    };

    public static SaveNode WriteEnergy(PlayerMNG player) => new()
    {
        ["Energy"] = player.getEnergy(),
        ["EnergyPieces"] = player.getEnergyPieces(),
    };

    /// <summary>The player comes back rested: of his energy only the pieces are read.</summary>
    public static void ReadEnergy(SaveNode node)
    {
        PlayerMNG.Instance.SetEnergyPiecesWithoutSave(node.Has("EnergyPieces") ? node["EnergyPieces"].Int : UsualEnergyPieces);
        PlayerMNG.Instance.SetEnergyWithoutSave(PlayerMNG.MaxEnergy);
    }

    public static void ReadStats(SaveNode node)
    {
        PlayerMNG.Instance.GetForzarSustituto = node["ForceSub"].Bool;
        PlayerMNG.Instance.Init(
            level: node["Level"].Int,
            experience: node["CurrentEXP"].Int,
            maxExperience: node["MaxEXP"].Int,
            coins: node["Coins"].Int,
            gems: node.Has("Gems") ? node["Gems"].Int : UsualGems,
            strength: node["Strenght"].Int,
            status: (StatusPlayer)node["Status"].Int,
            fixturesToNegotiation: node["FixturesNegotiationRemaining"].Int,
            negotiationRetries: node["NegotiationRetriesRemaining"].Int,
            bestCompetition: node["BestCompetitionValue"].Int);
    }

    public static SaveNode WriteRelations(RelacionesMNG people) => new()
    {
        ["entrenador"] = (int)people.getEntrenadorClub,
        ["equipo"] = (int)people.getEquipoClub,
        ["fans"] = (int)people.getFansClub,
        ["entrenadorSeleccion"] = people.getEntrenadorSeleccion,
        ["equipoSeleccion"] = people.getEquipoSeleccion,
        ["fansSeleccion"] = people.getFansSeleccion,
        ["novia"] = people.getGirlfriend,
        ["noviaActual"] = people.getCurrentGirlfriendIndex,
        ["sponsors"] = people.getPatrocinadores,
        ["EntrenosMAX"] = people.PlayMinigamesMax,
        ["LastFixtureGirlfriendImprovedRelation"] = people.LastFixtureGirlfriendImprovedRelation,
    };

    /// <summary>Some values are written with decimals, which are cut off here.</summary>
    public static RelacionesMNG.savedDataFiles ReadRelations(SaveNode node) => new(
        trainer: node["entrenador"].Int,
        team: node["equipo"].Int,
        fans: node["fans"].Int,
        nat_trainer: (int)node["entrenadorSeleccion"].Single,
        nat_team: (int)node["equipoSeleccion"].Single,
        nat_fans: (int)node["fansSeleccion"].Single,
        sponsors: (int)node["sponsors"].Single,
        girlfriend: (int)node["novia"].Single,
        noviaActual: node["noviaActual"].Int,
        maxTrainings: node["EntrenosMAX"].Int,
        lastFixtureNovia: node["LastFixtureGirlfriendImprovedRelation"].Int);

    public static SaveNode WriteSkills(SkillsMNG skills) => new()
    {
        ["Potencia"] = skills.GetPowerWithoutItems(),
        ["Tecnica"] = skills.GetTechniqueWithoutItems(),
        ["TirosLibres"] = skills.GetFreekicksWithoutItems(),
        ["Speed"] = skills.GetSpeedWithoutItems(),
        ["Fight"] = skills.GetFightWithoutItems(),
        ["lJorPotencia"] = skills.LastJornadaPotencia,
        ["lJorTecnica"] = skills.LastJornadaTecnica,
        ["lJorTirosLibres"] = skills.LastJornadaTLibres,
        ["EntrenamientosMax"] = skills.EntrenamientosMax,
    };

    public static void ReadSkills(SaveNode node) => SkillsMNG.Instance.SetSavedData(
        power: node["Potencia"].Single,
        technique: node["Tecnica"].Single,
        freekicks: node["TirosLibres"].Single,
        speed: node["Speed"].Single,
        fight: node["Fight"].Single,
        lastPower: node["lJorPotencia"].Int,
        lastTechnique: node["lJorTecnica"].Int,
        lastFreekicks: node["lJorTirosLibres"].Int,
        entMax: node["EntrenamientosMax"].Int);

    public static SaveNode WriteSponsors(PatrocinadoresMNG sponsors) => new()
    {
        ["nextPatron"] = sponsors.GetNextPatrocinio(),
        ["vMax"] = sponsors.GetValorMaxPatrocinio(),
        ["vMin"] = sponsors.GetValorMinPatrocinio(),
        ["LastJornadaSponsorCheck"] = sponsors.LastPartidoSponsorCheck,
        ["LastJornadaCambioEquipoCheck"] = sponsors.LastPartidoCambioEquipoCheck,
    };

    public static PatrocinadoresMNG.savedData ReadSponsors(SaveNode node) => new(
        nextPatron: node["nextPatron"].Single,
        maxValor: (int)node["vMax"].Single,
        minValor: (int)node["vMin"].Single,
        lastPartido: node["LastJornadaSponsorCheck"].Int,
        lastPartidoCambioEquipo: node["LastJornadaCambioEquipoCheck"].Int);

    public static SaveNode WriteContract(Contract contract) => new()
    {
        ["BaseSalary"] = contract.BaseSalary,
        ["CurrentSalary"] = contract.CurrentSalary,
        ["CurrentGoalBonus"] = contract.CurrentGoalsBonus,
        ["CurrentAssistsBonus"] = contract.CurrentAssistsBonus,
        ["MaxSalaryMultiplier"] = contract.MaxSalaryMultiplier,
        ["AppliedBalanceMultiplier"] = "true",
    };

    public static Contract ReadContract(SaveNode node) => new()
    {
        BaseSalary = node["BaseSalary"].Int,
        CurrentSalary = node["CurrentSalary"].Int,
        CurrentGoalsBonus = node["CurrentGoalBonus"].Int,
        CurrentAssistsBonus = node["CurrentAssistsBonus"].Int,
        MaxSalaryMultiplier = node["MaxSalaryMultiplier"].Single,
    };

    /// <summary>A text by language.</summary>
    public static Dictionary<string, string> ReadHighlight(SaveNode list) =>
        list.ToDictionary(entry => entry["LANG"].Text, entry => entry["TEXT"].Text);
}
