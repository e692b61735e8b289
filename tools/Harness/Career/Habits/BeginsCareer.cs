using Engine.Testing;

namespace Game.Testing;

/// <summary>He picks a footballer, keeps the flag that is offered, types a name and signs for one of the clubs.</summary>
sealed class BeginsCareer : Habit
{
    static readonly string[] confirmations =
        ["NationalitySelectionGUI/Button_Accept", "TShirtGUI/Button_Accept_Centered", "Container_NewCareer/Button_Accept_Centered"];

    public override bool Act(Person person)
    {
        if (person.TryTap(confirmations)) return true;
        if (person.TryTap("InputName"))
        {
            person.Game.Game.Type("Tireless");
            return true;
        }
        if (person.Sees("SelectCharacterGUI") && Sight.PlaceOf("Character3/Touch") is { } footballer)
        {
            person.Game.Game.Tap(footballer);
            return true;
        }
        var clubs = person.Find("StartingClubRow").OfType<Button>().Where(row => Sight.WayTo(row) is not null).ToList();
        return clubs.Count > 0 && person.TryTap(person.Whims.Pick(clubs));
    }
}
