namespace Mobbi;

/// <summary>Movement in which photos leave the screen.</summary>
/// <param name="Direction">Direction on the canvas, of any length.</param>
/// <param name="IsSwipe">Whether the player swipes the photos away. If false, they start slowly and leave at regular intervals.</param>
readonly record struct PhotoExit(Vector2 Direction, bool IsSwipe)
{
    // Interval at which the photos leave the screen without a swipe, in seconds.
    const float NormalInterval = .2f;

    // Interval between the first two photos that leave the screen after a swipe, in seconds. Decreases with each photo.
    const float SwipeInterval = .1f;

    // Speed of a photo that is swiped away, as a multiple of the average speed without a swipe.
    const float SwipeSpeed = 1.5f;

    /// <summary>Movement without a swipe, to the left.</summary>
    public static PhotoExit Normal => new(-Vector2.UnitX, IsSwipe: false);

    /// <summary>Returns the interval between a photo and the next one, in seconds.</summary>
    /// <param name="index">Index of the photo, from the newest.</param>
    public float GetInterval(int index) => IsSwipe ? SwipeInterval / (index + 1) : NormalInterval;

    /// <summary>Returns how far a photo has moved, as a fraction of its path off the screen.</summary>
    /// <param name="progress">Time since the start of the movement, as a fraction of its duration.</param>
    public float GetPathProgress(float progress) => IsSwipe ? SwipeSpeed * progress : Easing.Cubic.In(progress);
}
