namespace Mobbi;

/// <summary>
/// Camera rig of an activity: the parent of the camera, and the pivot that the camera looks at. The rig is dragged by a pointer or glides
/// to a sub-scene.
/// </summary>
sealed class CameraRig(TransitionSystem transitionSystem)
{
    // Distance tolerance for the camera rig's arrival at a target pose, in units.
    const float ArrivalTolerance = .01f;

    // Interval at which the velocity of a dragged camera rig is measured, in seconds.
    const float SampleInterval = .05f;

    Vector3 cameraVelocity;
    Vector3 pivotVelocity;
    float defaultFieldOfView;
    float fieldOfViewVelocity;

    /// <summary>Camera of the activity, or null before the activity has started.</summary>
    public Camera? Camera { get; private set; }

    public RigPose Pose
    {
        get => new(transitionSystem.cameraWraperTransform.Position, transitionSystem.gyroPivotTransform.Position);
        set
        {
            transitionSystem.cameraWraperTransform.Position = value.CameraPosition;
            transitionSystem.gyroPivotTransform.Position = value.PivotPosition;
        }
    }

    /// <summary>
    /// Horizontal velocity of the camera rig in units per second, positive to the right. After a drag, the rig continues at this velocity.
    /// </summary>
    public float HorizontalVelocity => cameraVelocity.X;

    /// <summary>Finds the camera of the activity, and stores its current field of view as the default.</summary>
    public void ConnectCamera()
    {
        Camera = transitionSystem.cameraWraperTransform.GetInChildren<Camera>() ?? Toybox.Camera.Main;
        defaultFieldOfView = Camera?.FieldOfView ?? 0;
    }

    /// <summary>Flicks the camera rig along the row of sub-scenes at the given velocity, in units per second.</summary>
    public void Flick(float horizontalVelocity)
    {
        cameraVelocity = new(horizontalVelocity, 0, 0);
        pivotVelocity = cameraVelocity;
    }

    /// <summary>Whether the camera rig has arrived at a pose.</summary>
    public bool IsAt(RigPose goal) => Pose.IsNear(goal, ArrivalTolerance);

    /// <summary>Moves the camera rig smoothly towards a pose by one frame.</summary>
    /// <param name="fieldOfView">Target field of view in degrees, or 0 for the default.</param>
    public void StepTowards(RigPose goal, float fieldOfView)
    {
        float smoothTime = transitionSystem.transitionSmoothTime;
        var pose = Pose;
        Pose = new(Smooth.Damp(pose.CameraPosition, goal.CameraPosition, ref cameraVelocity, smoothTime),
            Smooth.Damp(pose.PivotPosition, goal.PivotPosition, ref pivotVelocity, smoothTime));
        if (!Camera.IsAlive()) return;
        float targetFieldOfView = fieldOfView > 0 ? fieldOfView : defaultFieldOfView;
        Camera.FieldOfView = Smooth.Damp(Camera.FieldOfView, targetFieldOfView, ref fieldOfViewVelocity, smoothTime);
    }

    /// <summary>Coroutine that measures the velocity of the camera rig during a drag.</summary>
    public IEnumerator<Wait> TrackSwipeVelocityRoutine()
    {
        var previous = Pose;
        while (true)
        {
            var current = Pose;
            cameraVelocity = (current.CameraPosition - previous.CameraPosition) / SampleInterval;
            pivotVelocity = (current.PivotPosition - previous.PivotPosition) / SampleInterval;
            previous = current;
            yield return Wait.Seconds(SampleInterval);
        }
    }
}
