namespace Mobbi.SummerAdventure;

/// <summary>Single bounce of the vine. Several bounces can overlap.</summary>
/// <param name="Centre">Index of the point on the vine from which the bounce spreads.</param>
/// <param name="Shape">Distribution of the bounce around its centre.</param>
/// <param name="Start">Start time, in seconds of game time.</param>
readonly record struct VineBounce(int Centre, BounceShape Shape, double Start)
{
    /// <summary>Duration of a bounce, in seconds.</summary>
    const float Duration = .6f;

    /// <summary>Index of the first point in the middle section of the vine, which bounces as a whole.</summary>
    const int MiddleStart = 16;

    /// <summary>Index of the last point in the middle section of the vine.</summary>
    const int MiddleEnd = 31;

    const int Middle = 24;

    public bool IsOver => Time.Now - Start > Duration;

    /// <summary>Progress of the bounce, from 0 to 1.</summary>
    public float Progress => (float)(Time.Now - Start) / Duration;

    /// <summary>Creates a bounce that starts now.</summary>
    /// <param name="point">Index of the point that was hit.</param>
    public static VineBounce StartAt(int point)
    {
        bool isMiddle = point is >= MiddleStart and <= MiddleEnd;
        return isMiddle ? new(Middle, BounceShape.Middle, Time.Now) : new(point, BounceShape.Side, Time.Now);
    }

    /// <summary>Returns how strongly the bounce displaces a point on the vine, from 0 to 1.</summary>
    public float GetWeight(int point) => Shape.GetWeight(distance: Math.Abs(point - Centre));
}
