namespace Game.Testing;

/// <summary>Now and then he plays the memory game for the fans. His memory is good half of the time.</summary>
sealed class PlaysMemory : Errand
{
    const int EveryMatchdays = 6;

    static RelacionesMNG Relations => RelacionesMNG.Instance;

    public override bool IsDue(Person person) => person.Matchdays % EveryMatchdays == 2 && Relations.CheckPlayRelacion()
        && PlayerMNG.Instance.getEnergyPieces() > 0 && Relations.getValue(RelacionesMNG.FANS) < 100;

    public override void Do(Person person)
    {
        person.Tap("Container_Resp/Button_Social");
        person.Pause(1);
        if (!person.TryTap("Container_Social_Fans/Button_PlayPairs")) return;
        var board = Menu_Production_LS.Instance.ScreenOf<Shuffle>();
        person.Until("the cards slide", () => board.banimation);
        person.Until("the cards lie still", () => !board.banimation);
        var remembers = person.Whims.Fraction() < 0.5f;
        while (!board.GetLogic().bPausa)
        {
            var hidden = board.lCubosBorrar.FindAll(card => !card.selected && (!remembers || card.cardnumber == 0));
            person.Tap(person.Whims.Pick(hidden).Get<Button>());
            person.Pause();
        }
        person.Tap("Panel_Game_FindThePair/Button_Continue");
    }
}
