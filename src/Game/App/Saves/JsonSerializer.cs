/*
 * Gives the rest of the game one place to turn records into save nodes and back, and does no
 * conversion itself: each method passes its argument on to a class of the Records folder and
 * returns what that gives. The field names therefore live in those classes, and a change of format
 * belongs there, in the writer and the reader at once. Most pairs are symmetrical, but some
 * readers return nothing and put what they read straight into the game's state, so calling them is
 * already the act of loading.
 */
namespace Game.App.Saves;

/// <summary>
/// All the career's records that stand in save files, and who writes and reads them (folder Records). Old files must stay readable: names,
/// order and defaults are part of the format.
/// </summary>
public static class JsonSerializer
{
    public static SaveNode SerializeEquipo(EquipoBase equipo) => TeamRecords.WriteTeam(equipo);
    public static EquipoBase DeserializeEquipo(SaveNode node) => TeamRecords.ReadTeam(node);

    public static SaveNode SerializeCompeticion(CompeticionBase competicion) => CompetitionRecords.WriteCompetition(competicion);
    /// <summary>
    /// Calendars and tables also stand inside the node of a competition, where WriteCompetition
    /// calls the same two writers. Changing their layout changes competition files as well.
    /// </summary>
    public static SaveNode SerializeCalendario(Calendario calendario) => CompetitionRecords.WriteCalendar(calendario);
    public static SaveNode SerializeClasificacion(Clasificacion clasificacion) => CompetitionRecords.WriteTable(clasificacion);
    /// <summary>
    /// Null when the number stored as TipoCompeticion is no member of the enum, so callers have to
    /// drop such entries before they use the list.
    /// </summary>
    public static CompeticionBase? DeserializeCompeticion(SaveNode node) => CompetitionRecords.ReadCompetition(node);
    /// <summary>
    /// At most 1000 matchdays are read, and the calendar's total is lowered to match.
    /// </summary>
    public static Calendario DeserializeCalendario(SaveNode node) => CompetitionRecords.ReadCalendar(node);
    public static Clasificacion DeserializeClasificacion(SaveNode node) => CompetitionRecords.ReadTable(node);

    public static SaveNode SerializeTemporada(Temporada temporada) => SeasonRecords.WriteSeason(temporada);
    public static SaveNode SerializeCompetitionsGroup(CompetitionsGroup group) => SeasonRecords.WriteGroup(group);
    public static Temporada DeserializeTemporada(SaveNode node) => SeasonRecords.ReadSeason(node);
    public static CompetitionsGroup DeserializeCompetitionsGroup(SaveNode node) => SeasonRecords.ReadGroup(node);

    /// <summary>
    /// One layout serves the current season, the club and nation careers and each team's history,
    /// so a new field here appears in all four parts of the figures record.
    /// </summary>
    public static SaveNode SerializeStatistics(Statistics statistics) => HistoryRecords.WriteStatistics(statistics);
    public static Statistics DeserializeStatistics(SaveNode node) => HistoryRecords.ReadStatistics(node);
    /// <summary>
    /// Converts a single competition of a season; HistoryFiles calls it for each element and adds
    /// the year around them.
    /// </summary>
    public static SaveNode SerializeCompetitionHistory(CompetitionHistory history) => HistoryRecords.WriteCompetitionHistory(history);
    public static CompetitionHistory DeserializeCompetitionHistory(SaveNode node) => HistoryRecords.ReadCompetitionHistory(node);

