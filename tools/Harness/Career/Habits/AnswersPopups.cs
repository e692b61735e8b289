namespace Game.Testing;

/// <summary>He agrees with most of what he is asked, never to quit, and to a transfer only when it can bring him on.</summary>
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
        string[] liked = Agrees(person) ? [.. yes, .. no] : [.. no, .. yes];
        var buttons = person.ButtonsInReach().Where(button => button.Root == popups.rootPopup.Get<Widget>().Root).ToList();
        var chosen = liked.Select(name => buttons.Find(button => button.Name == name)).FirstOrDefault(button => button is not null);
        if ((chosen ?? buttons.FirstOrDefault()) is { } answer) person.TryTap(answer);
        // A toast goes by itself, and his tap would meet what lies under it.
        else if (!person.Sees("Toast")) person.TapAt();
        return true;
    }

    static bool Agrees(Person person) =>
        Asks("K_TransfersPopUp") ? ChangesClub.WantsToMove(person)
        : !Asks("K_Quit_Game") && person.Whims.Fraction() < ShareOfYes;

    static bool Asks(string key) => ZVPopUpMNG.Instance.rootPopup.All<Label>().Any(label => label.IsShown && label.Text == Texts.Get(key));
}
