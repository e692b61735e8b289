namespace Game.Testing;

/// <summary>
/// Now and then he plays the memory game for anybody who can like him more: the people of his club or of his national team, his
/// sponsors or his partner. His memory is good half of the time.
/// </summary>
sealed class PlaysMemory : Errand
{
    const int EveryMatchdays = 4;

    public override bool IsDue(Person person) =>
        person.Matchdays % EveryMatchdays == 2 && RelacionesMNG.Instance.CheckPlayRelacion() && PlayerMNG.Instance.getEnergyPieces() > 0;

    public override void Do(Person person)
    {
        person.Tap("Container_Resp/Button_Social");
        person.Pause(1);
        if (PlayerMNG.Instance.ConvocadoSeleccion && person.TryTap(person.Whims.Pick(["Tab_Local", "Tab_International"]))) person.Pause();
        var keys = person.Find("Button_PlayPairs").OfType<Button>().Where(key => key.Find("Button_On").Active).ToList();
        if (keys.Count > 0 && person.TryTap(person.Whims.Pick(keys))) Play(person, remembers: person.Whims.Fraction() < 0.5f);
    }

    static void Play(Person person, bool remembers)
    {
        var board = Menu_Production_LS.Instance.ScreenOf<Shuffle>();
        person.Until("the cards slide", () => board.banimation);
        person.Until("the cards lie still", () => !board.banimation);
        while (!board.GetLogic().bPausa)
        {
            var hidden = board.lCubosBorrar.FindAll(card => !card.selected && (!remembers || card.cardnumber == 0));
            person.Tap(person.Whims.Pick(hidden).Get<Button>());
            person.Pause();
        }
        person.Tap("Panel_Game_FindThePair/Button_Continue");
    }
}
