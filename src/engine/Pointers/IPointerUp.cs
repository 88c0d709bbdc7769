namespace Toybox;

/// <summary>Told to the object that was pressed, wherever the finger is lifted.</summary>
public interface IPointerUp : IPointerListener
{
    void OnPointerUp(PointerEvent finger);
}
