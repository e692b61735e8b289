namespace Game.Testing;

/// <summary>He agrees with most of what he is asked, and never to quit.</summary>
sealed class AnswersPopups : Habit
{
    const float ShareOfYes = 0.7f;

    static readonly string[] yes = ["Button_Accept", "Button_Accept_Centered", "Button_RetryConnection"];
    static readonly string[] no = ["Button_Cancel", "Button_Close"];

    public override int Rank => Interruption;

    public override bool Act(Person person)
    {
        var popups = ZVPopUpMNG.Instance;
        if (!popups.ThereIsAnActivePopup) return false;
        var isQuitting = popups.rootPopup.All<Label>().Any(label => label.IsShown && label.Text == Texts.Get("K_Quit_Game"));
        string[] liked = !isQuitting && person.Whims.Fraction() < ShareOfYes ? [.. yes, .. no] : [.. no, .. yes];
        var buttons = person.ButtonsInReach().Where(button => button.Root == popups.rootPopup.Get<Widget>().Root).ToList();
        var chosen = liked.Select(name => buttons.Find(button => button.Name == name)).FirstOrDefault(button => button is not null);
        if ((chosen ?? buttons.FirstOrDefault()) is { } answer) person.TryTap(answer);
        else person.TapAt();
        return true;
    }
}
