/*
 * Turns what happens in the game into named events with JSON values. The public methods choose the
 * name and their own parameters; Send puts the player's present state in front of them, and Hand
 * passes the result to the analytics service and the log. EventLogIn goes straight to Hand.
 * Because the state is read during the call, it matters whether a caller reports before or after
 * changing coins, gems or skills.
 */
using System.Text.Json.Nodes;

namespace Game.Services;

/// <summary>Where the game tells what players do. Every event but the login begins with how the player stands at that moment.</summary>
public sealed partial class AnalyticsMNG : Component, ISingle
{
    const string LogTag = "ANALYTICS";

    /// <summary>The testers' devices. Without this list every device counts as a tester's.</summary>
    public TestingDevicesDataModel? TestingDevicesDataModel { get; set; } = TestingDevicesDataModel.OfTheBuild;

    public static string Value_PlayfabID => PlayfabManager.Instance.PlayfabId;
    public static int Value_Coin => PlayerMNG.Instance.getCoins;
    public static int Value_Gem => PlayerMNG.Instance.Gems;
    public static int Value_Energy => PlayerMNG.Instance.getEnergyPieces();
    public static int Value_Elo => PlayerMNG.Instance.Elo;
    public static float Value_Skills => SkillsMNG.Instance.PlayerSkillsSum;
    public static float Value_Frustation => DifficultyMNG.Instance.Frustation;

    /// <summary>
    /// Before the tutorial's FirstMatch step, or while there is no season, the name is fixed.
    /// Otherwise it joins year and matches played: 2 and 14 give "Match_2_14". Season and tutorial
    /// are reached through InstanceOrNone, so neither manager has to exist yet.
    /// </summary>
    static string LevelName =>
        TutorialManager.InstanceOrNone is { PlayingTutorial: true, CurrentStep: < TutorialSteps.FirstMatch }
        || CompetitionManager.InstanceOrNone?.TemporadaOrNone is not { } season
            ? "TutorialMatch"
            : $"Match_{season.AñoActual}_{season.PartidosAcumulados}";

    /// <summary>
    /// It skips Send, so none of the player's managers is needed at login. The ?? binds before the
    /// ?:, so a missing list gives true and then 1.
    /// </summary>
    public void EventLogIn() =>
        Hand(Event_Login, new() { [Param_Tester] = TestingDevicesDataModel?.IsTestingDevice(GameServices.DeviceId) ?? true ? 1 : 0 });

    public void LevelStart() => Send(Event_LevelStart);
    public void LevelEnd(ResultType resultType) => Send(Event_LevelEnd, (Param_Success, $"{resultType}"));
    public void GameplaySequence(string sequenceName, int difficultyMode) =>
        Send(Event_GamePlaySequence, (Param_Sequence, sequenceName), (Param_DifficultyMode, difficultyMode));

    public void SpendVirtualCurrency(VirtualCurrency currency, int value, ItemNames item_name, string param = "") =>
        SendAmount(Event_Spend, currency, value, item_name, param);

    public void EarnVirtualCurrency(VirtualCurrency currency, int value, ItemNames item_name, string param = "") =>
        SendAmount(Event_Earn, currency, value, item_name, param);

    /// <summary>
    /// The amount is sent as it comes, and the direction lies in the event's name. Currency and
    /// item travel as the names of their enum members.
    /// </summary>
    static void SendAmount(string name, VirtualCurrency currency, int value, ItemNames item, string extra) =>
        Send(name, (Param_Value, value), (Param_Currency, $"{currency}"), (Param_ItemName, $"{item}"), (Param_Extra, extra));

    public void UnlockBoxStart(string item_name, string param) =>
        Send(Event_BoxUnlockStart, (Param_ItemName, item_name), (Param_Extra, param));

    /// <param name="price">It is not sent: spent gems are reported by an event of their own.</param>
    public void OpenBox(int price, string item_name, string param) =>
        Send(Event_OpenBox, (Param_ItemName, item_name), (Param_Extra, param));

    /// <summary>
    /// Player and card share one event name; only a card's event carries Param_Character, which
    /// tells them apart. The level here is sent as given, while the card's is its current one plus
    /// 1.
    /// </summary>
    public void LevelUp(int value) => Send(Event_LevelUp, (Param_Level, value));
    /// <summary>Call it before the card has its new level.</summary>
    public void LevelUpCard(CardBase card) => Send(Event_LevelUp, (Param_Level, card.CurrentLevel + 1), (Param_Character, card.ID));

    public void TutorialBegin() => Send(Event_TutorialBegin);
    public void TutorialComplete() => Send(Event_TutorialComplete);
    public void FtueLandmark(FtueStepts step) =>
        Send(Event_FtueLandmark, (Param_TutorialStep, (int)step), (Param_TutorialStepName, $"{step}"));

    static void Send(string name, params (string Name, JsonNode? Value)[] own)
    {
        var values = new JsonObject
        {
            [Param_LevelName] = LevelName,
            [Param_PlayfabID] = Value_PlayfabID,
            [Param_Coin] = Value_Coin,
            [Param_Gem] = Value_Gem,
            [Param_Energy] = Value_Energy,
            [Param_Elo] = Value_Elo,
            [Param_Skills] = Value_Skills,
            [Param_Frustation] = Value_Frustation,
        };
        // Assigned through the indexer, so a parameter with the name of a common value replaces
        // it, where Add would throw.
        foreach (var parameter in own) values[parameter.Name] = parameter.Value;
        Hand(name, values);
    }

    static void Hand(string name, JsonObject values)
    {
        // With no analytics service the event is only logged.
        GameServices.Analytics?.Add(name, values);
        Debugger.Log(LogTag, $"{name} {values.ToJsonString()}");
    }
}
