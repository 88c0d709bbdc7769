namespace Mobbi.UnderTheSea;

/// <summary>The water as something to touch: the submarine follows a finger that stays, and swims on to where a short one was.</summary>
public sealed class SubmarineDragAndTapNav : Component, IPointerDown, IPointerUp, IDrag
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

    // The drag is the submarine's, and no swipe. After a stop at a coin, the finger that is still there leads on as soon as it moves.
    public void OnDrag(PointerEvent finger)
    {
        if (finger == touchEventData && !submarineController.NavigatingByDrag) submarineController.DragNav(finger);
    }

    public void OnPointerUp(PointerEvent finger)
    {
        if (finger != touchEventData) return;
        touchEventData = null;
        submarineController.StopDragNav();
        if (Time.Now - pointerDownTime < .3f) submarineController.TapNav(finger);
    }
}
