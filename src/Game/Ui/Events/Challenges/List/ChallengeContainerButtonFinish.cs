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
        var collect = MainButton;
        if (progress.NumVictoriesPlayer >= data.TotalStages) particlesFinished.Play();
        collect.Find<Label>("Label_Collect").Key = ChallengeRewards.GetRewardCode(data, progress) == "" ? "K_Challenge_Close" : "K_Collect";
        m_lbNextReward.Text = "–";
        (m_btPlayGame.Active, collect.Active, collect.Enabled) = (false, true, false);
        ChallengeMNG.Instance.CallAfter(SecondsUntilCollect, () => collect.OrNone()?.Enabled = true);
    }
}
