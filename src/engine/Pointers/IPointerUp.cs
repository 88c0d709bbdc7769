namespace Toybox;

/// <summary>Pointer listener that is called when a pointer that was pressed on this object is released anywhere.</summary>
public interface IPointerUp : IPointerListener
{
    void OnPointerUp(PointerEvent pointer);
}
