namespace Game.Ui.Competition;

/// <summary>Writes the strengths of the next fixture's two teams whenever it is shown: the numbers behind their stars.</summary>
public sealed class ContainerPreclasificationGUI : Component
{
    [Child("Container_Header/Container_Power/Base_Left/Label_Power_Left_Num")] readonly Label home = null!;
    [Child("Container_Header/Container_Power/Base_Right/Label_Power_Right_Num")] readonly Label away = null!;

    protected override void Enabled()
    {
        if (CompetitionManager.InstanceOrNone?.TemporadaOrNone?.NextFixtureOrNone is not { } fixture) return;
        var teams = DataManager.Instance.Equipos;
        home.Number = teams[fixture.EquipoLocalID].GetShownSkills(transfer: false);
        away.Number = teams[fixture.EquipoVisitanteID].GetShownSkills(transfer: false);
    }
}
