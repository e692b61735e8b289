/*
 * Links the entries of Tryouts to ZVGameManager: the big button starts the match scene, and each
 * row that Show fills starts the scene of its own entry.
 */
namespace Game.Qa;

/// <summary>What can be played without a career: a match, and the tryouts beneath it.</summary>
public sealed class StartListGUI : Component
{
    [Child("Button_Play")] readonly Button play = null!;
    [Child("Tryouts")] readonly ListView tryouts = null!;

    protected override void Created()
    {
        // Tryouts.All is read again at each tap here, while the rows below keep the entries read
        // at creation.
        play.Tapped += () => ZVGameManager.Instance.StartTryout(Tryouts.All.Match);
        tryouts.Fill(Tryouts.All.Others, Show);
    }

    static void Show(Widget row, Tryouts.Entry tryout)
    {
        row.Name = tryout.Scene;
        row.Find<Picture>("Picture").Source = tryout.Picture;
        row.Find<Label>("Label_Title").Key = tryout.Title;
        row.Find<Label>("Label_Note").Key = tryout.Note;
        row.Get<Button>().Tapped.Set(() => ZVGameManager.Instance.StartTryout(tryout.Scene));
    }
}
