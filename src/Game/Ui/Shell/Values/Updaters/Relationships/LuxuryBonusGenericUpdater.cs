namespace Game.Ui.Shell;

/// <summary>What luxury adds to a relationship, in its points. It has no mark, and refreshes that of the bar beside it.</summary>
public abstract class LuxuryBonusGenericUpdater(string key) : ProgressBarUpdater(key, UpdaterCategory.Luxury)
{
    protected override string BarName => "Progress_Bar_Luxury";

    public override int GetValue() => (int)GetFloatValue();
    public abstract override float GetFloatValue();

    public override void SetReferences()
    {
        base.SetReferences();
        labelLerper?.prefix = "+";
    }

    public override void UpdateNotification()
    {
        progressBar.Alpha = value > 0 ? 1 : 0;
        GetOrNone<SocialGenericUpdater>()?.UpdateNotification();
    }
}
