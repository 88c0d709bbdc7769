namespace Toybox;

/// <summary>Also told when the finger is lifted.</summary>
public interface IPointerExit : IPointerListener
{
    void OnPointerExit(PointerEvent finger);
}
