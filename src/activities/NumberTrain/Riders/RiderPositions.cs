namespace Mobbi.NumberTrain;

/// <summary>Waiting positions of the riders beside the train at a station, on the left and on the right.</summary>
static class RiderPositions
{
    /// <summary>Distance of a waiting rider from the station when the train has one carriage, in units.</summary>
    const float OffsetWithOneCarriage = 3.18f;

    /// <summary>Extra distance of a waiting rider from the station for each further carriage, in units.</summary>
    const float OffsetPerCarriage = 1.05f;

    /// <summary>Distance between riders on the same side of a station, in units.</summary>
    const float KidSpacing = .75f;

    /// <summary>
    /// Value of <see cref="HumanBrick.zPos"/> below which riders wait to the left of the train. All others wait on the right.
    /// </summary>
    const float MaxDepthOnLeft = -1.5f;

    /// <summary>Maximum height above the floor for a rider to count as standing on it, in units.</summary>
    const float StandingTolerance = .05f;

    /// <summary>Returns a rider's waiting position at a station.</summary>
    public static Vector3 GetWaitingPosition(TrainKid kid, TrainStation station)
    {
        float offset = GetOffset(kid, station);
        return GetStationPositionAtDepth(kid, station).Add(x: WaitsOnLeft(kid) ? -offset : offset);
    }

    /// <summary>Returns the off-screen position where a rider enters a station.</summary>
    public static Vector3 GetEntryPosition(TrainKid kid, TrainStation station)
    {
        const float DistanceFromView = .6f;
        var camera = Camera.GetCameraOf(kid);
        var position = GetStationPositionAtDepth(kid, station);
        return WaitsOnLeft(kid) ? camera.GetLeftEdge(position, DistanceFromView) : camera.GetRightEdge(position, DistanceFromView);
    }

    /// <summary>
    /// Whether a rider is on the ground at a suitable distance from the station: clear of the train, but close enough to stay in view.
    /// </summary>
    public static bool IsAtWaitingDistance(TrainKid kid, TrainStation station)
    {
        var position = kid.Transform.Position;
        float distance = MathF.Abs(position.X - station.Transform.Position.X);
        return position.Y < kid.floorLevel + StandingTolerance && MathF.Abs(distance - GetOffset(kid, station)) < OffsetPerCarriage / 2;
    }

    static bool WaitsOnLeft(TrainKid kid) => kid.zPos < MaxDepthOnLeft;

    // Returns the position of a station, moved to the depth at which the rider walks.
    static Vector3 GetStationPositionAtDepth(TrainKid kid, TrainStation station) => station.Transform.Position with { Z = kid.zPos };

    // Returns the distance between a station and the rider's waiting position, in units. A second rider on the same side waits further
    // away, or closer beside a long train.
    static float GetOffset(TrainKid kid, TrainStation station)
    {
        float firstOffset = (OffsetWithOneCarriage + OffsetPerCarriage * (station.noOfCarriages - 1)) * station.SpacingFactor;
        // Beside a long train, there is more room towards the station than towards the edge of the screen.
        bool waitsFurtherAway = station.noOfCarriages == 1;
        float spacing = waitsFurtherAway ? KidSpacing : -KidSpacing;
        return firstOffset + spacing * CountKidsAhead(kid);
    }

    /// <summary>Returns the number of riders before this one who wait on the same side of the train.</summary>
    static int CountKidsAhead(TrainKid kid) => Train.Instance.trainKids
        .TakeWhile(other => other != kid)
        .Count(other => other.SnapPeg is null && WaitsOnLeft(other) == WaitsOnLeft(kid));
}
