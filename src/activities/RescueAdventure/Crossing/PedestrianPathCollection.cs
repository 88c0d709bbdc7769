namespace Mobbi.RescueAdventure;

/// <summary>
/// All paths over the crossing. Pedestrians appear in groups. The next group appears once all have crossed and the cars drive again.
/// </summary>
public sealed class PedestrianPathCollection : Component
{
    /// <summary>Time between two pedestrians of a group, in seconds.</summary>
    const float AddDelay = 1;

    /// <summary>
    /// Initial probability of a rare pedestrian. It grows by the same amount with each pedestrian until the rare one appears.
    /// </summary>
    const float RareChanceStep = .01f;

    public PedestrianPath[] paths = [];

    /// <summary>Collider that stops pedestrians at the kerb while cars drive.</summary>
    public Collider pedestrianBlocker = null!;

    /// <summary>Inactive templates of the usual pedestrians.</summary>
    public SceneObject[] pedestrianPrefabs = [];

    /// <summary>Inactive templates of the rare pedestrians.</summary>
    public SceneObject[] specialObjects = [];

    /// <summary>Current probability of each rare pedestrian.</summary>
    float[] chances = [];

    bool trafficRestarted = true;
    bool allPedestriansCrossed = true;
    Coroutine? adding;

    /// <summary>Raised when a pedestrian steps onto the road and the road was free.</summary>
    public event Action? PedestriansEnteredTraffic;

    /// <summary>Raised when the last pedestrian has left the road.</summary>
    public event Action? PedestriansExitedTraffic;

    public int NumWaitingPedestrians => paths.Sum(static path => path.PedestriansWaitingCount);

    /// <summary>Whether the cars have stopped, so that pedestrians may cross.</summary>
    public bool IsTrafficClear
    {
        set
        {
            pedestrianBlocker.IsEnabled = !value;
            foreach (var path in paths) path.IsTrafficClear = value;
        }
    }

    /// <summary>Called when the cars start to drive. The next group may then appear.</summary>
    public void StartedTraffic() => trafficRestarted = true;

    /// <summary>Called when the player stops the cars.</summary>
    public void StoppedTraffic() => trafficRestarted = false;

    /// <summary>Adds a group of pedestrians, if the previous group has crossed and the cars have driven since.</summary>
    public void AddPedestrians(int numToAdd)
    {
        if (!trafficRestarted || !allPedestriansCrossed) return;
        trafficRestarted = false;
        allPedestriansCrossed = false;
        Restart(ref adding, AddOneByOne(numToAdd));
    }

    /// <summary>Removes all pedestrians, and allows the next group to appear.</summary>
    public void Clear()
    {
        adding?.Stop();
        foreach (var path in paths) path.Clear();
        trafficRestarted = true;
        allPedestriansCrossed = true;
    }

    protected override void OnCreated()
    {
        chances = [.. specialObjects.Select(static _ => RareChanceStep)];
        foreach (var path in paths)
        {
            path.PedestriansEnteredTraffic += () =>
            {
                if (PedestriansInTrafficCount == 0) PedestriansEnteredTraffic?.Invoke();
            };
            path.PedestriansExitedTraffic += () =>
            {
                if (PedestriansInTrafficCount > 0) return;
                allPedestriansCrossed = true;
                PedestriansExitedTraffic?.Invoke();
            };
        }
    }

    int PedestriansInTrafficCount => paths.Sum(static path => path.PedestriansInTrafficCount);

    IEnumerator<Wait> AddOneByOne(int count)
    {
        List<SceneObject> candidates = [.. pedestrianPrefabs];
        bool hasRarePedestrian = false;
        for (int i = 0; i < count; i++)
        {
            var path = RandomPath();
            var rarePedestrian = hasRarePedestrian ? null : GetSpecialObject();
            if (rarePedestrian is not null)
            {
                hasRarePedestrian = true;
                path.AddPedestrian(rarePedestrian);
            }
            else
            {
                var pedestrian = Chance.Pick(candidates);
                candidates.Remove(pedestrian);
                path.AddPedestrian(pedestrian);
            }
            yield return Wait.Seconds(AddDelay);
        }
        // If the paths were still full, no new pedestrian was added. The next group only appears after a crossing, so one is needed.
        while (paths.All(static path => !path.HasSomebodyToCross))
        {
            paths[0].AddPedestrian(Chance.Pick(pedestrianPrefabs));
            yield return Wait.Seconds(AddDelay);
        }
    }

    /// <summary>Returns a random path.</summary>
    PedestrianPath RandomPath()
    {
        for (int i = 0; i < paths.Length - 1; i++)
        {
            float probability = (i + 1f) / paths.Length;
            if (Chance.Value < probability) return paths[i];
        }
        return paths[^1];
    }

    /// <summary>Returns a rare pedestrian, or null in most cases.</summary>
    SceneObject? GetSpecialObject()
    {
        for (int i = 0; i < specialObjects.Length; i++)
        {
            if (Chance.Value < chances[i])
            {
                chances[i] = RareChanceStep;
                return specialObjects[i];
            }
            chances[i] += RareChanceStep;
        }
        return null;
    }
}
