namespace Game.Characters;

/// <summary>Draws the shirt of one side of a fixture into a picture.</summary>
public sealed class TShirtRT_Generator : Component
{
    public CameraTexture? TargetTexture { get; set; }
    public bool isHome { get; set; } = true;

    public IEnumerator<Wait> RenderTShirt(Encuentro encuentro) { yield break; }
}
