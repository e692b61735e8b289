namespace Game.Ui.Shell;

/// <summary>One skill as two discs. Its label counts the skill with equipment, and rests on the skill without.</summary>
public sealed class PieChartBarUpdater() : ZVUpdater(nameof(PieChartBarUpdater), UpdaterCategory.Training)
{
    public enum SkillType { Potencia, Tecnica, TirosLibres, Velocidad, Lucha }

    PieChartBarLerper barLerper = null!;
    LabelLerper labelProgressLerper = null!;

    public SkillType type { get; set; }

    protected override bool IsMoving => barLerper.IsPlaying;

    PieChartBarSetter barSetter => barLerper.Object.GetOrAdd<PieChartBarSetter>();

    (float Equipped, float Trained) Skill => (type, SkillsMNG.Instance) switch
    {
        (SkillType.Potencia, var skills) => (skills.GetPower(), skills.GetPowerWithoutItems()),
        (SkillType.Tecnica, var skills) => (skills.GetTechnique(), skills.GetTechniqueWithoutItems()),
        (SkillType.TirosLibres, var skills) => (skills.GetFreekicks(), skills.GetFreekicksWithoutItems()),
        (SkillType.Velocidad, var skills) => (skills.GetSpeed(), skills.GetSpeedWithoutItems()),
        (SkillType.Lucha, var skills) => (skills.GetFight(), skills.GetFightWithoutItems()),
        _ => default,
    };

    public override int GetValue() => (int)Skill.Equipped;
    public int GetSkillValue() => (int)Skill.Trained;

    public override void SetReferences()
    {
        barLerper ??= Object.All<PieChartBarLerper>().First();
        labelProgressLerper ??= Object.All<LabelLerper>().First();
    }

    public override void StopUpdaterCoroutines()
    {
        barLerper.Halt();
        labelProgressLerper.Halt();
    }

    protected override void Show(float shown)
    {
        barSetter.SetValue(shown / Percent);
        barSetter.SetSkillValue(GetSkillValue() / Percent);
        labelProgressLerper.label.Text = $"{GetSkillValue()}";
    }

    protected override void Move(float target)
    {
        barSetter.SetSkillValue(GetSkillValue() / Percent);
        barLerper.Play(value, target, SecondsFor(target - value));
        labelProgressLerper.Play(value, target, SecondsFor(target - value), "0", "", "");
    }
}
