using static Game.Economy.ChallengeHistoricalData;

namespace Game.Economy;

/// <summary>One event, as the account service describes it: so many wins before so many defeats, for a price and a prize.</summary>
public sealed class ChallengeData
{
    public enum ChallengeType { OWN_TEAM, OTHER_TEAM, CHOOSE_TEAM, ONE_VS_ONE }
    public enum HolidayEType { NONE, HALLOWEEN, CHRISTMAS, EASTER }
    public enum RewardType { AGENT, ENERGY, BOOTS, LUXURY, TRAINER, TACTIC, TATTOO, GEMS }

    public const int MinStageSecureReward = 0;
    const float EasedShareOfStages = 0.75f, LeastDifficulty = 0.5f;
    const string FallbackLanguage = "English";

    readonly Fields names, descriptions;

    /// <exception cref="FormatException">It cannot be played as it is written.</exception>
    public ChallengeData(Fields node)
    {
        (IdChallenge, names, descriptions) = (node["IDChallenge"].Text, node["Name"], node["Description"]);
        Type = ParseChallengeType(node["ChallengeType"].Whole);
        HolidayType = ParseMember<HolidayEType>(node["HolidayType"].Text);
        Teams = [.. ParseArrayInts(node["Teams"]).Distinct()];
        (TotalStages, EntryPrice, MaxNumLose) = (node["TotalStages"].Whole, node["EntryPrice"].Whole, node["MaxNumLose"].Whole);
        if (TotalStages < 1) throw new FormatException("it has no stages");
        (FinalRewardType, FinalReward) = (ParseMember<RewardType>(node["FinalRewardType"].Text), node["FinalReward"].Text);
        FinalRewardAlt = [.. node["FinalRewardAlt"].Items.Select(name => name.Text).Distinct()];
        FinalRewardJsonList = [.. node["FinalRewardJsonList"].Items.Select(list => new FinalRewardData(list)).Distinct()];
        (MinCoinRewards, TotalCoinsReward) = (node["MinCoinRewards"].Whole, node["CoinsReward"].Whole);
        CoinsByStage = [.. ParseArrayInts(node["CoinsByStage"])];
        DifficultyForEachStage = [.. node["DifficultyForEachStage"].Items.Select(value => value.Number)];
        (IconPath, Picture, Ground) = (node["Icon"].Text, node["Picture"].Text, node["Ground"].Text);
        PlayerTeamChallenge = node["PlayerTeam"].Whole;
        TeamToChoose = [.. ParseArrayInts(node["TeamsToChoose"]).Distinct()];
        BeginChallengeDate = ChallengeMNG.ParseDateTimeFromString(node["EnableDate"].Text, isSpanishDate: true);
        EndChallengeDate = ChallengeMNG.ParseDateTimeFromString(node["DisableDate"].Text, isSpanishDate: true);
        (IsNeverEnd, IsEnableChallenge) = (node["IsNeverEnd"].Flag, node["IsEnabled"].Flag);
        (IsFirstPlayFree, IsPaidWithSoftCoins) = (node["IsFirstPlayFree"].Flag, node["IsPaidWithSoftCoins"].Flag);
        WebPictures.Start(IconPath);
    }

    public string IdChallenge { get; }
    public string Name => InLanguage(names);
    public string Description => InLanguage(descriptions);
    public string? Header { get; set; }
    public ChallengeType Type { get; }
    public HolidayEType HolidayType { get; }
    /// <summary>The opponents.</summary>
    public int[] Teams { get; }
    public int TotalStages { get; }
    /// <summary>In gems, unless <see cref="IsPaidWithSoftCoins"/>.</summary>
    public int EntryPrice { get; }
    public int MaxNumLose { get; }
    public RewardType FinalRewardType { get; }
    public string FinalReward { get; }
    /// <summary>The first of them that he does not own takes the place of <see cref="FinalReward"/>.</summary>
    public string[] FinalRewardAlt { get; }
    /// <summary>Packs in the place of the single reward: one for each time that he has won the event before.</summary>
    public FinalRewardData[] FinalRewardJsonList { get; }
    public int MinCoinRewards { get; }
    public int TotalCoinsReward { get; }
    /// <summary>By the number of wins.</summary>
    public int[] CoinsByStage { get; }
    public float[] DifficultyForEachStage { get; }
    /// <summary>The address of a picture, which is shown in the place of the game's own once it has come.</summary>
    public string IconPath { get; }
    public Texture? ImageDownloaded => WebPictures.At(IconPath);
    /// <summary>The names of two of the game's pictures: a thing, and what lies behind it.</summary>
    public string Picture { get; }
    public string Ground { get; }
    public int PlayerTeamChallenge { get; }
    public int[] TeamToChoose { get; }
    /// <summary>On the service's clock.</summary>
    public DateTime BeginChallengeDate { get; }
    /// <summary>It also tells one edition from the next.</summary>
    public DateTime EndChallengeDate { get; }
    public bool IsNeverEnd { get; }
    public bool IsEnableChallenge { get; }
    public bool IsFirstPlayFree { get; }
    /// <summary>The entry costs coins. Such an event pays only its final reward, and no coins.</summary>
    public bool IsPaidWithSoftCoins { get; }

    public bool IsTeamChoice => Type is ChallengeType.CHOOSE_TEAM or ChallengeType.ONE_VS_ONE;
    /// <summary>The side that he is given, or the first that he is offered. 0 when he brings his own.</summary>
    public int AssignedTeam => Type switch
    {
        ChallengeType.OWN_TEAM => 0,
        ChallengeType.OTHER_TEAM when PlayerTeamChallenge != 0 => PlayerTeamChallenge,
        _ => TeamToChoose.FirstOrDefault(),
    };

