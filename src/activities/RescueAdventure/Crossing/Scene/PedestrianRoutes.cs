using Mobbi.Paths;

namespace Mobbi.RescueAdventure;

using static SeasideStreet;
using MarkerType = CrossingMarker.MarkerType;

/// <summary>Adds the pedestrians' paths across the road, and the markers where they stop or celebrate.</summary>
static class PedestrianRoutes
{
    /// <summary>Z coordinate of the path along the far pavement, where pedestrians arrive.</summary>
    const float FarPathZ = 4.35f;

    /// <summary>Z coordinate of the path along the near pavement, where pedestrians leave.</summary>
    const float NearPathZ = NearKerbZ - .55f;
    const float PathEndX = 11;

    /// <summary>Adds the pedestrian prefabs and the paths across the road.</summary>
    public static PedestrianPathCollection AddPedestrians(this SubScene scene)
    {
        PedestrianPath[] paths = [scene.AddPathFromLeft(), scene.AddPathFromRight()];
        var pedestrians = scene.Add<PedestrianPathCollection>(name: "Pedestrians");
        pedestrians.paths = paths;
        pedestrians.pedestrianBlocker = scene.AddBlock(MarkerType.StopForTraffic, FarKerbZ + .8f);
        scene.AddBlock(MarkerType.InTraffic, FarKerbZ + .05f);
        // Marker that pedestrians detect a few steps before they turn, and at which they celebrate.
        scene.AddBlock(MarkerType.Celebrate, NearPathZ - .8f);
        pedestrians.pedestrianPrefabs = scene.AddUsualPedestrians();
        pedestrians.rarePedestrianPrefabs = scene.AddRarePedestrians();
        return pedestrians;
    }

    static PedestrianPath AddPathFromLeft(this SubScene scene)
    {
        const float LaneX = CrossingX - .45f;
        return scene.AddPath("Left pedestrian route",
            new(-PathEndX, 0, FarPathZ),
            new(LaneX, 0, FarPathZ),
            new(LaneX, 0, NearPathZ),
            new(-PathEndX, 0, NearPathZ - .1f));
    }

    static PedestrianPath AddPathFromRight(this SubScene scene)
    {
        const float LaneX = CrossingX + .45f;
        const float TurningX = CrossingX - .3f;
        return scene.AddPath("Right pedestrian route",
            new(PathEndX, 0, FarPathZ + .1f),
            new(LaneX, 0, FarPathZ + .1f),
            new(LaneX, 0, NearPathZ),
            new(TurningX, 0, NearPathZ - .4f),
            new(-PathEndX, 0, NearPathZ - .4f));
    }

    /// <summary>
    /// Adds an invisible marker across the crossing. Depending on its type, pedestrians wait there, step onto the road or celebrate.
    /// </summary>
    static Collider AddBlock(this SubScene scene, MarkerType type, float z)
    {
        var block = scene.Add($"{type}", new(CrossingX, 1, z));
        block.Add<CrossingMarker>().type = type;
        block.Layer = PathFollowingPedestrian.PedestrianObstacle;
        return block.AddTouchArea(new Vector3(2.2f, 2, .1f));
    }

    /// <summary>
    /// Adds a pedestrian path with straight sections between corner points. The sections are split into segments of similar length to keep
    /// the walking speed constant, because each segment takes the same time.
    /// </summary>
    static PedestrianPath AddPath(this SubScene scene, string name, params Vector3[] corners)
    {
        const float SegmentLength = 1.5f;
        const int PointsPerSegment = 3;
        var wayPath = scene.Add<WayPath>(name: name);
        List<Vector3> points = [corners[0]];
        for (int i = 1; i < corners.Length; i++)
        {
            Vector3 start = corners[i - 1];
            Vector3 end = corners[i];
            int segmentCount = Math.Max((int)MathF.Round(Vector3.Distance(start, end) / SegmentLength), 1);
            int pointCount = PointsPerSegment * segmentCount;
            for (int k = 1; k <= pointCount; k++) points.Add(Vector3.Lerp(start, end, k / (float)pointCount));
        }
        wayPath.points = [.. points];
        wayPath.modes = [.. Enumerable.Repeat(WayPath.PathControlPointMode.Free, wayPath.SegmentCount + 1)];
        return wayPath.Add<PedestrianPath>(path => path.path = wayPath);
    }
}
