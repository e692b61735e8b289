namespace Game.Testing;

/// <summary>In a transfer window he haggles and signs with the best club that he is shown, if it is better than his own.</summary>
sealed class ChangesClub : Habit
{
    const string Page = "Container_Transfer/", Offer = "Container_NewContract/";
    const float ShareOfLooksAbroadFirst = 0.3f;
    const int ClubsConsidered = 3, TeamThanksAbove = 60, TeamThanksUpTo = 80;

    public override bool Act(Person person)
    {
        if (!person.Reaches(Page + "Button_Cancel")) return false;
        if (person.Whims.Fraction() < ShareOfLooksAbroadFirst || BestOffer(person) is null) LookAbroad(person);
        if (BestOffer(person) is { } offer) Sign(person, offer);
        else person.Tap(Page + "Button_Cancel");
        return true;
    }

    /// <summary>In the middle of a season he knows who wants him. At its end, with the whole world to choose from, he looks.</summary>
    public static bool WantsToMove(Person person) => !StaysForHisTeam(person)
        && (ProgressionMNG.Instance.IsEndSeason || ProgressionMNG.Instance.FindTeamsByElo(halfseason: true).Exists(IsBetterThanHisOwn));

    /// <summary>Once in his career, when they will thank him for it: no other message tells of a relationship that has improved.</summary>
    static bool StaysForHisTeam(Person person) =>
        RelacionesMNG.Instance.getEquipoClub is > TeamThanksAbove and <= TeamThanksUpTo
        && !person.Messages.HasCome<Message_INCREASE_RELATIONSHIP>();

    static bool IsBetterThanHisOwn(Equipo club) => Standing(club).CompareTo(Standing(Club(PlayerMNG.Instance.EquipoID))) > 0;

    static Equipo Club(int id) => (Equipo)DataManager.Instance.Equipos[id];

    /// <summary>The league counts before the club's strength: a strong club may play in a poor league.</summary>
    static (int League, int Strength) Standing(Equipo club) => (-club.GetLeague()?.Tier ?? int.MinValue, club.Fuerza);

    static ButtonClub? BestOffer(Person person) =>
        person.View.Select(widget => widget.GetOrNone<ButtonClub>()).OfType<ButtonClub>()
            .Where(row => IsBetterThanHisOwn(Club(row.ID))).MaxBy(row => Standing(Club(row.ID)));

    /// <summary>He knows who wants him, and turns to the country of one of the best. Only a season's end shows other countries.</summary>
    static void LookAbroad(Person person)
    {
        var wanting = ProgressionMNG.Instance.TeamsWages.Keys.Select(Club).OrderByDescending(Standing).Take(ClubsConsidered).ToList();
        if (!person.Sees("Data_ChooseCountry") || wanting.Count == 0) return;
        var club = person.Whims.Pick(wanting);
        var steps = club.ContinenteID - Club(PlayerMNG.Instance.EquipoID).ContinenteID;
        for (var turned = 0; turned < Math.Abs(steps); turned++)
        {
            person.Tap($"Container_Continent/Button_{(steps > 0 ? "Next" : "Prev")}");
            person.Pause();
        }
        if (!GoAlongFlags(person, club.NacionID, direction: 1)) GoAlongFlags(person, club.NacionID, direction: -1);
    }

    /// <summary>A flag that is tapped moves to the middle, and brings its neighbours into view. False at the end of the row.</summary>
    static bool GoAlongFlags(Person person, int wanted, int direction)
    {
        for (var chosen = -1; chosen != wanted; person.Pause(1))
        {
            var flags = person.ButtonsInReach().Select(button => button.GetOrNone<ButtonNation>()).OfType<ButtonNation>().ToList();
            var next = flags.Find(flag => flag.NationID == wanted) ?? flags.MaxBy(flag => direction * flag.Object.Position.X);
            if (next is null || next.NationID == chosen) return false;
            chosen = next.NationID;
            person.TryTap(next.Get<Button>());
        }
        return true;
    }

    static void Sign(Person person, ButtonClub offer)
    {
        var club = PlayerMNG.Instance.EquipoID;
        person.Tap(offer.Get<Button>());
        person.Tap(Page + "Button_Accept");
        person.Tap(Offer + "Base_Negotiate/Button_Negotiate");
        Haggler.PlayWhenItBegins(person);
        person.Tap(Offer + "Button_Continue");
        person.Until("he has changed his club", () => PlayerMNG.Instance.EquipoID != club);
    }
}
