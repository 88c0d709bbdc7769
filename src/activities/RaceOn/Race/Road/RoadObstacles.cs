namespace Mobbi.RacingCars;

/// <summary>Obstacles on the road. They spawn in the distance and scroll towards the camera with the road.</summary>
sealed class RoadObstacles(RoadManager_GPRX roadManager)
{
    const float DespawnZ = -25;
    const int MaxSpawnsBetweenBoosters = 10;

    readonly List<Obstacle_GPRX> activeObstacles = [];
    int boosterSpawnCounter;
    bool spawnFinishLineNext;

    public IReadOnlyList<Obstacle_GPRX> Active => activeObstacles;

    public void Add(Obstacle_GPRX obstacle) => activeObstacles.Add(obstacle);

    public void Remove(Obstacle_GPRX obstacle) => activeObstacles.Remove(obstacle);

    /// <summary>Makes the finish line the next obstacle.</summary>
    public void SpawnFinishLine() => spawnFinishLineNext = true;

    /// <summary>Removes all obstacles for a new race.</summary>
    public void Reset()
    {
        foreach (var obstacle in activeObstacles) obstacle.Object.Destroy();
        activeObstacles.Clear();
        boosterSpawnCounter = 0;
        spawnFinishLineNext = false;
    }

    /// <summary>Spawns the first obstacle of a race, which is always the same one.</summary>
    /// <param name="laneCentre">Position on the centre line of the road.</param>
    public void InstantiateFirstObstacle(Vector3 laneCentre) => InstantiateObstacle(roadManager.obstacles[0], laneCentre);

    /// <summary>Spawns a random obstacle, or the finish line if it is due.</summary>
    /// <param name="laneCentre">Position on the centre line of the road.</param>
    public void InstantiateObstacle(Vector3 laneCentre) => InstantiateObstacle(ChooseObstacle(), laneCentre);

    /// <summary>Scrolls all obstacles with the road and destroys those that the car has passed.</summary>
    public void Move(Vector3 step)
    {
        for (int i = activeObstacles.Count - 1; i >= 0; i--)
        {
            var obstacle = activeObstacles[i];
            obstacle.UpdateRoad(step);
            if (obstacle.Transform.Position.Z >= DespawnZ) continue;
            activeObstacles.RemoveAt(i);
            obstacle.Object.Destroy();
        }
    }

    Obstacle_GPRX ChooseObstacle()
    {
        if (spawnFinishLineNext) return roadManager.finishLine;
        return boosterSpawnCounter < MaxSpawnsBetweenBoosters ? GameRandom.Pick(roadManager.obstacles) : roadManager.speedBoosterPrefab;
    }

    // Spawns an obstacle in a random lane.
    void InstantiateObstacle(Obstacle_GPRX template, Vector3 laneCentre)
    {
        spawnFinishLineNext = false;
        int lane = GameRandom.Range(0, template.roadLanes);
        var obstacle = RoadManager_GPRX.Spawn(template, laneCentre.Add(x: RoadManager_GPRX.GetLaneX(lane)));
        obstacle.SetLaneIndex(lane);
        activeObstacles.Add(obstacle);
        boosterSpawnCounter = obstacle is SpeedBoosters_GPRX ? 0 : boosterSpawnCounter + 1;
    }
}
