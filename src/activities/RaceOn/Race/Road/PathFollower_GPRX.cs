namespace Mobbi.RacingCars;

/// <summary>Drives something along a path at an even pace, and says when it is there.</summary>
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
        float way = isMovingForward ? 1 : -1;
        var (position, direction) = PathSampler.Sample(path!, progress);
        if (rotateToPath && direction != default) SetRotation(direction * way);
        SetPosition(position);
        Move(way * Time.Delta / duration);
    }

    // The way itself, not a point.
    protected override void SetRotation(Vector3 rot) => pathFollower.Rotation = Angle.LookRotation(rot);

    protected override void OnPathEnd() => doOnComplete?.Invoke();
}
