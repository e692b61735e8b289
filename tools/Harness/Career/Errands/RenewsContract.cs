namespace Game.Testing;

/// <summary>He asks for a better contract whenever his club will listen.</summary>
sealed class RenewsContract : Errand
{
    public override bool IsDue(Person person) => Renewal.RefusalOrNone() is null;

    public override void Do(Person person)
    {
        person.Tap("Container_Data_Top/Button_Career");
        person.Tap("Base_Row_Renew/Button_Renew");
        Haggler.PlayWhenItBegins(person);
        person.Tap("Panel_NewContract/Container_Base/Button_Accept");
        person.Tap("Panel_Career/Button_Close");
    }
}
