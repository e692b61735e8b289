namespace Game.Ui.Shell;

/// <summary>The player's five skills beside those of his next rival, the home side on the left. The better value is green.</summary>
public sealed class TeamSkillsPanel : Component
{
    const float OpenSeconds = 3;
    const string m_colorWin = Colors.ColorGreen05, m_colorLose = Colors.ColorRed04, m_colorDraw = Colors.ColorBlue04;
    /// <summary>For the numbers, which stand on a light ground.</summary>
    const string m_colorWinDark = Colors.ColorGreen01, m_colorLoseDark = Colors.ColorRed03, m_colorDrawDark = Colors.ColorBlue01;

    [Child("Container_Panel_Tween/Container_Data_Player_Left")] readonly SceneObject m_containerSkillsLeft = null!;
    [Child("Container_Panel_Tween/Container_Data_Player_Right")] readonly SceneObject m_containerSkillsRight = null!;

    bool m_playerIsLocal;

    /// <summary>For a few seconds, or until the next press. A training may have ended since the page was opened.</summary>
    public void ShowTeamSkills()
    {
        FillTeamsSkillsAndStars(m_playerIsLocal);
        Object.Active = true;
        EscapeKey.Claim(Object, () => Object.Active = false);
        StopRoutines();
        Run(CloseTeamSkills());
    }

    public void FillTeamsSkillsAndStars(bool playerIsLocal)
    {
        m_playerIsLocal = playerIsLocal;
        var own = playerIsLocal ? m_containerSkillsLeft : m_containerSkillsRight;
        var rival = playerIsLocal ? m_containerSkillsRight : m_containerSkillsLeft;
        var skills = SkillsMNG.Instance;
        ColorizeCircleProgressBars(own, rival);
        StarRow.Show(m_containerSkillsLeft.Find("Stars/Star_Team"), MatchINFO.HomeTeamID);
        StarRow.Show(m_containerSkillsRight.Find("Stars/Star_Team"), MatchINFO.AwayTeamID);
        if (MatchINFO.RivalSkills is not { } theirs) return;
        FillTeamsSkill(CardSkills.Power, skills.GetPower(), theirs.Power);
        FillTeamsSkill(CardSkills.Technique, skills.GetTechnique(), theirs.Technique);
        FillTeamsSkill(CardSkills.FreeKicks, skills.GetFreekicks(), theirs.FreeKicks);
        FillTeamsSkill(CardSkills.Speed, skills.GetSpeed(), theirs.Speed);
        FillTeamsSkill(CardSkills.Fight, skills.GetFight(), theirs.Fight);

        void FillTeamsSkill(CardSkills skill, float ownValue, float rivalValue)
        {
            WriteSkill(own, skill, ownValue, ownValue - rivalValue);
            WriteSkill(rival, skill, rivalValue, rivalValue - ownValue);
        }
    }

    /// <summary>Each side's strength in its circle: the stronger one green, the weaker one red. Equal numbers are equal.</summary>
    public static void ColorizeCircleProgressBars(SceneObject own, SceneObject rival)
    {
        var lead = (int)SkillsMNG.Instance.PlayerSkillsSum - MatchINFO.RivalELOSkills;
        ShowCircle(own, isPlayers: true, lead);
        ShowCircle(rival, isPlayers: false, -lead);
    }

    protected override void Disabled() => Object.Active = false;

    IEnumerator<Wait> CloseTeamSkills()
    {
        yield return Run(UtilsGUI.WaitForTap(OpenSeconds));
        Object.Active = false;
    }

    static void ShowCircle(SceneObject side, bool isPlayers, float lead)
    {
        var circle = side.Find<TrainingCircleProgressBarUpdater>("Resume_Skill");
        circle.IsLocal = isPlayers;
        circle.SetValue();
        circle.Find<Widget>("Progress_Bar_Skills/Radial_Fill_Color").Tint =
            circle.Find<Widget>("Progress_Bar_Skills/Label_Skill_Number").Tint =
                ColorOf(lead, m_colorWin, m_colorLose, m_colorDraw);
    }

    static void WriteSkill(SceneObject side, CardSkills skill, float value, float lead)
    {
        var label = side.Find<Label>($"Base_Skill_{skill}/Label_Num");
        label.Text = value.ToShownText("0.##");
        label.Tint = ColorOf(lead, m_colorWinDark, m_colorLoseDark, m_colorDrawDark);
    }

    static SKColor ColorOf(float lead, string win, string lose, string draw) => Colors.GetColor(lead > 0 ? win : lead < 0 ? lose : draw);
}
