/*
 * Tracks how a player does in one challenge, and works out from it the coins he has earned and
 * whom he meets next. The state is read from a saved node, CountMatch changes it after a match,
 * and ProgressText writes it back under the keys that the constructor reads. FindNextOpponent goes
 * by the result and the teams that CountMatch left, so a match must be counted before the next
 * opponent is asked for. It can also empty TeamsPlayed, so calling it may change the state that is
 * saved.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Economy;

/// <summary>The player's inscription in one event: his side, how his matches went, and the coins that they are worth.</summary>
public sealed class ChallengePlayerData(ChallengeData challenge, Fields node)
{
    /// <summary>
    /// The member names are themselves the text saved under "LastResult", so renaming one breaks
    /// the reading of saved inscriptions.
    /// </summary>
    public enum ChallengeMatchResultNullable { NULL, WIN, LOSE }

    /// <summary>
    /// Added, not taken away, after a lost match: three defeats from 0 bring DifficultyBalance to
    /// about 0.6.
    /// </summary>
    public const float DifficultyDecrement = 0.2f;

    public string IdEventChallenge { get; } = node["ID"].Text;
    /// <summary>
    /// Neither read from the node nor written by ProgressText, so it is empty until a caller sets
    /// it.
    /// </summary>
    public string IdDeltaEvent { get; set; } = "";
    public int IdTeamPlayer { get; } = node["Team"].Whole;
    public int NumVictoriesPlayer { get; private set; } = node["NumVictory"].Whole;
    public int NumLosesPlayer { get; private set; } = node["NumLose"].Whole;
    /// <summary>The opponents that he has met. It is emptied when he has met them all.</summary>
    public List<int> TeamsPlayed { get; } = [.. node["TeamsPlayed"].Items.Select(team => team.Whole).Distinct()];
    public ChallengeMatchResultNullable LastResult { get; private set; } = node["LastResult"].Member<ChallengeMatchResultNullable>();
    public int LastTeamOpponent { get; private set; } = node["LastTeamOpponent"].Whole;
    public bool IsPlayingFree { get; } = node["IsPlayingFree"].Flag;
    public float DifficultyBalance { get; private set; } = node["DifficultyBalance"].Number;
    public int NumMatchesPlayed => NumVictoriesPlayer + NumLosesPlayer;

    public bool IsInAWorldMatch() => DataManager.Instance.Equipos.GetValueOrDefault(IdTeamPlayer) is Nacion;
    /// <summary>
    /// The cast keeps 1 win of 4 at 0.25, where whole numbers would give 0.
    /// </summary>
    public float GetCurrentProgresss() => Math.Min(1, (float)NumVictoriesPlayer / challenge.TotalStages);
    public int GetCurrentReward() => GetRewardByStage(NumVictoriesPlayer);
    /// <summary>What the next win adds.</summary>
    public int GetNextReward() => GetRewardByStage(NumVictoriesPlayer + 1) - GetCurrentReward();

    /// <summary>Without a prize written for each stage, every win is worth twice the one before.</summary>
    public int GetRewardByStage(int stage)
    {
        var (stages, least) = (challenge.TotalStages, challenge.MinCoinRewards);
        // The index is the number of wins, so entry 0 is the pay for none. The full prize comes
        // from TotalCoinsReward and not from the list.
        if (challenge.CoinsByStage.Length >= stages) return stage >= stages ? challenge.TotalCoinsReward : challenge.CoinsByStage[stage];
        var span = Math.Max(0, challenge.TotalCoinsReward - least);
        // With 3 stages, a least of 100 and a total of 900, the span is 800 and stages 0, 1 and 2
        // pay 100, 200 and 400. The halves alone would end at 800, so the last stage returns the
        // full sum directly.
        if (stage >= stages) return least + span;
        return least + Enumerable.Range(0, stage).Sum(win => (int)MathF.Round(span / MathF.Pow(2, stages - win)));
    }

    public void CountMatch(bool isWon, int opponent)
    {
        if (isWon) NumVictoriesPlayer++;
        else
        {
            NumLosesPlayer++;
            UpdateDifficultyAfterLose();
        }
        LastResult = isWon ? ChallengeMatchResultNullable.WIN : ChallengeMatchResultNullable.LOSE;
        TeamsPlayed.Add(LastTeamOpponent = opponent);
    }

    public void UpdateDifficultyAfterLose() => DifficultyBalance += DifficultyDecrement;

    /// <summary>A lost match is played again, and a duel ends against the other side. Else he meets everyone before anyone twice.</summary>
    public int FindNextOpponent()
    {
        if (LastResult == ChallengeMatchResultNullable.LOSE) return LastTeamOpponent;
        if (TeamsPlayed.Count >= challenge.Teams.Length) TeamsPlayed.Clear();
        // From the last stage on, a duel skips the draw. First throws if TeamToChoose holds no
        // team but his own.
        if (challenge.Type == ChallengeData.ChallengeType.ONE_VS_ONE && NumVictoriesPlayer >= challenge.TotalStages - 1)
            return challenge.TeamToChoose.First(team => team != IdTeamPlayer);
        var others = challenge.Teams.Where(team => team != IdTeamPlayer && team != LastTeamOpponent).ToList();
        // With two teams, the last opponent is the sole one left, so he is met again.
        if (others.Count == 0) return challenge.Teams.FirstOrDefault(team => team != IdTeamPlayer, challenge.Teams[0]);
        // Clearing here keeps the list below from being empty: if 2 and 3 are the others and both
        // were met, both can be drawn again.
        if (others.TrueForAll(TeamsPlayed.Contains)) TeamsPlayed.Clear();
        return Dice.Pick([.. others.Except(TeamsPlayed)]);
    }

    public static string InscriptionText(string id, int team, bool isFree) => new JsonObject
    {
        ["ID"] = id, ["Team"] = Written(team), ["NumVictory"] = "0", ["NumLose"] = "0", ["Progress"] = "0", ["LastResult"] = "NULL",
        ["DifficultyBalance"] = "0", ["IsPlayingFree"] = $"{isFree}", ["LastTeamOpponent"] = "0", ["TeamsPlayed"] = new JsonArray(),
    }.ToJsonString();

    public string ProgressText() => new JsonObject
    {
        ["ID"] = IdEventChallenge, ["Team"] = Written(IdTeamPlayer), ["NumVictory"] = Written(NumVictoriesPlayer),
        ["NumLose"] = Written(NumLosesPlayer), ["LastResult"] = $"{LastResult}", ["IsPlayingFree"] = $"{IsPlayingFree}",
        ["DifficultyBalance"] = Written(DifficultyBalance), ["LastTeamOpponent"] = Written(LastTeamOpponent),
        ["TeamsPlayed"] = new JsonArray([.. TeamsPlayed.Select(team => (JsonNode)Written(team))]),
    }.ToJsonString();

    /// <summary>
    /// The invariant culture keeps the decimal point, so that 0.2 is not saved as "0,2" on some
    /// devices.
    /// </summary>
    static string Written(IFormattable number) => number.ToString(null, CultureInfo.InvariantCulture);
}
