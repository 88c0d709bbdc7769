namespace Mobbi.UnderTheSea;

/// <summary>Touch controls for the submarine, which follows a held pointer or moves to a tapped point.</summary>
public sealed class SubmarineDragAndTapNav : Component, IPointerDown, IPointerUp, IDrag
{
    const float MaxTapSeconds = .3f;

    public SubmarineController submarineController = null!;

    PointerEvent? touchEventData;
    double pointerDownTime;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is { IsDown: true }) return;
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
