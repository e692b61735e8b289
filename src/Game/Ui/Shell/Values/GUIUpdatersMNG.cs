/*
 * Passes data changes on to the registered displays and remembers their last values by key while
 * menus come and go. Started ties signals of the player, relations, skills and others to Update
 * methods; these go through Refresh, which picks displays by category, to UpdateSpecificList.
 * Displays register with Suscribe, and currentState decides how they begin. Values are saved when
 * the main navigation is disabled, on entering some screens and on unloading the menu, which also
 * empties the list. When the navigation is enabled again, saved values are put back if the player
 * was away, and then the displays are updated.
 */
using static Game.Ui.Shell.UpdaterCategory;

namespace Game.Ui.Shell;

/// <summary>
/// Moves the menu's displays when the player's data changes. It outlives the menu and keeps what each display showed last, so that after
/// a match the numbers run from what the player saw before.
/// </summary>
public sealed class GUIUpdatersMNG : Component, ISingle
{
    const string LogTag = "CALLBACKS";

    public enum GUIState { HOME = 1, PRE_MATCH, POSTMATCH_LEVELS, POST_MATCH_EARNINGS, FIND_THE_PAIRS, TRAINING, CASINO, DEFAULT }

    /// <summary>
    /// Keyed by text, not by display, so a new display with the same key can take up the value its
    /// predecessor saved. Unlike updatersList, it is not emptied when the menu unloads.
    /// </summary>
    readonly Dictionary<string, int> storedValues = [];
    readonly Dictionary<string, float> floatStoredValues = [];
    readonly List<ZVUpdater> updatersList = [];

    /// <summary>
    /// Is 0 at first, which no GUIState names: until a screen is entered, a display that registers
    /// counts as neither at home nor away.
    /// </summary>
    public GUIState currentState { get; private set; }
    /// <summary>The most seconds that a display's animation may take.</summary>
    public float BaseDuration { get; set; } = 3.5f;

    /// <summary>
    /// Until all three have loaded, home displays may be restored but are not moved, as their data
    /// is not complete yet.
    /// </summary>
    public bool ManagersLoadingFinished =>
        PlayerMNG.Instance.PlayerStatsLoaded && RelacionesMNG.Instance.RelationshipsLoaded && SkillsMNG.Instance.HabilitiesLoaded;

    /// <summary>On a screen with displays of its own, whose values Home takes over when the player comes back.</summary>
    bool IsAway => currentState is GUIState.PRE_MATCH or GUIState.POSTMATCH_LEVELS or GUIState.POST_MATCH_EARNINGS or GUIState.CASINO;

    protected override void Started()
    {
        ZVGameManager.Instance.OnMenuLoadCallback += OnMenuLoaded;
        ZVGameManager.Instance.OnMenuUnloadCallback += OnMenuUnloaded;
        var (player, relations, skills) = (PlayerMNG.Instance, RelacionesMNG.Instance, SkillsMNG.Instance);
        player.OnEnergyDataUpdatedCallback += UpdateEnergyData;
        player.OnCoinsUpdatedCallback += UpdateCoinsData;
        player.OnGemsUpdatedCallback += UpdateGemsData;
        player.OnExperienceUpdatedCallback += UpdateLevelData;
        InventoryManager.Instance.OnEquipmentChangedCallback += UpdateAllTrainingLevelsData;
        relations.OnCoachRelationUpdatedCallback += UpdateSocialCoachData;
        relations.OnFansRelationUpdatedCallback += UpdateSocialFansData;
        relations.OnGirlfriendRelationUpdatedCallback += UpdateSocialGirlfriendData;
        relations.OnSponsorsRelationUpdatedCallback += UpdateSocialSponsorData;
        relations.OnTeamRelationUpdatedCallback += UpdateSocialTeamData;
        relations.OnAnyRelationUpdated += UpdateSocialData;
        relations.OnSelectionCoachRelationUpdatedCallback += UpdateSocialSelectionCoachData;
        relations.OnSelectionFansRelationUpdatedCallback += UpdateSocialSelectionFansData;
        relations.OnSelectionTeamRelationUpdatedCallback += UpdateSocialSelectionTeamData;
        skills.OnHabilitiesUpdatedCallback += UpdateTrainingData;
        skills.OnFreekicksUpdatedCallback += UpdateTrainingFreekicksData;
        skills.OnPowerUpdatedCallback += UpdateTrainingPowerData;
        skills.OnTechniqueUpdatedCallback += UpdateTrainingTechniqueData;
        skills.OnSpeedUpdatedCallback += UpdateTrainingSpeedData;
        skills.OnFightUpdatedCallback += UpdateTrainingFightData;
        LujoMNG.Instance.OnLuxuryUpdatedCallback += UpdateLuxuryData;
    }

