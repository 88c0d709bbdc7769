namespace Mobbi;

/// <summary>Menu item from which the player can pull out a new object.</summary>
public interface IDragSource
{
    /// <summary>Creates the object that the menu item represents, and hands the current drag over to it.</summary>
    void DragOut(PointerEvent pointer);
}
