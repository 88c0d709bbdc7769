namespace Mobbi.UnderTheSea;

/// <summary>The water as something to touch: the submarine follows a finger that stays, and swims on to where a short one was.</summary>
public sealed class SubmarineDragAndTapNav : Component, IPointerDown, IPointerUp, IDragBegin
{
    public SubmarineController submarineController = null!;

    PointerEvent? touchEventData;
    double pointerDownTime;

    public void OnPointerDown(PointerEvent finger)
    {
        touchEventData = finger;
        pointerDownTime = Time.Now;
        submarineController.DragNav(finger);
    }

    // The drag is the submarine's, and no swipe.
    public void OnDragBegin(PointerEvent finger) { }

    public void OnPointerUp(PointerEvent finger)
    {
        if (finger != touchEventData) return;
        touchEventData = null;
        submarineController.StopDragNav();
        if (Time.Now - pointerDownTime < .3f) submarineController.TapNav(finger);
    }
}
