namespace Toybox.Playthroughs;

/// <summary>
/// Detects touchable objects that can never be touched, because they are always covered or off-screen. Ignores objects that the player can
/// uncover, objects that are only visible on wide phones, scenery along the path of the camera, and objects with the same name as an object
/// that can be touched.
/// </summary>
sealed class UnreachableObjectDetector
{
    // Number of frames between two checks of the objects.
    const int FrameInterval = 20;

    // Number of sample points on each object, both horizontally and vertically.
    const int GridSize = 5;

    // Minimum fraction of an object's visible sample points that must receive touches in at least one check.
    const float MinFreeFraction = .25f;

    readonly Dictionary<SceneObject, ReachabilityRecord> records = [];
    readonly List<PointerHit> hits = [];

    public UnreachableObjectDetector(TrialRun run) => run.Stepped += () =>
    {
        if (Time.FrameCount % FrameInterval == 0 && run.Navigator.IsInScene) CheckReachability(run.Navigator);
    };

    /// <summary>
    /// Descriptions of the faults, keyed by object name. Objects with the same name are reported only if none of them can be touched.
    /// </summary>
    public Dictionary<string, string> GetFaults() =>
        records.GroupBy(static record => record.Key.Name, static record => record.Value.Fault)
            .Where(static faults => !faults.Contains(null))
            .ToDictionary(static faults => faults.Key, static faults => $"never within reach: {faults.Last()}");

    void CheckReachability(SceneNavigator navigator)
    {
        foreach (var collider in Scenes.FindAll<Collider>())
        {
            if (!collider.IsActiveAndEnabled || Pointers.FindListener<IPointerListener>(collider.Object) is not { } sceneObject) continue;
            if (!navigator.Owns(sceneObject) || Pointers.IsBackdrop(sceneObject)) continue;
            if (!records.TryGetValue(sceneObject, out var record))
            {
                record = new();
                records.Add(sceneObject, record);
            }
            if (record.WasReachable || ScreenAreas.GetArea(sceneObject) is not { } area) continue;
            record.AddPosition(area.Centre / Screen.Size);
            RecordReach(sceneObject, area, record, navigator);
        }
    }

    void RecordReach(SceneObject sceneObject, UiArea area, ReachabilityRecord record, SceneNavigator navigator)
    {
        var visibleArea = new UiArea(Vector2.Max(area.Min, Vector2.Zero), Vector2.Min(area.Max, Screen.Size));
        if (visibleArea.Width <= 0 || visibleArea.Height <= 0) return;
        var points = FindPointsOn(sceneObject, visibleArea);
        if (points.Count == 0) return;

        var coveredPoints = points.FindAll(point => !Visibility.ReceivesTouchAt(point, sceneObject));
        var cover = coveredPoints.Select(Visibility.FindListenerAt).FirstOrDefault(static listener => listener is not null);
        int freePoints = points.Count - coveredPoints.Count;
        if (freePoints > MinFreeFraction * points.Count || cover is null || CanUncover(sceneObject, cover))
        {
            record.MarkReachable();
            return;
        }
        if (navigator.IsExit(cover)) return;
        record.AddCoveredCheck(cover.Name);
    }

    // Returns the sample points of an area at which an object would receive touches if no other object were in front of it.
    List<Vector2> FindPointsOn(SceneObject sceneObject, UiArea area)
    {
        List<Vector2> points = [];
        for (int i = 0; i < GridSize * GridSize; i++)
        {
            var point = area.PointAt(new Vector2(i % GridSize + .5f, i / GridSize + .5f) / GridSize);
            HitTest.Find(point, hits);
            if (hits.Exists(hit => HitTest.IsWithin(hit.Object, sceneObject))) points.Add(point);
        }
        return points;
    }

    // Whether the player can open the covering object or drag it away. A hidden object inside the dragged one would move along with it.
    static bool CanUncover(SceneObject sceneObject, SceneObject cover)
    {
        if (cover.GetInParents<TappableWindowOrDoor>() is not null) return true;
        return Pointers.CanBeDragged(cover) && !HitTest.IsWithin(sceneObject, Pointers.FindListener<IDragListener>(cover)!);
    }
}
