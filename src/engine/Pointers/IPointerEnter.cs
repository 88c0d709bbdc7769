namespace Toybox;

/// <summary>Pointer listener that is called when a pointer enters this object or one of its descendants.</summary>
public interface IPointerEnter : IPointerListener
{
    void OnPointerEnter(PointerEvent pointer);
}
