namespace Game.Testing;

/// <summary>In a transfer window he haggles and signs with the best club that he is shown, if it is better than his own.</summary>
sealed class ChangesClub : Habit
{
    const string Page = "Container_Transfer/", Offer = "Container_NewContract/";
    const float ShareOfLooksAbroadFirst = 0.3f;
    const int ClubsConsidered = 3;

    public override bool Act(Person person)
    {
        if (!person.Reaches(Page + "Button_Cancel")) return false;
        if (person.Whims.Fraction() < ShareOfLooksAbroadFirst || BestOffer(person) is null) LookAbroad(person);
        if (BestOffer(person) is { } offer) Sign(person, offer);
        else person.Tap(Page + "Button_Cancel");
        return true;
    }

    static Equipo Club(int id) => (Equipo)DataManager.Instance.Equipos[id];

    /// <summary>The league counts before the club's strength: a strong club may play in a poor league.</summary>
    static (int League, int Strength) Standing(Equipo club) => (-club.GetLeague()?.Tier ?? int.MinValue, club.Fuerza);

    static ButtonClub? BestOffer(Person person)
    {
        var own = Standing(Club(PlayerMNG.Instance.EquipoID));
        return person.View.Select(widget => widget.GetOrNone<ButtonClub>()).OfType<ButtonClub>()
            .Where(row => Standing(Club(row.ID)).CompareTo(own) > 0).MaxBy(row => Standing(Club(row.ID)));
    }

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
        if (person.View.FirstOrDefault(widget => widget.GetOrNone<ButtonNation>()?.NationID == club.NacionID) is not Button flag) return;
        person.Tap(flag);
        person.Pause(1);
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
