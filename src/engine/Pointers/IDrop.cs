namespace Toybox;

/// <summary>Drop listener that is called when another object is dragged and dropped onto this object.</summary>
public interface IDrop : IPointerListener
{
    void OnDrop(PointerEvent pointer);
}
