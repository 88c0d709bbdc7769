namespace Toybox.Playthroughs;

/// <summary>
/// Test that detects visible objects whose touches reach another object: for example a sleeping figure whose face is inside the collider of
/// the bed, or a figure behind a car whose collider is too high.
/// </summary>
sealed class HitAreaMismatchDetector
{
    // Number of frames between two checks of the figures' faces.
    const int FrameInterval = 60;

    // Number of checks of faces for each check of the other objects.
    const int SlowInterval = 4;

    // Number of consecutive failed checks at which a face is reported. Fewer failures may be caused by a passing figure.
    const int MinFaceMismatchesInARow = 4;

    // Number of failed checks at which an object other than a face is reported, if more than half of its checks have failed.
    const int MinMismatches = 6;

    // Minimum number of visible sample points at which an object is checked. An object with fewer visible points is too small to be
    // touched.
    const int MinVisiblePoints = 8;

    // Minimum fraction of an object's visible sample points at which the object itself must receive touches.
    const float MinOwnFraction = .25f;

    /// <summary>Results of all hit area checks of one object.</summary>
    sealed class CheckRecord
    {
        public int Checks;
        public int Mismatches;
        public int MismatchesInARow;
        public bool IsFault;
        public string Receiver = "";
    }

    readonly Dictionary<SceneObject, CheckRecord> records = [];

    public HitAreaMismatchDetector(TrialRun run) => run.Stepped += () =>
    {
        if (Time.FrameCount % FrameInterval != 0 || !run.Navigator.IsInScene) return;
        bool isTimeForFullCheck = Time.FrameCount % (FrameInterval * SlowInterval) == 0;
        CheckAll(run.Navigator, onlyFaces: !isTimeForFullCheck);
    };

    /// <summary>
    /// Descriptions of the mismatches, keyed by object name. Objects with the same name are reported only if all of them are affected.
    /// </summary>
    public Dictionary<string, string> GetFaults()
    {
        var recordsByName = records.GroupBy(static record => record.Key.Name, static record => record.Value);
        var faultyNames = recordsByName.Where(static sameName => sameName.All(static record => record.IsFault));
        return faultyNames.ToDictionary(static sameName => sameName.Key,
            static sameName => $"touches on its visible part go to \"{sameName.First().Receiver}\"");
    }

    void CheckAll(SceneNavigator navigator, bool onlyFaces)
    {
        foreach (var sceneObject in Visibility.FindTouchableObjects())
        {
            if (!navigator.Owns(sceneObject) || Pointers.IsBackdrop(sceneObject)) continue;
            if (sceneObject.Get<Renderer>() is not { } renderer) continue;
            if ((renderer as RiggedModelRenderer)?[Joint.Head] is { } head) CheckFace(sceneObject, renderer, head);
            else if (!onlyFaces) CheckVisiblePoints(sceneObject, renderer);
        }
    }

    void CheckFace(SceneObject sceneObject, Renderer renderer, Transform head)
    {
        var record = GetOrAddRecord(sceneObject);
        var face = Camera.Main!.ToScreen(head.PointToWorld(new(0, .5f, 0))).AsVector2();
        var receiver = FindForeignReceivers(sceneObject, renderer, [face]).Receivers.FirstOrDefault();
        if (receiver is null)
        {
            record.MismatchesInARow = 0;
            return;
        }
        record.MismatchesInARow++;
        if (record.MismatchesInARow < MinFaceMismatchesInARow || record.IsFault) return;
        record.IsFault = true;
        record.Receiver = receiver.Name;
    }

    void CheckVisiblePoints(SceneObject sceneObject, Renderer renderer)
    {
        var (receivers, ownPoints) = FindForeignReceivers(sceneObject, renderer, Visibility.SamplePointsOn(renderer));
        int visiblePoints = ownPoints + receivers.Count;
        if (visiblePoints < MinVisiblePoints) return;
        var record = GetOrAddRecord(sceneObject);
        record.Checks++;
        if (ownPoints < MinOwnFraction * visiblePoints)
        {
            record.Mismatches++;
            record.Receiver = receivers[0].Name;
        }
        record.IsFault = record.Mismatches >= MinMismatches && 2 * record.Mismatches > record.Checks;
    }

    CheckRecord GetOrAddRecord(SceneObject sceneObject)
    {
        if (records.TryGetValue(sceneObject, out var known)) return known;
        var record = new CheckRecord();
        records.Add(sceneObject, record);
        return record;
    }

    // Returns the other objects that receive touches at the sample points where an object is visible. Also counts the visible points at
    // which the object itself receives them.
    static (List<SceneObject> Receivers, int OwnPoints) FindForeignReceivers(
        SceneObject sceneObject, Renderer renderer, IEnumerable<Vector2> points)
    {
        List<SceneObject> receivers = [];
        int ownPoints = 0;
        foreach (var point in points)
        {
            if (!TouchTargets.IsInside(point) || Visibility.FindRendererAt(point) != renderer) continue;
            if (Visibility.FindInvisibleObstacle(point, sceneObject) is { } receiver) receivers.Add(receiver);
            else ownPoints++;
        }
        return (receivers, ownPoints);
    }
}
