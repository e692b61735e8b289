using static Game.Characters.BodySlot;

namespace Game.Characters;

/// <summary>The bare body of one avatar: its colour, face and tattoo, and which of its parts are drawn.</summary>
public sealed class AvatarSkin
{
    const string Picture = "_MainTex";

    readonly Material head = Material.Find("Bare").Copy(), body = Material.Find("Bare").Copy();
    SKColor color = LookColors.Skin[0];

    public AvatarSkin(SkinnedModel mesh)
    {
        Mesh = mesh;
        Originals = [.. Enum.GetValues<BodySlot>().Select(slot => slot == Head ? head : body)];
        mesh.Materials = [.. Originals];
    }

    public static Material Unseen => Material.Find("Unseen");

    public SkinnedModel Mesh { get; }
    /// <summary>What each slot wears while it is drawn.</summary>
    public IReadOnlyList<Material> Originals { get; }

    public bool Shows(BodySlot slot) => Mesh.Materials[(int)slot] != Unseen;

    public void Show(BodySlot slot, bool isShown) => Mesh.Materials[(int)slot] = isShown ? Originals[(int)slot] : Unseen;

    public void Show(TransparencyMode mode)
    {
        (BodySlot[] Hidden, BodySlot[] Shown) slots = mode switch
        {
            TransparencyMode.HIDE_HEAD => ([Head], []),
            TransparencyMode.SHOW_HEAD => ([], [Head]),
            TransparencyMode.SHOW_TORSO => ([], [Torso, Shoulders, Forearms]),
            TransparencyMode.HIDE_TORSO => ([Torso, Shoulders], [Forearms]),
            TransparencyMode.HIDE_ARMS => ([Torso, Shoulders, Forearms], []),
            TransparencyMode.SHOW_LEGS => ([], [Legs]),
            TransparencyMode.HIDE_LEGS => ([Legs], []),
            TransparencyMode.SHOW_SHOULDERS => ([Torso], [Shoulders, Forearms]),
            _ => ([], [Torso, Shoulders, Forearms, Legs, Head]),
        };
        foreach (var slot in slots.Hidden) Show(slot, false);
        foreach (var slot in slots.Shown) Show(slot, true);
    }

    public void SetColor(string? name)
    {
        if (string.IsNullOrEmpty(name)) return;
        var index = LookColors.SkinIndex(name);
        color = LookColors.Skin[index];
        head.Set("_EyeColor", LookColors.SkinMaterials[index].Color("_EyeColor"));
        Tint();
    }

    /// <summary>The skin's colour is laid over the pictures. A head without one is plain.</summary>
    public void Paint(Texture? onBody, Texture? onHead)
    {
        body.Set(Picture, onBody);
        head.Set(Picture, onHead);
        Tint();
    }

    void Tint()
    {
        foreach (var material in new[] { head, body })
            material.Set("_Color", TattooArt.IsSkeleton(material.Texture(Picture)) ? SKColors.White : color);
    }

    /// <summary>The face that he has in a match. Brows and what is clipped keep the hair's colour also under a hat.</summary>
    public void ShapeFace(Model? hair, Model? beard, SKColor hairColor)
    {
        Features.ShapeUsersFace(head, hair, beard);
        head.Set("_HairColor", hairColor);
        if (beard is null) head.Set("_BeardColor", hairColor);
    }
}
