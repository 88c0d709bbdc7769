namespace Mobbi;

/// <summary>
/// Exit animation for the photos of an <see cref="AbstractPhotoEffect"/>: they leave the screen automatically, or are swiped away.
/// </summary>
/// <param name="swipe">Direction in which the player has swiped. If null, the photos drift to the left.</param>
readonly struct PhotoExit(Vector2? swipe)
{
    // Interval at which the photos leave the screen automatically, in seconds.
    const float LeaveInterval = .2f;

    // Interval between the first two photos that are swiped away, in seconds. Decreases with each photo.
    const float SwipeInterval = .1f;

    // Speed of a photo that is swiped away, as a multiple of the normal speed.
    const float SwipeSpeed = 1.5f;

    /// <summary>Normalised direction in which the photos leave the screen.</summary>
    public Vector2 Direction { get; } = (swipe ?? -Vector2.UnitX).Normalized();

    readonly bool isSwipe = swipe is not null;

    /// <summary>Returns the delay between a photo and the next one, in seconds.</summary>
    public float GetInterval(int photoIndex) => isSwipe ? SwipeInterval / (photoIndex + 1) : LeaveInterval;

    /// <summary>Returns the eased progress of a photo. It moves at a constant speed if swiped away, and accelerates otherwise.</summary>
    public float Ease(float progress) => isSwipe ? SwipeSpeed * progress : Easing.Cubic.In(progress);
}
