namespace Game.Testing;

/// <summary>From the result of a competition to the question whether he wants to move.</summary>
sealed class GoesThroughSeasonEnd : Habit
{
    public override bool Act(Person person) => person.TryTap(
        "Container_EndCompetition/Button_Continue", "Container_ReviewCompetition/Button_Continue",
        "Container_PlayerAwardSeason/Button_Continue");
}
