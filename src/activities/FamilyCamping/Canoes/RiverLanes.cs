namespace Mobbi.FamilyCamping;

/// <summary>Lanes of the river on the canoe trip, and the canoe in each. Lane 0 is the farthest from the camera.</summary>
/// <param name="positions">Positions of the lanes, from the farthest to the nearest.</param>
sealed class RiverLanes(Transform[] positions)
{
    // Canoe in each lane, or null.
    readonly CanoeController?[] riverLanes = new CanoeController?[positions.Length];

    /// <summary>Number of lanes.</summary>
    public int Count => positions.Length;

    /// <summary>Z coordinate of the lane nearest to the camera.</summary>
    public float NearestZ => positions[^1].Position.Z;

    /// <summary>Z coordinate of the lane farthest from the camera.</summary>
    public float FarthestZ => positions[0].Position.Z;

    /// <summary>Transform at the position of a lane.</summary>
    public Transform this[int lane] => positions[lane];

    /// <summary>Frees the canoe's current lane, and assigns the canoe to the given lane if that one is free.</summary>
    public void AssignRiverLaneCanoe(int lane, CanoeController canoe)
    {
        for (int i = 0; i < riverLanes.Length; i++)
            if (riverLanes[i] == canoe) riverLanes[i] = null;
        riverLanes[lane] ??= canoe;
    }

    /// <summary>
    /// Returns the index of the free lane nearest to the camera, excluding the current one. Returns 0, the farthest lane, if none is free.
    /// </summary>
    public int GetFree(int currentLane)
    {
        for (int lane = riverLanes.Length - 1; lane > 0; lane--)
            if (riverLanes[lane] is null && lane != currentLane) return lane;
        return 0;
    }

    /// <summary>Returns the index of the lane closest to a point.</summary>
    public int GetClosestRiverPoint(Vector3 point)
    {
        int closest = 0;
        for (int lane = 1; lane < positions.Length; lane++)
            if (DistanceTo(lane) < DistanceTo(closest)) closest = lane;
        return closest;

        float DistanceTo(int lane) => MathF.Abs(positions[lane].Position.Z - point.Z);
    }
}
