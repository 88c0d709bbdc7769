namespace Mobbi;

/// <summary>Exit animation for the photos of an <see cref="AbstractPhotoEffect"/>, which drift off-screen or are swiped away.</summary>
/// <param name="swipe">Direction of the player's swipe. If null, the photos drift to the left.</param>
readonly struct PhotoExit(Vector2? swipe)
{
    // Interval at which the photos leave the screen automatically, in seconds.
    const float LeaveInterval = .2f;

    // Interval between the first two photos that are swiped away, in seconds. Decreases with each photo.
    const float SwipeInterval = .1f;

    // Speed of a photo that is swiped away, as a multiple of the normal speed.
    const float SwipeSpeed = 1.5f;

    /// <summary>Normalised direction in which the photos fly off-screen.</summary>
    public Vector2 Direction { get; } = (swipe ?? -Vector2.UnitX).Normalized();

    /// <summary>Whether the player swipes the photos away.</summary>
    public bool IsSwipe { get; } = swipe is not null;

    /// <summary>Returns the delay before the next photo leaves, in seconds.</summary>
    /// <param name="photoIndex">Index of the photo that is leaving, counted back from the latest one.</param>
    public float GetInterval(int photoIndex) => IsSwipe ? SwipeInterval / (photoIndex + 1) : LeaveInterval;

    /// <summary>Easing function of the exit: constant speed for a swipe, acceleration otherwise.</summary>
    /// <param name="progress">Progress of the photo's exit, from 0 to 1.</param>
    public float Ease(float progress) => IsSwipe ? SwipeSpeed * progress : Easing.Cubic.In(progress);
}
