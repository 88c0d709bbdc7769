namespace Toybox;

/// <summary>
/// Notes all that must never happen while a world runs: errors, numbers that are none, things that get lost or stuck, routines that pile
/// up, and play that stands still.
/// </summary>
sealed class WorldCheck : IDisposable
{
    // Units from the origin. Nothing that a camera shows is half as far away; some worlds are very long from left to right.
    static readonly Vector3 edge = new(5000, 1000, 1000);

    const int Most = 20;

    readonly double patience;
    readonly List<IHealthCheck> patients = [];
    readonly Dictionary<IHealthCheck, double> lastWell = [];
    readonly Dictionary<string, CoroutineCount> routines = [];
    readonly Dictionary<string, (int Times, double First, string? Trace)> faults = [];
    readonly List<Transform> places = [];
    double lastChange, lastTouchable, lastCount;
    int touchesAtChange, lastPicture;

    public WorldCheck(double patience)
    {
        this.patience = patience;
        Log.Written += Note;
    }

    public IReadOnlyList<string> Faults => [.. faults.OrderBy(fault => fault.Value.First).Take(Most).Select(fault =>
        $"After {fault.Value.First:F2} s{(fault.Value.Times > 1 ? $", {fault.Value.Times} times" : "")}: {fault.Key}"
        + (fault.Value.Trace is { } trace ? $"\n{trace}" : ""))];

    /// <summary>Those of the place that was played longest.</summary>
    public (int Early, int Late)? FewestRoutines => routines.Values.MaxBy(count => count.Seconds)?.Fewest;

    public void Look(int touches, int touchable)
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
                else if ((position / edge).LengthSquared() > 1 && HasBody(target.Object)) Add($"{PathOf(target)} has left the world");
            }
        }
        double now = Time.UnscaledNow;
        LookAtPatients(now);
        CountRoutines(now);
        int hash = picture.ToHashCode();
        if (hash != lastPicture || touches < touchesAtChange + 10) lastChange = now;
        if (hash != lastPicture) (lastPicture, touchesAtChange) = (hash, touches);
        if (touchable > 0) lastTouchable = now;
        if (now - lastChange > patience) Add($"Play stands still: nothing has moved for {patience} seconds, whatever was touched");
        if (now - lastTouchable > patience) Add($"Play stands still: there has been nothing to touch for {patience} seconds");
    }

    /// <summary>Whoever is well only for a moment between two looks is so, too.</summary>
    public void Glance()
    {
        foreach (var patient in patients)
            if (((Component)patient).IsAlive() && patient.Problem is null) lastWell[patient] = Time.UnscaledNow;
    }

    public void Dispose() => Log.Written -= Note;

    // Whoever has never been well is meant to be so.
    void LookAtPatients(double now)
    {
        patients.Clear();
        foreach (var scene in Scenes.Loaded)
            foreach (var root in scene.RootList) root.Object.GetAllBelow(patients);
        foreach (var gone in lastWell.Keys.Except(patients).ToList()) lastWell.Remove(gone);
        foreach (var patient in patients)
            if (patient.Problem is not { } ailment) lastWell[patient] = now;
            else if (now - lastWell.GetValueOrDefault(patient, now) > patience)
                Add($"{PathOf(((Component)patient).Transform)} {ailment}, for more than {patience} seconds");
    }

    // Each place is compared with itself: a play set runs far more than the menu that led to it, and a room full of people more than the
    // next.
    void CountRoutines(double now)
    {
        string place = string.Join(" and ", Scenes.Loaded.Where(static scene => scene.IsSeen).Select(static scene => scene.Name));
        if (!routines.TryGetValue(place, out var count)) routines[place] = count = new();
        count.Note(Coroutines.Count, now - lastCount);
        lastCount = now;
        if (count.IsPilingUp) Add($"Routines pile up in {place}: at first {count.Fewest!.Value.Early} were enough");
    }

    // The user interface counts in pixels, and lies wherever it likes.
    static bool HasBody(SceneObject sceneObject) => sceneObject.Get<Renderer>() is not null || sceneObject.Get<Collider>() is not null;

    // Copies have the same name, and one of them is enough to know.
    static string PathOf(Transform target) => target.Parent is { } parent ? $"{PathOf(parent)}/{target.Name}" : target.Name;

    void Note(Log.Line line)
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
