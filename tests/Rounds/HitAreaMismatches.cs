namespace Toybox.Rounds;

/// <summary>
/// Notes what is seen where a finger means something else: a sleeper whose face belongs to the bed, whoever stands behind a car that is
/// touched as high as its roof all along.
/// </summary>
sealed class HitAreaMismatches
{
    // Frames between two looks. Faces are always looked at, other things each fourth time.
    const int FrameInterval = 60;
    const int SlowInterval = 4;

    // How many times in a row a face must have been mistaken, as somebody may walk past it; how often other things, and in most looks.
    const int MinFaceStreak = 4;
    const int MinMismatches = 6;

    // How many probes must find a thing, or too little of it shows for a finger; and which share of those must mean it.
    const int MinProbes = 8;
    const float MinOwnFraction = .25f;

    sealed class TouchRecord
    {
        public int Observations;
        public int Mismatches;
        public int Streak;
        public bool IsFault;
        public string Receiver = "";
    }

    readonly Dictionary<SceneObject, TouchRecord> sights = [];

    public HitAreaMismatches(TrialRun run) => run.Stepped += () =>
    {
        if (Time.Frame % FrameInterval == 0
            && run.Tour.IsHere) CheckTouches(run.Tour, all: Time.Frame % (FrameInterval * SlowInterval) == 0);
    };

    /// <summary>By name, with what a finger means there.</summary>
    public Dictionary<string, string> Things =>
        sights.GroupBy(static sight => sight.Key.Name, static sight => sight.Value)
            .Where(static copies => copies.All(static copy => copy.IsFault))
            .ToDictionary(static copies => copies.Key, static copies => $"where it is seen, one means \"{copies.First().Receiver}\"");

    void CheckTouches(Tour tour, bool all)
    {
        foreach (var sceneObject in Scenes.FindAll<Collider>().Where(static collider => collider.IsActiveAndEnabled)
            .Select(static collider => Pointers.ListenerAbove<IPointerListener>(collider.Object)).OfType<SceneObject>().Distinct())
        {
            if (sceneObject.Get<Renderer>() is not { } renderer || !tour.Owns(sceneObject) || Pointers.IsBackdrop(sceneObject)) continue;
            if ((renderer as RiggedModelRenderer)?[Joint.Head] is { } head) CheckFace(sceneObject, renderer, head);
            else if (all) CheckTouches(sceneObject, renderer);
        }
    }

    void CheckFace(SceneObject sceneObject, Renderer renderer, Transform head)
    {
        var sight = SightOf(sceneObject);
        var takers = ReceiversOf(sceneObject, renderer, [Camera.Main!.ToScreen(head.PointToWorld(new(0, .5f, 0))).AsVector2()]);
        sight.Streak = takers is [{ } taker] ? sight.Streak + 1 : 0;
        if (sight.Streak < MinFaceStreak || sight.IsFault) return;
        (sight.IsFault, sight.Receiver) = (true, takers[0]!.Name);
    }

    void CheckTouches(SceneObject sceneObject, Renderer renderer)
    {
        var takers = ReceiversOf(sceneObject, renderer, Visibility.ProbesOn(renderer));
        if (takers.Count < MinProbes) return;
        var sight = SightOf(sceneObject);
        sight.Observations++;
        if (takers.Count(static taker => taker is null) < MinOwnFraction * takers.Count)
            (sight.Mismatches, sight.Receiver) = (sight.Mismatches + 1, takers.Find(static taker => taker is not null)!.Name);
        sight.IsFault = sight.Mismatches >= MinMismatches && 2 * sight.Mismatches > sight.Observations;
    }

    TouchRecord SightOf(SceneObject sceneObject) => sights.TryGetValue(sceneObject, out var sight) ? sight : sights[sceneObject] = new();

    // For each probe that finds it: none where a finger means it, else what takes that.
    static List<SceneObject?> ReceiversOf(SceneObject sceneObject, Renderer renderer, IEnumerable<Vector2> probes) =>
        [.. probes.Where(probe => TouchTargets.IsInside(probe) && Visibility.RendererAt(probe) == renderer)
            .Select(probe => Visibility.ReceiverAt(probe, sceneObject))];
}
