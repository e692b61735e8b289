namespace Game.Characters.Customization;

/// <summary>Which parts of a body are drawn. At first all are.</summary>
public sealed class CharacterVisibility
{
    readonly HashSet<SkinPart> hidden = [];

    public bool this[SkinPart part]
    {
        get => !hidden.Contains(part);
        set => _ = value ? hidden.Remove(part) : hidden.Add(part);
    }

    public void SetAll(bool value)
    {
        foreach (var part in Enum.GetValues<SkinPart>()) this[part] = value;
    }
}