    public void UpdateEnergyData() => Refresh(Energy);
    public void UpdateCoinsData() => Refresh(Coins);
    public void UpdateGemsData() => Refresh(Gems);
    public void UpdateLevelData() => Refresh(Level, Power, LevelCircle);
    public void UpdateAllTrainingLevelsData() => Refresh(TrainingPower, TrainingTechnique, TrainingFreeKicks, TrainingSpeed, TrainingFight);
    public void UpdateSocialCoachData() => Refresh(Coach);
    public void UpdateSocialFansData() => Refresh(Fans);
    public void UpdateSocialGirlfriendData() => Refresh(Girlfriend);
    public void UpdateSocialSponsorData() => Refresh(Sponsors);
    public void UpdateSocialTeamData() => Refresh(Team);
    public void UpdateSocialData() => Refresh(Social);
    public void UpdateSocialSelectionCoachData() => Refresh(SelectionCoach);
    public void UpdateSocialSelectionFansData() => Refresh(SelectionFans);
    public void UpdateSocialSelectionTeamData() => Refresh(SelectionTeam);
    public void UpdateTrainingData() => Refresh(Training, Power);
    public void UpdateTrainingFreekicksData() => Refresh(TrainingFreeKicks);
    public void UpdateTrainingPowerData() => Refresh(TrainingPower);
    public void UpdateTrainingTechniqueData() => Refresh(TrainingTechnique);
    public void UpdateTrainingSpeedData() => Refresh(TrainingSpeed);
    public void UpdateTrainingFightData() => Refresh(TrainingFight);
    public void UpdateLuxuryData() => Refresh(Luxury);
    public void UpdateEquipmentData() => Refresh(Equipment, Power);

    /// <summary>
    /// Registers a display once; a repeated call changes nothing.
    /// </summary>
    public void Suscribe(ZVUpdater pupdater)
    {
        Debugger.Log(LogTag, $"GUIUpdatersMNG: {pupdater.GetType().Name} suscribed.");
        if (updatersList.Contains(pupdater)) return;
        updatersList.Add(pupdater);
        // A screen may register a display that has not started yet.
        pupdater.SetReferences();
        // At home a new display is brought up to date here. In TRAINING or FIND_THE_PAIRS it is
        // just registered and waits for the next signal of its category or a full update.
        if (currentState == GUIState.HOME) JoinHome(pupdater);
        if (!IsAway) return;
        // A home screen goes on later from what it showed last, and would here take over what the match has brought.
        if (!pupdater.homeUpdater) pupdater.SetValue();
        pupdater.persistantChanges = true;
    }

    public void Unsuscribe(ZVUpdater pupdater) => updatersList.Remove(pupdater);
    public void UnsuscribeAll() => updatersList.Clear();

    public void OnPrematch() => SaveAndEnter(GUIState.PRE_MATCH);
    public void OnCasino() => SaveAndEnter(GUIState.CASINO);
    public void OnTraining() => SaveAndEnter(GUIState.TRAINING);
    public void OnFindThePairs() => SaveAndEnter(GUIState.FIND_THE_PAIRS);
    /// <summary>
    /// Saves nothing, unlike the entries above, so the values stored before the match are not
    /// overwritten here.
    /// </summary>
    public void OnPostMatchLevels() => currentState = GUIState.POSTMATCH_LEVELS;
    public void OnPostMatchEarnings() => currentState = GUIState.POST_MATCH_EARNINGS;
    public void OnProfileLoaded(int pprofileid) => SetGUIData();

