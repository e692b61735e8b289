using static Game.Match.Core.SCTypes;
using static Game.Services.AnalyticsMNG;

namespace Game.Career.Player;

/// <summary>Where trainings are paid for: the questions, refusals and notices around them.</summary>
static class TrainingDesk
{
    const string VideoTag = "REWARDEDVID";

    static PlayerMNG Player => PlayerMNG.Instance;
    static ZVPopUpMNG PopUps => ZVPopUpMNG.Instance;

    /// <param name="start">Hears whether missing coins were paid in gems.</param>
    public static void Sell(int price, Action<bool> start)
    {
        if (Player.getEnergyPieces() < SkillsMNG.TRAINING_ENERGY_COST) PopUps.ShowFadeInFadeOutPopUp(Texts.Get("K_NoEnergy"), true);
        else if (Player.getCoins < price) GemTopUp.OfferMissingCoins(price, gems => Begin(VirtualCurrency.Gems, gems));
        else Begin(VirtualCurrency.Coins, price);

        void Begin(VirtualCurrency currency, int paid)
        {
            Player.UpdateCoins(-price, notifyUpdaters: true);
            Player.UpdateEnergyPieces(-SkillsMNG.TRAINING_ENERGY_COST);
            Report(currency, paid, "Start");
            Report(VirtualCurrency.Energy, SkillsMNG.TRAINING_ENERGY_COST, "Start");
            DifficultyMNG.Instance.OnCompleteTraining();
            start(currency == VirtualCurrency.Gems);
        }
    }

    public static void Report(VirtualCurrency currency, int amount, string purpose) =>
        AnalyticsMNG.Instance.SpendVirtualCurrency(currency, amount, ItemNames.Training, purpose);

    /// <summary>A player who has too few is told so.</summary>
    public static bool TakeGems(int gems)
    {
        var hasEnough = Player.Gems >= gems;
        if (hasEnough) Player.UpdateGems(-gems);
        else GemTopUp.TellOfMissingGems();
        return hasEnough;
    }

    public static void ShowVideo(Action onWatched) => AdsManager.Instance.WaitForRewardedVideo(onWatched,
        onCancelled: () => Debugger.Log(VideoTag, "¡Video cancelado!"),
        onUnavailable: () =>
        {
            PopUps.ShowFadeInFadeOutPopUp(Texts.Get("K_Error_Video"), false);
            Debugger.Log(VideoTag, "¡Error en video recompensado!");
        });

    public static void TellOfEnd(TrainingType type) => ZVFadePopUpMNG.Instance.ShowFadeInFadeOutTrainingPopUp(
        "", Texts.Get("K_Training_Completed").Replace("$skill", Texts.Get(type.Skill.NameKey)), false);
}
