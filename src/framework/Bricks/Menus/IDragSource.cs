namespace Mobbi;

/// <summary>Menu item from which the player can pull out a new object.</summary>
public interface IDragSource
{
    /// <summary>Creates the menu item's object, which takes over the current drag.</summary>
    void DragOut(PointerEvent pointer);
}
