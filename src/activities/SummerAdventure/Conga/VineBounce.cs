namespace Mobbi.SummerAdventure;

/// <summary>Single bounce of the vine. Several bounces can overlap.</summary>
/// <param name="Centre">Index of the point on the vine from which the bounce spreads.</param>
/// <param name="IsMiddle">Whether the middle part bounces as a whole.</param>
/// <param name="Start">Start time, in seconds of game time.</param>
readonly record struct VineBounce(int Centre, bool IsMiddle, double Start)
{
    /// <summary>Duration of a bounce, in seconds.</summary>
    const float Duration = .6f;

    /// <summary>Index of the first point in the middle section of the vine, which bounces as a whole.</summary>
    const int MiddleStart = 16;

    /// <summary>Index of the last point in the middle section of the vine.</summary>
    const int MiddleEnd = 31;

    const int Middle = 24;

    // Number of points on each side of the hit point that bounce with it.
    const int Reach = 8;

    // Same as Reach if the middle part bounces as a whole.
    const int MiddleReach = 12;

    // Number of points from the centre of the middle part that all move equally far.
    const int MiddleCore = 4;

    const float MiddleCoreWeight = .56f;
    const float HitPointWeight = .96f;

    // Weight of the other points, divided by their distance from the centre of the bounce.
    const float MiddleFalloff = 1.4f;
    const float Falloff = .8f;

    public bool IsOver => Time.Now - Start > Duration;

    /// <summary>Progress of the bounce, from 0 to 1.</summary>
    public float Progress => (float)(Time.Now - Start) / Duration;

    /// <summary>Creates a bounce that starts now.</summary>
    /// <param name="point">Index of the point that was hit.</param>
    public static VineBounce StartAt(int point)
    {
        bool isMiddle = point is >= MiddleStart and <= MiddleEnd;
        return new(isMiddle ? Middle : point, isMiddle, Time.Now);
    }

    /// <summary>Returns how strongly the bounce displaces a point on the vine, from 0 to 1.</summary>
    public float GetWeight(int point)
    {
        int distance = Math.Abs(point - Centre);
        if (distance > (IsMiddle ? MiddleReach : Reach)) return 0;
        if (IsMiddle) return distance < MiddleCore ? MiddleCoreWeight : MiddleFalloff / distance;
        return distance == 0 ? HitPointWeight : Falloff / distance;
    }
}
