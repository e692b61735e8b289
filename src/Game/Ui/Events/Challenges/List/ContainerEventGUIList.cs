namespace Game.Ui.Events;

/// <summary>One set of rows, in the place of those that were there. The event that he has entered is the first, and looks it.</summary>
sealed class ContainerEventGUIList
{
    const string RowTemplate = "Container_Event";

    readonly ChallengeContainerHighlightButton? containerHighlightButton;
    readonly List<ChallengeContainerButtonActive> m_challengeGUI = [];

    public ContainerEventGUIList(Scroll scrollView, ChallengeDataList events, Sparks particlesFinished)
    {
        var table = scrollView.Find("Table");
        table.ClearNow();
        foreach (var data in events)
        {
            var row = table.Add(RowTemplate);
            row.Name = data.IdChallenge;
            if (data != ChallengeMNG.Instance.ChallengeInfoState.CurrentChallenge) m_challengeGUI.Add(new(row, data));
            else
                containerHighlightButton = ChallengeData.IsFinishedCurrentEvent()
                    ? new ChallengeContainerButtonFinish(row, particlesFinished)
                    : new ChallengeContainerButtonAvailable(row);
        }
        containerHighlightButton?.SettingReferences();
        scrollView.Reset();
    }

    public void AddEvents(Action<ChallengeData> onClickEvent, Action<ChallengeData> onClickEventToShowInfo)
    {
        containerHighlightButton?.AddEvents(onClickEvent, onClickEventToShowInfo);
        foreach (var row in m_challengeGUI) row.AddEvents(onClickEvent, onClickEventToShowInfo);
    }

    public void UpdateTweensForUpdateProgress() => containerHighlightButton?.UpdateTweensForUpdateProgress();

    public void StopParticlesAndEffects()
    {
        FX.Clear();
        containerHighlightButton?.StopAllParticles();
    }
}
