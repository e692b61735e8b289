namespace Game.Ui.Competition;

/// <summary>Opens one entry of the browser's lists.</summary>
public sealed class ButtonCompetition : Component
{
    /// <summary>What the button's id names: a whole competition, one stage, or the stage in which a past competition ended.</summary>
    public enum ButtonType { Competition, Stage, CompetitionHistory }

    CompetitionsGUI browser = null!;
    ButtonType m_buttonType;
    int m_ID, m_year;

    protected override void Created() => Object.Get<Button>().Tapped += OnClick;

    public void Init(CompetitionsGUI reference, ButtonType type, int id) => (browser, m_buttonType, m_ID) = (reference, type, id);

    public void Init(CompetitionsGUI reference, ButtonType type, int year, int id)
    {
        Init(reference, type, id);
        m_year = year;
    }

    public void OnClick()
    {
        if (m_buttonType == ButtonType.Competition) browser.OnButtonCompetition(m_ID);
        else if (m_buttonType == ButtonType.Stage) browser.OnButtonStage(m_ID);
        else browser.OnButtonCompetitionHistory(m_year, m_ID);
    }
}
