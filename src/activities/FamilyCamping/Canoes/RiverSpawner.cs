namespace Mobbi.FamilyCamping;

/// <summary>Spawns obstacles and fish on the river at random intervals.</summary>
sealed class RiverSpawner(CanoeAdventureController controller, ObstacleSpawner obstacles)
{
    static readonly FloatRange fishInterval = (7.5f, 14);

    Coroutine? obstacleSpawning;
    Coroutine? fishSpawning;

    public void StartSpawning()
    {
        controller.Restart(ref obstacleSpawning, ObstacleSpawningCoroutine());
        controller.Restart(ref fishSpawning, FishSpawnerCoroutine());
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
            if (controller.IsBothCanoesFullyLoaded && controller.IsParalaxingEnabled)
                obstacles.SpawnObstacle(Camera.GetCameraOf(controller));
        }
    }

    IEnumerator<Wait> FishSpawnerCoroutine()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(fishInterval.Min, fishInterval.Max));
            if (controller.IsBothCanoesFullyLoaded) SpawnFish();
        }
    }

    void SpawnFish()
    {
        const float DistanceFromLane = .85f;
        const float EdgeMargin = 2;
        Vector3 position = new(0, controller.riverHeight, controller.Lanes.NearestZ - DistanceFromLane);
        var (left, right) = controller.GetSceneBounds(position, EdgeMargin);
        position.X = GameRandom.Range(left, right);
        float yaw = GameRandom.Happens(.5f) ? 0 : 180;
        controller.riverFishTemplate.Object.Copy(parent: null, position, Angle.Euler(0, yaw, 0), isActive: true);
    }
}
