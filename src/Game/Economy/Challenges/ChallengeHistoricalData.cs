using System.Globalization;
using System.Text.Json;

namespace Game.Economy;

/// <summary>One record for each event that the player has ever entered.</summary>
public sealed class ChallengeHistoricalData
{
    /// <param name="EndChallengeDate">Of the edition that he entered last.</param>
    public sealed record ChallengeRecording(
        string IdEventChallenge, string DeltaID, int NumWin, int NumLoses, DateTime LastTimePlayed, DateTime EndChallengeDate);

    const int GuidBytes = 16;

    readonly OrderedDictionary<string, ChallengeRecording> m_ChallengeRecords = [];

    public ChallengeHistoricalData(Fields array = default)
    {
        foreach (var record in array.Items.Select(ExtractChallengeRecord)) m_ChallengeRecords[record.IdEventChallenge] = record;
    }

    public ChallengeRecording? Find(string idChallenge) => m_ChallengeRecords.GetValueOrDefault(idChallenge);
    public bool HasChallenge(string idChallenge) => m_ChallengeRecords.ContainsKey(idChallenge);
    public static bool IsSameDate(DateTime date1, DateTime date2) => date1.Date == date2.Date && date1.Hour == date2.Hour;

    public bool IsFreeEvent(ChallengeData challenge) => challenge.IsFirstPlayFree
        && (Find(challenge.IdChallenge) is not { } record || !IsSameDate(record.EndChallengeDate, challenge.EndChallengeDate));

    /// <summary>The history as it will be after an entry or an end. This one stays as it is, for the account may refuse.</summary>
    /// <param name="isUpdateCurrentChallenge">The inscription ends, and counts as won or lost.</param>
    public string GetSaveRecordingData(string id, DateTime endChallengeDate, bool isUpdateCurrentChallenge, bool isWin)
    {
        var history = new ChallengeHistoricalData();
        foreach (var (key, record) in m_ChallengeRecords) history.m_ChallengeRecords[key] = record;
        history.AddToHistoricalData(id, endChallengeDate, isUpdateCurrentChallenge, isWin);
        return $"[{string.Join(',', history.m_ChallengeRecords.Values.Select(Written))}]";
    }

    void AddToHistoricalData(string id, DateTime endChallengeDate, bool isUpdateCurrentChallenge, bool isWin)
    {
        var record = Find(id) ?? new(id, NewID(), NumWin: 0, NumLoses: 0, default, default);
        if (isUpdateCurrentChallenge && HasChallenge(id))
            record = isWin ? record with { NumWin = record.NumWin + 1 } : record with { NumLoses = record.NumLoses + 1 };
        m_ChallengeRecords[id] = record with { LastTimePlayed = Clock.Now.Date, EndChallengeDate = endChallengeDate };
    }

    static string Written(ChallengeRecording record) => string.Create(CultureInfo.InvariantCulture,
        $"{{\"IDChallenge\":\"{JsonEncodedText.Encode(record.IdEventChallenge)}\", \"DeltaID\":\"{record.DeltaID}\", "
        + $"\"NumWin\":\"{record.NumWin}\", \"NumLoses\":\"{record.NumLoses}\", "
        + $"\"LastTimePlayed\":\"{record.LastTimePlayed}\", \"DisableDate\":\"{record.EndChallengeDate}\"}}");

    static ChallengeRecording ExtractChallengeRecord(Fields node) => new(node["IDChallenge"].Text, node["DeltaID"].TextOrNone ?? NewID(),
        node["NumWin"].Whole, node["NumLoses"].Whole, DateOf(node["LastTimePlayed"]) ?? Clock.Now.Date,
        DateOf(node["DisableDate"]) ?? default);

    static DateTime? DateOf(Fields text) => DateTime.TryParse(text.Text, CultureInfo.InvariantCulture, out var date) ? date : null;
    static string NewID() => $"{new Guid([.. Enumerable.Range(0, GuidBytes).Select(_ => (byte)Dice.ForShow.Whole(0, 256))])}";
}
