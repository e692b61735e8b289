namespace Game.Testing;

/// <summary>In a transfer window he looks around at home or abroad, and mostly haggles and signs where he finds an offer.</summary>
sealed class ChangesClub : Habit
{
    const string Page = "Container_Transfer/", Offer = "Container_NewContract/";
    const float ShareOfMoves = 0.8f, ShareOfLooksAbroad = 0.6f;

    public override bool Act(Person person)
    {
        if (!person.Reaches(Page + "Button_Cancel")) return false;
        if (person.AimsHigh ? TapStrongest(person) : TapByWhim(person)) Sign(person);
        else person.Tap(Page + "Button_Cancel");
        return true;
    }

    static bool TapByWhim(Person person)
    {
        if (person.Whims.Fraction() < ShareOfLooksAbroad) TapAny<ButtonNation>(person);
        return person.Whims.Fraction() < ShareOfMoves && TapAny<ButtonClub>(person);
    }

    /// <summary>Only in his own country: a strong club abroad may play in a poor league.</summary>
    static bool TapStrongest(Person person)
    {
        static Equipo Club(int id) => (Equipo)DataManager.Instance.Equipos[id];
        var own = Club(PlayerMNG.Instance.EquipoID);
        var best = person.View.Select(widget => widget.GetOrNone<ButtonClub>()).OfType<ButtonClub>()
            .Where(row => Club(row.ID).NacionID == own.NacionID && Club(row.ID).Fuerza > own.Fuerza).MaxBy(row => Club(row.ID).Fuerza);
        if (best is null) return false;
        person.Tap(best.Get<Button>());
        person.Pause(1);
        return true;
    }

    static bool TapAny<TRow>(Person person) where TRow : Component
    {
        List<Button> rows = [.. person.ButtonsInReach().Where(button => button.GetOrNone<TRow>() is not null)];
        if (rows.Count == 0) return false;
        person.Tap(person.Whims.Pick(rows));
        person.Pause(1);
        return true;
    }

    static void Sign(Person person)
    {
        var club = PlayerMNG.Instance.EquipoID;
        person.Tap(Page + "Button_Accept");
        person.Tap(Offer + "Base_Negotiate/Button_Negotiate");
        Haggler.PlayWhenItBegins(person);
        person.Tap(Offer + "Button_Continue");
        person.Until("he has changed his club", () => PlayerMNG.Instance.EquipoID != club);
    }
}
