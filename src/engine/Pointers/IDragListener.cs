namespace Toybox;

/// <summary>An object with any of these can be dragged.</summary>
public interface IDragListener : IPointerListener
{
    /// <summary>
    /// Whether a finger can take it just now. Then one that comes down within a <see cref="Pointers.Fingertip"/> of it takes it too, if
    /// there is nothing else under that finger.
    /// </summary>
    bool CanBeDragged => true;
}
