/*
 * Replaces the play button with one that collects the prize or closes the event. If the last match
 * is still to be animated, the swap waits for OnProgressShown; otherwise SettingReferences makes
 * it at once. The collect button stays disabled for SecondsUntilCollect after that.
 */
namespace Game.Ui.Events;

/// <summary>His event when it is won or lost: all that is left is to collect.</summary>
sealed class ChallengeContainerButtonFinish(SceneObject entry, Sparks particlesFinished) : ChallengeContainerHighlightButton(entry)
{
    const float SecondsUntilCollect = 1.5f;

    protected override Button MainButton => row.Find<Button>("Button_CollectPrize");

    public override void SettingReferences()
    {
        base.SettingReferences();
        m_btPlayGame.Enabled = false;
        // With a pending result the base class calls OnProgressShown when its animation ends.
        // Launching here too would show the end before the last win or defeat.
        if (!before.IsPendingToTween) LaunchFinishedTweenButtons();
    }

    public override void StopAllParticles()
    {
        base.StopAllParticles();
        particlesFinished.Stop(clear: true);
    }

    protected override void OnProgressShown() => LaunchFinishedTweenButtons();

    void LaunchFinishedTweenButtons()
    {
        // A lost event also gets here, with fewer wins than stages, and has no sparks.
        if (progress.NumVictoriesPlayer >= data.TotalStages) particlesFinished.Play();
        var hasWonNothing = ChallengeRewards.GetRewardCode(data, progress) == "";
        MainButton.Find<Label>("Label_Collect").Key = hasWonNothing ? "K_Challenge_Close" : "K_Collect";
        m_lbNextReward.Text = "–";
        DisableButtons();
        ChallengeMNG.Instance.Run(ChallengeMNG.WaitForSeconds(SecondsUntilCollect, EnableButtons));
    }

    void DisableButtons() => (m_btPlayGame.Active, MainButton.Active, MainButton.Enabled) = (false, true, false);

    void EnableButtons()
    {
        // The wait runs on ChallengeMNG and not on the row, so the row may be gone by now.
        if (row.Exists()) MainButton.Enabled = true;
    }
}
