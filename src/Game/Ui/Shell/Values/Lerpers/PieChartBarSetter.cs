namespace Game.Ui.Shell;

/// <summary>Shows a skill with and without equipment as the widths of two discs.</summary>
public sealed class PieChartBarSetter : Component
{
    /// <summary>Units.</summary>
    public const int MIN = 86, MAX = 186;

    /// <summary>From 0 to 1.</summary>
    public void SetValue(float pprogress) => Widen("Radial_Train_Fill", pprogress);
    public void SetSkillValue(float value) => Widen("Radial_Skill_Fill", value);

    void Widen(string disc, float share) => Find<Widget>(disc).Width = MIN + (int)(share * (MAX - MIN));
}
