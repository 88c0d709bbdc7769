namespace Mobbi.RescueAdventure;

/// <summary>
/// Spawns groups of pedestrians on the paths across the road. A new group can spawn once the previous one has crossed and the traffic has
/// started again.
/// </summary>
public sealed class PedestrianPathCollection : Component
{
    /// <summary>Delay between the pedestrians of a group, in seconds.</summary>
    const float AddDelay = 1;

    public PedestrianPath[] paths = [];

    /// <summary>Collider that stops pedestrians at the kerb while traffic is moving.</summary>
    public Collider pedestrianBlocker = null!;

    /// <summary>Inactive prefabs of the regular pedestrians.</summary>
    public SceneObject[] pedestrianPrefabs = [];

    /// <summary>Inactive prefabs of the rare pedestrians. A group contains at most one of them.</summary>
    public SceneObject[] rarePedestrianPrefabs = [];

    RarePedestrianPicker rarePedestrians = null!;
    bool trafficRestarted = true;
    bool allPedestriansCrossed = true;
    Coroutine? adding;

    /// <summary>Raised when a pedestrian steps onto the empty road.</summary>
    public event Action? PedestriansEnteredTraffic;

    /// <summary>Raised when the last pedestrian has left the road.</summary>
    public event Action? PedestriansExitedTraffic;

    public int NumWaitingPedestrians => paths.Sum(static path => path.PedestriansWaitingCount);

    /// <summary>Whether the traffic has stopped, so that pedestrians may cross.</summary>
    public bool IsTrafficClear
    {
        set
        {
            pedestrianBlocker.IsEnabled = !value;
            foreach (var path in paths) path.IsTrafficClear = value;
        }
    }

    int PedestriansInTrafficCount => paths.Sum(static path => path.PedestriansInTrafficCount);

    /// <summary>Allows the next group of pedestrians to spawn. Called when the traffic starts.</summary>
    public void StartedTraffic() => trafficRestarted = true;

    /// <summary>Blocks the next group of pedestrians until the traffic starts again. Called when the player stops the traffic.</summary>
    public void StoppedTraffic() => trafficRestarted = false;

    /// <summary>
    /// Spawns a group of pedestrians on random paths. Has no effect until the previous group has crossed and the traffic has started again.
    /// </summary>
    public void AddPedestrians(int count)
    {
        if (!trafficRestarted || !allPedestriansCrossed) return;
        trafficRestarted = false;
        allPedestriansCrossed = false;
        Restart(ref adding, AddPedestriansOneByOne(count));
    }

    /// <summary>Removes all pedestrians, and allows the next group to spawn.</summary>
    public void Clear()
    {
        adding?.Stop();
        foreach (var path in paths) path.Clear();
        trafficRestarted = true;
        allPedestriansCrossed = true;
    }

    protected override void OnCreated()
    {
        rarePedestrians = new(rarePedestrianPrefabs);
        foreach (var path in paths)
        {
            path.PedestriansEnteredTraffic += HandlePedestrianEntering;
            path.PedestriansExitedTraffic += HandlePedestrianLeft;
        }
    }

    void HandlePedestrianEntering()
    {
        if (PedestriansInTrafficCount == 0) PedestriansEnteredTraffic?.Invoke();
    }

    void HandlePedestrianLeft()
    {
        if (PedestriansInTrafficCount > 0) return;
        allPedestriansCrossed = true;
        PedestriansExitedTraffic?.Invoke();
    }

    IEnumerator<Wait> AddPedestriansOneByOne(int count)
    {
        List<SceneObject> candidates = [.. pedestrianPrefabs];
        bool hasRarePedestrian = false;
        for (int i = 0; i < count; i++)
        {
            var path = GetRandomPath();
            var rarePedestrian = hasRarePedestrian ? null : GetSpecialObject();
            hasRarePedestrian |= rarePedestrian is not null;
            path.AddPedestrian(rarePedestrian ?? TakeRandom(candidates));
            yield return Wait.Seconds(AddDelay);
        }
        // At least one pedestrian has to cross, because the next group only appears after a crossing. If the paths were full, no pedestrian
        // has been added above.
        while (paths.All(static path => !path.HasSomebodyToCross))
        {
            paths[0].AddPedestrian(GameRandom.Pick(pedestrianPrefabs));
            yield return Wait.Seconds(AddDelay);
        }
    }

    static SceneObject TakeRandom(List<SceneObject> prefabs)
    {
        var prefab = GameRandom.Pick(prefabs);
        prefabs.Remove(prefab);
        return prefab;
    }

    /// <summary>Occasionally returns the prefab of a rare pedestrian to spawn, otherwise null.</summary>
    SceneObject? GetSpecialObject() => rarePedestrians.TryPick();

    /// <summary>Returns a random pedestrian path.</summary>
    PedestrianPath GetRandomPath()
    {
        for (int i = 0; i < paths.Length - 1; i++)
        {
            float probability = (i + 1f) / paths.Length;
            if (GameRandom.NextValue < probability) return paths[i];
        }
        return paths[^1];
    }
}
