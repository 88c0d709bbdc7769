namespace Toybox;

/// <summary>Told to an object and to all above it.</summary>
public interface IPointerEnter : IPointerListener
{
    void OnPointerEnter(PointerEvent finger);
}
