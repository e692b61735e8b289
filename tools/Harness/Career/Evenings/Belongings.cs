namespace Game.Testing;

/// <summary>What the player has, and has done, at one moment. Two of them tell what has come in between.</summary>
sealed class Belongings(Deeds deeds)
{
    readonly int matches = Club.Matches + Nation.Matches + deeds.ChallengeMatches;
    readonly int wins = Club.MatchesWon + Nation.MatchesWon + deeds.ChallengeWins;
    readonly int wonBoxesOpened = deeds.WonBoxesOpened, retries = deeds.Retries, negotiations = deeds.Negotiations;
    readonly int level = PlayerMNG.Instance.Level, gems = PlayerMNG.Instance.Gems;
    readonly int upgrades = InventoryManager.Instance.PlayerCards.Values.Sum(card => card.CurrentLevel - 1);
    readonly int skillPoints = (int)SkillsMNG.Instance.GetSkillsWithoutItems();
    readonly int luxuryItems = LujoMNG.Instance.GetOwnedLuxury().Count;
    readonly bool areSlotsTaken = !BoxSlotsMNG.Instance.SlotStates.Contains(BoxSlotsMNG.SlotState.EMPTY);
    readonly bool isFreeBoxDue = RewardsMNG.Instance.QuickReward, isGoalsBoxDue = RewardsMNG.Instance.IsGoalsBoxDue;

    static Statistics Club => DataManager.Instance.ClubCareerStats;
    static Statistics Nation => DataManager.Instance.NationCareerStats;

    public void AddGainsTo(Evening evening, Belongings before)
    {
        evening.Matches += matches - before.matches;
        evening.Wins += wins - before.wins;
        if (wins > before.wins && before.areSlotsTaken) evening.WinsWithoutBox++;
        evening.WonBoxesOpened += wonBoxesOpened - before.wonBoxesOpened;
        if (before.isFreeBoxDue && !isFreeBoxDue) evening.TimedBoxesOpened++;
        if (before.isGoalsBoxDue && !isGoalsBoxDue) evening.TimedBoxesOpened++;
        evening.Upgrades += upgrades - before.upgrades;
        evening.Levels += level - before.level;
        evening.SkillPoints += skillPoints - before.skillPoints;
        evening.GemsEarned += Math.Max(0, gems - before.gems);
        evening.Retries += retries - before.retries;
        evening.Negotiations += negotiations - before.negotiations;
        evening.LuxuryItems += Math.Max(0, luxuryItems - before.luxuryItems);
    }
}
