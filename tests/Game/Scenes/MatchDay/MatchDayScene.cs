using Game.Testing;

namespace Tests.Visual;

/// <summary>A scene around a career's match, which is played on paper.</summary>
abstract class MatchDayScene : MenuScene
{
    protected static PlayerMNG Player => PlayerMNG.Instance;

    /// <summary>From Home to the table, past whatever somebody has to say.</summary>
    protected void GoToTable()
    {
        TapAndWait("Container_NextMatch/Button_Play");
        var person = new Person(Career, seed: 1);
        person.Until("he is at the table", () => person.Reaches("Container_Pre_Clasification/Button_Continue"));
    }

    /// <summary>From the map to the first page after the match.</summary>
    protected void PlayOnPaper(Action? atFinalWhistle = null)
    {
        using var paper = new PaperMatches();
        ZVGameManager.Instance.OnMatchUnloadCallback.Once(() => atFinalWhistle?.Invoke());
        Hub.PreMatchMapGUI.OnButtonPlay();
        Until("the match is over", () => PostMatchGUI.containerClasification is { IsShown: true } && CareerTry.IsAtHome,
            atMostSeconds: 200);
        Seconds(0.5f);
    }

    protected void PicturesInBothShapes(string name)
    {
        Picture(name);
        Resize(1280, 720);
        Picture($"{name} wide");
        Resize(540, 960);
    }
}
