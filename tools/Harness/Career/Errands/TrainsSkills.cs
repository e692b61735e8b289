namespace Game.Testing;

/// <summary>He trains his weakest skill whenever he can pay for it, and now and then finishes it with gems.</summary>
sealed class TrainsSkills : Errand
{
    const float ShareFinishedWithGems = 0.2f, CoolDownSeconds = 2;
    const int GemsKeptForRetries = 10;

    static SkillsMNG Skills => SkillsMNG.Instance;
    static SkillsMNG.TrainingTypeData? Weakest =>
        Skills.Trainings.Values.Where(skill => skill.State == TrainingState.Available).MinBy(skill => skill.Level);

    public override bool IsDue(Person person) => person.IsDiligent && !TutorialManager.Instance.PlayingTutorial && Skills.CanTrain()
        && PlayerMNG.Instance.getCoins >= Skills.GetSCPrice(Weakest!.TrainingType);

    public override void Do(Person person)
    {
        var skill = Weakest!;
        person.Tap("Container_Resp/Button_Training");
        person.Pause(1);
        person.Tap($"Container_Skill_{skill.TrainingType.Skill}/States_No_Training/Button_Train");
        person.Tap("Available_InProcess/Button_Train");
        person.Pause(CoolDownSeconds);
        if (person.Whims.Fraction() < ShareFinishedWithGems && PlayerMNG.Instance.Gems >= skill.GemsToUnlock + GemsKeptForRetries)
            person.TryTap("Button_Video_Gems_Small");
        person.Tap("PopUp_Training/Button_Close");
    }
}
