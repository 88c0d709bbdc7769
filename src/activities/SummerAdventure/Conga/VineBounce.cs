namespace Mobbi.SummerAdventure;

/// <summary>Single bounce of the vine. Bounces can overlap.</summary>
/// <param name="Centre">Index of the vine point where the bounce is strongest.</param>
/// <param name="Shape">Falloff of the bounce around its centre.</param>
/// <param name="Start">Start time, in seconds of game time.</param>
readonly record struct VineBounce(int Centre, BounceShape Shape, double Start)
{
    /// <summary>Duration of a bounce, in seconds.</summary>
    const float Duration = .6f;

    /// <summary>Index of the first point in the vine's middle section, which bounces as a whole.</summary>
    const int MiddleStart = 16;

    /// <summary>Index of the last point in the vine's middle section.</summary>
    const int MiddleEnd = 31;

    const int Middle = 24;

    public bool IsOver => Time.Now - Start > Duration;

    /// <summary>Progress of the bounce, from 0 to 1. Exceeds 1 once the bounce is over.</summary>
    public float Progress => (float)(Time.Now - Start) / Duration;

    /// <summary>Creates a bounce that starts now.</summary>
    /// <param name="point">Index of the vine point that was hit.</param>
    public static VineBounce StartAt(int point)
    {
        bool isMiddle = point is >= MiddleStart and <= MiddleEnd;
        return isMiddle ? new(Middle, BounceShape.Middle, Time.Now) : new(point, BounceShape.Side, Time.Now);
    }

    /// <summary>Returns how far a point of the vine moves with the bounce, from 0 (not at all) to 1 (fully).</summary>
    /// <param name="point">Index of the point.</param>
    public float GetWeight(int point) => Shape.GetWeight(distance: Math.Abs(point - Centre));
}
