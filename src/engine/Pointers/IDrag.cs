namespace Toybox;

/// <summary>Told in every frame in which the finger has moved.</summary>
public interface IDrag : IDragListener
{
    void OnDrag(PointerEvent finger);
}
