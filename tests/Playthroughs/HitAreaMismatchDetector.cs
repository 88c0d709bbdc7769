namespace Toybox.Playthroughs;

/// <summary>
/// Detects visible objects that the player cannot touch because the collider of another object covers them. For example, the collider of a
/// bed may cover the face of a sleeping character, and that of a slide the body of a child on it.
/// </summary>
sealed class HitAreaMismatchDetector
{
    // Number of frames between two checks of the figures' faces.
    const int FrameInterval = 60;

    // Number of face checks for each full check, which includes all other objects.
    const int SlowInterval = 4;

    // Minimum number of visible sample points at which an object is checked. An object with fewer visible points is too small to be
    // touched.
    const int MinVisiblePoints = 8;

    // Minimum fraction of an object's visible sample points at which the object itself must receive touches.
    const float MinOwnFraction = .25f;

    // The same for figures. It is higher, so that a figure is also reported if only its head receives touches.
    const float MinOwnFigureFraction = .65f;

    readonly Dictionary<SceneObject, FaceRecord> faces = [];
    readonly Dictionary<SceneObject, VisibleAreaRecord> visibleAreas = [];

    public HitAreaMismatchDetector(TrialRun run) => run.Stepped += () =>
    {
        if (Time.FrameCount % FrameInterval != 0 || !run.Navigator.IsInScene) return;
        bool isTimeForFullCheck = Time.FrameCount % (FrameInterval * SlowInterval) == 0;
        CheckAll(run.Navigator, onlyFaces: !isTimeForFullCheck);
    };

    /// <summary>
    /// Descriptions of the mismatches, keyed by object name. Objects with the same name are reported only if all of them are affected.
    /// </summary>
    public Dictionary<string, string> GetFaults() =>
        new(FindFaults(faces).Concat(FindFaults(visibleAreas)).DistinctBy(static fault => fault.Key));

    void CheckAll(SceneNavigator navigator, bool onlyFaces)
    {
        foreach (var sceneObject in Visibility.FindTouchableObjects())
        {
            if (!navigator.Owns(sceneObject) || Pointers.IsBackdrop(sceneObject)) continue;
            if (sceneObject.Get<Renderer>() is not { } renderer) continue;
            var head = (renderer as RiggedModelRenderer)?[Joint.Head];
            if (head is not null) CheckFace(sceneObject, renderer, head);
            if (!onlyFaces) CheckVisiblePoints(sceneObject, renderer, head is null ? MinOwnFraction : MinOwnFigureFraction);
        }
    }

    void CheckFace(SceneObject sceneObject, Renderer renderer, Transform head)
    {
        var face = Camera.Main!.ToScreen(head.PointToWorld(new(0, .5f, 0))).AsVector2();
        var receiver = FindForeignReceivers(sceneObject, renderer, [face]).FirstOrDefault();
        GetOrAddRecord(faces, sceneObject).Add(receiver?.Name);
    }

    void CheckVisiblePoints(SceneObject sceneObject, Renderer renderer, float minOwnFraction)
    {
        var receivers = FindForeignReceivers(sceneObject, renderer, ScreenAreas.SamplePointsOn(renderer)).ToList();
        if (receivers.Count < MinVisiblePoints) return;
        int ownPoints = receivers.Count(static receiver => receiver is null);
        bool isMismatch = ownPoints < minOwnFraction * receivers.Count;
        var wrongReceiver = isMismatch ? receivers.Find(static receiver => receiver is not null) : null;
        GetOrAddRecord(visibleAreas, sceneObject).Add(wrongReceiver?.Name);
    }

    static T GetOrAddRecord<T>(Dictionary<SceneObject, T> records, SceneObject sceneObject) where T : HitAreaRecord, new()
    {
        if (records.TryGetValue(sceneObject, out var known)) return known;
        var record = new T();
        records.Add(sceneObject, record);
        return record;
    }

    // Returns the receiver of a touch at each point where an object is visible: another object, or null for the object itself.
    static IEnumerable<SceneObject?> FindForeignReceivers(SceneObject sceneObject, Renderer renderer, IEnumerable<Vector2> points) => points
        .Where(point => Screen.Contains(point) && VisibleSurface.FindRendererAt(point) == renderer)
        .Select(point => VisibleSurface.FindInvisibleObstacle(point, sceneObject));

    static IEnumerable<KeyValuePair<string, string>> FindFaults<T>(Dictionary<SceneObject, T> records) where T : HitAreaRecord
    {
        var recordsByName = records.GroupBy(static record => record.Key.Name, static record => record.Value);
        var faultyNames = recordsByName.Where(static sameName => sameName.All(static record => record.WrongReceiver is not null));
        return faultyNames.Select(static sameName =>
            KeyValuePair.Create(sameName.Key, $"touches on its visible part go to \"{sameName.First().WrongReceiver}\""));
    }
}
