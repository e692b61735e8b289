/*
 * Supplies the rule by which each kind of achievement is judged. NewAchievement calls OfKind for
 * an instance and then fills in its id, steps and rewards. Later CheckCompletion asks IsReached,
 * which by default compares CurrentValue with CurrentObjective. Counting kinds therefore override
 * CurrentValue, and kinds that are done or not done override IsReached. The values are read from
 * the game's managers at each call, so the answer depends on the moment of asking.
 */
namespace Game.Career.Messages;

/// <summary>What each kind counts, or waits for.</summary>
partial class Achievement
{
    static DataManager World => DataManager.Instance;
    /// <summary>
    /// The season that wins and awards are looked up under, so those of earlier seasons do not
    /// count.
    /// </summary>
    static int Year => CompetitionManager.Instance.TemporadaActual.AñoActual;

    /// <summary>
    /// A kind with a parameter matches only if its extra text parses. CompetitionWin with "Liga"
    /// gives a win of that type, while an unknown word falls through to null, which NewAchievement
    /// logs and refuses.
    /// </summary>
    static Achievement? OfKind(AchievementTypes kind, string extra) => kind switch
    {
        AchievementTypes.Goals => new Achievement_Goals(),
        AchievementTypes.Assists => new Achievement_Assists(),
        AchievementTypes.DrinkPurchase => new Achievement_Drink_Purchase(),
        AchievementTypes.Hattrick => new Achievement_Hattrick(),
        AchievementTypes.Starman => new Achievement_Starman(),
        AchievementTypes.CompetitionWin when Enum.TryParse<TipoCompeticion>(extra, out var cup) => new Achievement_Competition_Win(cup),
        AchievementTypes.LuxuryPurchase when Enum.TryParse<LuxuryType>(extra, out var luxury) => new Achievement_Luxury_Purchase(luxury),
        AchievementTypes.TrainingStars => new Achievement_Training_Stars(),
        AchievementTypes.SocialMaxed => new Achievement_Social_Maxed(),
        AchievementTypes.SelectionSummon => new Achievement_Selection_Summon(),
        AchievementTypes.Invictus => new Achievement_Invictus(),
        AchievementTypes.Triplete => new Achievement_Triplete(),
        AchievementTypes.TeamAscension => new Achievement_Team_Ascension(),
        AchievementTypes.POTY when Enum.TryParse<PlayerAward>(extra, out var award) => new Achievement_POTY(award),
        AchievementTypes.Girlfriend => new Achievement_Girlfriend(),
        AchievementTypes.TransferValue => new Achievement_Transfer_Value(),
        AchievementTypes.PlayerRetire => new Achievement_Player_Retire(),
        AchievementTypes.SponsorCount => new Achievement_Sponsor_Count(),
        AchievementTypes.AgentPurchase => new Achievement_Agent_Purchase(),
        AchievementTypes.TrainerPurchase => new Achievement_Trainer_Purchase(),
        _ => null,
    };

    sealed class Achievement_Goals : Achievement
    {
        public override int CurrentValue => World.CareerGoals;
    }

    sealed class Achievement_Assists : Achievement
    {
        public override int CurrentValue => World.ClubCareerStats.Assists;
    }

    sealed class Achievement_Drink_Purchase : Achievement
    {
        /// <summary>
        /// The count lives in the settings, and is 0 while nothing is stored under the key.
        /// </summary>
        public override int CurrentValue => Settings.Get(PlayerPrefKeys.TOTAL_REFILL_BOUGHT, 0);
    }

    sealed class Achievement_Hattrick : Achievement
    {
        public override int CurrentValue => World.ClubCareerStats.Hattricks;
        /// <summary>
        /// GetName adds "1" to the title key when the objective is 1, so that text must exist too.
        /// An objective of 3 uses the plain key and puts 3 in place of $value.
        /// </summary>
        protected override bool HasSingular => true;
    }

    sealed class Achievement_Starman : Achievement
    {
        public override int CurrentValue => World.ClubCareerStats.Starman;
        protected override bool HasSingular => true;
    }

