/*
 * Makes four meshes: a shirt, the patch of it that carries the name, a step and a stand. Make
 * sends the first two through Foundry, because both derive from the tailor's sculpted shirt, while
 * Step and Stand put plain shapes together in a MeshBuilder and are written directly.
 */
using Forge.Sculpting;

namespace Forge.Recipes;

/// <summary>What stands on the pitch while a footballer is chosen: a step for the back row, and a shirt on a stand.</summary>
sealed class TeamPhoto : Recipe
{
    const float StepHeight = 0.6f, StepHalfWidth = 1.55f, StepHalfDepth = 0.36f;
    /// <summary>Where the name is printed on the sculpted shirt, in metres.</summary>
    const float NameHeight = 1.368f, NameHalfWidth = 0.15f, NameHalfHeight = 0.034f;

    static readonly SKColor steel = new(190, 196, 210), wood = new(206, 160, 104), navy = new(34, 44, 104), coral = new(255, 122, 82);

    public override IEnumerable<string> Sources =>
        ["tools/Forge/Sculpting", "tools/Forge/Recipes/TeamPhoto.cs", "src/Engine/Space/MeshBuilder.cs", "src/Engine/Space/MeshFile.cs"];

    public override void Make()
    {
        // One entry in Triangles means one level of detail, as Foundry stops at the last entry.
        var shirt = Tailor.Shirts with { Triangles = [6000], Surroundings = Physique.Shirt };
        // All three terms are positive only on the back, where Z is negative, within 0.15 m of the
        // middle and 0.034 m of NameHeight.
        var name = shirt.Patch(0.002f, p =>
            Patches.All(NameHalfWidth - MathF.Abs(p.X), NameHalfHeight - MathF.Abs(p.Y - NameHeight), -p.Z));
        // Spot spreads the patch over 0 to 1: X from -0.15 to 0.15, and Y from 1.402 down to
        // 1.334, so the second number grows downwards.
        name = name with { Hem = 0, Spot = p => new(0.5f + p.X / NameHalfWidth / 2, 0.5f - (p.Y - NameHeight) / NameHalfHeight / 2) };
        Foundry.Write([new("HungShirt", [[shirt]]), new("ShirtName", [[name]])]);
        Storage.WriteSafely(MeshFile.PathOf("PhotoStep"), MeshFile.Write(Step().Build("PhotoStep")));
        Storage.WriteSafely(MeshFile.PathOf("ShirtStand"), MeshFile.Write(Stand().Build("ShirtStand")));
    }

    /// <summary>A tailor's dummy: pole, foot, and a neck with a knob.</summary>
    static MeshBuilder Stand()
    {
        var stand = new MeshBuilder { Color = steel };
        stand.Limb(default, new(0, 1.3f, 0), 0.016f, 0.016f);
        // The feet end 0.30 m from the pole, a third of a turn apart.
        foreach (var foot in new Vector3[] { new(0.26f, 0, 0.15f), new(-0.26f, 0, 0.15f), new(0, 0, -0.3f) })
            stand.Limb(new(0, 0.25f, 0), foot, 0.012f, 0.012f);
        stand.Color = wood;
        return stand.Limb(new(0, 1.42f, -0.012f), new(0, 1.485f, -0.012f), 0.062f, 0.054f, sides: 24).Ball(new(0, 1.556f, -0.012f), 0.022f);
    }

    static MeshBuilder Step()
    {
        var step = new MeshBuilder { Color = wood };
        Vector3 At(int side, float height, int depth) => new(side * StepHalfWidth, height, depth * StepHalfDepth);
        step.Quad(At(-1, StepHeight, -1), At(1, StepHeight, -1), At(1, StepHeight, 1), At(-1, StepHeight, 1));
        foreach (var (color, from, to) in new[] { (navy, 0, StepHeight - 0.07f), (coral, StepHeight - 0.07f, StepHeight) })
        {
            // Seen from outside, these corners turn the same way round as those of the top; a new
            // face must keep to that.
            step.Color = color;
            step.Quad(At(-1, from, -1), At(1, from, -1), At(1, to, -1), At(-1, to, -1));
            step.Quad(At(1, from, -1), At(1, from, 1), At(1, to, 1), At(1, to, -1));
            step.Quad(At(-1, from, 1), At(-1, from, -1), At(-1, to, -1), At(-1, to, 1));
        }
        return step;
    }
}
