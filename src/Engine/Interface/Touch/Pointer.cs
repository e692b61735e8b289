namespace Engine.Interface;

/// <summary>Where a finger went down, where it is, and how far it went in this frame: in the screen's units, from the top left.</summary>
public readonly record struct Drag(Vector2 Start, Vector2 Place, Vector2 Moved);

/// <summary>What a finger or the mouse does on one widget or on a part of it: "arm.Pointer.Dragged += MoveArm;".</summary>
public sealed class Pointer
{
    public Signal<Drag> Pressed = new(), Released = new();
    /// <summary>Told once the finger has left the place where it went down, and then wherever it goes.</summary>
    public Signal<Drag> DragStarted = new(), Dragged = new(), DragEnded = new();
    /// <summary>Down and up without a drag. It makes no sound: what should is a Button.</summary>
    public Signal Clicked = new();

    /// <summary>A list around the widget scrolls although somebody listens to the drag.</summary>
    public bool SharesDrag { get; set; }

    internal bool KeepsDrag => !SharesDrag && !Dragged.IsEmpty;
}
