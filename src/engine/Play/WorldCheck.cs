namespace Toybox;

/// <summary>
/// Detects errors in a running world: logged errors, invalid transforms, lost or stuck objects, coroutine leaks, and a game that no longer
/// reacts.
/// </summary>
sealed class WorldCheck : IDisposable
{
    const int MaxFaults = 20;

    // Number of touches without any effect after which the game counts as stuck.
    const int MinTouchesWithoutEffect = 10;

    // Maximum distance of an object from the origin along each axis, in units. Some worlds are very wide.
    static readonly Vector3 worldLimits = new(5000, 1000, 1000);

    readonly double timeoutSeconds;
    readonly List<IHealthCheck> healthChecks = [];
    readonly Dictionary<IHealthCheck, double> lastHealthy = [];
    readonly Dictionary<string, CoroutineCount> coroutineCounts = [];
    readonly Dictionary<string, (int Count, double FirstSeconds, string? Trace)> faults = [];
    readonly List<Transform> transforms = [];
    double lastChangeTime;
    double lastTouchableTime;
    double lastCountTime;
    int touchesAtChange;
    int lastStateHash;

    /// <summary>Starts to collect errors.</summary>
    /// <param name="timeoutSeconds">Time after which a possibly temporary problem is reported as an error.</param>
    public WorldCheck(double timeoutSeconds)
    {
        this.timeoutSeconds = timeoutSeconds;
        Log.LineWritten += AddLoggedError;
    }

    /// <summary>Descriptions of the first errors, in the order in which they occurred.</summary>
    public IReadOnlyList<string> Faults =>
        [.. faults.OrderBy(fault => fault.Value.FirstSeconds).Take(MaxFaults).Select(fault => Describe(fault.Key, fault.Value))];

    /// <summary>
    /// Minimum numbers of running coroutines, early and late, in the scene that was played for the longest time. See <see
    /// cref="CoroutineCount.MinCounts"/>.
    /// </summary>
    public (int Early, int Late)? MinCoroutineCounts => coroutineCounts.Values.MaxBy(count => count.Seconds)?.MinCounts;

    /// <summary>Checks the current state of the world. Called about twice per second.</summary>
    /// <param name="touchCount">Total number of touches so far.</param>
    /// <param name="targetCount">Number of objects that can currently be touched.</param>
    public void Inspect(int touchCount, int targetCount)
    {
        int stateHash = CheckAndHashTransforms();
        double now = Time.UnscaledNow;
        RunHealthChecks(now);
        CountCoroutines(now);
        TrackChanges(now, stateHash, touchCount, targetCount);
        CheckStandstill(now);
    }

    // Updates the times at which something last moved and could last be touched.
    void TrackChanges(double now, int stateHash, int touchCount, int targetCount)
    {
        bool hasChanged = stateHash != lastStateHash;
        if (hasChanged || touchCount < touchesAtChange + MinTouchesWithoutEffect) lastChangeTime = now;
        if (hasChanged)
        {
            lastStateHash = stateHash;
            touchesAtChange = touchCount;
        }
        if (targetCount > 0) lastTouchableTime = now;
    }

    void CheckStandstill(double now)
    {
        if (now - lastChangeTime > timeoutSeconds)
            AddFault($"Play stands still: nothing has moved for {timeoutSeconds} seconds, whatever was touched");
        if (now - lastTouchableTime > timeoutSeconds)
            AddFault($"Play stands still: there has been nothing to touch for {timeoutSeconds} seconds");
    }

    // Reports invalid and lost transforms. Returns a hash that changes with every movement.
    int CheckAndHashTransforms()
    {
        var hash = new HashCode();
        foreach (var scene in Scenes.Loaded)
        {
            transforms.Clear();
            foreach (var root in scene.RootList) root.Object.GetAllInChildren(transforms);
            foreach (var transform in transforms)
            {
                hash.Add(transform.Version);
                CheckTransform(transform);
            }
        }
        return hash.ToHashCode();
    }

    void CheckTransform(Transform transform)
    {
        var position = transform.LocalToWorld.Translation;
        float sum = position.LengthSquared() + transform.LocalRotation.LengthSquared() + transform.LocalScale.LengthSquared();
        if (!float.IsFinite(sum))
            AddFault($"{PathOf(transform)} is at no place: {position}, turned {transform.LocalRotation}, scaled {transform.LocalScale}");
        else if ((position / worldLimits).LengthSquared() > 1 && HasBody(transform.Object))
            AddFault($"{PathOf(transform)} has left the world");
    }

    /// <summary>
    /// Records which objects currently report no <see cref="IHealthCheck.Problem"/>. Called every frame, since some objects are without a
    /// problem only for a moment between two checks.
    /// </summary>
    public void UpdateHealthy()
    {
        foreach (var healthCheck in healthChecks)
        {
            if (((Component)healthCheck).IsAlive() && healthCheck.Problem is null) lastHealthy[healthCheck] = Time.UnscaledNow;
        }
    }

    public void Dispose() => Log.LineWritten -= AddLoggedError;

    // Objects that have never been healthy are not reported, since they are intentionally out of play.
    void RunHealthChecks(double now)
    {
        healthChecks.Clear();
        foreach (var scene in Scenes.Loaded)
        {
            foreach (var root in scene.RootList) root.Object.GetAllInChildren(healthChecks);
        }
        foreach (var destroyed in lastHealthy.Keys.Except(healthChecks).ToList()) lastHealthy.Remove(destroyed);
        foreach (var healthCheck in healthChecks)
        {
            if (healthCheck.Problem is not { } problem) lastHealthy[healthCheck] = now;
            else if (now - lastHealthy.GetValueOrDefault(healthCheck, now) > timeoutSeconds)
                AddFault($"{PathOf(((Component)healthCheck).Transform)} {problem}, for more than {timeoutSeconds} seconds");
        }
    }

    // Each combination of loaded scenes is only compared with itself, since some scenes need far more coroutines than others.
    void CountCoroutines(double now)
    {
        string scenes = string.Join(" and ", Scenes.Loaded.Where(static scene => scene.IsOnScreen).Select(static scene => scene.Name));
        if (!coroutineCounts.TryGetValue(scenes, out var count))
        {
            count = new();
            coroutineCounts[scenes] = count;
        }
        count.AddSample(Coroutines.Count, now - lastCountTime);
        lastCountTime = now;
        if (count.IsLeaking) AddFault($"Routines pile up in {scenes}: at first {count.MinCounts!.Value.Early} were enough");
    }

    // False for UI elements, which are measured in pixels and may be anywhere in the world.
    static bool HasBody(SceneObject sceneObject) => sceneObject.Get<Renderer>() is not null || sceneObject.Get<Collider>() is not null;

    // Returns the path of an object without indices, so that the same error of several copies is reported only once.
    static string PathOf(Transform transform) =>
        transform.Parent is { } parent ? $"{PathOf(parent)}/{transform.Name}" : transform.Name;

    static string Describe(string fault, (int Count, double FirstSeconds, string? Trace) details)
    {
        string repetitions = details.Count > 1 ? $", {details.Count} times" : "";
        string trace = details.Trace is null ? "" : $"\n{details.Trace}";
        return $"After {details.FirstSeconds:F2} s{repetitions}: {fault}{trace}";
    }

    void AddLoggedError(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) AddFault(line.Text, line.Trace);
    }

    void AddFault(string fault, string? trace = null)
    {
        lock (faults)
        {
            bool isKnown = faults.TryGetValue(fault, out var known);
            faults[fault] = isKnown ? known with { Count = known.Count + 1 } : (1, Time.UnscaledNow, trace);
        }
    }
}
