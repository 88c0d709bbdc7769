namespace Mobbi.UI;

/// <summary>Detects horizontal swipes and clicks on its object. Tracks one pointer at a time.</summary>
public class SwipeGesture : Component, IPointerDown, IDrag, IPointerUp, IPointerClick
{
    public enum Direction { Left, Right }

    /// <summary>Minimum length of a swipe, in canvas units.</summary>
    public float minSwipeDistance = 20;

    /// <summary>Minimum speed of a swipe, in canvas units per second.</summary>
    public float minSwipeSpeed = 200;

    /// <summary>Number of canvas units per pixel, for converting touch positions.</summary>
    public float canvasScale = 1;

    readonly SwipeVelocity swipeVelocity = new();
    bool isDragging;

    // ID of the tracked pointer, or null. Kept until the click event, which the UI raises after the end of the drag.
    int? draggingID;
    Vector2 initInputPos;

    // Maximum distance of the pointer from its initial position during the drag, in canvas units.
    float fingerTravelled;

    public event Action? Downed;

    public event Action? CancelledSwipe;

    public event Action<Direction>? Swiped;

    /// <summary>
    /// Raised while the pointer is dragged. The argument is the horizontal movement since the last event in pixels, positive to the right.
    /// </summary>
    public event Action<float>? Dragged;

    /// <summary>
    /// Raised when the object is clicked. The argument is the UI object in front of it at that position, or null if there is none.
    /// </summary>
    public event Action<SceneObject?>? Clicked;

    protected override void OnEnabled()
    {
        isDragging = false;
        draggingID = null;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (isDragging) return;
        isDragging = true;
        draggingID = pointer.Id;
        initInputPos = pointer.Position;
        fingerTravelled = 0;
        swipeVelocity.Begin(this, GetCanvasX(pointer));
        Downed?.Invoke();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsTracked(pointer)) return;
        swipeVelocity.Follow(GetCanvasX(pointer));
        fingerTravelled = MathF.Max(fingerTravelled, Vector2.Distance(pointer.Position, initInputPos) * canvasScale);
        Dragged?.Invoke(pointer.Delta.X);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!IsTracked(pointer)) return;
        float swipeSpeed = swipeVelocity.End(GetCanvasX(pointer));
        bool isSwipe = fingerTravelled >= minSwipeDistance && MathF.Abs(swipeSpeed) >= minSwipeSpeed;
        if (!isSwipe) CancelledSwipe?.Invoke();
        else Swiped?.Invoke(swipeSpeed > 0 ? Direction.Right : Direction.Left);
        isDragging = false;
    }

    bool IsTracked(PointerEvent pointer) => isDragging && pointer.Id == draggingID;

    // Returns the x coordinate of a pointer in canvas units.
    float GetCanvasX(PointerEvent pointer) => pointer.Position.X * canvasScale;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Id != draggingID) return;
        draggingID = null;
        Clicked?.Invoke(ObjectUnderPointer(pointer));
    }

    public SceneObject? ObjectUnderPointer(PointerEvent pointer) =>
        Pointers.FindHits(pointer.Position) is [var hit, ..] && hit.Object != Object ? hit.Object : null;
}
