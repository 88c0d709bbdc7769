namespace Toybox.Playthroughs;

/// <summary>
/// Detects draggable objects that random touches have lost off-screen, or behind an object that cannot be moved. Records all draggable
/// objects of a scene before the touches, and searches for them afterwards.
/// </summary>
sealed class LostItemDetector
{
    // Number of frames between two checks of the objects.
    const int FrameInterval = 30;

    readonly TrialRun trialRun;
    readonly Dictionary<SceneObject, Vector3> initialPositions;
    readonly CameraTracker camera = new();
    ItemSearch? search;

    public LostItemDetector(TrialRun run)
    {
        trialRun = run;
        initialPositions = Visibility.FindTouchableObjects()
            .Where(item => run.Navigator.Owns(item) && Pointers.CanBeDragged(item) && ItemReach.CanBeTouched(item))
            .ToDictionary(static item => item, static item => item.Transform.LocalPosition);
        run.Stepped += () =>
        {
            if (Time.FrameCount % FrameInterval != 0 || !run.Navigator.IsInScene) return;
            search?.RemoveFound();
            camera.Update();
        };
    }

    /// <summary>
    /// Starts the search for the recorded objects. Called at the end of the random touches, because the playthrough that follows may
    /// already uncover objects.
    /// </summary>
    public ItemSearch StartSearch() => search = new(trialRun, initialPositions, camera);
}
