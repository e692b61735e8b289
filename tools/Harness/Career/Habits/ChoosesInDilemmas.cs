namespace Game.Testing;

/// <summary>He takes either side of a dilemma.</summary>
sealed class ChoosesInDilemmas : Habit
{
    public override int Rank => Interruption;

    public override bool Act(Person person)
    {
        if (!person.Sees("Panel_Dilemma") || ZVPopUpMNG.Instance.ThereIsAnActivePopup) return false;
        person.TryTap($"ButtonDilemma{person.Whims.Whole(1, 3)}");
        return true;
    }
}
