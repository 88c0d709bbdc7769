namespace Toybox;

/// <summary>
/// Navigation agent: moves an object to its <see cref="Destination"/> on the scene's <see cref="WalkArea"/>, avoiding obstacles and other
/// walkers.
/// </summary>
public sealed class Walker : Component
{
    /// <summary>Execution order of all walkers, after the components that set their destinations.</summary>
    internal const int UpdateOrder = 9000;

    // Within this distance of a free destination, the walker goes straight there: its acceleration is not limited, and it avoids nobody.
    // Otherwise it could circle the destination forever, or tremble beside others.
    const float FinalDistance = .5f;

    // Time without a clear line to the next corner after which a new path is requested, in seconds.
    const float MaxSecondsOffPath = .2f;

    static readonly List<Walker> none = [];

    readonly WalkPath path = new();
    readonly Perseverance perseverance = new();
    WalkArea? area;
    Vector2 velocity;
    Vector2 averageVelocity;
    Vector3 destination;
    float secondsOffPath;

    /// <summary>Maximum speed, in units per second.</summary>
    public float Speed { get; set; } = 2;

    /// <summary>Maximum acceleration and deceleration, in units per second squared.</summary>
    public float Acceleration { get; set; } = 12;

    /// <summary>Maximum turning speed towards the direction of movement, in degrees per second. 0 disables turning.</summary>
    public float TurnSpeed { get; set; } = 480;

    /// <summary>Avoidance radius for other walkers, in units. For obstacles, see <see cref="WalkArea.Margin"/>.</summary>
    public float Radius { get; set; } = .4f;

    /// <summary>Avoidance priority. The walker with the lower value has right of way; with equal values, both give way.</summary>
    public int Priority { get; set; } = 50;

    /// <summary>Distance from the destination at which the walker stops, in units.</summary>
    public float StoppingDistance { get; set; }

    /// <summary>
    /// Whether the walker slows down before its destination. Disable this for continuous movement through several destinations.
    /// </summary>
    public bool SlowsDown { get; set; } = true;

    /// <summary>Whether the walker is paused. It keeps its path, and continues along it afterwards.</summary>
    public bool IsStopped { get; set; }

    /// <summary>Destination in world space. Setting it requests a new path, even if the value is unchanged.</summary>
    public Vector3 Destination
    {
        get => destination;
        set
        {
            perseverance.StartPath(isNewDestination: value != destination);
            destination = value;
            RequestPath();
        }
    }

    /// <summary>Whether a path has been requested but not found yet.</summary>
    public bool IsPathPending => Request.IsPending;

    /// <summary>Whether the walker has an unfinished path. Remains true while <see cref="IsStopped"/> is true.</summary>
    public bool HasPath => !path.IsFinished;

    /// <summary>Remaining corners of the path in world space, including its end.</summary>
    public IEnumerable<Vector3> Corners => path.RemainingCorners.Select(corner => corner.ToWorld(Transform.Position.Y));

    /// <summary>Remaining path length, in units. 0 if there is no path, infinity while <see cref="IsPathPending"/> is true.</summary>
    public float RemainingDistance => IsPathPending ? float.PositiveInfinity : path.GetLengthFrom(Transform.Position.ToGround());

    /// <summary>Whether the remaining path is no longer than <see cref="StoppingDistance"/>. Also true if there is no path.</summary>
    public bool HasArrived => RemainingDistance <= StoppingDistance;

    /// <summary>Current velocity, in units per second.</summary>
    public Vector3 Velocity
    {
        get => velocity.ToWorld();
        set => velocity = value.ToGround();
    }

    internal Vector2 GroundPosition { get; private set; }

    internal Vector2 GroundDestination => destination.ToGround();

    /// <summary>All walkers in the same walk area, including this one. Empty if the walker is outside all areas.</summary>
    internal List<Walker> WalkersInArea => area?.Walkers ?? none;

    internal PathRequest Request { get; } = new();

    /// <inheritdoc cref="Toybox.Patience"/>
    internal float Patience => perseverance.Patience;

    /// <summary>Whether the walker is close to its destination, and has room to stand there.</summary>
    internal bool IsArriving =>
        HasPath && path.IsNextCornerLast && Vector2.Distance(GroundPosition, path.NextCorner) < FinalDistance
        && PersonalSpace.CanStandAt(this, path.NextCorner);

    internal bool IsFollowingPath => HasPath && !IsStopped;

    /// <summary>Remaining path length from the walker's position in this frame, in units.</summary>
    internal float PathLength => path.GetLengthFrom(GroundPosition);

    protected override int Order => UpdateOrder;

    /// <summary>Teleports the walker and discards its path.</summary>
    public void TeleportTo(Vector3 position)
    {
        Transform.Position = position;
        GroundPosition = position.ToGround();
        Reset();
    }

    /// <summary>Stops the walker and discards its path.</summary>
    public void Reset()
    {
        ClearPath();
        Request.Complete();
        perseverance.GiveUp();
    }

    /// <summary>Sets the path found for the last request, or an empty path if there is none.</summary>
    internal void SetPath(params ReadOnlySpan<Vector2> corners)
    {
        path.Set(corners, GroundPosition);
        Request.Complete();
    }

    /// <summary>
    /// Tries to adjust the current path to a nearby destination, by moving its end. Returns false if a new path search is necessary.
    /// </summary>
    internal bool TryAdjustPath(WalkGrid grid, Vector2 end)
    {
        if (!path.TryMoveEnd(grid, GroundPosition, end)) return false;
        Request.Complete();
        return true;
    }

