using static Game.Career.Messages.Messages_Newspaper;
using static Game.Career.Messages.MSG_NewsTypes;

namespace Game.Career.Messages;

/// <summary>The stories about the player's way: beginnings, trophies, transfers, and trouble at the club.</summary>
static class CareerNews
{
    const int WeekOfRumours = 21, LastWeekOfALongLeague = 30;
    internal const int SourBelow = 25;

    static ProgressionMNG Progression => ProgressionMNG.Instance;
    static TutorialManager Tutorial => TutorialManager.Instance;
    static DataManager World => DataManager.Instance;
    static Temporada Season => CompetitionManager.Instance.TemporadaActual;

    public static MessageNewspaper? CheckNews_Tutorial() =>
        Tutorial.OnTutorialMatch ? new NewsFamily("K_CNEWS_Tuto").Write(NEWS_TUTORIALFIRSTNEWS) : null;

    public static MessageNewspaper? CheckNews_TutorialWelcome() =>
        Tutorial.PlayingTutorial
        && (TutorialManager.IsInSkipTutorialInFirstTutorialMatch() || Tutorial.CurrentStep == TutorialSteps.SelectTeam)
            ? new NewsFamily("K_CNEWS_TutoWelcome").Write(NEWS_TUTORIALWELCOME)
                .With("$clubname", NameOf(ProfileManager.Instance.CurrentProfile.TeamID))
            : null;

    public static MessageNewspaper? CheckNews_Debut() =>
        Season.PartidosAcumulados <= 0 ? new NewsFamily("K_CNEWS_FirstDebut").Write(NEWS_DEBUT) : null;

    public static MessageNewspaper? CheckCompetitionWon()
    {
        Debugger.Log(MessagesMNG.LogTag, $"ProgressionMNG.Instance.LastMatchCompetitionWon: {Progression.LastMatchCompetitionWon}");
        if (!Progression.LastMatchCompetitionWon || !World.Competiciones.TryGetValue(Progression.LastMatchCompetitionEnd, out var won))
            return null;
        return new NewsFamily("K_CRESULTNEWS_COMPETITIONWINNERS").Write(NEWS_COMPETITION_WON)
            .With("$winningteam", NameOf(won.PlayersTeam)).With("$competition", won.CupName)
            with { Img = UtilsGUI.CalculateCompetitionSprite(won) };
    }

    public static MessageNewspaper? CheckPlayerAwards()
    {
        const string key = "K_CNEWS_POTYWINNERMULTI";
        if (!Progression.IsEndSeason) return null;
        Progression.CalculatePlayerAwards();
        var count = World.PlayerAwards.GetValueOrDefault(Season.AñoActual, []).Distinct().Count();
        if (count == 0) return null;
        return new MessageNewspaper(NEWS_PLAYER_AWARDS, Texts.Get($"{key}_Title"), Texts.Get(count == 1 ? key : $"{key}_Multiple"))
        {
            Img = "Item_PlayerAward_05",
        }.With("$num", count);
    }

    public static MessageNewspaper? CheckNews_Transfered()
    {
        if (!Progression.NewTeam) return null;
        Progression.NewTeam = false;
        var (from, to) = (Progression.OldTeamName, NameOf(PlayerMNG.Instance.EquipoID));
        return NewsFamily.transfer.Write(NEWS_TRANSFERRED).With("$clubstadium", from).With("$clubname", from)
            .With("$offerclubname", to).With("$offerclubstadium", to).With("$wage", Progression.Contract.CurrentSalary);
    }

    public static MessageNewspaper? CheckPossibleTransfer()
    {
        if (Progression.IsEndSeason || Season.TemporadaJugadorFinalizada || Season.NextCompetitionOrNone is not Liga league) return null;
        var week = Season.SemanaActualJugador;
        var isWindowNear = week == WeekOfRumours && Season.AñoActual > 1
            && league.SemanaInicio + league.Calendario?.JornadasTotales - 1 >= LastWeekOfALongLeague;
        return isWindowNear || week == Season.CalendarioJugador.Keys.Last()
            ? new NewsFamily("K_CMESSAGE_TRANSFERRUMOUR").Write(NEWS_TRANSFER_RUMOUR) with { Img = "" }
            : null;
    }

    public static MessageNewspaper? CheckNews_BadRelationships()
    {
        if (MatchINFO.GetStarman()) return null;
        var relations = RelacionesMNG.Instance;
        return Trouble(relations.getFansValue < SourBelow, NewsFamily.rFans, "Icon_Social_Fans")
            ?? Trouble(relations.getEquipoValue < SourBelow, NewsFamily.rTeam, "Icon_Social_Team")
            ?? Trouble(relations.getEntrenadorValue < SourBelow, NewsFamily.rBoss, "Icon_Social_Coach")
            ?? Trouble(MessagesMNG.Instance.SponsorLostSinceNewspaper, NewsFamily.rSponsor, "Icon_Social_Sponsor");

        static MessageNewspaper? Trouble(bool holds, NewsFamily family, string picture) =>
            holds ? Fresh(family.Key, () => family.Write(NEWS_BADRELATIONSHIP) with { Img = picture }) : null;
    }

    public static MessageNewspaper? CheckRandomNews() => Fresh(NewsFamily.result.Key, () =>
        CompetitionManager.Instance.GetFirstDivision()?.EquiposCompeticion is [_, ..] clubs && Dice.Pick(clubs) is var club
            ? NewsFamily.result.Write(NEWS_RESULT).With("$clubname", NameOf(club)) with { OtherClub = club }
            : null);
}
