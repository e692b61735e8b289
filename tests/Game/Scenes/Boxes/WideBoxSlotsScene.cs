/*
 * Repeats the inherited steps in German and in a 1280 by 720 window.
 */
namespace Tests.Visual;

sealed class WideBoxSlotsScene : BoxSlotsScene
{
    protected override void ChooseWindow()
    {
        Texts.Language = "German";
        Resize(1280, 720);
    }
}
