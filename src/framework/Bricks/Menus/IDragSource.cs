namespace Mobbi;

/// <summary>Menu item from which the player can drag a new object.</summary>
public interface IDragSource
{
    /// <summary>Creates the new object, and passes the current drag to it.</summary>
    void DragOut(PointerEvent pointer);
}
