namespace Mobbi.UnderTheSea;

/// <summary>The water as something to touch: the submarine follows a finger that stays, and swims on to where a short one was.</summary>
public sealed class SubmarineDragAndTapNav : Component, IPointerDown, IPointerUp, IDrag
{
    public SubmarineController submarineController = null!;

    PointerEvent? touchEventData;
    double pointerDownTime;

    public void OnPointerDown(PointerEvent pointer)
    {
        touchEventData = pointer;
        pointerDownTime = Time.Now;
        submarineController.DragNav(pointer);
    }

    // The drag is the submarine's, and no swipe. After a stop at a coin, the finger that is still there leads on as soon as it moves.
    public void OnDrag(PointerEvent pointer)
    {
        if (pointer == touchEventData && !submarineController.NavigatingByDrag) submarineController.DragNav(pointer);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        touchEventData = null;
        submarineController.StopDragNav();
        if (Time.Now - pointerDownTime < .3f) submarineController.TapNav(pointer);
    }
}
