namespace Toybox;

/// <summary>Base interface of all drag listeners. A component that implements it makes its object draggable.</summary>
public interface IDragListener : IPointerListener
{
    /// <summary>
    /// Whether the object can currently be dragged. If true, a press that misses the object by less than <see cref="Pointers.Fingertip"/>
    /// drags it too.
    /// </summary>
    bool CanBeDragged => true;
}
