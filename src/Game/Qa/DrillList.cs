namespace Game.Qa;

/// <summary>The three drills with their three levels. It comes back whenever a drill is left.</summary>
public sealed class DrillList : Component
{
    const int Levels = 3, Skill = 50, Elo = 700;

    [Child("Page")] readonly Widget page = null!;

    protected override void Started()
    {
        DataManager.Instance.LoadAllCSVData();
        _ = new TrialCareer(DataManager.Instance.Competiciones.Values.OfType<Liga>().First().EquiposCompeticion[0]);
        TrialCareer.SetPlayer(PlayerMatchState.StartingPlayer, Skill, Elo);
        foreach (var kind in new[] { SCTypes.TrainingType.Potencia, SCTypes.TrainingType.Tecnica, SCTypes.TrainingType.TirosLibres })
            foreach (var level in Enumerable.Range(1, Levels))
                page.Find<Button>($"{kind}/Button_{level}").Tapped += () => Run(Train(kind, level));
    }

    IEnumerator<Wait> Train(SCTypes.TrainingType kind, int level)
    {
        page.Active = false;
        ZVGameManager.Instance.StartTraining((int)kind, level);
        yield return Wait.Until(ZVGameManager.IsTraining);
        yield return Wait.Until(() => !ZVGameManager.IsTraining());
        page.Active = true;
    }
}
