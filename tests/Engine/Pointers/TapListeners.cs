namespace Toybox.Engine.Tests;

/// <summary>Test object that can be tapped, but not dragged.</summary>
class TapListener : PointerEventRecorder, IDragListener
{
    bool IDragListener.CanBeDragged => false;
}

/// <summary>Test object that leaves taps to the objects in front of it that they only just miss.</summary>
sealed class Backdrop : TapListener, IBackdrop;

/// <summary>Test button, which does not handle drags at all.</summary>
sealed class Button : Component, IPointerDown, IPointerUp, IPointerClick
{
    public void OnPointerDown(PointerEvent pointer) => PointerEventRecorder.events.Add("button down");

    public void OnPointerUp(PointerEvent pointer) => PointerEventRecorder.events.Add("button up");

    public void OnPointerClick(PointerEvent pointer) => PointerEventRecorder.events.Add("button click");
}
