namespace Toybox.Playthroughs;

/// <summary>
/// Searches for objects that random touches may have moved out of the player's reach. An object counts as found as soon as it can be
/// touched.
/// </summary>
/// <param name="initialPositions">Objects to search for, with the local positions at which they could be touched.</param>
sealed class ItemSearch(TrialRun trialRun, IReadOnlyDictionary<SceneObject, Vector3> initialPositions, CameraTracker camera)
{
    // Minimum change of an object's position that counts as a movement, in units.
    const float MinMovement = .5f;

    // Duration of the last part of the search, in seconds. An object that still moves during this time is on its way, and not lost.
    const float LastCheckSeconds = 10;

    // Factor by which the search is extended if all missing objects are outside the screen. Figures may return after a random time.
    const int AbsenceFactor = 3;

    readonly List<SceneObject> missing = [.. initialPositions.Keys];

    // Duration of the search so far, in seconds.
    int elapsedSeconds;

    /// <summary>Removes all objects that can now be touched from the list of missing objects.</summary>
    public void RemoveFound() => missing.RemoveAll(item => !IsMissing(item));

    /// <summary>
    /// Searches for the missing objects by dragging away the objects that cover them. Throws an exception if a missing object is not found.
    /// </summary>
    /// <param name="timeout">Duration of the search, in seconds. Off-screen objects get more time.</param>
    public void Finish(float timeout)
    {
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

    bool IsAnyMissingInView() => missing.Exists(static item => Camera.Main!.IsInView(item.Transform.Position));

    // Whether an object cannot be touched. Objects that the camera has left behind, or that now belong to another scene, do not count.
    bool IsMissing(SceneObject item)
    {
        if (item is not { IsAlive: true, IsActiveInHierarchy: true } || !trialRun.Navigator.Owns(item)) return false;
        if (ItemReach.CanBeTouched(item) || ItemReach.IsHeldWithinReach(item)) return false;
        return !camera.HasMoved || Vector3.Distance(item.Transform.LocalPosition, initialPositions[item]) > MinMovement;
    }

    // Whether a missing object is lost: it is not on its way back, and the camera has not left it behind.
    bool IsLost(SceneObject item, Vector3 lastPosition)
    {
        if (IsOnItsWay(item, lastPosition)) return false;
        if (camera.HasMoved && !ItemReach.IsNearScreen(item)) return false;
        return !camera.HasLeftBehind(item);
    }

    // Whether an object is moving horizontally. Vertical movement does not count: a cloud returns, but an object that falls or rises
    // forever does not.
    static bool IsOnItsWay(SceneObject item, Vector3 lastPosition) =>
        (item.Transform.Position - lastPosition).With(y: 0).Length() > MinMovement;

    static string Describe(SceneObject item)
    {
        string? obstacle = Visibility.FindTouchPoint(item, isStrict: false).Obstacle;
        return $"\"{item.Name}\" is lost at {item.Transform.Position:F1}: {obstacle}.";
    }
}
