using Engine.Testing;

namespace Forge.Figures;

sealed class TeamsInMotion : Figure
{
    const int Footballers = 22, Frames = 200;

    public override string Name => "motion: a frame of 22 running footballers";
    public override string Budget => "0.15 ms with poses, no allocation";

    public override string Measure()
    {
        using var game = new TestGame();
        Animator[] bodies = [.. Enumerable.Range(0, Footballers).Select(Add)];
        void Run(bool posed)
        {
            for (var frame = 0; frame < Frames; frame++)
            {
                game.Frames();
                foreach (var body in bodies) Steer(body, posed);
            }
        }
        var machines = Median(() => Run(posed: false), 61) / Frames;
        var withPoses = Median(() => Run(posed: true), 61) / Frames;
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(posed: true);
        return $"{machines:0.000} ms, {withPoses:0.000} ms with poses, {(GC.GetAllocatedBytesForCurrentThread() - before) / Frames} bytes";
    }

    /// <summary>Adds a footballer in the most costly state: four clips are mixed, and he looks at something.</summary>
    static Animator Add(int number)
    {
        var body = new SceneObject("Footballer").Add(new Animator { Machine = MotionLibrary.Machine("footballer"), KeepsFeet = true });
        Scenes.Active.Add(body.Object);
        body[SCValues.ANIM_VELOCITY] = 2 + number * .2f;
        body[SCValues.ANIM_DIR_X] = .3f;
        body[SCValues.ANIM_DIR_Z] = 1;
        body.SettingGoals += goals => goals.Look = goals.HeadShare = goals.BodyShare = 1;
        return body;
    }

    /// <summary>In a circle, so that he leans.</summary>
    static void Steer(Animator body, bool posed)
    {
        body.Object.Rotation *= Turn.Degrees(0, 1, 0);
        body.Object.Position += body.Object.Forward * body[SCValues.ANIM_VELOCITY] * Clock.Frame;
        if (posed) _ = body.Bones;
    }
}
