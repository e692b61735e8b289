/*
 * Measures what the engine's frames cost with ten thousand objects, each with one component that
 * moves it and one that waits in a coroutine.
 */
using Engine.Testing;

namespace Forge.Figures;

sealed class ManyObjects : Figure
{
    const int Objects = 10_000, Frames = 300;

    public override string Name => "engine: a frame of 10,000 objects with 20,000 components";
    public override string Budget => "nothing allocated";

    public override string Measure()
    {
        using var game = new TestGame();
        for (var i = 0; i < Objects; i++)
        {
            var thing = Scenes.Active.Add(new SceneObject("Thing"));
            thing.Add<Walker>();
            thing.Add<Waiter>();
        }
        // As many frames again go by before measuring, so that the start of the components is not
        // counted.
        game.Frames(Frames);
        var end = FrameCosts.Begin();
        game.Frames(Frames);
        return end(Frames).Summary;
    }

    sealed class Walker : Component
    {
        protected override void Frame() => Object.LocalPosition += Vector3.UnitZ * Clock.Frame;
    }

    sealed class Waiter : Component
    {
        float waited;

        protected override void Started() => Run(WaitForEver());
        protected override void Step() => waited += Clock.Frame;

        /// <summary>
        /// The wait changes with the time gone by, and stays under one second.
        /// </summary>
        IEnumerator<Wait> WaitForEver()
        {
            while (true) yield return Wait.GameSeconds(waited % 1);
        }
    }
}
