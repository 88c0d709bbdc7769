namespace Toybox;

/// <summary>Pressed and lifted on the same object. It comes after the finger is lifted, and also at the end of a drag.</summary>
public interface IPointerClick : IPointerListener
{
    void OnPointerClick(PointerEvent finger);
}
