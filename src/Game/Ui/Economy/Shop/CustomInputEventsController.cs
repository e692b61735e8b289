namespace Game.Ui.Economy;

/// <summary>Locks a drag on the shop's shelf to one direction: sideways it turns the menu's pages, else it scrolls the shelf.</summary>
public sealed class CustomInputEventsController : Component
{
    [Child("Container_Shop_Tabs/ScrollView")] readonly Scroll shelf = null!;

    CustomUIDragScrollView customScrollView = null!;

    /// <summary>Units that a finger moves before its direction is decided.</summary>
    public float minSwipeProcessingModule { get; set; } = 24;

    protected override void Created()
    {
        customScrollView = shelf.Add(new CustomUIDragScrollView { verticalScrollView = shelf });
        customScrollView.horizontalScrollView = Object.AboveOrNone<Scroll>();
        shelf.Pointer.SharesDrag = true;
        shelf.Pointer.Dragged += Decide;
    }

    /// <summary>Only the first decision of a drag counts: the forwarder ignores later ones until the next press.</summary>
    void Decide(Drag drag)
    {
        var way = drag.Place - drag.Start;
        if (IsEnabled && way.Length() > minSwipeProcessingModule) customScrollView.ForceOnPress(Math.Abs(way.X) >= Math.Abs(way.Y));
    }
}
