namespace Mobbi;

/// <summary>
/// Moves the camera of a sub-scene to another pose, or makes it follow an object. A new movement replaces the previous one. Other
/// sub-scenes are not affected. If the player leaves, the movement continues off-screen.
/// </summary>
public sealed class SubSceneCamera : Component
{
    // Movement threshold below which the camera is considered at rest, in units per frame. Smaller movements are invisible.
    const float StillThreshold = 1e-4f;

    // Default duration of a movement to another pose, in seconds.
    const float DefaultMoveDuration = 1.4f;

    // Default smoothing time for following an object, in seconds.
    const float DefaultSmoothTime = .4f;

    TransitionData? data;
    CameraPose? defaultPose;
    Tweener? move;
    PoseFollower? follower;

    /// <summary>Current camera pose. Setting it moves the camera immediately and stops any movement.</summary>
    public CameraPose Pose
    {
        get => new(Data.cameraRef.LocalPosition, Data.gyroPivotRef.LocalPosition);
        set
        {
            Stop();
            Apply(value);
        }
    }

    /// <summary>Default camera pose, as set when the sub-scene was built.</summary>
    public CameraPose DefaultPose => defaultPose ?? Pose;

    /// <summary>Whether the camera is moving to a pose. False while it follows an object.</summary>
    public bool IsMoving => move is { IsAlive: true };

    // The pose must be set before SubSceneCameraRig applies it to the camera.
    protected override int Order => -2000;

    TransitionData Data => data ??= this.Require<TransitionData>();

    protected override void OnCreated() => defaultPose = Pose;

    /// <summary>
    /// Moves the camera smoothly to a pose. Do not calculate world positions from the edges of the screen until the camera has arrived.
    /// </summary>
    /// <param name="pullBackDistance">Additional distance from the target halfway through the movement, in units.</param>
    public Tweener MoveTo(CameraPose pose, float seconds = DefaultMoveDuration, float pullBackDistance = 0)
    {
        Stop();
        move = Tweening.To(this, () => Pose, pose, seconds, Apply, (from, to, progress) =>
        {
            float pullBack = pullBackDistance * MathF.Sin(progress * MathF.PI);
            return CameraPose.Lerp(from, to, progress).PulledBack(pullBack);
        }).WithEase(Ease.InOutSine);
        return move;
    }

    /// <summary>Moves the camera smoothly back to <see cref="DefaultPose"/>.</summary>
    public Tweener ReturnToDefault(float seconds = DefaultMoveDuration) => MoveTo(DefaultPose, seconds);

    /// <summary>Makes the camera smoothly follow an object, which keeps its current position on the screen.</summary>
    /// <param name="within">Bounds of the camera position, or null. If their width is 0, the camera does not move sideways.</param>
    /// <param name="smoothTime">Smoothing time in seconds. Higher values make the camera lag further behind.</param>
    public void Follow(Transform target, Bounds? within = null, float smoothTime = DefaultSmoothTime)
    {
        var startPose = Pose;
        var startTargetPosition = target.Position - Transform.Position;
        Follow(() =>
        {
            if (!target.IsAlive()) return Pose;
            var position = startPose.Position + target.Position - Transform.Position - startTargetPosition;
            if (within is { } box) position = Vector3.Clamp(position, box.Min, box.Max);
            return startPose.Moved(position - startPose.Position);
        }, smoothTime);
    }

    /// <summary>Makes the camera smoothly follow a moving target pose.</summary>
    /// <param name="goal">Returns the current target pose. Called every frame.</param>
    /// <param name="smoothTime">Smoothing time in seconds. Higher values make the camera lag further behind.</param>
    public void Follow(Func<CameraPose> goal, float smoothTime = DefaultSmoothTime)
    {
        Stop();
        follower = new(goal, smoothTime);
    }

    /// <summary>Stops any movement of the camera at its current pose.</summary>
    public void Stop()
    {
        move?.Kill();
        follower = null;
    }

    protected override void OnLateUpdate()
    {
        if (follower is null) return;
        var current = Pose;
        var next = follower.Step(current);
        // The camera must not interrupt a swipe while the object that it follows is at rest.
        bool isStill = Vector3.Distance(current.Position, next.Position) + Vector3.Distance(current.Pivot, next.Pivot) < StillThreshold;
        if (!isStill) Apply(next);
    }

    void Apply(CameraPose pose)
    {
        Data.cameraRef.LocalPosition = pose.Position;
        Data.gyroPivotRef.LocalPosition = pose.Pivot;
        TransitionSystem.Instance.AliveOrNull()?.SyncRigWith(Data);
    }

    /// <summary>Smoothly moves a camera pose towards a target pose, which may change every frame.</summary>
    sealed class PoseFollower(Func<CameraPose> getGoal, float smoothTime)
    {
        Vector3 positionVelocity;
        Vector3 pivotVelocity;

        /// <summary>Returns the given camera pose moved towards the target by one frame.</summary>
        public CameraPose Step(CameraPose current)
        {
            var goal = getGoal();
            return new(Smooth.Damp(current.Position, goal.Position, ref positionVelocity, smoothTime),
                Smooth.Damp(current.Pivot, goal.Pivot, ref pivotVelocity, smoothTime));
        }
    }
}
