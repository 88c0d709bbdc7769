using System.Diagnostics.CodeAnalysis;

namespace Mobbi;

/// <summary>
/// The finger that the view goes along with. A fast swipe or a wide one moves on to the neighbour; after any other the view glides back.
/// </summary>
sealed class ViewSwipe(TransitionSystem system, CameraRig rig)
{
    PointerEvent? swipePointerData;
    float dragInitPointerXPos;
    Coroutine? measuring;

    /// <summary>Where the view was when the latest swipe began.</summary>
    public float Start { get; private set; }

    public bool IsUnderWay => swipePointerData is not null;

    public bool IsBy([NotNullWhen(true)] PointerEvent? finger) => finger is not null && finger == swipePointerData;

    /// <summary>The view stops where it is, and stays under this finger.</summary>
    public void Begin(PointerEvent? finger)
    {
        swipePointerData = finger;
        system.StopGlide();
        // Without a drag it is let go where it was taken.
        Start = system.floatTransitionValue;
        system.Restart(ref measuring, rig.TrackSwipeVelocityRoutine());
    }

    public void BeginDrag(PointerEvent? finger)
    {
        if (!IsBy(finger)) return;
        Start = system.floatTransitionValue;
        dragInitPointerXPos = finger.Position.X;
        CameraEffects.Instance.OrNull()?.ResetCamera();
    }

    public void Drag(PointerEvent? finger)
    {
        if (!IsBy(finger)) return;
        float way = (dragInitPointerXPos - finger.Position.X) * system.transitionDragSensitivity / Screen.Height;
        if (Start.Rounded() == (Start + way).Rounded())
        {
            system.SetFloatTransitionValue(Start + way);
            return;
        }
        // Nearer to the neighbour than to where it came from: it goes there by itself.
        rig.Speed = way >= 0 ? system.flickVelocityTreshold : -system.flickVelocityTreshold;
        Release(finger);
    }

    public void Release(PointerEvent? finger)
    {
        if (!IsBy(finger)) return;
        measuring?.Stop();
        float value = system.floatTransitionValue, way = value - value.Rounded();
        bool isFast = MathF.Abs(rig.Speed) >= system.flickVelocityTreshold;
        // A finger that has stopped the view between two sub-scenes has not drawn it there.
        bool isWide = MathF.Abs(way) > system.forceFlickTransitionTreshold
            && MathF.Abs(Start - Start.Rounded()) < system.forceFlickTransitionTreshold;
        if (isFast) GoOn(MathF.Sign(rig.Speed));
        else if (isWide) GoOn(MathF.Sign(way));
        else system.Settle();
    }

    /// <summary>The view leaves the finger, which may still be down.</summary>
    public void End()
    {
        swipePointerData = null;
        measuring?.Stop();
    }

    // A place that has taken an arrow over has more to show on that side, so a swipe leads there too.
    void GoOn(int way)
    {
        if (SubSceneSession.Current is { HasArrived: true } visit && (way < 0 ? visit.LeftArrow : visit.RightArrow).TapAction is { } lent)
        {
            system.Settle();
            lent();
        }
        else system.Transition(way);
    }
}
