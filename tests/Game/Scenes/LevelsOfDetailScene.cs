using Tests.Characters;
using static Tests.Characters.Studio;

namespace Tests.Visual;

/// <summary>Each level of detail from much too near, in the middle of a sprint and a shot: nothing may poke through anything.</summary>
sealed class LevelsOfDetailScene : VisualScene
{
    const int Levels = 4, Footballers = 8;

    protected override void Steps()
    {
        var studio = Use(new Studio());
        Resize(1800, 500);
        Rendering.DetailBias = 100;
        for (var role = 0; role < Footballers; role++)
        {
            var footballer = studio.Stand(role == 5 ? "GoalkeeperModel" : "FootballerModel", turn: 50 + role * 110);
            Looks.ChangeHairAndFacialHairAgent(footballer, teamID: 0, role);
            var animator = footballer.Get<Animator>();
            animator["Velocity"] = 7.4f;
            animator.Play(role % 2 == 0 ? "Move" : "Shoot", normalisedTime: 0.15f + role * 0.06f);
            animator.Speed = 0;
        }

        for (var level = 0; level < Levels; level++)
        {
            Step($"level {level}");
            Rendering.FinestDetail = level;
            studio.LookAtRow(first: 0, Footballers);
            Picture($"level {level}");
        }

        Rendering.FinestDetail = 0;
        Rendering.DetailBias = 1;
        Resize(720, 200);
        studio.LookAtRow(first: 0, Footballers);
        Picture("small");
    }
}
