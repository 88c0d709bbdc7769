namespace Toybox;

/// <summary>Base interface for drag listeners. A component that implements it makes its object draggable.</summary>
public interface IDragListener : IPointerListener
{
    /// <summary>
    /// Whether the object can currently be dragged. A draggable object can also be grabbed by a press that misses it by less than
    /// <see cref="Pointers.FingertipPixels"/>.
    /// </summary>
    bool CanBeDragged => true;

    /// <summary>
    /// Whether a drag only begins once the pointer has moved by more than <see cref="Pointers.FingertipPixels"/>. Until then, the touch is
    /// an ordinary press, so a tap whose finger slips is still a click. By default, true while the object cannot be dragged. If an object
    /// has several drag listeners, all of them must require it.
    /// </summary>
    bool RequiresDeliberateDrag => !CanBeDragged;
}
