namespace Mobbi.FamilyCamping;

/// <summary>Spawns obstacles and fish on the river at random intervals.</summary>
sealed class RiverLife(CanoeAdventureController trip, ObstacleSpawner obstacles)
{
    static readonly FloatRange fishInterval = (7.5f, 14);

    Coroutine? obstacleSpawning;
    Coroutine? fishSpawning;

    public void StartSpawning()
    {
        trip.Restart(ref obstacleSpawning, ObstacleSpawningCoroutine());
        trip.Restart(ref fishSpawning, FishSpawnerCoroutine());
    }

    public void StopSpawning()
    {
        obstacleSpawning?.Stop();
        fishSpawning?.Stop();
    }

    IEnumerator<Wait> ObstacleSpawningCoroutine()
    {
        while (true)
        {
            yield return Wait.Seconds(obstacles.GetDelay());
            if (trip.IsBothCanoesFullyLoaded && trip.IsParalaxingEnabled) obstacles.SpawnObstacle(Camera.GetCameraOf(trip));
        }
    }

    IEnumerator<Wait> FishSpawnerCoroutine()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(fishInterval.Min, fishInterval.Max));
            if (trip.IsBothCanoesFullyLoaded) SpawnFish();
        }
    }

    void SpawnFish()
    {
        const float DistanceFromLane = .85f;
        const float EdgeMargin = 2;
        Vector3 position = new(0, trip.riverHeight, trip.Lanes.NearestZ - DistanceFromLane);
        var (left, right) = trip.GetSceneBounds(position, EdgeMargin);
        position.X = GameRandom.Range(left, right);
        float yaw = GameRandom.Happens(.5f) ? 0 : 180;
        trip.riverFishTemplate.Object.Copy(parent: null, position, Angle.Euler(0, yaw, 0), isActive: true);
    }
}
