using Tests.Characters;
using static Tests.Characters.Studio;

namespace Tests.Visual;

/// <summary>Faces and hands in joy and grief, with and without a beard.</summary>
sealed class FeelingsScene : VisualScene
{
    const int Team = 33, Bearded = 3, Shaven = 7;

    static readonly (string Clip, float Part, bool IsGlad)[] moments =
    [
        ("joy-11", 0.56f, true), ("joy-6", 0.3f, true), ("cheer", 0.1f, true),
        ("joy-5", 0.55f, false), ("rage-4", 0.5f, false), ("rage-6", 0.8f, false),
    ];

    protected override void Steps()
    {
        var studio = Use(new Studio());
        Resize(480, 480);
        Kits.SetFriendClothes(new SKColor(0xD3, 0x20, 0x2B), SKColors.White, SKColors.Navy, SCTypes.TipoEquipacion.RayasVerticales);
        foreach (var role in new[] { Bearded, Shaven })
        {
            var body = studio.Stand(turn: 12).Get<Animator>();
            Looks.ChangeHairAndFacialHairAgent(body.Object, Team, role);
            body.Machine = MotionLibrary.Machine("stage");
            foreach (var (clip, part, isGlad) in moments)
            {
                Step(clip);
                body.Play(clip, part);
                studio.LookAt(body.PlaceOf(Bone.Head), metres: 0.85f);
                Check(isGlad ? "he looks glad" : "he looks grim", () => isGlad ? body.Face.Y > 0 : body.Face.Y < 0);
                Picture($"{role} {clip}");
            }
            body.Object.Active = false;
        }
    }
}
