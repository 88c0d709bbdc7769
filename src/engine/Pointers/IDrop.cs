namespace Toybox;

/// <summary>Something else was dragged here and let go.</summary>
public interface IDrop : IPointerListener
{
    void OnDrop(PointerEvent finger);
}
