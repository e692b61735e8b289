using Game.Testing;

namespace Tests.Visual;

/// <summary>
/// Every sub-step of the guide, from the comic over her goodbye to the first negotiation. Whenever she points at something, nothing else
/// can be pressed.
/// </summary>
class GuideScene : VisualScene
{
    readonly HashSet<string> seen = [];

    protected virtual (int Width, int Height, string Language) Shape => (540, 960, "English");

    static TutorialManager Tutorial => TutorialManager.Instance;

    protected override void Steps()
    {
        var life = Use(new Life(seed: 1, isOnPaper: true, isNewPlayer: true));
        Resize(Shape.Width, Shape.Height);
        Tutorial.SkipTutorialMatch = true;
        life.LiveTutorial(until: () => Tutorial.OnTutorialMatch);
        Texts.Language = Shape.Language;
        life.LiveTutorial(until: () => Look(life.Person) || BoxSlotsMNG.Instance.ThereIsUnlockedBox());
        Seconds(2);
        Check("the welcome box counts down", () => BoxSlotsMNG.Instance.GetUnlockingBoxTimeInSeconds() is >= 1 and <= 4);
        life.LiveTutorial(until: () => Look(life.Person));

        life.Game.RaiseToLevel(3);
        Tutorial.StartNegotiationTutorial();
        Tutorial.OnBackToMainNavigation();
        life.LiveTutorial(until: () => Look(life.Person) || !Tutorial.PlayingTutorial);
        Check("the menu is his again", () => Life.IsOnHome(life.Person));

        Step("the copies that no step shows");
        Tutorial.UpdateTutoProfileButtonInfo();
        foreach (var name in new[] { "TutoButtonProfile", "TutoButtonMainNavShop" })
        {
            GuidePanel.Instance[name].Show(() => { });
            Seconds(0.3f);
            Look(life.Person);
            GuidePanel.Instance[name].Hide();
        }
    }

    /// <summary>Takes a picture of what he has not seen before. Answers false, so that the tutorial goes on.</summary>
    bool Look(Person person)
    {
        var copy = person.View.FirstOrDefault(widget => widget.GetOrNone<TutorialCopyTween>() is not null);
        var speaks = GuidePanel.InstanceOrNone?.Guide.IsShown == true;
        var what = copy?.Name ?? (speaks
            ? $"{Tutorial.m_currentStepProgress}"
            : person.View.LastOrDefault(widget => widget.Name.StartsWith("TutoComicPage"))?.Name);
        if (what is null || !seen.Add($"{Tutorial.CurrentStep} {what}")) return false;
        Seconds(copy?.Name == "TutoButtonBox" ? 3 : 1.2f);
        Picture($"{seen.Count:00} {Tutorial.CurrentStep} {what}");
        if (Tutorial.CurrentStep == TutorialSteps.PostMatchRelations)
            foreach (var name in new[] { "Coach", "Team", "Fans" })
                Check($"her balloon leaves the {name} in view", () =>
                    !Overlap(GuidePanel.Instance.Guide.Find<Widget>("Balloon_Tuto_Top"),
                        PostMatchGUI.containerLevel!.Find<Widget>($"Progress_Social_{name}")));
        if (copy is not { IsShown: true }) return false;
        Check("only the copy is in reach", () => person.ButtonsInReach().ToList() is [var only] && only.Parent == copy);
        var key = copy.Get<TutorialCopyTween>().Button.Position;
        Check("neither the guide nor her balloon hides it", () => !GuidePanel.Instance.Guide.Get<Widget>().Parts.Any(part =>
            part.IsShown && part.Name != "Base_Collider" && Math.Abs(part.Position.X - key.X) < part.Area.Width / 4
            && Math.Abs(part.Position.Y - key.Y) < part.Area.Height / 2));
        return false;
    }

    static bool Overlap(Widget one, Widget other) =>
        Math.Abs(one.Position.X - other.Position.X) < (one.Area.Width + other.Area.Width) / 2
        && Math.Abs(one.Position.Y - other.Position.Y) < (one.Area.Height + other.Area.Height) / 2;
}

sealed class WideGuideScene : GuideScene
{
    protected override (int Width, int Height, string Language) Shape => (1280, 720, "German");
}
