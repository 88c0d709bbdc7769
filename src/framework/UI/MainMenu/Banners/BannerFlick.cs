namespace Mobbi.UI;

/// <summary>Flick detection for the banner carousel: measures the drag speed, and selects the banner to snap to.</summary>
struct BannerFlick
{
    // Minimum speed of a flick when the pointer is released, in banners per second.
    const float MinSpeed = .6f;

    // Weight of the latest frame in the smoothed speed, from 0 to 1.
    const float Smoothing = .3f;

    // Smoothed speed of the drag, in banners per second.
    float speed;

    /// <summary>Adds the movement of the current frame to the smoothed drag speed.</summary>
    /// <param name="movement">Movement of the carousel in the current frame, as a number of banners.</param>
    public void Add(float movement) => speed = float.Lerp(speed, movement / Time.FrameSeconds, Smoothing);

    /// <summary>
    /// Returns the index of the banner to snap to: the next one in the direction of a flick, or the nearest one after a slow drag.
    /// </summary>
    /// <param name="scrollPosition">Current position of the carousel, as a fractional index.</param>
    public readonly float GetTargetPosition(float scrollPosition)
    {
        bool isSlow = MathF.Abs(speed) <= MinSpeed;
        if (isSlow) return MathF.Round(scrollPosition);
        return speed > 0 ? MathF.Ceiling(scrollPosition) : MathF.Floor(scrollPosition);
    }
}
