using static Game.Characters.Wardrobe;

namespace Game.Characters;

/// <summary>What hats, masks, glasses and headphones do to an avatar's hair and beard, and the memory of those that are hidden.</summary>
public sealed class AvatarHeadwear(DressedAvatar avatar)
{
    const string Mask = "Mascara", Headphones = "Cascos", Glasses = "Gafas", Group = "Accessories";

    string savedHair = DressedAvatar.defaultHairStyle, savedFacialHair = Nothing;

    /// <summary>Under a hat the new hair is only remembered.</summary>
    public bool HidesNewHair(string name)
    {
        if (avatar[WornAt.Hat] is not { } hat) return false;
        savedHair = name;
        return !hat.Name.Contains(Headphones) && !hat.Name.Contains(Glasses);
    }

    public void NoteFacialHair(string name)
    {
        if (name != Nothing) savedFacialHair = name;
    }

    /// <summary>What was only tried on is forgotten: the hair that comes back is that of the profile.</summary>
    public void ChangeHat(string name)
    {
        (savedHair, savedFacialHair) = (avatar.Profile.HairStyle, avatar.Profile.FacialHairStyle);
        avatar.Wear(WornAt.Hat, null);
        if (Find(Instance.Hats, name) is not { } hat) avatar.ChangeHair(savedHair);
        else avatar.Wear(WornAt.Hat, hat.Combination is { } both ? AddBoth(both) : AddAccesory(hat), hat.Covers);
    }

    SceneObject AddBoth(AccesoryCombination both)
    {
        var group = avatar.Object.Add(new SceneObject(Group) { Layer = avatar.Object.Layer });
        foreach (var name in new[] { both.Accesory1, both.Accesory2 }) group.Add(AddAccesory(Find(Instance.Hats, name)!));
        return group;
    }

    public SceneObject AddAccesory(WardrobeItem item)
    {
        if (item.Name.Contains(Mask))
        {
            if (savedFacialHair == Nothing) savedFacialHair = avatar.NameAt(WornAt.FacialHair);
            avatar.ChangeFacialHair(Nothing);
            HideHair();
        }
        else if (item.Name == Headphones)
        {
            avatar.ChangeFacialHair(savedFacialHair);
            savedFacialHair = Nothing;
            avatar.ChangeHair(savedHair);
        }
        else if (item.Name.Contains(Glasses)) avatar.ChangeHair(savedHair);
        else HideHair();
        return avatar.Fit(item);
    }

    void HideHair()
    {
        if (savedHair == Nothing) savedHair = avatar.NameAt(WornAt.Hair);
        avatar.ChangeHair(Nothing);
    }
}
