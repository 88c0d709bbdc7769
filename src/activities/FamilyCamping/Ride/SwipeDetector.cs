namespace Mobbi.FamilyCamping;

/// <summary>Detects swipes to the right: drags in which the pointer is still moving fast when it is released.</summary>
sealed class SwipeDetector
{
    /// <summary>Minimum movement of the pointer to the right in the last frame for a drag to count as a swipe, in pixels.</summary>
    const float SwipeDistanceTrigger = 15;

    /// <summary>Maximum number of frames between the last movement of the pointer and its release for a drag to count as a swipe.</summary>
    const int MaxFramesBeforeRelease = 2;

    float lastDragDelta;
    long lastDragFrame;

    /// <summary>Records the latest movement of the pointer. Called in each frame in which the pointer moves.</summary>
    public void FollowDrag(PointerEvent pointer)
    {
        lastDragDelta = pointer.Delta.X;
        lastDragFrame = Time.FrameCount;
    }

    /// <summary>Returns whether the drag was a swipe to the right. Called when the pointer is released.</summary>
    public bool WasSwipe()
    {
        bool wasMovingUntilNow = Time.FrameCount - lastDragFrame <= MaxFramesBeforeRelease;
        return wasMovingUntilNow && lastDragDelta > SwipeDistanceTrigger;
    }
}
