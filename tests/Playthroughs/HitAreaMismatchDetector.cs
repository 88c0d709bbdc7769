namespace Toybox.Playthroughs;

/// <summary>
/// Test helper that detects visible objects that the player cannot touch, because the collider of another object covers them. For example,
/// the collider of a bed may cover the face of a sleeping figure.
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

    /// <summary>Results of all checks of one object.</summary>
    sealed class CheckRecord
    {
        int checks;
        int mismatches;
        int mismatchesInARow;
        string? lastReceiver;

        /// <summary>Name of the object that receives the touches instead. Null if there is no fault.</summary>
        public string? WrongReceiver { get; private set; }

        /// <summary>Records whether a touch on the object's face reaches the object.</summary>
        /// <param name="receiver">Name of the other object that receives touches on the face, if any.</param>
        public void AddFaceCheck(string? receiver)
        {
            mismatchesInARow = receiver is null ? 0 : mismatchesInARow + 1;
            if (mismatchesInARow >= MinFaceMismatchesInARow) WrongReceiver ??= receiver;
        }

        /// <summary>Records whether touches on the object's visible parts reach the object.</summary>
        /// <param name="receiver">Name of the other object that receives most of the touches, if any.</param>
        public void AddCheck(string? receiver)
        {
            checks++;
            if (receiver is not null) mismatches++;
            lastReceiver = receiver ?? lastReceiver;
            bool isFault = mismatches >= MinMismatches && 2 * mismatches > checks;
            WrongReceiver = isFault ? lastReceiver : null;
        }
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
        var faultyNames = recordsByName.Where(static sameName => sameName.All(static record => record.WrongReceiver is not null));
        return faultyNames.ToDictionary(static sameName => sameName.Key,
            static sameName => $"touches on its visible part go to \"{sameName.First().WrongReceiver}\"");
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
        var face = Camera.Main!.ToScreen(head.PointToWorld(new(0, .5f, 0))).AsVector2();
        var receiver = FindForeignReceivers(sceneObject, renderer, [face]).FirstOrDefault();
        GetOrAddRecord(sceneObject).AddFaceCheck(receiver?.Name);
    }

    void CheckVisiblePoints(SceneObject sceneObject, Renderer renderer)
    {
        var receivers = FindForeignReceivers(sceneObject, renderer, Visibility.SamplePointsOn(renderer)).ToList();
        if (receivers.Count < MinVisiblePoints) return;
        int ownPoints = receivers.Count(static receiver => receiver is null);
        bool isMismatch = ownPoints < MinOwnFraction * receivers.Count;
        GetOrAddRecord(sceneObject).AddCheck(isMismatch ? receivers.Find(static receiver => receiver is not null)!.Name : null);
    }

    CheckRecord GetOrAddRecord(SceneObject sceneObject)
    {
        if (records.TryGetValue(sceneObject, out var known)) return known;
        var record = new CheckRecord();
        records.Add(sceneObject, record);
        return record;
    }

    // Returns the receiver of a touch at each point where an object is visible: another object, or null for the object itself.
    static IEnumerable<SceneObject?> FindForeignReceivers(SceneObject sceneObject, Renderer renderer, IEnumerable<Vector2> points) => points
        .Where(point => TouchTargets.IsInside(point) && Visibility.FindRendererAt(point) == renderer)
        .Select(point => Visibility.FindInvisibleObstacle(point, sceneObject));
}
