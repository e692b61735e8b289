namespace Game.Ui.Competition;

/// <summary>The strengths of both sides in the next fixture: the numbers that the map page has in circles.</summary>
public sealed class ContainerPreclasificationGUI : Component
{
    [Child("Container_Header/Container_Power/Base_Left/Label_Power_Left_Num")] readonly Label home = null!;
    [Child("Container_Header/Container_Power/Base_Right/Label_Power_Right_Num")] readonly Label away = null!;

    protected override void Created() => SkillsMNG.Instance.OnHabilitiesUpdatedCallback += Enabled;

    protected override void Enabled()
    {
        if (CompetitionManager.InstanceOrNone?.TemporadaOrNone?.NextFixtureOrNone is not { } fixture) return;
        var (own, rival) = fixture.PlayerIsLocal() ? (home, away) : (away, home);
        own.Number = (int)SkillsMNG.Instance.PlayerSkillsSum;
        rival.Number = DifficultyMNG.Instance.GetRivalELOSkills();
    }
}
