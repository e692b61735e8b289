using Game.Testing;
using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>Plays without the user, seen by their own camera in a tall window and in a wide one.</summary>
sealed class AutomaticPlayScene : ShotScene
{
    protected override void Shoot()
    {
        Watch("pulled-back");
        Watch("long-ball");
        Watch("curled-wide");
        Resize(1280, 720);
        Watch("free-header");
        Watch("wall-pass");
    }

    void Watch(string play)
    {
        Shot.Play.Launch(ShotTry.InFull(StoredPlay.Named(play).Request()));
        Seconds(0.1f);
        ZVCamera.Instance.FadeIn(0, 0);
        Film(play, 8, 0.8f);
        Until("the play is over", () => Shot.Play.IsOver);
    }
}
