/*
 * Rebuilds the public profile when something that it shows has changed. OnGetDataFinished fills
 * the profile and subscribes to the managers, so no signal arrives before its first call. After
 * that a signal runs an Update method, which mostly compares the profile's value with the live one
 * and leaves the decision to RefreshIf. Boots, trainer and agent go to UpdateEquipment without a
 * comparison.
 */
namespace Game.Career.Player;

/// <summary>Keeps the player's public profile in step with the game.</summary>
public sealed class ProfileDataUpdater : Component, ISingle
{
    /// <summary>Null until a career is loaded or somebody has asked for it. A profile that is made later is up to date anyway.</summary>
    static UserProfileData? Profile => PlayerMNG.Instance.UserProfileDataNullable;
    static PlayerMNG Player => PlayerMNG.Instance;
    static SkillsMNG Skills => SkillsMNG.Instance;

    bool listens;

    public void OnGetDataFinished()
    {
        Debugger.Log("TMP", nameof(OnGetDataFinished));
        Player.UserProfileData.UpdateProfileData();
        // A later call still refreshes the profile but must not subscribe again, or each handler
        // would run twice for one signal.
        if (listens) return;
        listens = true;
        Player.OnLevelUpdatedCallback += UpdateLevel;
        Player.OnCoinsUpdatedCallback += UpdateCoins;
        Player.OnGemsUpdatedCallback += UpdateGems;
        Player.OnExperienceUpdatedCallback += UpdateExperience;
        RelacionesMNG.Instance.OnAnyRelationUpdated += UpdateSocialPercent;
        LujoMNG.Instance.OnLuxuryUpdatedCallback += UpdateLifestylePercent;
        Skills.OnPowerUpdatedCallback += UpdateStatPower;
        Skills.OnTechniqueUpdatedCallback += UpdateStatTechnique;
        Skills.OnFreekicksUpdatedCallback += UpdateStatFreeKicks;
        Skills.OnSpeedUpdatedCallback += UpdateStatSpeed;
        Skills.OnFightUpdatedCallback += UpdateStatFight;
        InventoryManager.Instance.OnEquippedBootsChangedCallback += UpdateBoots;
        InventoryManager.Instance.OnEquippedTrainerChangedCallback += UpdateTrainer;
        InventoryManager.Instance.OnEquippedAgentChangedCallback += UpdateAgent;
        // The signal carries a card, which UpdateData has no parameter for, hence the lambda.
        InventoryManager.Instance.OnCardLevelUp += card => UpdateData();
    }

    public void UpdateData() => Profile?.UpdateProfileData();
    /// <summary>
    /// Passing true means that nothing is compared: each call refreshes, provided that there is a
    /// profile.
    /// </summary>
    public void UpdateLevel() => RefreshIf(true);
    public void UpdateAge() => RefreshIf(true);
    public void UpdateCups() => RefreshIf(true);
    public void UpdateTransferValue() => RefreshIf(true);
    public void UpdateClub() => UpdateData();
    public void UpdateBoots() => Profile?.UpdateEquipment();
    public void UpdateTrainer() => Profile?.UpdateEquipment();
    public void UpdateAgent() => Profile?.UpdateEquipment();
    /// <summary>
    /// Without a profile the left side is null and counts as different, but RefreshIf then stops at
    /// its own null check. With 100 coins in the profile and 80 in the player, the profile is
    /// refreshed.
    /// </summary>
    public void UpdateCoins() => RefreshIf(Profile?.Coins != Player.getCoins);
    public void UpdateGems() => RefreshIf(Profile?.Gems != Player.Gems);
    public void UpdateExperience() => RefreshIf(Profile?.Experience != Player.getExperience());
    public void UpdateSocialPercent() => RefreshIf(Profile?.SocialPercent != RelacionesMNG.Instance.GetPromedioRelaciones());
    /// <summary>
    /// The sum is limited to 100, so wear above that limit changes nothing: a drop from 110 to 105
    /// reads as 100 both times.
    /// </summary>
    public void UpdateLifestylePercent() => RefreshIf(Profile?.LifestylePercent != LujoMNG.Instance.getSumaLujoComprados());
    public void UpdateGoals() => RefreshIf(Profile?.Goals != UserProfileData.CareerGoals);
    public void UpdateMatches() => RefreshIf(Profile?.Matches != UserProfileData.CareerMatches);
    public void UpdateStatPower() => RefreshIf(Profile?.StatPower != Skills.GetPower());
    public void UpdateStatTechnique() => RefreshIf(Profile?.StatTechnique != Skills.GetTechnique());
    public void UpdateStatFreeKicks() => RefreshIf(Profile?.StatFreeKicks != Skills.GetFreekicks());
    public void UpdateStatSpeed() => RefreshIf(Profile?.StatSpeed != Skills.GetSpeed());
    public void UpdateStatFight() => RefreshIf(Profile?.StatFight != Skills.GetFight());

    /// <summary>
    /// The compiler fills in reason with the caller's name, such as UpdateCoins, for the log.
    /// Callers should leave it out.
    /// </summary>
    void RefreshIf(bool differs, [System.Runtime.CompilerServices.CallerMemberName] string reason = "")
    {
        if (Profile is null || !differs) return;
        Debugger.Log("TMP", reason);
        UpdateData();
    }
}
