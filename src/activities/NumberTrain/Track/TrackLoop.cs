namespace Mobbi.NumberTrain;

/// <summary>
/// Calculates positions on the train's looping track. Positions are x coordinates, and two positions that are one loop length apart are
/// equivalent.
/// </summary>
/// <param name="stations">Stations from left to right.</param>
/// <param name="gap">Distance between the last station and the first one where the loop closes, in units.</param>
readonly struct TrackLoop(TrainStation[] stations, float gap)
{
    public float Length => gap + End - Start;

    float Start => GetStationX(0);

    float End => GetStationX(stations.Length - 1);

    /// <summary>
    /// Converts an x coordinate to a fractional station index, such as 0 at the first station and 0.5 halfway to the second. Negative to
    /// the left of the first station.
    /// </summary>
    public float GetStationIndex(float x)
    {
        if (x < Start) return (x - Start) / gap;
        if (x >= End) return stations.Length - 1 + (x - End) / gap;
        int next = 1;
        while (GetStationX(next) <= x) next++;
        float previousX = GetStationX(next - 1);
        return next - 1 + (x - previousX) / (GetStationX(next) - previousX);
    }

    /// <summary>Returns the repetition of a target that is closest to a position. The track repeats every loop length.</summary>
    public float GetNearestRepetition(float target, float x) => target - Length * MathF.Round((target - x) / Length);

    /// <summary>
    /// Returns the distance by which the train must jump to stay on the loop, or 0 if it need not jump. The train jumps halfway between the
    /// last station and the first.
    /// </summary>
    /// <param name="movement">Signed movement along the track, negative to the left. A train that is coming back does not jump.</param>
    public float GetJump(float x, float movement)
    {
        if (movement > 0 && x > End + gap / 2) return -Length;
        if (movement < 0 && x < Start - gap / 2) return Length;
        return 0;
    }

    float GetStationX(int index) => stations[index].Transform.Position.X;
}
