namespace Mobbi;

/// <summary>
/// What carries the view along the row: the camera's wrapper, and the pivot that the camera looks at. A finger draws them, or they glide by
/// themselves.
/// </summary>
sealed class CameraRig(TransitionSystem system)
{
    // Units from a place at which it has arrived there.
    const float ArrivalTolerance = .01f;

    // Seconds between two looks at how fast a finger draws it along.
    const float SampleInterval = .05f;

    Vector3 wraperVelocity;
    Vector3 gyroVelocity;
    float defaultFOV;
    float fovChangeVelocity;

    /// <summary>None before the activity starts.</summary>
    public Camera? Camera { get; private set; }

    public RigPose Pose
    {
        get => new(system.cameraWraperTransform.Position, system.gyroPivotTransform.Position);
        set
        {
            system.cameraWraperTransform.Position = value.Camera;
            system.gyroPivotTransform.Position = value.Pivot;
        }
    }

    /// <summary>Units a second to the right. The next glide begins with the speed that a finger has left.</summary>
    public float Speed
    {
        get => wraperVelocity.X;
        set => wraperVelocity = gyroVelocity = new(value, 0, 0);
    }

    /// <summary>The field of view that its camera has now is the usual one.</summary>
    public void CaptureFieldOfView()
    {
        Camera = system.cameraWraperTransform.GetBelow<Camera>() ?? Toybox.Camera.Main;
        defaultFOV = Camera?.FieldOfView ?? 0;
    }

    public bool IsAt(RigPose goal)
    {
        var place = Pose;
        return Vector3.DistanceSquared(place.Camera, goal.Camera) <= ArrivalTolerance * ArrivalTolerance
            && Vector3.DistanceSquared(place.Pivot, goal.Pivot) <= ArrivalTolerance * ArrivalTolerance;
    }

    /// <summary>One frame of a glide.</summary>
    /// <param name="field">The field of view at the goal; 0 is the usual one.</param>
    public void StepTowards(RigPose goal, float field)
    {
        float time = system.transitionSmoothTime;
        var place = Pose;
        Pose = new(Smooth.Damp(place.Camera, goal.Camera, ref wraperVelocity, time),
            Smooth.Damp(place.Pivot, goal.Pivot, ref gyroVelocity, time));
        if (Camera.IsAlive())
            Camera.FieldOfView = Smooth.Damp(Camera.FieldOfView, field > 0 ? field : defaultFOV, ref fovChangeVelocity, time);
    }

    /// <summary>Measures how fast a finger draws it along, until the finger lets go.</summary>
    public IEnumerator<Wait> TrackSwipeVelocityRoutine()
    {
        var last = Pose;
        while (true)
        {
            var now = Pose;
            wraperVelocity = (now.Camera - last.Camera) / SampleInterval;
            gyroVelocity = (now.Pivot - last.Pivot) / SampleInterval;
            last = now;
            yield return Wait.Seconds(SampleInterval);
        }
    }
}
