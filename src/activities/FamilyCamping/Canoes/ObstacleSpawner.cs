namespace Mobbi.FamilyCamping;

/// <summary>Spawns obstacles off-screen on the right, each in a different lane from the previous one.</summary>
/// <param name="riverHeight">Height of the water surface, in units.</param>
sealed class ObstacleSpawner(ObstaclePrefabs prefabs, RiverLanes lanes, float riverHeight)
{
    const int MaxObstacleCount = 3;

    readonly List<RiverObstacle> obstacles = [];
    int prevLanePosition = -1;

    /// <summary>
    /// Returns the delay before the next obstacle spawns, in seconds. Random, but short and fixed while there are no obstacles.
    /// </summary>
    public float GetDelay() => obstacles.Count == 0 ? 3 : GameRandom.Range(4.75f, 6);

    /// <summary>Spawns a random obstacle, unless the river already has the maximum number.</summary>
    public void SpawnObstacle(Camera camera)
    {
        const float DistanceFromView = 1.25f;
        if (obstacles.Count >= MaxObstacleCount) return;
        var prefab = prefabs.Pick();
        int lane = PickLane();
        prevLanePosition = lane;
        var position = lanes[lane].Position with { Y = riverHeight + .1f };
        position.X = camera.GetEdges(position).Right + DistanceFromView;
        var obstacle = prefab.Object.Copy(parent: null, position, prefab.Transform.Rotation, isActive: true).Require<RiverObstacle>();
        obstacle.SetActiveLane(lane);
        obstacles.Add(obstacle);
    }

    /// <summary>Destroys an obstacle that has drifted off-screen.</summary>
    public void Remove(RiverObstacle obstacle)
    {
        if (obstacles.Remove(obstacle)) obstacle.Object.Destroy();
    }

    int PickLane()
    {
        int lane = GameRandom.Range(0, lanes.Count);
        return lane == prevLanePosition ? (lane + 1) % lanes.Count : lane;
    }
}
