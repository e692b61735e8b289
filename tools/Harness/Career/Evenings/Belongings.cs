namespace Game.Testing;

/// <summary>What the player has at one moment. Two of them tell what has come in between.</summary>
readonly record struct Belongings(int Matches, int Wins, int Boxes, bool IsFreeBoxDue, bool IsGoalsBoxDue, int Upgrades, int Level,
    int SkillPoints, int Gems, int LuxuryItems)
{
    public static Belongings Now()
    {
        var (player, rewards) = (PlayerMNG.Instance, RewardsMNG.Instance);
        var (club, nation) = (DataManager.Instance.ClubCareerStats, DataManager.Instance.NationCareerStats);
        return new(club.Matches + nation.Matches, club.MatchesWon + nation.MatchesWon,
            BoxSlotsMNG.Instance.SlotStates.Count(state => state != BoxSlotsMNG.SlotState.EMPTY),
            rewards.QuickReward, rewards.IsGoalsBoxDue,
            InventoryManager.Instance.PlayerCards.Values.Sum(card => card.CurrentLevel - 1), player.Level,
            SkillsMNG.Instance.Trainings.Values.Sum(skill => (int)skill.Level), player.Gems, LujoMNG.Instance.GetOwnedLuxury().Count);
    }

    public void AddGainsTo(Evening evening, Belongings before)
    {
        evening.Matches += Matches - before.Matches;
        evening.Wins += Wins - before.Wins;
        if (Wins > before.Wins && before.Boxes == BoxSlotsMNG.Slots) evening.WinsWithoutBox++;
        if (before.IsFreeBoxDue && !IsFreeBoxDue) evening.TimedBoxesOpened++;
        if (before.IsGoalsBoxDue && !IsGoalsBoxDue) evening.TimedBoxesOpened++;
        evening.Upgrades += Upgrades - before.Upgrades;
        evening.Levels += Level - before.Level;
        evening.SkillPoints += SkillPoints - before.SkillPoints;
        evening.GemsEarned += Math.Max(0, Gems - before.Gems);
        evening.LuxuryItems += Math.Max(0, LuxuryItems - before.LuxuryItems);
    }
}
