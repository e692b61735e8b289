namespace Game.Ui.Shell;

/// <summary>The partner in a popup.</summary>
public sealed class GirlfriendItemConfigurer : Component
{
    [Child("Item_2DSprite")] readonly Picture sprite = null!;

    /// <summary>Takes the name of her head, and shows her half figure. Any other name changes nothing.</summary>
    public void SetGirlfriend(string? pspritename)
    {
        if (pspritename is "Girlfriend_01_Top" or "Girlfriend_02_Top" or "Girlfriend_03_Top")
            sprite.Source = pspritename.Replace("_Top", " bottom");
    }
}
