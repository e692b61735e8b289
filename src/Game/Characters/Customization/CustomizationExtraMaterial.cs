namespace Game.Characters.Customization;

/// <summary>A second material of an item, which takes the colour of the first.</summary>
public sealed class CustomizationExtraMaterial : Component
{
    public Material material = null!;

    public void SetColor(SKColor col) => material.Set("_Color", col);
}
