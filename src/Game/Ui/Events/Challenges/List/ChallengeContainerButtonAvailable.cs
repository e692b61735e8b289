namespace Game.Ui.Events;

/// <summary>His event while it has a next match.</summary>
sealed class ChallengeContainerButtonAvailable(SceneObject entry) : ChallengeContainerHighlightButton(entry)
{
    protected override Button MainButton => m_btPlayGame;
}
