namespace Toybox.Rounds;

/// <summary>
/// Notes what is seen where a finger means something else: a sleeper whose face belongs to the bed, whoever stands behind a car that is
/// touched as high as its roof all along.
/// </summary>
sealed class HitAreaMismatches
{
    // Frames between two looks. Faces are always looked at, other things each fourth time.
    const int Every = 60, Seldom = 4;

    // How many times in a row a face must have been mistaken, as somebody may walk past it; how often other things, and in most looks.
    const int InRow = 4, Often = 6;

    // How many probes must find a thing, or too little of it shows for a finger; and which share of those must mean it.
    const int Least = 8;
    const float Own = .25f;

    sealed class Sight
    {
        public int Shown, Lost, Row;
        public bool IsFault;
        public string Taker = "";
    }

    readonly Dictionary<SceneObject, Sight> sights = [];

    public HitAreaMismatches(TrialRun run) => run.Stepped += () =>
    {
        if (Time.Frame % Every == 0 && run.Tour.IsHere) Look(run.Tour, all: Time.Frame % (Every * Seldom) == 0);
    };

    /// <summary>By name, with what a finger means there.</summary>
    public Dictionary<string, string> Things =>
        sights.GroupBy(static sight => sight.Key.Name, static sight => sight.Value)
            .Where(static copies => copies.All(static copy => copy.IsFault))
            .ToDictionary(static copies => copies.Key, static copies => $"where it is seen, one means \"{copies.First().Taker}\"");

    void Look(Tour tour, bool all)
    {
        foreach (var sceneObject in Scenes.FindAll<Collider>().Where(static collider => collider.IsActiveAndEnabled)
            .Select(static collider => Pointers.ListenerAbove<IPointerListener>(collider.Object)).OfType<SceneObject>().Distinct())
        {
            if (sceneObject.Get<Renderer>() is not { } renderer || !tour.Owns(sceneObject) || Pointers.IsBackdrop(sceneObject)) continue;
            if ((renderer as RiggedModelRenderer)?[Joint.Head] is { } head) LookAtFace(sceneObject, renderer, head);
            else if (all) Look(sceneObject, renderer);
        }
    }

    void LookAtFace(SceneObject sceneObject, Renderer renderer, Transform head)
    {
        var sight = SightOf(sceneObject);
        var takers = TakersOf(sceneObject, renderer, [Camera.Main!.ToScreen(head.PointToWorld(new(0, .5f, 0))).AsVector2()]);
        sight.Row = takers is [{ } taker] ? sight.Row + 1 : 0;
        if (sight.Row < InRow || sight.IsFault) return;
        (sight.IsFault, sight.Taker) = (true, takers[0]!.Name);
    }

    void Look(SceneObject sceneObject, Renderer renderer)
    {
        var takers = TakersOf(sceneObject, renderer, Visibility.ProbesOn(renderer));
        if (takers.Count < Least) return;
        var sight = SightOf(sceneObject);
        sight.Shown++;
        if (takers.Count(static taker => taker is null) < Own * takers.Count)
            (sight.Lost, sight.Taker) = (sight.Lost + 1, takers.Find(static taker => taker is not null)!.Name);
        sight.IsFault = sight.Lost >= Often && 2 * sight.Lost > sight.Shown;
    }

    Sight SightOf(SceneObject sceneObject) => sights.TryGetValue(sceneObject, out var sight) ? sight : sights[sceneObject] = new();

    // For each probe that finds it: none where a finger means it, else what takes that.
    static List<SceneObject?> TakersOf(SceneObject sceneObject, Renderer renderer, IEnumerable<Vector2> probes) =>
        [.. probes.Where(probe => TouchTargets.IsInside(probe) && Visibility.ShownAt(probe) == renderer)
            .Select(probe => Visibility.TakerAt(probe, sceneObject))];
}
