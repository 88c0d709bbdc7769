namespace Mobbi;

/// <summary>An item of a menu out of which a finger can pull something.</summary>
public interface IDragSource
{
    /// <summary>Makes the new thing and hands the finger on to it.</summary>
    void DragOut(PointerEvent pointer);
}
