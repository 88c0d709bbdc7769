namespace Toybox;

/// <summary>The last message of a drag, after the finger was lifted.</summary>
public interface IDragEnd : IDragListener
{
    void OnDragEnd(PointerEvent finger);
}
