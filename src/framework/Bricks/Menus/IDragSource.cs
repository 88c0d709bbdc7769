namespace Mobbi;

/// <summary>Menu item that spawns an object when the player drags it out of the menu.</summary>
public interface IDragSource
{
    /// <summary>Spawns the object that the menu item represents, and hands the current drag over to it.</summary>
    void DragOut(PointerEvent pointer);
}
