namespace Mobbi.NumberTrain;

/// <summary>Places at which the riders stand beside the train at a station. Some stand on the left, the others on the right.</summary>
static class RiderPlaces
{
    /// <summary>Distance between a station with one carriage and the rider who stands beside it, in units.</summary>
    const float StationOffset = 3.18f;

    /// <summary>Additional distance between a rider and the station for each further carriage, in units.</summary>
    const float OffsetPerCarriage = 1.05f;

    /// <summary>Distance between two riders on the same side of a station, in units.</summary>
    const float KidSpacing = .75f;

    /// <summary>Threshold for <see cref="HumanBrick.zPos"/>: riders with a lower value stand to the left of the train.</summary>
    const float LeftDepth = -1.5f;

    /// <summary>Returns the place where a rider stands at a station.</summary>
    public static Vector3 GetPlace(TrainKid kid, TrainStation station)
    {
        float offset = GetOffset(kid, station);
        return GetDepthLine(kid, station).Add(x: IsOnLeft(kid) ? -offset : offset);
    }

    /// <summary>Returns the off-screen position from which a rider walks to the station.</summary>
    public static Vector3 GetEntry(TrainKid kid, TrainStation station)
    {
        const float DistanceFromView = .6f;
        var camera = Camera.GetCameraOf(kid);
        var position = GetDepthLine(kid, station);
        return IsOnLeft(kid) ? camera.GetLeftEdge(position, DistanceFromView) : camera.GetRightEdge(position, DistanceFromView);
    }

    /// <summary>
    /// Returns whether a rider stands on the ground at a suitable distance from the station: visible beside the train, and close enough for
    /// the camera.
    /// </summary>
    public static bool IsWellPlaced(TrainKid kid, TrainStation station)
    {
        var position = kid.Transform.Position;
        float distance = MathF.Abs(position.X - station.Transform.Position.X);
        return position.Y < kid.floorLevel + .05f && MathF.Abs(distance - GetOffset(kid, station)) < OffsetPerCarriage / 2;
    }

    static bool IsOnLeft(TrainKid kid) => kid.zPos < LeftDepth;

    static Vector3 GetDepthLine(TrainKid kid, TrainStation station) => station.Transform.Position with { Z = kid.zPos };

    // Returns the distance between a station and the rider's place there, in units. A second rider on the same side stands further away, or
    // closer beside a long train.
    static float GetOffset(TrainKid kid, TrainStation station)
    {
        float offset = (StationOffset + OffsetPerCarriage * (station.noOfCarriages - 1)) * station.SpacingFactor;
        bool queuesOutward = station.noOfCarriages == 1;
        float spacing = queuesOutward ? KidSpacing : -KidSpacing;
        int kidsOnSameSide = Train.Instance.trainKids
            .TakeWhile(other => other != kid)
            .Count(other => other.SnapPeg is null && IsOnLeft(other) == IsOnLeft(kid));
        return offset + spacing * kidsOnSameSide;
    }
}
