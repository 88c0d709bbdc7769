namespace Toybox;

/// <summary>The last message of a drag, after the finger was lifted.</summary>
public interface IDragEnd : IPointerListener
{
    void OnDragEnd(PointerEvent finger);
}
