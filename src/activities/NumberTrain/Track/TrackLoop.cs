namespace Mobbi.NumberTrain;

/// <summary>
/// Calculates positions along the track of the train. The track is a loop, so a point has the same surroundings as the points that are one
/// loop length to its left and right. All positions are x coordinates.
/// </summary>
/// <param name="stations">Stations from left to right.</param>
/// <param name="gap">Distance from the last station around the loop to the first station, in units.</param>
readonly struct TrackLoop(TrainStation[] stations, float gap)
{
    public float Length => gap + End - Start;

    float Start => GetStationX(0);

    float End => GetStationX(stations.Length - 1);

    /// <summary>
    /// Returns a position as a fractional station index: 0 at the first station, 0.5 halfway to the second one. Negative to the left of the
    /// first station.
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

    /// <summary>Returns the copy of the target that is closest to a position. The track repeats after each loop length.</summary>
    public float GetNearestRepetition(float target, float x) => target - Length * MathF.Round((target - x) / Length);

    /// <summary>
    /// Returns the distance by which the train must jump to stay on the loop, or 0. It jumps halfway between the last station and the first
    /// one.
    /// </summary>
    /// <param name="movement">Movement along the track, which is negative to the left. A train that is coming back does not jump.</param>
    public float GetJump(float x, float movement)
    {
        if (movement > 0 && x > End + gap / 2) return -Length;
        if (movement < 0 && x < Start - gap / 2) return Length;
        return 0;
    }

    float GetStationX(int index) => stations[index].Transform.Position.X;
}
