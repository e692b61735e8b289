namespace Game.Ui.Shell;

/// <summary>The mean of the player's skills, or his next rival's, as a circle.</summary>
public sealed class TrainingCircleProgressBarUpdater() : CircleProgressBarUpdater("TrainingCircle", UpdaterCategory.Training)
{
    /// <summary>It shows the player's own.</summary>
    public bool IsLocal { get; set; } = true;

    protected override string Suffix => "";

    public override int GetValue() => (int)(IsLocal ? SkillsMNG.Instance.PlayerSkillsSum : MatchINFO.RivalELOSkills);
}
