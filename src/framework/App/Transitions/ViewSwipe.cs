using System.Diagnostics.CodeAnalysis;

namespace Mobbi;

/// <summary>
/// Moves the view along with the pointer during a swipe. After a fast or long swipe, the view continues to the next sub-scene. Otherwise,
/// it glides back.
/// </summary>
sealed class ViewSwipe(TransitionSystem system, CameraRig rig)
{
    PointerEvent? swipePointerData;
    float dragInitPointerXPos;
    Coroutine? velocityTracking;

    /// <summary>
    /// Position of the view in the row of sub-scenes when the latest swipe started. See <see
    /// cref="TransitionSystem.floatTransitionValue"/>.
    /// </summary>
    public float StartValue { get; private set; }

    public bool IsActive => swipePointerData is not null;

    public bool IsSwipeFinger([NotNullWhen(true)] PointerEvent? pointer) => pointer is not null && pointer == swipePointerData;

    /// <summary>Starts a swipe: stops the view, and makes it follow the pointer.</summary>
    public void Begin(PointerEvent? pointer)
    {
        swipePointerData = pointer;
        system.StopGlide();
        // If the press does not become a drag, the view is released where it was stopped.
        StartValue = system.floatTransitionValue;
        system.Restart(ref velocityTracking, rig.TrackSwipeVelocityRoutine());
    }

    public void BeginDrag(PointerEvent? pointer)
    {
        if (!IsSwipeFinger(pointer)) return;
        StartValue = system.floatTransitionValue;
        dragInitPointerXPos = pointer.Position.X;
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
    }

    public void Drag(PointerEvent? pointer)
    {
        if (!IsSwipeFinger(pointer)) return;
        float offset = (dragInitPointerXPos - pointer.Position.X) * system.transitionDragSensitivity / Screen.Height;
        if (StartValue.Rounded() == (StartValue + offset).Rounded())
        {
            system.SetFloatTransitionValue(StartValue + offset);
            return;
        }
        // If the view is already closer to the next sub-scene than to the previous one, it continues there without a drag.
        rig.HorizontalVelocity = offset >= 0 ? system.flickVelocityTreshold : -system.flickVelocityTreshold;
        Release(pointer);
    }

    public void Release(PointerEvent? pointer)
    {
        if (!IsSwipeFinger(pointer)) return;
        velocityTracking?.Stop();
        float value = system.floatTransitionValue;
        float offset = value - value.Rounded();
        bool isFast = MathF.Abs(rig.HorizontalVelocity) >= system.flickVelocityTreshold;
        // If the press has stopped the view between two sub-scenes, the offset does not come from this swipe.
        bool hasStartedAtSubScene = MathF.Abs(StartValue - StartValue.Rounded()) < system.forceFlickTransitionTreshold;
        bool isLong = hasStartedAtSubScene && MathF.Abs(offset) > system.forceFlickTransitionTreshold;
        if (isFast) GoToNeighbour(MathF.Sign(rig.HorizontalVelocity));
        else if (isLong) GoToNeighbour(MathF.Sign(offset));
        else system.Settle();
    }

    /// <summary>Ends the swipe, so that the view no longer follows the pointer, which may still be pressed.</summary>
    public void End()
    {
        swipePointerData = null;
        velocityTracking?.Stop();
    }

    // Moves the view to a neighbouring sub-scene after a swipe. If the sub-scene has overridden the arrow button at that side, performs the
    // button's action instead.
    void GoToNeighbour(int direction)
    {
        var session = SubSceneSession.Current;
        var arrow = direction < 0 ? session?.LeftArrow : session?.RightArrow;
        if (session is { HasArrived: true } && arrow?.TapAction is { } tapAction)
        {
            system.Settle();
            tapAction();
        }
        else system.Transition(direction);
    }
}
