namespace Game.Testing;

/// <summary>
/// Now and then he opens the ranking and searches for a rival. Without a game server he is only told so. With one, it is switched off
/// for every other visit, and at the first visit he plays a whole match against a game in another process.
/// </summary>
sealed class GoesOnline : Errand
{
    const int MatchdaysBetweenVisits = 12;
    /// <summary>In the stadium both games run at twice the true pace.</summary>
    const float FrameSeconds = 1 / 30f, Speed = 2;
    const float LongestMatchSeconds = 1200;

    int visits;

    static OnlineMatchMNGv2.Phase Phase => OnlineMatchMNGv2.Instance.CurrentPhase;

    /// <summary>The rival's game would give up on one that is troubled, and hardly a match would come to its end.</summary>
    public override bool IsSheltered => visits == 0;

    public override bool IsDue(Person person) => person.Matchdays % MatchdaysBetweenVisits == MatchdaysBetweenVisits / 2;

    public override void Do(Person person)
    {
        var visit = visits++;
        if (person.Server is { } server)
        {
            if (visit % 2 == 1) server.Stop();
            else server.Restart();
            LocalServer.Invite(server.Card);
            if (visit == 0) PlayMatch(person, server);
        }
        VisitRanking(person);
        SearchBriefly(person);
    }

    static void PlayMatch(Person person, LocalServer server)
    {
        using var rival = new OnlineProcess(server.CardFile, "Rival Rossi", seed: 1);
        rival.Await(OnlineProcess.Searching);
        person.Tap("Button_PlayOnline");
        AtTruePace(person, "the online match is over", () => Phase == OnlineMatchMNGv2.Phase.Idle, LongestMatchSeconds);
        rival.Await(OnlineProcess.Home);
    }

    static void VisitRanking(Person person)
    {
        person.Tap("Button_Ranking");
        AwaitRanking(person);
        if (!person.Sees("Panel_Ranking")) return;
        person.Until("nothing covers the ranking", () =>
        {
            // A tap that was meant for the guide or for a late message may have opened a player's profile.
            person.TryTap("Button_Back");
            return person.Reaches("Panel_Ranking/Button_Close");
        });
        if (person.ButtonsInReach().FirstOrDefault(button => button.GetOrNone<PlayerRankingData>() is not null) is { } row)
        {
            person.Tap(row);
            AwaitRanking(person);
            person.TryTap("Button_Like");
            person.TryTap("Button_Back");
        }
        foreach (var tab in (string[])["Tab_League_02", "Tab_Friend"])
        {
            person.Tap(tab);
            AwaitRanking(person);
        }
        person.Tap("Panel_Ranking/Button_Close");
    }

    static void AwaitRanking(Person person)
    {
        Linger(person, seconds: 1);
        AtTruePace(person, "the ranking has answered", () =>
            RankingGUI.Instance.Status != RankingGUI.RankingStatus.Loading && !person.Sees("Panel_Loading"));
    }

    static void SearchBriefly(Person person)
    {
        person.Tap("Button_PlayOnline");
        Linger(person, seconds: 2);
        person.TryTap("Container_Online/Button_Cancel");
    }

    static void Linger(Person person, float seconds)
    {
        var end = Clock.Real + seconds;
        AtTruePace(person, "some time has passed", () => Clock.Real >= end);
    }

    /// <summary>The network does not hurry with his frames.</summary>
    static void AtTruePace(Person person, string what, Func<bool> holds, float patienceSeconds = Person.PatienceSeconds)
    {
        for (var start = Clock.Real; !holds(); person.Act(leastRank: Habit.Interruption))
        {
            if (Clock.Real - start > patienceSeconds) throw new StuckException($"he waited in vain until {what}");
            person.Game.Game.Frame(FrameSeconds);
            if (person.Server is not null) Task.Delay(TimeSpan.FromSeconds(FrameSeconds / Speed)).Wait();
        }
    }
}