    public static SaveNode SerializeProfile(Profile profile) => PlayerRecords.WriteProfile(profile);
    public static Profile DeserializeProfile(SaveNode node) => PlayerRecords.ReadProfile(node);
    public static SaveNode SerializePlayerEnergy(PlayerMNG player) => PlayerRecords.WriteEnergy(player);
    /// <summary>
    /// Returns nothing: the energy goes into the game's state, unlike DeserializeProfile, which
    /// leaves it to the caller to use the result.
    /// </summary>
    public static void DeserializePlayerEnergy(SaveNode node) => PlayerRecords.ReadEnergy(node);
    public static void DeserializePlayerStats(SaveNode node) => PlayerRecords.ReadStats(node);
    public static SaveNode SerializeRelaciones(RelacionesMNG people) => PlayerRecords.WriteRelations(people);
    /// <summary>
    /// Hands back the saved data without a RelacionesMNG to put it in, so the caller has to apply
    /// it. DeserializeSponsors works the same way.
    /// </summary>
    public static RelacionesMNG.savedDataFiles DeserializeRelaciones(SaveNode node) => PlayerRecords.ReadRelations(node);
    public static SaveNode SerializeHabilidades(SkillsMNG skills) => PlayerRecords.WriteSkills(skills);
    public static void DeserializeAbility(SaveNode node) => PlayerRecords.ReadSkills(node);
    public static SaveNode SerializePatrocinadores(PatrocinadoresMNG sponsors) => PlayerRecords.WriteSponsors(sponsors);
    public static PatrocinadoresMNG.savedData DeserializeSponsors(SaveNode node) => PlayerRecords.ReadSponsors(node);
    public static SaveNode SerializeContract(Contract contract) => PlayerRecords.WriteContract(contract);
    public static Contract DeserializeContract(SaveNode node) => PlayerRecords.ReadContract(node);
    public static Dictionary<string, string> DesearilizeHighlight(SaveNode list) => PlayerRecords.ReadHighlight(list);

    public static SaveNode SerializeLujos(LujoMNG luxury) => EconomyRecords.WriteLuxury(luxury);
    public static void DeserializeLujo(SaveNode list) => EconomyRecords.ReadLuxury(list);
    /// <summary>
    /// Takes no argument, so what is written is the state at the moment of the call. The inventory
    /// is written in the same manner.
    /// </summary>
    public static SaveNode SerializeEnergyBuff() => EconomyRecords.WriteEnergyBuff();
    public static void DeserializeEnergyBuff(SaveNode node) => EconomyRecords.ReadEnergyBuff(node);
    /// <summary>
    /// The time travels as text and is neither parsed nor checked here.
    /// </summary>
    public static SaveNode SerializeEnergyRecovery(string time) => EconomyRecords.WriteEnergyRecovery(time);
    public static string DeserializeEnergyRecovery(SaveNode node) => EconomyRecords.ReadEnergyRecovery(node);
    public static SaveNode SerializeRewards(string[] timers) => EconomyRecords.WriteRewardTimers(timers);
    public static string[] DeserializeRewards(SaveNode node) => EconomyRecords.ReadRewardTimers(node);
    public static SaveNode SerializePlayerInventory() => EconomyRecords.WriteInventory();
    public static void DeserializePlayerInventory(SaveNode node) => EconomyRecords.ReadInventory(node);
    /// <summary>
    /// The writer is given the purchases, while the reader returns none and changes the state
    /// itself.
    /// </summary>
    public static SaveNode SerializeDailyPurchases(Dictionary<string, int> purchases) => EconomyRecords.WriteDailyPurchases(purchases);
    public static void DeserializeDailyPurchases(SaveNode node) => EconomyRecords.ReadDailyPurchases(node);

    /// <summary>
    /// Takes whole achievements but stores only the ID, the current step and three flags. Reading
    /// gives AchievementProgress entries, which have to be matched to the achievements by ID.
    /// </summary>
    public static SaveNode SerializePlayerAchievements(List<Achievement> all) => AchievementRecords.WriteProgress(all);
    public static List<AchievementProgress> DeserializePlayerAchievements(SaveNode list) => AchievementRecords.ReadProgress(list);
    /// <summary>
    /// Reads the definition of an achievement, not the player's progress. An unknown type gives
    /// null; lists that do not fit MaxSteps only cause a warning.
    /// </summary>
    public static Achievement? DeserializeAchievement(SaveNode node) => AchievementRecords.ReadAchievement(node);
}
