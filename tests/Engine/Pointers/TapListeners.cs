namespace Toybox.Engine.Tests;

/// <summary>Test object that records taps. Also listens for drags, but rejects them all.</summary>
class TapListener : PointerEventRecorder, IDragListener
{
    bool IDragListener.CanBeDragged => false;
}

/// <summary>Test backdrop. Taps that narrowly miss an object in front of it are forwarded to that object.</summary>
sealed class Backdrop : TapListener, IBackdrop;

/// <summary>Test object that only reacts to being pressed.</summary>
sealed class PressListener : Component, IPointerDown
{
    public void OnPointerDown(PointerEvent pointer) => PointerEventLog.Record($"{Name} down");
}

/// <summary>Test button that handles presses and clicks, but not drags.</summary>
sealed class Button : Component, IPointerDown, IPointerUp, IPointerClick
{
    public void OnPointerDown(PointerEvent pointer) => PointerEventLog.Record("button down");

    public void OnPointerUp(PointerEvent pointer) => PointerEventLog.Record("button up");

    public void OnPointerClick(PointerEvent pointer) => PointerEventLog.Record("button click");
}
