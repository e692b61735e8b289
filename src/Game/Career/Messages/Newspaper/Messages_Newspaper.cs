using static Game.Career.Messages.CareerNews;
using static Game.Career.Messages.GossipNews;
using static Game.Career.Messages.MatchNews;

namespace Game.Career.Messages;

/// <summary>
/// Finds the newspaper's story: the checks are asked in order, and the first that has one wins. The others can come later.
/// </summary>
public sealed class Messages_Newspaper
{
    static readonly Func<MessageNewspaper?>[] chain =
    [
        CheckNews_Tutorial, CheckNews_TutorialWelcome, CheckNews_Debut, CheckNews_DebutEffectivity, CheckCompetitionWon, CheckPlayerAwards,
        CheckNews_Transfered, CheckPossibleTransfer, CheckQuore_Girlfriend, CheckQuore_Girlfriend_Break,
        CheckQuore_BadRelationshipGirlfriend, CheckQuore_GirlFriendJelous, CheckNews_Starman, CheckNews_DebutNationalTeam,
        CheckNews_Manipulation, CheckNews_Average, CheckNews_ShockingResult, CheckQuore_Gadgets, CheckQuore_Houses, CheckQuore_Vehicles,
        CheckQuore_StyleLow, CheckNews_BadRelationships, CheckQuore_GirlScandal, CheckQuore_Gambling, CheckNews_MatchEffectivity,
        CheckRandomNews,
    ];

    public MessageNewspaper CheckNewspaperMessages()
    {
        var story = chain.Select(check => check()).FirstOrDefault(found => found is not null);
        MessagesMNG.Instance.SponsorLostSinceNewspaper = false;
        if (story is null) return Remember("K_CNEWS_EMPTY", new(MSG_NewsTypes.NEWS_EMPTY, "", ""));
        // The name comes last: the player has typed it, and it may look like a placeholder.
        return story.With("$clubname", NameOf(PlayerMNG.Instance.EquipoID)).With("$teamname", NameOf(PlayersSide))
            .With("$opposingclubname", NameOf(MatchINFO.Encuentro?.GetOtherTeam()))
            .With("$playername", PlayerMNG.Instance.getName());
    }

    public static bool CheckRepeatedNews(string idPeriodico) => Settings.Get(PlayerPrefKeys.LAST_NEWSPAPER, "NULL") == idPeriodico;

    /// <summary>For a story that is never told twice in a row. It is not even looked for then.</summary>
    internal static MessageNewspaper? Fresh(string key, Func<MessageNewspaper?> find) =>
        !CheckRepeatedNews(key) && find() is { } story ? Remember(key, story) : null;

    internal static MessageNewspaper Remember(string key, MessageNewspaper story)
    {
        Settings.Set(PlayerPrefKeys.LAST_NEWSPAPER, key);
        return story;
    }

    /// <summary>Lets a story change relationships. The message after the match then waits until their bars have moved.</summary>
    internal static MessageNewspaper Hurting(MessageNewspaper story, params (string Relationship, float Percent)[] changes)
    {
        MessagesMNG.Instance.NewsPaperModifyRelations = true;
        foreach (var (relationship, percent) in changes) story.relationships[relationship] = (int)MathF.Round(percent);
        return story;
    }

    internal static string NameOf(int? team) => team is { } id ? DataManager.Instance.Equipos.GetValueOrDefault(id)?.ShownName ?? "" : "";
}
