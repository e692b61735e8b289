using Engine.Testing;
using Forge.Motion;
using Game.Testing;

namespace Forge.Commands;

sealed class Film : Command
{
    const int Across = 12, Down = 7, PictureHeight = 144;
    const float LongestPlay = 60;

    public override string Name => "film";
    public override string Options => "[PLAY] [--rate 60] [--every 4] [--from FRAME] [--who NUMBER] [--view DEGREES] [--seed N]";
    public override string What =>
        "measures sliding feet and jumping joints in all plays, or films the man on the ball in one into artifacts/film.png";

    readonly List<Snapshot> snapshots = [];
    Animator? followed;

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var frameSeconds = 1f / arguments.Number("rate", 60);
        var watcher = new MotionWatcher(frameSeconds);
        using var attempt = new PlayTry(arguments.Number("seed", 1), frameSeconds);
        attempt.AddAutoPlayer();
        if (arguments.Plain is [var name])
        {
            Play(attempt, StoredPlay.Named(name), watcher, () => Take(arguments));
            Draw(arguments.Number("from", 0), arguments.Number("every", 4));
        }
        else StoredPlay.ReadAll().ForEach(play => Play(attempt, play, watcher));
        watcher.Report();
        return 0;
    }

    static void Play(PlayTry attempt, StoredPlay play, MotionWatcher watcher, Action? inEachFrame = null)
    {
        attempt.Launch(play.Request() with { skipCelebration = false, ReplayEnabled = false });
        for (var start = Clock.Real; !attempt.IsOver && Clock.Real - start < LongestPlay;)
        {
            attempt.Game.Frames();
            if (AIManager.InstanceOrNone is not { IsReady: true }) continue;
            foreach (var body in Bodies()) watcher.Watch(body);
            inEachFrame?.Invoke();
        }
    }

    /// <summary>The goalkeeper is number 0; defenders and attackers follow.</summary>
    static IEnumerable<Animator> Bodies() => SequenceMNG.Instance.DefenseAgents.Concat(SequenceMNG.Instance.AttackAgents)
        .Prepend(AIManager.Instance.EnemyGoalkeeper!.Object)
        .Where(footballer => footballer.OrNone() is { Active: true })
        .Select(footballer => footballer.Get<Animator>());

    /// <summary>Takes a snapshot of the followed footballer. While time stands still only one is taken.</summary>
    void Take(Arguments arguments)
    {
        var team = AIManager.Instance;
        var isKicking = followed?.StateName() is not (null or "Move");
        if (arguments.Has("who")) followed = Bodies().ElementAtOrDefault(arguments.Number("who", 0));
        else if (!isKicking) followed = (team.AgentWithBall.OrNone() ?? team.TheChosenOne.OrNone())?.Animator ?? followed;
        if (followed.OrNone() is null || Clock.Frame == 0) return;
        var ball = BallController.Instance.Ball.Object.DrawnPlace.Translation;
        var bones = MotionWatcher.DrawnBones(followed!);
        var isNear = Vector3.Distance(ball, bones[0].Translation) < 2;
        var pace = snapshots.Count == 0 ? 0 : Vector3.Distance(snapshots[^1].Bones[0].Translation, bones[0].Translation) / Clock.Frame;
        var caption = $"{snapshots.Count} {followed!.StateName()} {pace:0}";
        snapshots.Add(new(bones, isNear ? ball : null, arguments.Number("view", 110), caption));
    }

    void Draw(int from, int every)
    {
        var shown = snapshots.Skip(from).Where((_, frame) => frame % every == 0).Take(Across * Down).ToList();
        if (shown.Count == 0) throw new ContentException($"there is nothing to show: {snapshots.Count} frames were filmed");
        using var sheet = new ContactSheet(PictureHeight);
        var file = Artifacts.PathOf("film.png");
        Storage.WriteSafely(file, sheet.Draw([.. shown.Chunk(Across)]));
        Console.WriteLine($"{shown.Count} of {snapshots.Count} frames in artifacts/film.png");
    }
}