    protected override void OnEnabled()
    {
        Request.IsQueued = false;
        area = null;
        GroundPosition = Transform.Position.ToGround();
        perseverance.Reset();
        if (IsPathPending) EnqueueRequest();
    }

    protected override void OnDisabled()
    {
        area?.Walkers.Remove(this);
        area = null;
        Reset();
    }

    protected override void OnUpdate()
    {
        FindArea();
        GroundPosition = Transform.Position.ToGround();
        float deltaTime = Time.Delta;
        if (deltaTime == 0) return;
        var targetVelocity = IsFollowingPath ? FollowPath(deltaTime) : default;
        if (targetVelocity == default && velocity == default) return;

        // A walker that sets off turns towards its path immediately.
        if (velocity == default) averageVelocity = targetVelocity;
        bool isFinal = targetVelocity != default && IsArriving;
        if (isFinal) velocity = targetVelocity;
        else Accelerate(targetVelocity, deltaTime);
        var previousPosition = GroundPosition;
        if (velocity != default) Step(deltaTime);
        perseverance.Update(this, Vector2.Distance(previousPosition, GroundPosition), deltaTime);
        if (IsFollowingPath && StoppingDistance > 0 && PathLength <= StoppingDistance) Arrive();
    }

    // Updates the next corner and returns the velocity towards it, or zero if the walker has arrived.
    Vector2 FollowPath(float deltaTime)
    {
        path.SkipReachedCorners(GroundPosition, Speed * deltaTime, area?.Grid);
        RequestPathIfOffPath(deltaTime);
        float remainingDistance = PathLength - StoppingDistance;
        if (remainingDistance <= 0)
        {
            Arrive();
            return default;
        }
        float speed = SlowsDown ? MathF.Min(Speed, MathF.Sqrt(2 * Acceleration * remainingDistance)) : Speed;
        return TryFinishPath(speed * deltaTime) ? default : Steering.GetVelocity(GroundPosition, path.NextCorner, speed);
    }

    // Moves to the end of the path if it is within reach and no other walker stands there.
    bool TryFinishPath(float stepLength)
    {
        var end = path.NextCorner;
        bool isInReach = path.IsNextCornerLast && (end - GroundPosition).Length() <= stepLength;
        if (!isInReach || !PersonalSpace.CanStandAt(this, end)) return false;
        MoveTo(end);
        Arrive();
        return true;
    }

    // Other walkers may have pushed this one off its path.
    void RequestPathIfOffPath(float deltaTime)
    {
        bool isOffPath = area?.Grid is { } grid && grid.IsFree(GroundPosition) && !grid.IsPathClear(GroundPosition, path.NextCorner);
        secondsOffPath = isOffPath ? secondsOffPath + deltaTime : 0;
        if (secondsOffPath <= MaxSecondsOffPath || Request.IsQueued) return;
        secondsOffPath = 0;
        RequestPath();
    }

    void Accelerate(Vector2 targetVelocity, float deltaTime)
    {
        if (targetVelocity != default && area is not null) targetVelocity = Avoidance.ChooseVelocity(this, targetVelocity, area.Grid);
        velocity = Steering.Accelerate(velocity, targetVelocity, Acceleration * deltaTime);
    }

    void Step(float deltaTime)
    {
        var target = PersonalSpace.KeepClear(this, GroundPosition + velocity * deltaTime);
        if (area?.Grid is { } grid && !grid.IsFree(target) && grid.IsFree(GroundPosition)) target = grid.Slide(GroundPosition, target);
        Turn((target - GroundPosition) / deltaTime, deltaTime);
        MoveTo(target);
    }

    // Turns the walker in the direction of its average movement, because in a crowd it is jostled to and fro.
    void Turn(Vector2 actualVelocity, float deltaTime)
    {
        // Time constant of the average, in seconds.
        const float AveragingTime = .1f;
        // Minimum average speed at which the walker turns, as a fraction of its walking speed.
        const float MinTurnSpeed = .3f;
        averageVelocity = Vector2.Lerp(averageVelocity, actualVelocity, 1 - MathF.Exp(-deltaTime / AveragingTime));
        if (TurnSpeed > 0 && averageVelocity.Length() > MinTurnSpeed * Speed)
            Steering.TurnTowards(Transform, averageVelocity, TurnSpeed, deltaTime);
    }

    void MoveTo(Vector2 position)
    {
        GroundPosition = position;
        Transform.Position = position.ToWorld(area?.Height ?? Transform.Position.Y);
    }

    void Arrive()
    {
        ClearPath();
        perseverance.Reset();
    }

    void ClearPath()
    {
        path.Clear();
        velocity = default;
    }

    void RequestPath()
    {
        Request.Renew();
        EnqueueRequest();
    }

    void EnqueueRequest()
    {
        if (Request.IsQueued || !IsActiveAndEnabled) return;
        FindArea();
        if (area is null)
        {
            SetPath(Transform.Position.ToGround(), GroundDestination);
            return;
        }
        area.RequestPath(this);
    }

    void FindArea()
    {
        if (area is { IsActiveAndEnabled: true }) return;
        area?.Walkers.Remove(this);
        area = WalkArea.FindFor(Object.Scene);
        area?.Walkers.Add(this);
    }
}
