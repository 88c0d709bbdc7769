namespace Mobbi;

// Fingers: the view follows a swipe, and a fast or a wide one moves on. So does a tap on an arrow.
public partial class TransitionSystem
{
    // Seconds between two looks at how fast the rig is drawn along.
    const float MeasureEvery = .05f;

    // Seconds within which an arrow has to be let go.
    const float LongestTap = 1;

    /// <summary>How far the view goes along: sub-scenes for a swipe as long as the screen is high.</summary>
    public float transitionDragSensitivity = .5f;

    /// <summary>Units a second: a swipe that draws the rig so fast moves on.</summary>
    public float flickVelocityTreshold = 5;

    /// <summary>The share of the way that moves on even if it is drawn slowly.</summary>
    public float forceFlickTransitionTreshold = .2f;

    readonly RunToken swipeMeasuring = new();
    PointerEvent? swipePointerData;
    float dragInitPointerXPos;
    double arrowPointerDownTime;
    SceneObject? buttonTapped;

    /// <summary>Where the view was when the latest swipe began.</summary>
    public float dragInitTransitionValue { get; private set; }

    /// <inheritdoc cref="dragInitTransitionValue"/>
    public float DragInitTransitionValue => dragInitTransitionValue;

    /// <summary>A finger on the background stops the view where it is.</summary>
    public void OnPointerDown(PointerEvent? eventData)
    {
        if (!IsThere(ring.Current) || Visit.Current is { HoldsSwipes: true }) return;
        swipePointerData = eventData;
        glides.Cancel();
        transitionInProgress = false;
        ring.Current = ring.Nearest(floatTransitionValue);
        // Without a drag it is let go where it was taken.
        dragInitTransitionValue = floatTransitionValue;
        Run(TrackSwipeVelocityRoutine());
    }

    public void OnBeginDrag(PointerEvent? eventData)
    {
        if (!IsSwipe(eventData)) return;
        (dragInitTransitionValue, dragInitPointerXPos) = (floatTransitionValue, eventData!.Position.X);
        CameraEffects.Instance.OrNone()?.ResetCamera();
    }

    public void OnDrag(PointerEvent? eventData)
    {
        if (!IsSwipe(eventData)) return;
        float way = (dragInitPointerXPos - eventData!.Position.X) * transitionDragSensitivity / Screen.Height;
        if (dragInitTransitionValue.Rounded() == (dragInitTransitionValue + way).Rounded())
        {
            SetFloatTransitionValue(dragInitTransitionValue + way);
            return;
        }
        // Nearer to the neighbour than to where it came from: it goes there by itself.
        wraperVelocity = gyroVelocity = new(way >= 0 ? flickVelocityTreshold : -flickVelocityTreshold, 0, 0);
        OnPointerUp(eventData);
    }

    public void OnPointerUp(PointerEvent? eventData)
    {
        if (!IsSwipe(eventData)) return;
        swipeMeasuring.Cancel();
        float speed = wraperVelocity.X, start = dragInitTransitionValue, way = floatTransitionValue - floatTransitionValue.Rounded();
        if (speed >= flickVelocityTreshold) GoOn(1);
        else if (speed <= -flickVelocityTreshold) GoOn(-1);
        else if (MathF.Abs(start - start.Rounded()) >= forceFlickTransitionTreshold) Settle();
        else if (way > forceFlickTransitionTreshold) GoOn(1);
        else if (way < -forceFlickTransitionTreshold) GoOn(-1);
        else Settle();
    }

    public void LeftArrowPointerDown(PointerEvent? eventData) => TakeArrow(eventData);

    public void LeftArrowPointerUp(PointerEvent? eventData)
    {
        if (IsArrowTapped(eventData)) TransitionLeft();
    }

    public void RightArrowPointerDown(PointerEvent? eventData) => TakeArrow(eventData);

    public void RightArrowPointerUp(PointerEvent? eventData)
    {
        if (IsArrowTapped(eventData)) TransitionRight();
    }

    /// <summary>Lets the view glide back to its sub-scene. If that one was left already, it hears that the child comes back.</summary>
    public void Settle()
    {
        swipePointerData = null;
        int target = ring.Current;
        if (!IsThere(target)) return;
        if (ring.IsHost(target)) Run(AnimateTransitionRoutine(target, isRound: false));
        else Move(target, isAnnounced: false, isRound: false);
    }

    /// <summary>Takes the view from a finger that has it.</summary>
    internal void DropSwipe()
    {
        if (swipePointerData is null) return;
        swipeMeasuring.Cancel();
        Settle();
    }

    IEnumerator<Wait> TrackSwipeVelocityRoutine()
    {
        var run = swipeMeasuring.Next();
        Vector3 camera = cameraWraperTransform!.Position, pivot = gyroPivotTransform!.Position;
        while (run.IsNewest)
        {
            wraperVelocity = (cameraWraperTransform.Position - camera) / MeasureEvery;
            gyroVelocity = (gyroPivotTransform.Position - pivot) / MeasureEvery;
            (camera, pivot) = (cameraWraperTransform.Position, gyroPivotTransform.Position);
            yield return Wait.Seconds(MeasureEvery);
        }
    }

    // A place that has taken an arrow over has more to show on that side, so a swipe leads there too.
    void GoOn(int way)
    {
        if (Visit.Current is { HasArrived: true } visit && (way < 0 ? visit.LeftArrow : visit.RightArrow).Instead is { } lent)
        {
            Settle();
            lent();
        }
        else Transition(way);
    }

    /// <summary>Whether the view follows this finger.</summary>
    internal bool IsSwipe(PointerEvent? eventData) => eventData is not null && eventData == swipePointerData;

    void TakeArrow(PointerEvent? eventData) => (arrowPointerDownTime, buttonTapped) = (Time.Now, eventData?.Under);

    bool IsArrowTapped(PointerEvent? eventData) => Time.Now - arrowPointerDownTime < LongestTap && eventData?.Under == buttonTapped;
}
