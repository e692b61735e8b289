namespace Game.Ui.Competition;

/// <summary>Writes the strengths of the next fixture's two teams whenever it is shown.</summary>
public sealed class ContainerPreclasificationGUI : Component
{
    [Child("Container_Header/Container_Power/Base_Left/Label_Power_Left_Num")] readonly Label home = null!;
    [Child("Container_Header/Container_Power/Base_Right/Label_Power_Right_Num")] readonly Label away = null!;

    protected override void Enabled()
    {
        if (CompetitionManager.InstanceOrNone?.TemporadaOrNone?.NextFixtureOrNone is not { } fixture) return;
        home.Text = $"{DataManager.Instance.Equipos[fixture.EquipoLocalID].Fuerza}";
        away.Text = $"{DataManager.Instance.Equipos[fixture.EquipoVisitanteID].Fuerza}";
    }
}
