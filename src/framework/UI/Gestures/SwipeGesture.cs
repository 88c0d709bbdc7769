namespace Mobbi.UI;

/// <summary>Tells swipes to the side from touches that were none. It follows one finger at a time.</summary>
public class SwipeGesture : Component, IPointerDown, IDrag, IPointerUp, IPointerClick
{
    public enum Direction { Left, Right }

    const int Nobody = -99;

    readonly SwipeVelocity speed = new();

    /// <summary>Units of the canvas.</summary>
    public float minSwipeDistance = 20;

    /// <summary>Units of the canvas a second.</summary>
    public float minSwipeSpeed = 200;

    /// <summary>Units of the canvas for one pixel.</summary>
    public float canvasScale = 1;

    bool isDragging;
    int draggingID = Nobody;
    Vector2 initInputPos;
    float fingerTravelled;

    public event Action? Downed, CancelledSwipe;

    public event Action<Direction>? Swiped;

    /// <summary>With the pixels that the finger has moved to the right since it was last told.</summary>
    public event Action<float>? Dragged;

    /// <summary>With what lies under the finger, if that is not this object itself.</summary>
    public event Action<SceneObject?>? Clicked;

    public void OnPointerDown(PointerEvent finger)
    {
        if (isDragging) return;
        isDragging = true;
        draggingID = finger.Id;
        initInputPos = finger.Position;
        fingerTravelled = 0;
        speed.Begin(this, finger.Position.X * canvasScale);
        Downed?.Invoke();
    }

    public void OnDrag(PointerEvent finger)
    {
        if (!isDragging || finger.Id != draggingID) return;
        speed.Follow(finger.Position.X * canvasScale);
        fingerTravelled = MathF.Max(fingerTravelled, Vector2.Distance(finger.Position, initInputPos) * canvasScale);
        Dragged?.Invoke(finger.Delta.X);
    }

    public void OnPointerUp(PointerEvent finger)
    {
        if (!isDragging || finger.Id != draggingID) return;
        float swipe = speed.End(finger.Position.X * canvasScale);
        if (fingerTravelled < minSwipeDistance || MathF.Abs(swipe) < minSwipeSpeed) CancelledSwipe?.Invoke();
        else Swiped?.Invoke(swipe > 0 ? Direction.Right : Direction.Left);
        isDragging = false;
    }

    public void OnPointerClick(PointerEvent finger)
    {
        if (finger.Id != draggingID) return;
        draggingID = Nobody;
        Clicked?.Invoke(ObjectUnderPointer(finger));
    }

    public SceneObject? ObjectUnderPointer(PointerEvent finger) =>
        Pointers.HitsAt(finger.Position) is [var hit, ..] && hit.Object != Object ? hit.Object : null;

    protected override void OnEnabled()
    {
        isDragging = false;
        draggingID = Nobody;
    }
}
