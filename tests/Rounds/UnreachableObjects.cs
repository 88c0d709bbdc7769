namespace Toybox.Rounds;

/// <summary>
/// Notes what would answer a finger, but has never been in the picture with nothing before it. That is no fault of what a wide phone shows
/// beside the picture, of what a finger can uncover by dragging something away or opening it, and of land that the view travels along. And
/// whoever has found one fence knows what fences do: of things with the same name one is enough.
/// </summary>
sealed class UnreachableObjects
{
    // Frames between two looks, and probes across and up a thing.
    const int FrameInterval = 20;
    const int Probes = 5;

    // At some moment so much must be free of what there is of a thing for fingers: a strip at its edge is none.
    const float Free = .25f;

    // Shares of the picture: by how much more a wide phone shows on each side, and how far land comes along that the view travels past.
    const float WideScreenMargin = 1 / 6f;
    const float TravelMargin = .5f;

    // Looks in which something must have been covered. Whoever only races past may have been free between two of them.
    const int MinCoveredCount = 30;

    sealed class CoverRecord
    {
        public bool IsSeen;
        public string? Cover;
        public int TimesCovered;
        public Vector2 Last;
        public Vector2 Low = new(float.MaxValue);
        public Vector2 High = new(float.MinValue);

        public string? Obstruction =>
            IsSeen || Cover is not null && TimesCovered < MinCoveredCount ? null : Cover ?? (Last, High - Low) switch
        {
            ({ X: < 0 or > 1 }, { X: > TravelMargin }) or ({ Y: < 0 or > 1 }, { Y: > TravelMargin }) => null,
            ({ Y: > 1 }, _) => "it is above the picture",
            ({ Y: < 0 }, _) => "it is below the picture",
            ({ X: > -WideScreenMargin and < 1 + WideScreenMargin }, _) => null,
            _ => "it is beside the picture",
        };
    }

    readonly Dictionary<SceneObject, CoverRecord> sights = [];
    readonly List<PointerHit> hits = [];

    public UnreachableObjects(TrialRun run) => run.Stepped += () =>
    {
        if (Time.Frame % FrameInterval == 0 && run.Tour.IsHere) CheckObject(run.Tour);
    };

    /// <summary>By name, with what was in the way.</summary>
    public Dictionary<string, string> Things =>
        sights.GroupBy(static sight => sight.Key.Name, static sight => sight.Value.Obstruction)
            .Where(static copies => !copies.Contains(null))
            .ToDictionary(static copies => copies.Key, static copies => $"none ever gets at it: {copies.Last()}");

    void CheckObject(Tour tour)
    {
        foreach (var collider in Scenes.FindAll<Collider>())
        {
            if (!collider.IsActiveAndEnabled || Pointers.ListenerAbove<IPointerListener>(collider.Object) is not { } sceneObject
                || !tour.Owns(sceneObject) || Pointers.IsBackdrop(sceneObject)) continue;
            if (!sights.TryGetValue(sceneObject, out var sight)) sights[sceneObject] = sight = new();
            if (!sight.IsSeen && Visibility.AreaOf(sceneObject) is { } area) CheckObject(sceneObject, area, sight, tour);
        }
    }

    void CheckObject(SceneObject sceneObject, UiArea area, CoverRecord sight, Tour tour)
    {
        sight.Last = area.Centre / Screen.Size;
        sight.Low = Vector2.Min(sight.Low, sight.Last);
        sight.High = Vector2.Max(sight.High, sight.Last);
        var seen = new UiArea(Vector2.Max(area.Min, Vector2.Zero), Vector2.Min(area.Max, Screen.Size));
        if (seen.Width <= 0 || seen.Height <= 0) return;
        int there = 0;
        int free = 0;
        SceneObject? cover = null;
        for (int i = 0; i < Probes * Probes; i++)
        {
            var probe = seen.PointAt(new Vector2(i % Probes + .5f, i / Probes + .5f) / Probes);
            HitTest.Find(probe, hits);
            if (!hits.Exists(hit => HitTest.IsWithin(hit.Object, sceneObject))) continue;
            there++;
            if (Visibility.ReceivesTouchAt(probe, sceneObject)) free++;
            else cover ??= Visibility.ListenerAt(probe);
        }
        if (there == 0) return;
        if (free > Free * there || cover is null || CanUncover(sceneObject, cover)) sight.IsSeen = true;
        else if (!tour.IsWayOut(cover))
        {
            sight.Cover = $"a finger there means \"{cover.Name}\"";
            sight.TimesCovered++;
        }
    }

    // What is dragged along stays hidden.
    static bool CanUncover(SceneObject sceneObject, SceneObject cover) =>
        cover.GetAbove<TappableWindowOrDoor>() is not null || Pointers.CanBeDragged(cover)
        && cover.Transform.Root != sceneObject.Transform.Root;
}
