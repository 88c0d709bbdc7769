namespace Toybox;

public interface IPointerDown : IPointerListener
{
    void OnPointerDown(PointerEvent pointer);
}