    sealed class Achievement_Competition_Win(TipoCompeticion m_competitionType) : Achievement
    {
        /// <summary>
        /// CurrentValue stays 0 here and Steps does not decide the result, only the display: a step
        /// of 0 makes Unique true and hides the count, while a step of 1 would show "0 / 1".
        /// </summary>
        protected override bool IsReached => World.HasWonCompetition(Year, m_competitionType);
    }

    sealed class Achievement_Luxury_Purchase(LuxuryType m_luxuryType) : Achievement
    {
        public override int CurrentValue => LujoMNG.Instance.GetOwnedLuxuryByType(m_luxuryType).Count;
        /// <summary>
        /// The objective is the number of items of this type in the shop, not an entry of Steps.
        /// Owning 3 of 5 shows "3 / 5", and the step is reached at 5.
        /// </summary>
        public override int CurrentObjective => ShopMNG.Instance.GetLuxuryByType(m_luxuryType).Count;
    }

    /// <summary>The game has no training stars, so its value stays 0.</summary>
    sealed class Achievement_Training_Stars : Achievement;

    sealed class Achievement_Social_Maxed : Achievement
    {
        /// <summary>
        /// ExtraParam names the relation. It is set after OfKind returns, so it can be read here
        /// but not in a constructor. The cast drops any fraction: 99.6 would not meet an objective
        /// of 100.
        /// </summary>
        public override int CurrentValue => (int)RelacionesMNG.Instance.getRelacionByName(ExtraParam);
    }

    sealed class Achievement_Selection_Summon : Achievement
    {
        protected override bool IsReached => PlayerMNG.Instance.ConvocadoSeleccion;
    }

    sealed class Achievement_Invictus : Achievement
    {
        /// <summary>
        /// This also holds before the first match, with 0 defeats, so it stands for an unbeaten
        /// season only if it is checked at the season's end.
        /// </summary>
        protected override bool IsReached => World.CurrentSeasonStats.MatchesLost == 0;
    }

    sealed class Achievement_Triplete : Achievement
    {
        static readonly TipoCompeticion[] treble =
            [TipoCompeticion.Liga, TipoCompeticion.FaseEliminatoriaInternacionalClubs, TipoCompeticion.FaseEliminatoriaNacional];

        /// <summary>
        /// All three must be won in the same season; the search stops at the first that was not.
        /// </summary>
        protected override bool IsReached => treble.All(kind => World.HasWonCompetition(Year, kind));
    }

    sealed class Achievement_POTY(PlayerAward m_poty) : Achievement
    {
        /// <summary>
        /// A year without awards has no entry, and the empty list then gives false.
        /// </summary>
        protected override bool IsReached => World.PlayerAwards.GetValueOrDefault(Year, []).Contains(m_poty);
    }

    sealed class Achievement_Girlfriend : Achievement
    {
        protected override bool IsReached => RelacionesMNG.Instance.HasGirlfriend();
    }

    sealed class Achievement_Transfer_Value : Achievement
    {
        /// <summary>
        /// This value is worked out anew at each check. A step already marked Completed stays so in
        /// the progress record, even if the value falls later.
        /// </summary>
        public override int CurrentValue => ProgressionMNG.Instance.CalculatePlayerValue();
    }

    sealed class Achievement_Sponsor_Count : Achievement
    {
        public override int CurrentValue => PatrocinadoresMNG.Instance.getTotalDesbloqueados();
        protected override bool HasSingular => true;
    }

    sealed class Achievement_Player_Retire : Achievement
    {
        protected override bool IsReached => false;
    }

    /// <summary>A kind that is only checked when its event has just happened, so being checked means being reached.</summary>
    abstract class ReachedWhenChecked : Achievement
    {
        /// <summary>
        /// CheckCompletion is true for these kinds unless the step is already Completed or
        /// Finished, so a sweep over all achievements must leave them out, or they complete without
        /// their event.
        /// </summary>
        protected override bool IsReached => true;
    }

    sealed class Achievement_Team_Ascension : ReachedWhenChecked;
    sealed class Achievement_Agent_Purchase : ReachedWhenChecked;
    sealed class Achievement_Trainer_Purchase : ReachedWhenChecked;
}
