namespace Mobbi.UnderTheSea;

/// <summary>
/// Component that steers the submarine by touch: the submarine follows a pointer that is held down, and moves to the position of a tap.
/// </summary>
public sealed class SubmarineDragAndTapNav : Component, IPointerDown, IPointerUp, IDrag
{
    const float MaxTapSeconds = .3f;

    public SubmarineController submarineController = null!;

    PointerEvent? touchEventData;
    double pointerDownTime;

    public void OnPointerDown(PointerEvent pointer)
    {
        touchEventData = pointer;
        pointerDownTime = Time.Now;
        submarineController.DragNav(pointer);
    }

    // Resumes steering when the player moves the pointer after the submarine has stopped at a coin. Because the drag is handled here, it
    // does not count as a swipe.
    public void OnDrag(PointerEvent pointer)
    {
        if (pointer == touchEventData && !submarineController.IsNavigatingByDrag) submarineController.DragNav(pointer);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        touchEventData = null;
        submarineController.StopDragNav();
        if (Time.Now - pointerDownTime < MaxTapSeconds) submarineController.TapNav(pointer);
    }
}
