namespace Game.Ui.Economy;

/// <summary>The popup in which a drink's points are given to skills. Nothing opens yet, and the points are kept.</summary>
[StandIn]
public sealed class TrainingSkillsPopupController
{
    public Signal OnSocialPopupFinishedCallback = new();

    public static TrainingSkillsPopupController Open() => new();
    public void SetTrainingSkillAmount(int points) { }
    public void SetCurrentDrink(ComprableEnergy drink) { }
}
