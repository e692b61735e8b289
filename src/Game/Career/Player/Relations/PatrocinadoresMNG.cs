namespace Game.Career.Player;

/// <summary>The companies that pay the player. They come in a fixed order, for fans, luxury and a good agent.</summary>
public sealed class PatrocinadoresMNG : Component, ISingle
{
    public const string PlayfabSponsorsAmount = "SponsorsAmount", PlayfabLastMatchSponsorsCheck = "LastMatchSponsorsCheck",
        PlayfabLastMatchTeamChangeCheck = "LastMatchTeamChangeCheck";
    const int Lost = -1, Unchanged = 0, Gained = 1;
    const int MatchesBetweenChecks = 10, LeastAgentLevel = 2, FirstImpression = 50;
    const float FansOfASponsor = 90, OutOfReach = 101, NeedOfASponsor = 11.5f;

    /// <summary>What old save files hold.</summary>
    public readonly record struct savedData(float nextPatron, int maxValor, int minValor, int lastPartido, int lastPartidoCambioEquipo);

    static readonly string[] kinds =
        ["K_EnergyDrinks", "K_Boots", "K_Sportswear", "K_CasualWear", "K_Food", "K_Electronics", "K_Jewelry", "K_Watches"];

    int held;

    public Signal OnSponsorUnlockCallback = new();

    /// <summary>-1 a sponsor has left, 1 one has come. Whoever tells the player sets it back to 0.</summary>
    public int LastCheckSponsorValue { get; set; }
    /// <summary>The career's match of the last look for a new sponsor, and of the last change of club.</summary>
    public int LastPartidoSponsorCheck { get; set; }
    public int LastPartidoCambioEquipoCheck { get; set; }
    public bool bPrimerPatrocinio { get; private set; }

    static int AgentLevel => InventoryManager.Instance.GetMaxOwnedAgentLevel(1);
    static int Matches => CompetitionManager.Instance.TemporadaActual.PartidosAcumulados;
    static RelacionesMNG Relations => RelacionesMNG.Instance;

    /// <summary>The luxury and the fans that his sponsors expect of the player.</summary>
    public float Expectation => (held - 1) * NeedOfASponsor;

    public int getTotalDesbloqueados() => held;
    public float GetNextPatrocinio() => held + 1;
    /// <summary>Coins for a match.</summary>
    public int getTotalBonus() => PayOf(held);
    public static int PayOf(int sponsors) => (int)MathF.Round(ZVValues.SALARY_BALANCE_MULTIPLIER * ShopMNG.Instance.CoinsScale * sponsors);
    /// <summary>With fewer fans than this the newest sponsor leaves.</summary>
    public float GetValorMinPatrocinio() => FansFor(held);
    /// <summary>With more fans than this the next sponsor can come.</summary>
    public float GetValorMaxPatrocinio() => FansFor(held + 1);

    /// <summary>By number from 1: the key of the kind's name, and "1" for a sponsor that the player has, else "0".</summary>
    public Dictionary<int, string[]> getdPatrocinadores() =>
        kinds.Index().ToDictionary(kind => kind.Index + 1, kind => new[] { kind.Item, kind.Index < held ? "1" : "0" });

    static float FansFor(int sponsors) => AgentLevel < LeastAgentLevel ? OutOfReach : FansOfASponsor / AgentLevel * sponsors;

    public void LoadData(Dictionary<string, string> records)
    {
        held = records.Whole(PlayfabSponsorsAmount, 0);
        LastPartidoSponsorCheck = records.Whole(PlayfabLastMatchSponsorsCheck, 0);
        LastPartidoCambioEquipoCheck = records.Whole(PlayfabLastMatchTeamChangeCheck, 0);
        Debugger.Log("PLAYFAB", "Sponsors cargados correctamente.");
    }

    public int CheckSponsors()
    {
        LastCheckSponsorValue = Check();
        Store(PlayfabLastMatchSponsorsCheck, LastPartidoSponsorCheck);
        return LastCheckSponsorValue;
    }

    int Check()
    {
        if (Matches - LastPartidoCambioEquipoCheck < MatchesBetweenChecks) return Unchanged;
        var fans = Relations.getFansValue;
        if (held > 0 && fans < GetValorMinPatrocinio()) return Lose();
        if (Matches - LastPartidoSponsorCheck < MatchesBetweenChecks) return Unchanged;
        LastPartidoSponsorCheck = Matches;
        return Missing is null ? Gain() : Unchanged;
    }

    /// <summary>What keeps the next sponsor away: the key of a sentence, and its number. Null when he comes at the next look.</summary>
    (string Text, int Number)? Missing
    {
        get
        {
            var fans = Relations.getFansValue;
            if (held == kinds.Length) return ("K_Sponsors_All", 0);
            if (AgentLevel < held + LeastAgentLevel) return ("K_Sponsors_WantAgent", held + LeastAgentLevel);
            if (fans < Expectation || fans <= GetValorMaxPatrocinio()) return MissingFans;
            if (LujoMNG.Instance.getSumaLujoComprados() < Expectation) return ("K_Sponsors_WantLuxury", (int)MathF.Ceiling(Expectation));
            return null;
        }
    }

    /// <summary>As their bar counts them, without luxury. When they cannot like him more, only a better agent helps.</summary>
    (string Text, int Number) MissingFans
    {
        get
        {
            var luxury = Relations.getFansClub - Relations.getFansClubWithoutBonus;
            var wanted = (int)(MathF.Max(MathF.Ceiling(Expectation), MathF.Floor(GetValorMaxPatrocinio()) + 1) - luxury);
            return wanted <= ZVValues.MAX_BASE_RELATION
                ? ("K_Sponsors_WantFans", wanted)
                : ("K_Sponsors_WantAgent", (int)(FansOfASponsor * (held + 1) / (ZVValues.MAX_BASE_RELATION + luxury)) + 1);
        }
    }

    /// <summary>In one sentence, what the next sponsor waits for.</summary>
    public string TellOfNext()
    {
        var (text, number) = Missing ?? ("K_Sponsors_Watch", 0);
        return Texts.Get(text).Replace("$num", $"{number}").Replace("$now", $"{LujoMNG.Instance.getSumaLujoComprados()}");
    }

    int Lose()
    {
        held--;
        CareerAccount.OrNone?.RemoveSponsor();
        if (held > 0) return Lost;
        Relations.IncrementarRelacion(RelacionesMNG.SPONSORS, -100, upload: true);
        bPrimerPatrocinio = false;
        return Lost;
    }

    int Gain()
    {
        held++;
        CareerAccount.OrNone?.AddSponsor();
        if (Relations.getPatrocinadores <= 1)
        {
            Relations.IncrementarRelacion(RelacionesMNG.SPONSORS, FirstImpression, upload: true);
            bPrimerPatrocinio = true;
        }
        OnSponsorUnlockCallback.Raise();
        return Gained;
    }

    public void ResetLastJornadaCambioEquipoSponsorCheck() =>
        Store(PlayfabLastMatchTeamChangeCheck, LastPartidoCambioEquipoCheck = Matches);

    static void Store(string name, int match)
    {
        PlayerMNG.Instance.NoteChange();
        CareerAccount.OrNone?.UpdateSponsorsExtraData(name, match);
    }
}
