namespace Mobbi;

/// <summary>
/// Takes the camera of a place to another pose, or along with something. Whatever begins last has the camera. It moves only the place's own
/// marks for it, so no other place is touched, and a move that the child leaves goes on to its end unseen.
/// </summary>
public sealed class SubSceneCamera : Component
{
    // Units in a frame: a slower camera seems to stand still.
    const float StillThreshold = 1e-4f;

    TransitionData? data;
    CameraPose? defaultPose;
    Tweener? move;
    Func<CameraPose>? followTarget;
    float followTime;
    Vector3 speed;
    Vector3 pivotVelocity;

    /// <summary>Where it stands now. Setting it is a cut, which ends moving and following.</summary>
    public CameraPose Pose
    {
        get => new(Data.cameraRef.LocalPosition, Data.gyroPivotRef.LocalPosition);
        set
        {
            Stop();
            SetPose(value);
        }
    }

    /// <summary>Where it stood when the place had been built.</summary>
    public CameraPose DefaultPose => defaultPose ?? Pose;

    /// <summary>It is on its way to a pose.</summary>
    public bool IsMoving => move is { IsAlive: true };

    // Before the camera is put on its marks.
    protected override int Order => -2000;

    TransitionData Data => data ??= this.Require<TransitionData>();

    /// <summary>Glides to a pose. Wait for the glide before asking where the edges of the screen are.</summary>
    /// <param name="dip">Units by which it swings back in the middle of the way.</param>
    public Tweener MoveTo(CameraPose pose, float seconds = 1.4f, float dip = 0)
    {
        Stop();
        return move = Tweening.To(this, () => Pose, pose, seconds, SetPose,
            (from, to, progress) =>
            CameraPose.Lerp(from, to, progress).PulledBack(dip * MathF.Sin(progress * MathF.PI))).Eased(Ease.InOutSine);
    }

    /// <summary>Glides back to <see cref="DefaultPose"/>.</summary>
    public Tweener ReturnToDefault(float seconds = 1.4f) => MoveTo(DefaultPose, seconds);

    /// <summary>Goes along with a thing, and keeps it where it is in the picture now.</summary>
    /// <param name="within">Where the camera may stand. A box without width holds it still from left to right.</param>
    /// <param name="seconds">By how much it lags.</param>
    public void Follow(Transform target, Bounds? within = null, float seconds = .4f)
    {
        var start = Pose;
        var from = target.Position - Transform.Position;
        Follow(() =>
        {
            if (!target.IsAlive()) return Pose;
            var position = start.Position + target.Position - Transform.Position - from;
            if (within is { } box) position = Vector3.Clamp(position, box.Min, box.Max);
            return start.Moved(position - start.Position);
        }, seconds);
    }

    /// <summary>Goes after a pose that is asked for in every frame: to lead a vehicle, or to draw back with its speed.</summary>
    public void Follow(Func<CameraPose> goal, float seconds = .4f)
    {
        Stop();
        followTarget = goal;
        followTime = seconds;
    }

    /// <summary>It stays where it is.</summary>
    public void Stop()
    {
        move?.Kill();
        followTarget = null;
        speed = default;
        pivotVelocity = default;
    }

    protected override void OnCreated() => defaultPose = Pose;

    protected override void OnLateUpdate()
    {
        if (followTarget is null) return;
        CameraPose now = Pose;
        CameraPose goal = followTarget();
        SetPose(new(Smooth.Damp(now.Position, goal.Position, ref speed, followTime),
            Smooth.Damp(now.Pivot, goal.Pivot, ref pivotVelocity, followTime)));
    }

    void SetPose(CameraPose pose)
    {
        var now = Pose;
        // A camera that follows something at rest must not take the view from a finger that swipes.
        if (followTarget is not null
            && Vector3.Distance(now.Position, pose.Position) + Vector3.Distance(now.Pivot, pose.Pivot) < StillThreshold) return;
        Data.cameraRef.LocalPosition = pose.Position;
        Data.gyroPivotRef.LocalPosition = pose.Pivot;
        TransitionSystem.Instance.OrNull()?.SyncRigWith(Data);
    }
}
