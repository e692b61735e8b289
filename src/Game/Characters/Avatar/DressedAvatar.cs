using static Game.Characters.Wardrobe;

namespace Game.Characters;

/// <summary>
/// One copy of the avatar and the pieces that it wears. It begins as the footballer of a match, and trades that body for a bare one
/// when it is given its first piece.
/// </summary>
public sealed class DressedAvatar : Component
{
    public const string defaultHairStyle = UserProfileData.DefaultHairStyle, defaultPants = "PantalonCorto01";
    /// <summary>The geometry and the bones with the hair of a match.</summary>
    const int OwnChildren = 2;

    readonly Dictionary<WornAt, (SceneObject Piece, BodySlot[] Covers)> worn = [];
    SKColor hairColor = LookColors.Hair[LookColors.HairIndex(null)];

    /// <summary>Another player's profile, while it is his look that is shown.</summary>
    public UserProfileData? Foreign { get; set; }
    public UserProfileData Profile => Foreign ?? PlayerMNG.Instance.UserProfileData;

    public AvatarSkin Skin => field ??= Undress();
    public AvatarHeadwear Headwear => field ??= new(this);

    public SceneObject? this[WornAt place] => worn.TryGetValue(place, out var item) ? item.Piece.OrNone() : null;

    /// <summary>The name of the item that is worn there.</summary>
    public string NameAt(WornAt place) => this[place]?.Name.Replace(WardrobeItem.Prefix, "") ?? Nothing;

    SkinnedModel? MeshAt(WornAt place) => this[place]?.GetOrNone<SkinnedModel>();

    AvatarSkin Undress()
    {
        var bare = Find($"{AgentModelConfig.GeometryRoot}/{AgentModelConfig.Body}");
        foreach (var part in bare.Parent!.Children) part.Active = part == bare;
        Find(AgentModelConfig.HeadBone).Active = false;
        return new(bare.Get<SkinnedModel>());
    }

    public void ChangeHair(string name)
    {
        if (Headwear.HidesNewHair(name)) return;
        Wear(WornAt.Hair, name == Nothing ? null : Wardrobe.Find(Instance.Hairs, name) ?? Wardrobe.Find(Instance.Hairs, defaultHairStyle));
        ChangeHairColor(Profile.HairColor);
    }

    public void ChangeFacialHair(string name)
    {
        Headwear.NoteFacialHair(name);
        Wear(WornAt.FacialHair, Wardrobe.Find(Instance.FacialHairs, name));
        ChangeFacialHairColor(Profile.FacialHairColor);
    }

    public void ChangeShirt(string name) => Wear(WornAt.Shirt, Wardrobe.Find(Instance.Shirts, name));
    public void ChangeShoes(string name) => Wear(WornAt.Shoes, Wardrobe.Find(Instance.Shoes, name));

    public void ChangePants(string name)
    {
        var wantsAny = !string.IsNullOrEmpty(name) && name != Nothing;
        Wear(WornAt.Pants, wantsAny ? Wardrobe.Find(Instance.Pants, name) ?? Wardrobe.Find(Instance.Pants, defaultPants) : null);
    }

    public void ChangeHairColor(string? name) => Dye(WornAt.Hair, name);
    public void ChangeFacialHairColor(string? name) => Dye(WornAt.FacialHair, name);

    void Dye(WornAt place, string? name)
    {
        if (!string.IsNullOrEmpty(name)) Dye(place, LookColors.Hair[LookColors.HairIndex(name)]);
    }

    public void Dye(WornAt place, SKColor color)
    {
        if (place == WornAt.Hair) hairColor = color;
        MeshAt(place)?.OwnMaterial().Set("_Color", color);
        ShapeFace();
    }

    void ShapeFace() => Skin.ShapeFace(MeshAt(WornAt.Hair), MeshAt(WornAt.FacialHair), hairColor);

    /// <summary>In the place of what he wore there. Without an item the place is left bare.</summary>
    public void Wear(WornAt place, WardrobeItem? item) => Wear(place, item is null ? null : Fit(item), item?.Covers ?? []);

    public void Wear(WornAt place, SceneObject? piece, BodySlot[] covers)
    {
        this[place]?.Destroy();
        if (piece is null) worn.Remove(place);
        else worn[place] = (piece, covers);
        foreach (var slot in Enum.GetValues<BodySlot>()) Skin.Show(slot, !worn.Values.Any(item => item.Covers.Contains(slot)));
        ShapeFace();
    }

    public SceneObject Fit(WardrobeItem item) => AddMesh(item.Template.Copy(Object))!;

    /// <summary>Takes the first mesh out of a container, which then goes. One without a mesh is left alone.</summary>
    public SceneObject? AddMesh(SceneObject container) => Reskinning.Move(container, Object, Get<Animator>());

    /// <summary>Takes everything off.</summary>
    public void Strip()
    {
        foreach (var place in Enum.GetValues<WornAt>()) Wear(place, null);
        foreach (var child in Object.Children.Skip(OwnChildren).ToList()) child.Destroy();
    }
}
