namespace Toybox.Playthroughs;

/// <summary>
/// Test that detects draggable objects which random touches have lost outside the screen, or behind an object that cannot be moved. Records
/// all draggable objects of a scene before the touches, and checks afterwards that each of them can be touched.
/// </summary>
sealed class LostItemDetector
{
    // Number of frames between two checks of the objects.
    const int FrameInterval = 30;

    // Minimum change of an object's position that counts as a movement, in units.
    const float MinMovement = .5f;

    // Minimum distance from the screen at which an object counts as left behind by the camera, as a fraction of the screen size.
    const float OffscreenMargin = .3f;

    // Duration of the last part of the search for missing objects, in seconds. An object that still moves during this time is on its way,
    // and not lost.
    const float LastCheckSeconds = 10;

    // Factor by which the search is extended if all missing objects are outside the screen. Figures may return after a random time.
    const int AbsenceFactor = 3;

    readonly TrialRun trialRun;
    readonly Dictionary<SceneObject, Vector3> initialPositions;
    readonly CameraTracker camera = new();
    readonly List<SceneObject> missing = [];

    // Duration of the current search, in seconds.
    int elapsedSeconds;

    public LostItemDetector(TrialRun run)
    {
        trialRun = run;
        initialPositions = Visibility.FindTouchableObjects()
            .Where(sceneObject => run.Navigator.Owns(sceneObject) && Pointers.CanBeDragged(sceneObject) && IsWithinReach(sceneObject))
            .ToDictionary(static sceneObject => sceneObject, static sceneObject => sceneObject.Transform.LocalPosition);
        run.Stepped += () =>
        {
            if (Time.FrameCount % FrameInterval != 0 || !run.Navigator.IsInScene) return;
            missing.RemoveAll(sceneObject => !IsMissing(sceneObject));
            camera.Update();
        };
    }

    /// <summary>Starts the search for the recorded objects. Called when the random touches have ended.</summary>
    public void StartSearch() => missing.AddRange(initialPositions.Keys);

    /// <summary>
    /// Searches for the missing objects by dragging away the objects that cover them. Throws an exception if a missing object is not found.
    /// </summary>
    /// <param name="timeout">Duration of the search, in seconds.</param>
    public void Check(float timeout)
    {
        elapsedSeconds = 0;
        UncoverMissing(until: timeout - LastCheckSeconds);
        float deadline = IsAnyMissingInView() ? timeout : AbsenceFactor * timeout;
        UncoverMissing(until: deadline - LastCheckSeconds);
        if (missing.Count == 0) return;

        ReturnToScene();
        var lastPositions = missing.ToDictionary(static item => item, static item => item.Transform.Position);
        UncoverMissing(until: deadline);
        missing.RemoveAll(item => !IsLost(item, lastPositions[item]));
        if (missing.Count > 0) throw trialRun.Failure(string.Join("\n", missing.Select(Describe)));
    }

    // Uncovers one missing object each second, until all are found or the search has lasted for the given number of seconds.
    void UncoverMissing(float until)
    {
        for (; elapsedSeconds < until && missing.Count > 0; elapsedSeconds++)
        {
            ReturnToScene();
            // The search may have found the last object in the meantime.
            if (missing.Count == 0) return;
            new CoverRemover(trialRun).Uncover(missing[elapsedSeconds % missing.Count]);
            trialRun.Simulate(1);
        }
    }

    void ReturnToScene()
    {
        if (!trialRun.Navigator.IsInScene) trialRun.Navigator.Arrive();
    }

    // Whether a missing object will not come back by itself, and was not left behind by the camera.
    bool IsLost(SceneObject sceneObject, Vector3 lastPosition)
    {
        if (IsOnItsWay(sceneObject, lastPosition)) return false;
        if (camera.HasMoved && !IsNearScreen(sceneObject)) return false;
        return !camera.HasLeftBehind(sceneObject);
    }

    bool IsAnyMissingInView() => missing.Exists(static sceneObject => Camera.Main!.IsInView(sceneObject.Transform.Position));

    static string Describe(SceneObject sceneObject)
    {
        string? obstacle = Visibility.FindTouchPoint(sceneObject, isStrict: false).Obstacle;
        return $"\"{sceneObject.Name}\" is lost at {sceneObject.Transform.Position:F1}: {obstacle}.";
    }

    // Whether an object is moving horizontally. Vertical movement does not count: a cloud returns, but an object that falls or rises
    // forever does not.
    static bool IsOnItsWay(SceneObject sceneObject, Vector3 lastPosition) =>
        (sceneObject.Transform.Position - lastPosition).With(y: 0).Length() > MinMovement;

    // Whether an object cannot be touched. Objects that the camera has left behind, or that now belong to another scene, do not count.
    bool IsMissing(SceneObject sceneObject)
    {
        if (sceneObject is not { IsAlive: true, IsActiveInHierarchy: true } || !trialRun.Navigator.Owns(sceneObject)) return false;
        if (IsWithinReach(sceneObject) || IsHeldWithinReach(sceneObject)) return false;
        return !camera.HasMoved || Vector3.Distance(sceneObject.Transform.LocalPosition, initialPositions[sceneObject]) > MinMovement;
    }

    // Whether an object is held by a figure that can be dragged. The object itself may be hidden, like a balloon behind a button.
    static bool IsHeldWithinReach(SceneObject sceneObject)
    {
        if (sceneObject.Transform.Parent is not { } parent) return false;
        return Pointers.FindListener<IPointerListener>(parent.Object) is { } holder
            && Pointers.CanBeDragged(holder) && IsWithinReach(holder);
    }

    static bool IsNearScreen(SceneObject sceneObject)
    {
        if (ScreenAreas.GetArea(sceneObject) is not { } area) return true;
        var distance = Vector2.Abs(area.Centre / Screen.Size - new Vector2(.5f));
        return MathF.Max(distance.X, distance.Y) < .5f + OffscreenMargin;
    }

    static bool IsWithinReach(SceneObject sceneObject) => Visibility.FindTouchPoint(sceneObject, isStrict: false).IsFree;
}
