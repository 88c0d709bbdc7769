namespace Mobbi.FamilyCamping;

/// <summary>Detects swipes to the right: drags that are still moving fast when the pointer is released.</summary>
sealed class SwipeDetector
{
    /// <summary>Minimum movement to the right in the pointer's last move for a drag to count as a swipe, in pixels.</summary>
    const float SwipeDistanceTrigger = 15;

    /// <summary>Maximum number of frames between the pointer's last move and its release for a drag to count as a swipe.</summary>
    const int MaxFramesBeforeRelease = 2;

    float lastDragDelta;
    long lastDragFrame;

    /// <summary>Records the pointer's latest movement. Call whenever the pointer moves.</summary>
    public void FollowDrag(PointerEvent pointer)
    {
        lastDragDelta = pointer.Delta.X;
        lastDragFrame = Time.FrameCount;
    }

    /// <summary>Returns whether the drag was a swipe to the right. Call when the pointer is released.</summary>
    public bool WasSwipe()
    {
        bool wasMovingUntilNow = Time.FrameCount - lastDragFrame <= MaxFramesBeforeRelease;
        return wasMovingUntilNow && lastDragDelta > SwipeDistanceTrigger;
    }
}
