namespace Mobbi.Paths;

/// <summary>Moves an object along a <see cref="WayPath"/>, for example down a slide or around a track.</summary>
public class PathFollowerController : Component
{
    // Minimum duration, in seconds. Used instead of 0, so that the object arrives immediately without a division by zero.
    const float MinDuration = 1e-5f;

    public PathFollowMode mode;

    /// <summary>Object that moves along the path.</summary>
    public Transform pathFollower = null!;

    public WayPath path = null!;

    /// <summary>Time that the object takes to travel the whole path, in seconds.</summary>
    public float duration;

    /// <summary>Whether the object faces in its direction of movement.</summary>
    public bool rotateToPath;

    /// <summary>
    /// Whether the object moves along the path automatically. If false, <see cref="FollowPath"/> must be called once per frame.
    /// </summary>
    public bool doFollowPath = true;

    /// <summary>Progress of the object along the path, from 0 to 1.</summary>
    public float progress;

    public bool isMovingForward = true;

    public enum PathFollowMode
    {
        /// <summary>The object stops at the end of the path. <see cref="OnPathEnd"/> is then called every frame.</summary>
        Once,

        /// <summary>The object jumps back to the start of the path and continues.</summary>
        Loop,

        /// <summary>The object moves back and forth along the path.</summary>
        PingPong,
    }

    float Direction => isMovingForward ? 1 : -1;

    bool HasArrived => isMovingForward ? progress >= 1 : progress <= 0;

    protected override void OnUpdate()
    {
        if (doFollowPath) FollowPath();
    }

    /// <summary>Advances the object along the path by one frame.</summary>
    public virtual void FollowPath()
    {
        // If the object turns back in this frame, it still faces the end of the path.
        float direction = Direction;
        Move(direction * Time.Delta / MathF.Max(duration, MinDuration));
        UpdatePositionByProgress(direction);
    }

    /// <summary>
    /// Changes the object's progress, and stops, loops or reverses it at the ends of the path. Does not move the object itself; see
    /// <see cref="UpdatePositionByProgress"/>.
    /// </summary>
    /// <param name="amount">Change in progress. Negative values move backward.</param>
    public virtual void Move(float amount)
    {
        progress += amount;
        if (progress > 1) HandleEndPassed();
        if (progress < 0) HandleStartPassed();
    }

    void HandleEndPassed()
    {
        progress = mode == PathFollowMode.Loop ? 0 : 1;
        if (mode == PathFollowMode.PingPong) isMovingForward = false;
        OnPathEnd();
    }

    // The object only passes the start of the path when it moves backward.
    void HandleStartPassed()
    {
        progress = -progress;
        isMovingForward = true;
        OnPathEnd();
    }

    /// <summary>Called when the object reaches either end of the path. Has no effect by default.</summary>
    protected virtual void OnPathEnd() { }

    public virtual void SetProgress(float value)
    {
        progress = value;
        UpdatePositionByProgress(Direction);
        if (HasArrived) OnPathEnd();
    }

    /// <summary>Moves the object to the point on the path that matches its progress.</summary>
    /// <param name="direction">1 to face forward along the path, -1 to face backward.</param>
    public virtual void UpdatePositionByProgress(float direction)
    {
        var point = path.GetPoint(progress);
        if (rotateToPath) SetRotation(point + path.GetDirection(progress) * direction);
        SetPosition(point);
    }

    protected virtual void SetPosition(Vector3 position) => pathFollower.Position = position;

    /// <summary>Rotates the object to face a point.</summary>
    /// <param name="lookTarget">Point to face, in world space.</param>
    protected virtual void SetRotation(Vector3 lookTarget) => pathFollower.LookAt(lookTarget);
}
