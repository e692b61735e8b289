namespace Game.Testing;

/// <summary>Once in his career he keeps asking for a better contract too soon, until the coach warns him before the next match.</summary>
sealed class PestersCoach : Errand
{
    /// <summary>Each question costs a point or two. The warning comes below 40, and a message may still give five back.</summary>
    const int BeginsBelow = 60, EndsBelow = 35;

    static float Coach => RelacionesMNG.Instance.getEntrenadorClub;

    public override bool IsDue(Person person) =>
        !person.Messages.HasCome<Message_BOSS_NOTIFICATION>() && Coach < BeginsBelow && Renewal.RefusalOrNone() is { AnnoysCoach: true };

    public override void Do(Person person)
    {
        person.Tap("Container_Data_Top/Button_Career");
        person.Until("the coach has had enough", () =>
        {
            person.TryTap("Base_Row_Renew/Button_Renew");
            return Coach < EndsBelow;
        });
        person.Tap("Panel_Career/Button_Close");
    }
}
