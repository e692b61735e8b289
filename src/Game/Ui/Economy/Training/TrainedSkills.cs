using static Game.Match.Core.SCTypes;

namespace Game.Ui.Economy;

/// <summary>A kind of training as the screens know it.</summary>
public static class TrainedSkills
{
    extension(TrainingType type)
    {
        /// <summary>The same skill on a card. Widgets, texts and pictures go by its name.</summary>
        public CardSkills Skill => type switch
        {
            TrainingType.Potencia => CardSkills.Power,
            TrainingType.Tecnica => CardSkills.Technique,
            TrainingType.TirosLibres => CardSkills.FreeKicks,
            TrainingType.Lucha => CardSkills.Fight,
            _ => CardSkills.Speed,
        };

        /// <summary>What training has made of it, without cards.</summary>
        public string LevelText => SkillsMNG.Instance.GetLevel(type).ToShownText();

        public TrainingProgressBarUpdater NewBarUpdater() => type switch
        {
            TrainingType.Potencia => new TrainingPowerProgressBarUpdater(),
            TrainingType.Tecnica => new TrainingTechniqueProgressBarUpdater(),
            TrainingType.TirosLibres => new TrainingFreeKicksProgressBarUpdater(),
            TrainingType.Lucha => new TrainingFightProgressBarUpdater(),
            _ => new TrainingSpeedProgressBarUpdater(),
        };
    }

    /// <summary>Has a bar of a popup follow a skill, from its present value on.</summary>
    public static TrainingProgressBarUpdater Follow(SceneObject barHolder, TrainingType type)
    {
        const float SecondsForAPoint = 0.66f;
        var updater = type.NewBarUpdater();
        (updater.manualSubscription, updater.unitDuration) = (true, SecondsForAPoint);
        GUIUpdatersMNG.Instance.Suscribe(barHolder.Add(updater));
        updater.SetValue();
        return updater;
    }
}
