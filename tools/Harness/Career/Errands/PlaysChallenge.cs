namespace Game.Testing;

/// <summary>Every few matchdays he enters an event if he can, plays its next match, and collects when it is over.</summary>
sealed class PlaysChallenge : Errand
{
    const int MatchdaysBetween = 4;
    const float LongestMatchSeconds = 1200, SecondsForProgress = 6;

    static ChallengeInfoState State => ChallengeMNG.Instance.ChallengeInfoState;
    static PlayerMNG Player => PlayerMNG.Instance;

    public override bool IsDue(Person person) =>
        person.Matchdays % MatchdaysBetween == MatchdaysBetween - 1 && !TutorialManager.Instance.PlayingTutorial
        && ChallengeMNG.IsLevelPlayerGreaterThanMinLevel() && Player.getEnergyPieces() >= ZVValues.ENERGY_CONSUMPTION_PER_MATCH;

    public override void Do(Person person)
    {
        person.Tap("Container_Resp/Button_Events");
        person.Until("the list is open", () => ChallengeInfoState.IsInChallengeMatch);
        person.Pause(1);
        if (!State.IsPlayerInscribedInChallenge && !Enter(person)) return;
        if (!ChallengeData.IsFinishedCurrentEvent()) Play(person);
        if (!ChallengeData.IsFinishedCurrentEvent()) return;
        person.Tap("Button_CollectPrize");
        person.Until("he has collected", () => !State.IsPlayerInscribedInChallenge);
    }

    static bool Enter(Person person)
    {
        var open = State.ListChallengesData.Where(data =>
            State.ChallengeHistorical.IsFreeEvent(data)
            || data.EntryPrice <= (data.IsPaidWithSoftCoins ? Player.getCoins : Player.getGems));
        if (open.ToList() is not [_, ..] events) return false;
        var wanted = person.Whims.Pick(events);
        person.Tap($"{wanted.IdChallenge}/Container_Button_Available");
        person.Tap(State.ChallengeHistorical.IsFreeEvent(wanted) ? "Button_PlayFree" : "Button_PlayEvent");
        if (wanted.IsTeamChoice)
        {
            person.Tap("Table/Container_Team");
            person.Tap("Container_Base/Button_Accept");
        }
        person.Until("he is in", () => State.IsPlayerInscribedInChallenge);
        person.Pause(1.5f);
        return true;
    }

    static void Play(Person person)
    {
        var club = Player.EquipoID;
        person.Tap("Button_PlayEvent_Centre");
        person.Tap("Container_Activate/Button_Play");
        for (var start = Clock.Real; ChallengeInfoState.IsBeforeChallengeMatch; person.Pause())
        {
            if (Clock.Real - start > LongestMatchSeconds) throw new StuckException("the challenge's match does not end");
            if (!person.Act(leastRank: Habit.Interruption)) person.TryTap("Container_ScoreIntro/Button_Continue");
        }
        person.Deeds.ChallengeMatches++;
        if (MatchINFO.ResultType == ResultType.Victory) person.Deeds.ChallengeWins++;
        person.Until("he is back at the list", () => CareerTry.IsAtHome && person.Sees("Container_Button_Active"));
        person.Pause(SecondsForProgress);
        if (Player.EquipoID != club) throw new InvalidOperationException("the challenge has changed his club");
    }
}
