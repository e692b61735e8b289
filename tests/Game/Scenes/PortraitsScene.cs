using Tests.Characters;
using static Tests.Characters.Studio;

namespace Tests.Visual;

/// <summary>A whole team from near by: every hair style, beard and skin.</summary>
sealed class PortraitsScene : VisualScene
{
    const int Team = 33, Footballers = 11;

    protected override void Steps()
    {
        var studio = Use(new Studio());
        Resize(480, 540);
        Kits.SetFriendClothes(new SKColor(0xD3, 0x20, 0x2B), SKColors.White, SKColors.Navy, SCTypes.TipoEquipacion.RayasVerticales);
        for (var role = 0; role < Footballers; role++) Looks.ChangeHairAndFacialHairAgent(studio.Stand(turn: 24), Team, role);
        var looks = studio.Row.Select(one => string.Join(' ', HairOf(one).Select(piece => piece.Object.Name)) + SkinOf(one).Name);
        Check("no two look alike", () => looks.Distinct().Count() == Footballers);
        Looks.SetAgentStyleAndColor(studio.Stand(), AgentModelConfig.Instance.AgentAspects[0]);
        Seconds(0.5f);

        foreach (var (i, footballer) in studio.Row.Index())
        {
            Step($"footballer {i}");
            studio.LookAt(footballer.Get<Animator>().PlaceOf(Bone.Head) + new Vector3(0, 0.09f, 0), metres: 0.48f);
            Picture($"front {i:00}");
            footballer.Rotation = Turn.Degrees(0, -55, 0);
            studio.LookAt(footballer.Get<Animator>().PlaceOf(Bone.Head) + new Vector3(0, 0.09f, 0), metres: 0.48f);
            Picture($"back {i:00}");
        }
    }
}
