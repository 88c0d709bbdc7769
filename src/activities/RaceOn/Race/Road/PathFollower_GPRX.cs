namespace Mobbi.RacingCars;

/// <summary>Moves an object along a path at a constant speed, and calls a delegate at the end of the path.</summary>
public sealed class PathFollower_GPRX : PathFollowerController
{
    Action? doOnComplete;

    public void Initialize(WayPath path, PathFollowMode mode, bool rotateToPath, Transform follower, float duration, Action onComplete)
    {
        this.path = path;
        this.mode = mode;
        this.rotateToPath = rotateToPath;
        pathFollower = follower;
        this.duration = duration;
        doOnComplete = onComplete;
    }

    public override void FollowPath()
    {
        float sign = isMovingForward ? 1 : -1;
        var (position, direction) = PathSampler.Sample(path!, progress);
        if (rotateToPath && direction != default) SetRotation(direction * sign);
        SetPosition(position);
        Move(sign * Time.Delta / duration);
    }

    // The parameter is the direction of the path, not a point to look at.
    protected override void SetRotation(Vector3 rot) => pathFollower.Rotation = Angle.LookRotation(rot);

    protected override void OnPathEnd() => doOnComplete?.Invoke();
}
