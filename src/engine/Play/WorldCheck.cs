namespace Toybox;

/// <summary>
/// Notes all that must never happen while a world runs: errors, numbers that are none, things that get lost or stuck, routines that pile
/// up, and play that stands still.
/// </summary>
sealed class WorldCheck : IDisposable
{
    // Units from the origin. Nothing that a camera shows is half as far away; some worlds are very long from left to right.
    static readonly Vector3 worldLimits = new(5000, 1000, 1000);

    const int MaxFaults = 20;

    readonly double timeoutSeconds;
    readonly List<IHealthCheck> patients = [];
    readonly Dictionary<IHealthCheck, double> lastHealthy = [];
    readonly Dictionary<string, CoroutineCount> coroutineCounts = [];
    readonly Dictionary<string, (int Times, double First, string? Trace)> faults = [];
    readonly List<Transform> places = [];
    double lastChange;
    double lastTouchable;
    double lastCount;
    int touchesAtChange;
    int lastStateHash;

    public WorldCheck(double patience)
    {
        this.timeoutSeconds = patience;
        Log.Written += AddLoggedError;
    }

    public IReadOnlyList<string> Faults => [.. faults.OrderBy(fault => fault.Value.First).Take(MaxFaults).Select(fault =>
        $"After {fault.Value.First:F2} s{(fault.Value.Times > 1 ? $", {fault.Value.Times} times" : "")}: {fault.Key}"
        + (fault.Value.Trace is { } trace ? $"\n{trace}" : ""))];

    /// <summary>Those of the place that was played longest.</summary>
    public (int Early, int Late)? MinCoroutineCounts => coroutineCounts.Values.MaxBy(count => count.Seconds)?.MinCounts;

    public void Inspect(int touches, int touchable)
    {
        var picture = new HashCode();
        foreach (var scene in Scenes.Loaded)
        {
            places.Clear();
            foreach (var root in scene.RootList) root.Object.GetAllBelow(places);
            foreach (var target in places)
            {
                var position = target.ToWorld.Translation;
                // Grows with every move from now on, also with one that ends where it began.
                picture.Add(target.Version);
                if (!float.IsFinite(position.LengthSquared() + target.LocalRotation.LengthSquared() + target.LocalScale.LengthSquared()))
                    Add($"{PathOf(target)} is at no place: {position}, turned {target.LocalRotation}, scaled {target.LocalScale}");
                else if ((position / worldLimits).LengthSquared() > 1
                    && HasBody(target.Object)) Add($"{PathOf(target)} has left the world");
            }
        }
        double now = Time.UnscaledNow;
        RunHealthChecks(now);
        CountCoroutines(now);
        int hash = picture.ToHashCode();
        if (hash != lastStateHash || touches < touchesAtChange + 10) lastChange = now;
        if (hash != lastStateHash)
        {
            lastStateHash = hash;
            touchesAtChange = touches;
        }
        if (touchable > 0) lastTouchable = now;
        if (now - lastChange > timeoutSeconds) Add($"Play stands still: nothing has moved for {timeoutSeconds} seconds, whatever was touched");
        if (now - lastTouchable > timeoutSeconds) Add($"Play stands still: there has been nothing to touch for {timeoutSeconds} seconds");
    }

    /// <summary>Whoever is well only for a moment between two looks is so, too.</summary>
    public void UpdateHealthy()
    {
        foreach (var patient in patients)
            if (((Component)patient).IsAlive() && patient.Problem is null) lastHealthy[patient] = Time.UnscaledNow;
    }

    public void Dispose() => Log.Written -= AddLoggedError;

    // Whoever has never been well is meant to be so.
    void RunHealthChecks(double now)
    {
        patients.Clear();
        foreach (var scene in Scenes.Loaded)
            foreach (var root in scene.RootList) root.Object.GetAllBelow(patients);
        foreach (var gone in lastHealthy.Keys.Except(patients).ToList()) lastHealthy.Remove(gone);
        foreach (var patient in patients)
            if (patient.Problem is not { } ailment) lastHealthy[patient] = now;
            else if (now - lastHealthy.GetValueOrDefault(patient, now) > timeoutSeconds)
                Add($"{PathOf(((Component)patient).Transform)} {ailment}, for more than {timeoutSeconds} seconds");
    }

    // Each place is compared with itself: a play set runs far more than the menu that led to it, and a room full of people more than the
    // next.
    void CountCoroutines(double now)
    {
        string place = string.Join(" and ", Scenes.Loaded.Where(static scene => scene.IsOnScreen).Select(static scene => scene.Name));
        if (!coroutineCounts.TryGetValue(place, out var count)) coroutineCounts[place] = count = new();
        count.AddSample(Coroutines.Count, now - lastCount);
        lastCount = now;
        if (count.IsLeaking) Add($"Routines pile up in {place}: at first {count.MinCounts!.Value.Early} were enough");
    }

    // The user interface counts in pixels, and lies wherever it likes.
    static bool HasBody(SceneObject sceneObject) => sceneObject.Get<Renderer>() is not null || sceneObject.Get<Collider>() is not null;

    // Copies have the same name, and one of them is enough to know.
    static string PathOf(Transform target) => target.Parent is { } parent ? $"{PathOf(parent)}/{target.Name}" : target.Name;

    void AddLoggedError(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) Add(line.Text, line.Trace);
    }

    void Add(string fault, string? trace = null)
    {
        lock (faults)
            faults[fault] = faults.TryGetValue(fault, out var known)
                ? known with { Times = known.Times + 1 } : (1, Time.UnscaledNow, trace);
    }
}
