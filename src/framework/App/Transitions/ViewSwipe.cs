using System.Diagnostics.CodeAnalysis;

namespace Mobbi;

/// <summary>
/// Swipe between sub-scenes, during which the view follows the pointer. After a fast or long swipe, the view continues to the next
/// sub-scene. Otherwise, it glides back.
/// </summary>
sealed class ViewSwipe(TransitionSystem transitionSystem, CameraRig cameraRig)
{
    PointerEvent? swipePointerData;
    float dragInitPointerXPos;
    Coroutine? velocityTracking;

    /// <summary>
    /// Position of the view in the row of sub-scenes at the start of the latest swipe. See
    /// <see cref="TransitionSystem.floatTransitionValue"/>.
    /// </summary>
    public float StartValue { get; private set; }

    public bool IsActive => swipePointerData is not null;

    /// <summary>Whether the view is following a moving pointer. False while the pointer rests.</summary>
    public bool IsMoving => swipePointerData is { IsDown: true } && cameraRig.HorizontalVelocity != 0;

    // Number of sub-scenes by which the view moves during a drag as long as the screen height.
    float DragSensitivity
    {
        get
        {
            bool movesLikePage = transitionSystem.ViewedSubScene is { Object.Scene.IsIsolated: true };
            // A page moves by the same distance as the pointer.
            return movesLikePage ? (float)Screen.Height / Screen.Width : transitionSystem.transitionDragSensitivity;
        }
    }

    /// <summary>Starts a swipe: stops the view and makes it follow the pointer.</summary>
    public void Begin(PointerEvent? pointer)
    {
        swipePointerData = pointer;
        transitionSystem.StopGlide();
        // If the press does not become a drag, the view is released where it was stopped.
        StartValue = transitionSystem.floatTransitionValue;
        transitionSystem.Restart(ref velocityTracking, cameraRig.TrackSwipeVelocityRoutine());
    }

    public void BeginDrag(PointerEvent? pointer)
    {
        if (!IsSwipeFinger(pointer)) return;
        StartValue = transitionSystem.floatTransitionValue;
        dragInitPointerXPos = pointer.Position.X;
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
    }

    public void Drag(PointerEvent? pointer)
    {
        if (!IsSwipeFinger(pointer)) return;
        float dragDistance = (dragInitPointerXPos - pointer.Position.X) * DragSensitivity / Screen.Height;
        float draggedValue = StartValue + dragDistance;
        bool staysAtSubScene = StartValue.Rounded() == draggedValue.Rounded();
        if (staysAtSubScene) transitionSystem.SetFloatTransitionValue(draggedValue);
        // Beyond the midpoint between two sub-scenes, the view continues to the next one by itself.
        else ForceFlick(pointer, direction: dragDistance >= 0 ? 1 : -1);
    }

    // Ends the swipe with a simulated flick, so that the view continues to the next sub-scene in the given direction.
    void ForceFlick(PointerEvent pointer, int direction)
    {
        cameraRig.Flick(direction * transitionSystem.flickVelocityTreshold);
        Release(pointer);
    }

    public void Release(PointerEvent? pointer)
    {
        if (!IsSwipeFinger(pointer)) return;
        velocityTracking?.Stop();
        int direction = GetFlickDirection();
        if (direction == 0) transitionSystem.Settle();
        else GoToNeighbour(direction);
    }

    // Returns the direction in which the view continues after the swipe: 1 to the right, -1 to the left, or 0 if the swipe was too slow and
    // too short.
    int GetFlickDirection()
    {
        bool isFast = MathF.Abs(cameraRig.HorizontalVelocity) >= transitionSystem.flickVelocityTreshold;
        if (isFast) return MathF.Sign(cameraRig.HorizontalVelocity);
        float value = transitionSystem.floatTransitionValue;
        float distanceFromSubScene = value - value.Rounded();
        // The distance from a sub-scene only equals the length of the swipe if the swipe started at a sub-scene.
        bool hasStartedAtSubScene = MathF.Abs(StartValue - StartValue.Rounded()) < transitionSystem.forceFlickTransitionTreshold;
        bool isLong = hasStartedAtSubScene && MathF.Abs(distanceFromSubScene) > transitionSystem.forceFlickTransitionTreshold;
        return isLong ? MathF.Sign(distanceFromSubScene) : 0;
    }

    // Moves the view to a neighbouring sub-scene after a swipe. If the sub-scene has overridden the arrow button at that side, performs the
    // button's action instead.
    void GoToNeighbour(int direction)
    {
        if (SubSceneSession.Current?.GetArrowAction(direction) is { } tapAction)
        {
            transitionSystem.Settle();
            tapAction();
        }
        else transitionSystem.GoToNeighbour(direction);
    }

    /// <summary>Ends the swipe. The view no longer follows the pointer, even if it is still pressed.</summary>
    public void End()
    {
        swipePointerData = null;
        velocityTracking?.Stop();
    }

    public bool IsSwipeFinger([NotNullWhen(true)] PointerEvent? pointer) => pointer is not null && pointer == swipePointerData;
}
