namespace Game.Testing;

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
