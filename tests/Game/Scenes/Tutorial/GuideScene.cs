using Game.Testing;

namespace Tests.Visual;

/// <summary>Every sub-step of the guide, from the comic to her goodbye. Whenever she points at something, nothing else can be pressed.</summary>
class GuideScene : VisualScene
{
    protected virtual (int Width, int Height, string Language) Shape => (540, 960, "English");

    static TutorialManager Tutorial => TutorialManager.Instance;

    protected override void Steps()
    {
        Texts.Language = Shape.Language;
        var life = Use(new Life(seed: 1, isOnPaper: true, isNewPlayer: true));
        Resize(Shape.Width, Shape.Height);
        Tutorial.SkipTutorialMatch = true;
        var seen = new HashSet<string>();
        life.LiveTutorial(until: () =>
        {
            var copy = life.Person.View.FirstOrDefault(widget => widget.GetOrNone<TutorialCopyTween>() is not null);
            var speaks = GuidePanel.InstanceOrNone?.Guide.IsShown == true;
            var what = $"{Tutorial.CurrentStep} {copy?.Name ?? (speaks ? $"{Tutorial.StepProgress}" : life.Person.Sees("TutoComicPage_01") ? "comic" : null)}";
            if (what.EndsWith(' ') || !seen.Add(what)) return false;
            Seconds(copy?.Name == "TutoButtonBox" ? 3 : 1.2f);
            Picture($"{seen.Count:00} {what}");
            if (copy is { IsShown: true }) Check("only the copy is in reach", () => life.Person.ButtonsInReach().All(button => button.Parent == copy));
            return false;
        });
    }
}

sealed class WideGuideScene : GuideScene
{
    protected override (int Width, int Height, string Language) Shape => (1280, 720, "German");
}
