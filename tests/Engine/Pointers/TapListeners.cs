namespace Toybox.Engine.Tests;

/// <summary>Test object that records taps. Listens for drags too, but never accepts one.</summary>
class TapListener : PointerEventRecorder, IDragListener
{
    bool IDragListener.CanBeDragged => false;
}

/// <summary>Test backdrop. A tap that narrowly misses an object in front of it is forwarded to that object.</summary>
sealed class Backdrop : TapListener, IBackdrop;

/// <summary>Test button that handles presses and clicks, but no drags.</summary>
sealed class Button : Component, IPointerDown, IPointerUp, IPointerClick
{
    public void OnPointerDown(PointerEvent pointer) => PointerEventLog.Record("button down");

    public void OnPointerUp(PointerEvent pointer) => PointerEventLog.Record("button up");

    public void OnPointerClick(PointerEvent pointer) => PointerEventLog.Record("button click");
}