    public void SaveValues() => updatersList.ForEach(updater => updater.SaveValue());
    public void RestoreAllValues() => updatersList.ForEach(updater => updater.RestoreValue());
    public void SetGUIData() => updatersList.ForEach(updater => updater.SetValue());
    public void UpdateGUIData() => UpdateSpecificList(updatersList);

    /// <summary>What is shown moves. What is hidden is set at once, except on the home screens, where it moves when it is seen.</summary>
    public static void UpdateSpecificList(IEnumerable<ZVUpdater> updaters)
    {
        // Works on a copy, because Refresh hands in a live query over updatersList, and a display
        // that registered or left during an update would make the loop throw.
        foreach (var updater in updaters.ToList())
            if (updater.IsShown) updater.UpdateValue();
            else if (!updater.homeUpdater && updater.Exists()) updater.SetValue();
    }

    public void SaveValue(string pkey, int pvalue) => storedValues[pkey] = pvalue;
    /// <summary>
    /// A key never saved gives ZVUpdater.Unseen instead of an exception.
    /// </summary>
    public int GetSavedValue(string pkey) => storedValues.GetValueOrDefault(pkey, ZVUpdater.Unseen);
    public void SaveFloatValue(string pkey, float pvalue) => floatStoredValues[pkey] = pvalue;
    public float GetFloatSavedValue(string pkey) => floatStoredValues.GetValueOrDefault(pkey, ZVUpdater.Unseen);

    void Refresh(params ReadOnlySpan<UpdaterCategory> categories)
    {
        // One category after another in the order given: a level change, for instance, updates the
        // Level displays first, then Power, then LevelCircle.
        foreach (var category in categories) UpdateSpecificList(updatersList.Where(updater => updater.Category == category));
    }

    void SaveAndEnter(GUIState state)
    {
        SaveValues();
        currentState = state;
    }

    /// <summary>
    /// Puts back the saved value first, so that the update can run from it: a display saved at 40
    /// whose data now says 55 starts at 40, not at 55.
    /// </summary>
    void JoinHome(ZVUpdater updater)
    {
        updater.RestoreValue();
        // This display is set without waiting for the managers and does not run from its restored
        // value.
        if (updater is CoachRelationProgressBarUpdater { newContractFakeCoachValue: true }) updater.SetValue();
        else if (ManagersLoadingFinished)
        {
            updater.UpdateValue();
            Debugger.Log(LogTag, $"GUIUpdatersMNG: {updater.GetType().Name} updated.");
        }
    }

    void OnMenuLoaded()
    {
        if (Menu_Production_LS.InstanceOrNone?.MainNavigationGUI is not { } navigation) return;
        // Removing before adding keeps one subscription each, however often the menu loads with
        // the same navigation. Removing a handler that is not there does nothing.
        navigation.OnEnabledCallback -= OnMainNavigationEnabled;
        navigation.OnEnabledCallback += OnMainNavigationEnabled;
        navigation.OnDisabledCallback -= SaveValues;
        navigation.OnDisabledCallback += SaveValues;
    }

    void OnMenuUnloaded()
    {
        // Has to come before the list is emptied, since SaveValues walks that list.
        SaveValues();
        UnsuscribeAll();
    }

    void OnMainNavigationEnabled()
    {
        // Must be asked before currentState becomes HOME, because IsAway reads it. Coming from
        // TRAINING or FIND_THE_PAIRS, nothing is restored and displays go on from what they hold.
        if (IsAway) RestoreAllValues();
        currentState = GUIState.HOME;
        if (ManagersLoadingFinished) UpdateGUIData();
    }
}
