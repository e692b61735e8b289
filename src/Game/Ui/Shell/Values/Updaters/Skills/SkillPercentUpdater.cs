namespace Game.Ui.Shell;

/// <summary>Its label shows the mean of the five skills.</summary>
public sealed class SkillPercentUpdater : Component
{
    protected override void Started()
    {
        SkillsMNG.Instance.OnHabilitiesUpdatedCallback += UpdatePercent;
        UpdatePercent();
    }

    public void UpdatePercent() => Get<Label>().Text = $"{(int)SkillsMNG.Instance.PlayerSkillsSum}%";
}
