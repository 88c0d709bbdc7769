namespace Mobbi.RescueAdventure;

/// <summary>All ways to the other side. They come in groups: the next one when all have crossed and the cars drive again.</summary>
public sealed class PedestrianPathCollection : Component
{
    /// <summary>Seconds from one to the next.</summary>
    const float AddDelay = 1;

    /// <summary>How likely a rare one is at first, and how much likelier each time that it stays away.</summary>
    const float RareChance = .01f;

    public PedestrianPath[] paths = [];

    /// <summary>In the way at the kerb, as long as cars drive.</summary>
    public Collider pedestrianBlocker = null!;

    /// <summary>Asleep, to be copied: the usual ones, and three that hardly ever come.⧉2</summary>
    public SceneObject[] pedestrianPrefabs = [];
    public SceneObject[] specialObjects = [];

    float[] chances = [];
    bool trafficRestarted = true;
    bool allPedestriansCrossed = true;
    Coroutine? adding;

    /// <summary>Somebody steps onto the free road.</summary>
    public event Action? PedestriansEnteredTraffic;

    /// <summary>It is free again.</summary>
    public event Action? PedestriansExitedTraffic;

    public int NumWaitingPedestrians => paths.Sum(static path => path.PedestriansWaitingCount);

    public bool IsTrafficClear
    {
        set
        {
            pedestrianBlocker.IsEnabled = !value;
            foreach (var path in paths) path.IsTrafficClear = value;
        }
    }

    public void StartedTraffic() => trafficRestarted = true;

    public void StoppedTraffic() => trafficRestarted = false;

    /// <summary>Lets so many come, if all others are across.</summary>
    public void AddPedestrians(int numToAdd)
    {
        if (!trafficRestarted || !allPedestriansCrossed) return;
        trafficRestarted = false;
        allPedestriansCrossed = false;
        Restart(ref adding, AddOneByOne(numToAdd));
    }

    /// <summary>Nobody is on his way, and the next ones may come.</summary>
    public void Clear()
    {
        adding?.Stop();
        foreach (var path in paths) path.Clear();
        trafficRestarted = true;
        allPedestriansCrossed = true;
    }

    protected override void OnCreated()
    {
        chances = [.. specialObjects.Select(static _ => RareChance)];
        foreach (var path in paths)
        {
            path.PedestriansEnteredTraffic += () =>
            {
                if (InTraffic == 0) PedestriansEnteredTraffic?.Invoke();
            };
            path.PedestriansExitedTraffic += () =>
            {
                if (InTraffic > 0) return;
                allPedestriansCrossed = true;
                PedestriansExitedTraffic?.Invoke();
            };
        }
    }

    int InTraffic => paths.Sum(static path => path.PedestriansInTrafficCount);

    IEnumerator<Wait> AddOneByOne(int count)
    {
        List<SceneObject> candidates = [.. pedestrianPrefabs];
        bool hasRareOne = false;
        for (int i = 0; i < count; i++)
        {
            var path = RandomPath();
            if (!hasRareOne && GetSpecialObject() is { } rare)
            {
                hasRareOne = true;
                path.AddPedestrian(rare);
            }
            else
            {
                var sceneObject = Chance.Pick(candidates);
                candidates.Remove(sceneObject);
                path.AddPedestrian(sceneObject);
            }
            yield return Wait.Seconds(AddDelay);
        }
        // Those who are across may still fill the paths, and the next ones only come when somebody has crossed.
        while (paths.All(static path => !path.HasSomebodyToCross))
        {
            paths[0].AddPedestrian(Chance.Pick(pedestrianPrefabs));
            yield return Wait.Seconds(AddDelay);
        }
    }

    // The last one takes whom no other has taken.
    PedestrianPath RandomPath()
    {
        for (int i = 0; i < paths.Length - 1; i++)
            if (Chance.Value < (i + 1f) / paths.Length) return paths[i];
        return paths[^1];
    }

    SceneObject? GetSpecialObject()
    {
        for (int i = 0; i < specialObjects.Length; i++)
        {
            if (Chance.Value < chances[i])
            {
                chances[i] = RareChance;
                return specialObjects[i];
            }
            chances[i] += RareChance;
        }
        return null;
    }
}
