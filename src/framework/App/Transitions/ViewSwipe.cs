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

    public bool IsSwipeFinger([NotNullWhen(true)] PointerEvent? pointer) => pointer is not null && pointer == swipePointerData;

    /// <summary>The view stops where it is, and stays under this finger.</summary>
    public void Begin(PointerEvent? pointer)
    {
        swipePointerData = pointer;
        system.StopGlide();
        // Without a drag it is let go where it was taken.
        Start = system.floatTransitionValue;
        system.Restart(ref measuring, rig.TrackSwipeVelocityRoutine());
    }

    public void BeginDrag(PointerEvent? pointer)
    {
        if (!IsSwipeFinger(pointer)) return;
        Start = system.floatTransitionValue;
        dragInitPointerXPos = pointer.Position.X;
        CameraEffects.Instance.OrNull()?.ResetCamera();
    }

    public void Drag(PointerEvent? pointer)
    {
        if (!IsSwipeFinger(pointer)) return;
        float way = (dragInitPointerXPos - pointer.Position.X) * system.transitionDragSensitivity / Screen.Height;
        if (Start.Rounded() == (Start + way).Rounded())
        {
            system.SetFloatTransitionValue(Start + way);
            return;
        }
        // Nearer to the neighbour than to where it came from: it goes there by itself.
        rig.Speed = way >= 0 ? system.flickVelocityTreshold : -system.flickVelocityTreshold;
        Release(pointer);
    }

    public void Release(PointerEvent? pointer)
    {
        if (!IsSwipeFinger(pointer)) return;
        measuring?.Stop();
        float value = system.floatTransitionValue;
        float way = value - value.Rounded();
        bool isFast = MathF.Abs(rig.Speed) >= system.flickVelocityTreshold;
        // A finger that has stopped the view between two sub-scenes has not drawn it there.
        bool isWide = MathF.Abs(way) > system.forceFlickTransitionTreshold
            && MathF.Abs(Start - Start.Rounded()) < system.forceFlickTransitionTreshold;
        if (isFast) GoToNeighbour(MathF.Sign(rig.Speed));
        else if (isWide) GoToNeighbour(MathF.Sign(way));
        else system.Settle();
    }

    /// <summary>The view leaves the finger, which may still be down.</summary>
    public void End()
    {
        swipePointerData = null;
        measuring?.Stop();
    }

    // A place that has taken an arrow over has more to show on that side, so a swipe leads there too.
    void GoToNeighbour(int direction)
    {
        if (SubSceneSession.Current is { HasArrived: true } visit
            && (direction < 0 ? visit.LeftArrow : visit.RightArrow).TapAction is { } lent)
        {
            system.Settle();
            lent();
        }
        else system.Transition(direction);
    }
}
