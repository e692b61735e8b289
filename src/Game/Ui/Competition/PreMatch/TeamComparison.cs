namespace Game.Ui.Competition;

/// <summary>The two sides before a match, the home side on the left: their moods, their strengths and each of the five skills.</summary>
public sealed class TeamComparison : Component
{
    const string Panel = "Panel_Info_Teams/Container_Panel_Tween";
    const float SecondsPanelIsOpen = 3;

    sealed record Verdict(string Win, string Lose, string Draw)
    {
        public Tone Of(float own, float other) => Colors.GetColor(own > other ? Win : own < other ? Lose : Draw);
    }

    static readonly Verdict onDark = new("#C2FF5AFF", "#FF6969FF", "#A1ADEBFF"), onLight = new("#11AB18FF", "#F00C0CFF", "#3756FFFF");

    /// <summary>The pictures of the five moods, the worst first.</summary>
    public List<string> emojiList = [];

    [Child("Container_Data_Player_Left")] readonly Widget m_containerBaseLeft = null!;
    [Child("Container_Data_Player_Right")] readonly Widget m_containerBaseRight = null!;
    [Child("Panel_Info_Teams")] readonly Widget m_panelInfoTeams = null!;
    [Child(Panel + "/Container_Data_Player_Left")] readonly Widget m_containerSkillsLeft = null!;
    [Child(Panel + "/Container_Data_Player_Right")] readonly Widget m_containerSkillsRight = null!;

    public void Show(bool playerIsLocal)
    {
        var (own, rival) = playerIsLocal ? (m_containerBaseLeft, m_containerBaseRight) : (m_containerBaseRight, m_containerBaseLeft);
        own.Find<Picture>("Resume_Skill/Icon_Moral").Source = emojiList[MoralMNG.Instance.GetPlayerMoralState()];
        rival.Find<Picture>("Resume_Skill/Icon_Moral").Source = emojiList[MoralMNG.Instance.GetRivalMoralState()];
        ColorizeCircleProgressBars(own, rival);

        (own, rival) = playerIsLocal ? (m_containerSkillsLeft, m_containerSkillsRight) : (m_containerSkillsRight, m_containerSkillsLeft);
        ColorizeCircleProgressBars(own, rival);
        if (MatchINFO.RivalSkills is not { } theirs) return;
        var skills = SkillsMNG.Instance;
        FillTeamsSkill(CardSkills.Power, skills.GetPower(), theirs.Power);
        FillTeamsSkill(CardSkills.Technique, skills.GetTechnique(), theirs.Technique);
        FillTeamsSkill(CardSkills.FreeKicks, skills.GetFreekicks(), theirs.FreeKicks);
        FillTeamsSkill(CardSkills.Speed, skills.GetSpeed(), theirs.Speed);
        FillTeamsSkill(CardSkills.Fight, skills.GetFight(), theirs.Fight);

        void FillTeamsSkill(CardSkills skill, float ownValue, float rivalValue)
        {
            WriteSkill(own, skill, ownValue, rivalValue);
            WriteSkill(rival, skill, rivalValue, ownValue);
        }
    }

    /// <summary>For a few seconds, or until the next press.</summary>
    public IEnumerator<Wait> ShowSkills()
    {
        m_panelInfoTeams.Active = true;
        yield return Wait.NextFrame;
        yield return Run(Taps.WaitForSecondsOrTap(SecondsPanelIsOpen));
        m_panelInfoTeams.Active = false;
    }

    protected override void Disabled() => m_panelInfoTeams.Active = false;

    static void ColorizeCircleProgressBars(Widget own, Widget rival)
    {
        var (ownSkills, rivalSkills) = (SkillsMNG.Instance.PlayerSkillsSum, MatchINFO.RivalELOSkills);
        ShowCircle(own, isPlayers: true, onDark.Of(ownSkills, rivalSkills));
        ShowCircle(rival, isPlayers: false, onDark.Of(rivalSkills, ownSkills));
    }

    static void ShowCircle(Widget side, bool isPlayers, Tone color)
    {
        var circle = side.Find<TrainingCircleProgressBarUpdater>("Resume_Skill");
        circle.IsLocal = isPlayers;
        circle.SetValue();
        side.Find<Widget>("Resume_Skill/Progress_Bar_Skills/Radial_Fill_Color").Tint = color;
        side.Find<Widget>("Resume_Skill/Progress_Bar_Skills/Label_Skill_Number").Tint = color;
    }

    static void WriteSkill(Widget side, CardSkills skill, float value, float other)
    {
        var label = side.Find<Label>($"Base_Skill_{skill}/Label_Num");
        label.Text = $"{value:0.##}";
        label.Tint = onLight.Of(value, other);
    }
}
