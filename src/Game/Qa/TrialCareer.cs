namespace Game.Qa;

/// <summary>
/// A career for trying matches: any club, any fixture of its season, and a footballer as good and as well liked as one wishes.
/// </summary>
public sealed class TrialCareer
{
    const int ProfileSlot = ZVGameManager.TrialProfileSlot;
    const int ShirtNumber = 10, Age = 19;
    /// <summary>Rivals bring tactic cards only from this level of the player on.</summary>
    const int Level = 3;

    public TrialCareer(int club, string name = "Newcomer")
    {
        ZVGameManager.Instance.SelectedProfile = ProfileSlot;
        World.LoadAllCSVData();
        Club = (Equipo)World.Equipos[club];
        Player.InitializeVars(ProfileSlot, name, club, Club.NacionID, convocadoSeleccion: false, ShirtNumber, Age);
        Player.SetPlayerAgentStyle(AgentModelConfig.Instance.AgentAspects[0], updatePlayfab: false);
        while (Player.Level < Level) Player.UpdateExperience(Player.MaxExp, "trial", test: true);
        Competitions.CreateTemporada();
        TutorialManager.Instance.CurrentStep = TutorialSteps.Finished;
        ProgressionMNG.Instance.Contract.SetInitContract();
        // He plays with the skills that he is given, whatever his mood.
        MoralMNG.Instance.MinMoralSkillsMul = MoralMNG.Instance.MaxMoralSkills = 1;
        // These two are kept for the device, not the career. Each match writes them back, so they are read first.
        DifficultyMNG.Instance.LoadFrustation();
        SequenceDB.Instance.LoadPlayedSequences();
    }

    public Equipo Club { get; }
    public Liga League => Season.CompeticionesTemporada.Values.OfType<Liga>().First(league => league.JugadorParticipa());

    /// <summary>The club's league matches that are still to come, the next one first.</summary>
    public List<Encuentro> Fixtures => League.Calendario!.GetEncuentrosEquipo(Club.ID).FindAll(fixture => !fixture.EncuentroJugado);

    static DataManager World => DataManager.Instance;
    static PlayerMNG Player => PlayerMNG.Instance;
    static CompetitionManager Competitions => CompetitionManager.Instance;
    static Temporada Season => Competitions.TemporadaActual;

    /// <summary>The season plays on by itself until this fixture is the player's next.</summary>
    public void GoTo(Encuentro fixture)
    {
        while (Season.GetSiguienteEncuentroJugador() != fixture && !fixture.EncuentroJugado)
            Competitions.SimularSiguienteJornadaWithoutSave();
    }

    /// <summary>
    /// The season plays on by itself until the player's next match is a cup tie that needs a winner, in a later season if need be.
    /// </summary>
    public void GoToCupTie()
    {
        const int mostMatchdays = 300;
        for (var played = 0; !IsDecidingCupMatch(Season.GetSiguienteCompeticionJugador()); played++)
        {
            if (played == mostMatchdays) throw new ContentException($"{Club.Nombre} never plays in a cup");
            Competitions.SimularSiguienteJornadaWithoutSave();
            if (Season.TemporadaJugadorFinalizada) Competitions.StartNextSeason();
        }
    }

    static bool IsDecidingCupMatch(CompeticionBase? next) => next is FaseEliminatoria round && round.JornadaActual == round.JornadasTotales;

    /// <summary>When no league match is left, what remains of the season plays itself and the next one begins.</summary>
    public void KeepGoing()
    {
        if (Fixtures.Count > 0) return;
        while (!Season.TemporadaJugadorFinalizada) Competitions.SimularSiguienteJornadaWithoutSave();
        Competitions.StartNextSeason();
    }

    /// <param name="skill">Each of his five, 0 to 100.</param>
    public static void SetPlayer(PlayerMatchState status, int skill, int elo)
    {
        var skills = SkillsMNG.Instance;
        skills.Power = skills.Technique = skills.FreeKicks = skills.Speed = skills.Fight = skill;
        // Only a star can be left out of the squad.
        var isStar = elo >= RelationsINFO.EloOfAStar || status == PlayerMatchState.NotCalled;
        Player.Elo = isStar ? Math.Max(elo, RelationsINFO.EloOfAStar) : elo;
        // A newcomer gets one step more than his coach's opinion earns him.
        float[] coachByStatus = isStar ? [10, 30, 50, 100] : [0, 10, 30, 100];
        SetRelationship(RelacionesMNG.COACH, coachByStatus[(int)status]);
        Player.GetForzarSustituto = status == PlayerMatchState.SubstituteEarly;
    }

    public static void SetRelationship(string key, float value) =>
        RelacionesMNG.Instance.IncrementarRelacion(key, value - RelacionesMNG.Instance.getValue(key), upload: false);

    public static void Equip(string cardID, int level)
    {
        var card = CardsManager.Instance.GetCardByID(cardID) ?? throw new ContentException($"there is no card '{cardID}'");
        InventoryManager.Instance.ObtainCard(card, 1);
        card.SetProgress(level, 0);
        InventoryManager.Instance.EquipCard(cardID, notify: true, save: false, syncWithPlayfab: false, onSuccess: null);
    }
}