    static ChallengeInfoState State => ChallengeMNG.Instance.ChallengeInfoState;

    /// <summary>A routine that hands over the event's own picture once it has been downloaded.</summary>
    public IEnumerator<Wait> GrabDownloadImage(Action<Texture> show) => WebPictures.Show(IconPath, show);

    /// <summary>The event names a picture to download, whether or not it has come.</summary>
    public bool IsDownloadedImage() => IconPath != "";
    public bool IsAHollidayEvent() => HolidayType != HolidayEType.NONE;
    public bool IsAWorldMatch() => DataManager.Instance.Equipos.GetValueOrDefault(AssignedTeam) is Nacion;
    public bool AreALotOfRewards() => FinalRewardJsonList.Length > 0;
    public int CountFinalRewardsJson() => GetCurrentFinalRewardJson().CountRewards();
    public string GetCurrentJSONRewardCode() => GetCurrentFinalRewardJson().GetCurrentRewardCode();

    public FinalRewardData GetCurrentFinalRewardJson() =>
        FinalRewardJsonList[Math.Min(State.ChallengeHistorical.Find(IdChallenge)?.NumWin ?? 0, FinalRewardJsonList.Length - 1)];

    public string GetNameIconEvent() => Type switch
    {
        ChallengeType.OWN_TEAM => "Icon_Event_You",
        ChallengeType.ONE_VS_ONE => "Icon_Event_OneVsOne",
        _ => "Icon_Event_Other",
    };

    public string GetTypeInString() => GetTypeInString(FinalRewardType);

    /// <summary>The kind of gift that the account knows it as.</summary>
    public static string GetTypeInString(RewardType rewardType) => rewardType switch
    {
        RewardType.ENERGY => "Energy24",
        RewardType.LUXURY => "Luxury",
        RewardType.TATTOO => "Appearance",
        RewardType.GEMS => "Gems",
        _ => "Item",
    };

    /// <summary>Defeats make all but the last stages easier.</summary>
    public float GetCurrentDifficulty()
    {
        var player = State.CurrentChallengePlayerData!;
        var ofStage = DifficultyForEachStage[player.NumVictoriesPlayer];
        return player.NumVictoriesPlayer >= (int)(TotalStages * EasedShareOfStages)
            ? ofStage
            : Math.Max(LeastDifficulty, ofStage - player.DifficultyBalance);
    }

    /// <summary>The time that is left. After the end it says "last call": a player who has entered may still finish.</summary>
    public static string DateToStringCountdown(DateTime date) =>
        date > State.Now ? (date - State.Now).ToStringFormat(60, 24).Trim() : Texts.Get("K_Challenge_LastCall");

    public string EndChallengeDateToStringCountdown() => DateToStringCountdown(EndChallengeDate);
    public string BeginChallengeDateToStringCountdown() => DateToStringCountdown(BeginChallengeDate);

    /// <summary>Whether the player's record is of an earlier edition of this event. It compares end dates, not the clock.</summary>
    public static bool IsTimeUp(ChallengeData data, ChallengeHistoricalData? recordsData) =>
        !data.IsNeverEnd && recordsData?.Find(data.IdChallenge) is { } record
        && !IsSameDate(record.EndChallengeDate, data.EndChallengeDate);

    public static bool IsInTime(ChallengeData data) => IsInTimeCheckPlayerRecords(data, null);
    public static bool IsInTimeCheckPlayerRecords(ChallengeData data, ChallengeHistoricalData? records) => !IsTimeUp(data, records);
    public static bool IsEnableEvent(ChallengeData data) => data.IsEnableChallenge;

    public static bool IsEnableEventNotCheckPlayerData(ChallengeData data, ChallengePlayerData player) =>
        data.IdChallenge == player.IdEventChallenge || IsEnableEvent(data);

    public static bool IsPlayerWin(ChallengeData data, ChallengePlayerData player, ChallengeHistoricalData? records) =>
        player.NumVictoriesPlayer >= data.TotalStages && !IsPlayerLose(data, player, records);

    public static bool IsPlayerLose(ChallengeData data, ChallengePlayerData player, ChallengeHistoricalData? records) =>
        IsTimeUp(data, records) || player.NumLosesPlayer >= data.MaxNumLose;

    public static bool IsFinishedCurrentEvent() =>
        State is { CurrentChallenge: { } data, CurrentChallengePlayerData: { } player, ChallengeHistorical: var records }
        && (IsPlayerLose(data, player, records) || IsPlayerWin(data, player, records));

    /// <summary>By name or number. No text is the first member.</summary>
    internal static T ParseMember<T>(string text) where T : struct, Enum =>
        text == "" ? default
        : Enum.TryParse<T>(text, out var member) && Enum.IsDefined(member) ? member
        : throw new FormatException($"\"{text}\" is no {typeof(T).Name}");

    static ChallengeType ParseChallengeType(int number)
    {
        if (Enum.IsDefined((ChallengeType)number)) return (ChallengeType)number;
        Debugger.LogWarning("JSON", "Challenge Type in account service is not between 0 and 3. Returned OWN_TEAM by default.");
        return ChallengeType.OWN_TEAM;
    }

    static IEnumerable<int> ParseArrayInts(Fields array) => array.Items.Select(item => item.Whole);
    static string InLanguage(Fields texts) => texts.IsObject ? texts[Texts.Language].TextOrNone ?? texts[FallbackLanguage].Text : "";
}
