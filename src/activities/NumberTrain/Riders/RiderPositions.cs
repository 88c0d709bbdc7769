namespace Mobbi.NumberTrain;

/// <summary>Positions at which the riders wait beside the train at a station. Some wait on the left, the others on the right.</summary>
static class RiderPositions
{
    /// <summary>Distance between a station with one carriage and the rider who stands beside it, in units.</summary>
    const float OffsetWithOneCarriage = 3.18f;

    /// <summary>Additional distance between a rider and the station for each further carriage, in units.</summary>
    const float OffsetPerCarriage = 1.05f;

    /// <summary>Distance between two riders on the same side of a station, in units.</summary>
    const float KidSpacing = .75f;

    /// <summary>
    /// Limit for <see cref="HumanBrick.zPos"/>. Riders with a lower value wait to the left of the train, the others to the right.
    /// </summary>
    const float MaxDepthOnLeft = -1.5f;

    /// <summary>Maximum height of a rider's feet above the floor while the rider stands on it, in units.</summary>
    const float StandingTolerance = .05f;

    /// <summary>Returns the position at which a rider waits at a station.</summary>
    public static Vector3 GetWaitingPosition(TrainKid kid, TrainStation station)
    {
        float offset = GetOffset(kid, station);
        return GetStationPositionAtDepth(kid, station).Add(x: WaitsOnLeft(kid) ? -offset : offset);
    }

    /// <summary>Returns the off-screen position from which a rider walks to the station.</summary>
    public static Vector3 GetEntryPosition(TrainKid kid, TrainStation station)
    {
        const float DistanceFromView = .6f;
        var camera = Camera.GetCameraOf(kid);
        var position = GetStationPositionAtDepth(kid, station);
        return WaitsOnLeft(kid) ? camera.GetLeftEdge(position, DistanceFromView) : camera.GetRightEdge(position, DistanceFromView);
    }

    /// <summary>
    /// Returns whether a rider stands on the ground at a suitable distance from the station: visible beside the train, and close enough for
    /// the camera.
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

    /// <summary>Returns the number of riders who wait on the same side of the train and came before this one.</summary>
    static int CountKidsAhead(TrainKid kid) => Train.Instance.trainKids
        .TakeWhile(other => other != kid)
        .Count(other => other.SnapPeg is null && WaitsOnLeft(other) == WaitsOnLeft(kid));
}
