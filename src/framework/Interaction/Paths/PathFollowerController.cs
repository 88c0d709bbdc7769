namespace Mobbi.Paths;

/// <summary>Moves something along a path: down a slide, along a road, round and round.</summary>
public class PathFollowerController : Component
{
    public PathFollowMode mode;

    /// <summary>What it moves.</summary>
    public Transform pathFollower = null!;

    public WayPath path = null!;

    /// <summary>Seconds from one end to the other.</summary>
    public float duration;

    /// <summary>Looks where it goes.</summary>
    public bool rotateToPath;

    /// <summary>Goes on by itself.</summary>
    public bool doFollowPath = true;

    /// <summary>0 at the beginning of the path and 1 at its end.</summary>
    public float progress;

    public bool isMovingForward = true;

    public enum PathFollowMode
    {
        /// <summary>Stays at the end, and says in each frame that it is there.</summary>
        Once,

        /// <summary>Begins again.</summary>
        Loop,

        /// <summary>Comes back.</summary>
        PingPong,
    }

    float Way => isMovingForward ? 1 : -1;

    public virtual void SetProgress(float value)
    {
        progress = value;
        UpdatePositionByProgress(Way);
        if (isMovingForward ? progress >= 1 : progress <= 0) OnPathEnd();
    }

    /// <summary>One frame further.</summary>
    public virtual void FollowPath()
    {
        float way = Way;
        // Without any duration it arrives at once.
        Move(way * Time.Delta / MathF.Max(duration, 1e-5f));
        UpdatePositionByProgress(way);
    }

    /// <param name="amount">A share of the path; less than 0 leads back.</param>
    public virtual void Move(float amount)
    {
        progress += amount;
        if (progress > 1)
        {
            if (mode == PathFollowMode.PingPong) isMovingForward = false;
            progress = mode == PathFollowMode.Loop ? 0 : 1;
            OnPathEnd();
        }
        if (progress < 0)
        {
            isMovingForward = true;
            progress = -progress;
            OnPathEnd();
        }
    }

    /// <param name="direction">1 looks ahead and -1 back.</param>
    public virtual void UpdatePositionByProgress(float direction)
    {
        var point = path.GetPoint(progress);
        if (rotateToPath) SetRotation(point + path.GetDirection(progress) * direction);
        SetPosition(point);
    }

    protected override void OnUpdate()
    {
        if (doFollowPath) FollowPath();
    }

    protected virtual void SetPosition(Vector3 position) => pathFollower.Position = position;

    /// <param name="rot">The place that it should look at.</param>
    protected virtual void SetRotation(Vector3 rot) => pathFollower.LookAt(rot);

    /// <summary>It has come to either end.</summary>
    protected virtual void OnPathEnd() { }
}
