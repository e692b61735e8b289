namespace Game.Minigames;

/// <summary>The memory game's board: it deals sixteen cards face up, turns them down and slides them to new places.</summary>
public sealed class Shuffle : Component
{
    /// <param name="texture">Its back.</param>
    /// <param name="color">Its face.</param>
    public sealed record Card(int number, string texture, string color);

    /// <summary>Cards along each side of the board.</summary>
    public const int Side = 4;
    const float PreviewSeconds = 4, SecondsUntilSlide = 2, SlideSeconds = 1.5f;
    /// <summary>The first cards keep their own backs. All others borrow one, so that a back does not give a pair away.</summary>
    const int OwnBacks = 4, FirstLender = 3, Lenders = 5;

    [Child("Panel_Game_FindThePair/Clone")] readonly SceneObject Clone = null!;

    readonly List<string> color = [.. PairPictures.Instance.Backs];
    readonly List<Card> cardslist = [];
    Logic oLogic = null!;
    bool bMoveSound = true;

    /// <summary>The slots of the board.</summary>
    public IReadOnlyList<Vector2> lCubos { get; } =
        [.. Enumerable.Range(0, Side * Side).Select(slot => new Vector2(slot % Side, slot / Side))];
    /// <summary>The dealt cards, in the order of the slots that they belong on.</summary>
    public List<MemoryCard> lCubosBorrar { get; } = [];
    /// <summary>The pictures of the next game.</summary>
    public string[] CambioLista { get; set; } = [];
    /// <summary>The relationship that is played for. The better it is, the faster the cards slide.</summary>
    public float Dificultad { get; set; }
    public float iMultiplicador { get; private set; }
    /// <summary>The cards slide, and no tap counts.</summary>
    public bool banimation { get; private set; }

    public void SetLogic(Logic judge) => oLogic = judge;
    public Logic GetLogic() => oLogic;

    public void ResetGame()
    {
        StopRoutines();
        SoundMNG.Instance.ChangeMusic(SoundMNG.BackGroundMusic.Parejas);
        CrearListaCartas();
        (oLogic.bPausa, oLogic.bGanar, oLogic.bPerder, oLogic.nroftries) = (false, false, false, 0);
        (bMoveSound, banimation) = (true, false);
        lCubosBorrar.Clear();
        Clone.Clear();
        ShuffleCards();
        Run(EsperaInicio());
    }

    public void Multiplicador() => iMultiplicador = Dificultad switch
    {
        <= 0 => 3,
        <= 20 => 4,
        <= 30 => 5,
        <= 60 => 6,
        <= 70 => 7,
        <= 80 => 9,
        <= 90 => 10,
        _ => 12,
    };

    void CrearListaCartas()
    {
        Multiplicador();
        Shuffless(color);
        cardslist.Clear();
        foreach (var (number, face) in CambioLista.Index()) cardslist.AddRange(Enumerable.Repeat(new Card(number, color[number], face), 2));
    }

    void ShuffleCards()
    {
        Shuffless(cardslist);
        SpawnCards();
    }

    void SpawnCards()
    {
        foreach (var (slot, listed) in cardslist.Index())
        {
            var iColorNew = slot < OwnBacks ? slot : FirstLender + Dice.Whole(0, Lenders);
            var card = Clone.Add<MemoryCard>("PairCard");
            card.Place = lCubos[slot];
            card.SetMemorycard(listed.color, cardslist[iColorNew].texture, listed.number);
            card.SetLogic(oLogic);
            card.ShowFirst();
            Get<ClickController>().Watch(card);
            lCubosBorrar.Add(card);
        }
    }

    IEnumerator<Wait> EsperaInicio()
    {
        yield return Wait.GameSeconds(PreviewSeconds);
        Hideall();
        banimation = true;
    }

    void Hideall()
    {
        Shuffless(lCubosBorrar);
        foreach (var card in lCubosBorrar) card.Hide();
    }

    protected override void Step()
    {
        if (banimation) Run(animacion());
    }

    /// <summary>
    /// Moves the cards one step of their slide, after a delay. Steps that are still pending when taps count again finish the slide.
    /// </summary>
    IEnumerator<Wait> animacion()
    {
        yield return Wait.GameSeconds(SecondsUntilSlide);
        if (bMoveSound) SoundMNG.Instance.SoundSfxParejasMove();
        bMoveSound = false;
        foreach (var (slot, card) in lCubosBorrar.Index())
            card.Place = Vector2.Lerp(card.Place, lCubos[slot], Clock.FullStep * iMultiplicador);
        yield return Wait.GameSeconds(SlideSeconds);
        if (!banimation) yield break;
        banimation = false;
        // Whoever has clicked on meanwhile has picked none of them.
        foreach (var card in lCubosBorrar) card.Get<Button>().Renew();
    }

    public static void Shuffless<T>(IList<T> list)
    {
        for (var left = list.Count; left > 1; left--)
        {
            var drawn = Dice.Whole(0, left);
            (list[drawn], list[left - 1]) = (list[left - 1], list[drawn]);
        }
    }
}
