namespace Game.Testing;

/// <summary>He taps the celebration of a new level away.</summary>
sealed class EnjoysLevelUp : Habit
{
    public override int Rank => Interruption;

    public override bool Act(Person person)
    {
        if (!person.Sees("Container_LevelUp")) return false;
        person.TapAt();
        return true;
    }
}
