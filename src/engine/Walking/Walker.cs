namespace Toybox;

/// <summary>
/// Navigation agent: moves an object to its <see cref="Destination"/> on the scene's <see cref="WalkArea"/>, avoiding obstacles and other
/// walkers.
/// </summary>
public sealed class Walker : Component
{
    /// <summary>Execution order of all walkers. They update after the components that set their destinations.</summary>
    internal const int UpdateOrder = 9000;

    // Maximum distance that the destination can move without a new path search.
    const float MaxPathAdjustment = 1.5f;

    // Within this distance of the destination, the acceleration is not limited. Otherwise the walker could circle the destination forever.
    const float FinalDistance = .5f;

    // Fraction of the maximum speed below which a walker counts as stuck.
    const float MinSpeedFraction = .2f;

    // Time without a clear line to the next corner after which a new path is requested, in seconds.
    const float MaxSecondsOffPath = .2f;

    const float FullPatience = 1;

    // Time in which the patience of a stuck walker drops from 1 to 0, in seconds.
    const float SecondsToImpatience = 2;

    // Time in which the patience of a stuck walker drops from 0 to -1, in seconds.
    const float SecondsToSlipThrough = 4;

    // Time in which the patience of a moving walker increases by 1, in seconds.
    const float SecondsToRecover = 4;

    /// <summary>Tracks whether a walker is getting closer to its destination.</summary>
    struct ProgressWatch
    {
        // Time in which the walker must come nearer, in seconds.
        const float MaxSecondsWithoutProgress = 2;
        const float MinProgress = .1f;

        float shortestRemainingDistance;
        float secondsWithoutProgress;

        public readonly bool HasStalled => secondsWithoutProgress > MaxSecondsWithoutProgress;

        /// <summary>Restarts the tracking for a new destination.</summary>
        public void Reset()
        {
            shortestRemainingDistance = float.PositiveInfinity;
            secondsWithoutProgress = 0;
        }

        public void Update(float remainingDistance, float deltaTime)
        {
            if (remainingDistance < shortestRemainingDistance - MinProgress)
            {
                shortestRemainingDistance = remainingDistance;
                secondsWithoutProgress = 0;
            }
            else secondsWithoutProgress += deltaTime;
        }
    }

    static readonly List<Walker> none = [];

    readonly List<Vector2> corners = [];
    WalkArea? area;
    Vector2 pathEnd;
    Vector2 velocity;
    Vector3 destination;
    int nextCorner;
    float secondsOffPath;
    ProgressWatch progress;
    bool hasGivenUp;

    /// <summary>Maximum speed in units per second.</summary>
    public float Speed { get; set; } = 2;

    /// <summary>Maximum acceleration and deceleration, in units per second squared.</summary>
    public float Acceleration { get; set; } = 12;

    /// <summary>Maximum rotation speed towards the direction of movement, in degrees per second. 0 disables the rotation.</summary>
    public float TurnSpeed { get; set; } = 480;

    /// <summary>Radius for avoiding other walkers, in units. The distance to obstacles is set by <see cref="WalkArea.Margin"/>.</summary>
    public float Radius { get; set; } = .4f;

    /// <summary>Avoidance priority. The walker with the lower value has right of way. With equal values, both walkers give way.</summary>
    public int Priority { get; set; } = 50;

    /// <summary>Distance from the destination at which the walker stops, in units.</summary>
    public float StoppingDistance { get; set; }

    /// <summary>
    /// Whether the walker decelerates before its destination. Disable this for continuous movement between several destinations.
    /// </summary>
    public bool SlowsDown { get; set; } = true;

    /// <summary>Whether the walker is paused. It keeps its path, and continues when this is set to false.</summary>
    public bool IsStopped { get; set; }

    /// <summary>Target position in world space. Setting it requests a new path, even if the value is unchanged.</summary>
    public Vector3 Destination
    {
        get => destination;
        set
        {
            if (destination != value)
            {
                progress.Reset();
                // A walker that is sent to the same destination again stays impatient.
                if (hasGivenUp) Patience = FullPatience;
            }
            destination = value;
            hasGivenUp = false;
            RequestPath();
        }
    }

    /// <summary>Whether a path has been requested but not found yet.</summary>
    public bool IsPathPending { get; private set; }

    /// <summary>Whether the walker has an unfinished path. Remains true while <see cref="IsStopped"/> is true.</summary>
    public bool HasPath => nextCorner < corners.Count;

    /// <summary>Remaining corners of the path in world space, including its end.</summary>
    public IEnumerable<Vector3> Corners => corners.Skip(nextCorner).Select(corner => corner.ToWorld(Transform.Position.Y));

    /// <summary>
    /// Length of the remaining path, in units. 0 if there is no path, infinity while <see cref="IsPathPending"/> is true.
    /// </summary>
    public float RemainingDistance => IsPathPending ? float.PositiveInfinity : RemainingDistanceFrom(Transform.Position.ToGround());

    /// <summary>Whether <see cref="RemainingDistance"/> is at most <see cref="StoppingDistance"/>. Also true if there is no path.</summary>
    public bool HasArrived => RemainingDistance <= StoppingDistance;

    /// <summary>Current velocity in units per second.</summary>
    public Vector3 Velocity
    {
        get => velocity.ToWorld();
        set => velocity = value.ToGround();
    }

    internal Vector2 GroundPosition { get; private set; }

    /// <summary>All walkers in the same walk area, including this one. Empty if the walker is outside all areas.</summary>
    internal List<Walker> WalkersInArea => area?.Walkers ?? none;

    internal Vector2 GroundDestination => destination.ToGround();

    /// <summary>ID of the latest path request, used to discard stale results.</summary>
    internal int RequestId { get; private set; }

    /// <summary>Whether the walker is already queued for a path search in its area.</summary>
    internal bool IsInRequestQueue { get; set; }

    /// <summary>
    /// Patience with other walkers, from 1 to -1. It decreases while the walker is stuck. An impatient walker takes right of way and keeps
    /// less distance; at -1, it passes through walkers that block it.
    /// </summary>
    internal float Patience { get; private set; } = FullPatience;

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
        IsPathPending = false;
        hasGivenUp = true;
    }

    /// <summary>Sets the path found for the last request. It is empty if there is none.</summary>
    internal void SetPath(params ReadOnlySpan<Vector2> path)
    {
        corners.Clear();
        corners.AddRange(path);
        // The first corner is the current position, unless the walker starts inside an obstacle.
        nextCorner = path.Length > 0 && path[0] == GroundPosition ? 1 : 0;
        pathEnd = path.Length > 0 ? path[^1] : GroundPosition;
        IsPathPending = false;
    }

    /// <summary>
    /// Tries to reuse the current path for a nearby destination, by moving its end. Returns false if a new search is necessary.
    /// </summary>
    internal bool TryAdjustPath(WalkGrid grid, Vector2 end)
    {
        if (corners.Count - nextCorner < 2 || Vector2.Distance(pathEnd, end) > MaxPathAdjustment) return false;
        if (!grid.IsPathClear(GroundPosition, corners[nextCorner]) || !grid.IsPathClear(corners[^2], end)) return false;
        corners[^1] = end;
        IsPathPending = false;
        return true;
    }

    protected override void OnEnabled()
    {
        IsInRequestQueue = false;
        area = null;
        GroundPosition = Transform.Position.ToGround();
        Patience = FullPatience;
        progress.Reset();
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
        var targetVelocity = IsStopped || !HasPath ? default : FollowPath(deltaTime);
        if (targetVelocity == default && velocity == default) return;

        if (targetVelocity != default && area is not null) targetVelocity = Avoidance.ChooseVelocity(this, targetVelocity, area.Grid);
        Accelerate(targetVelocity, deltaTime);
        var previousPosition = GroundPosition;
        if (velocity != default) Step(deltaTime);
        UpdatePatience(Vector2.Distance(previousPosition, GroundPosition), deltaTime);
        if (HasPath && !IsStopped && StoppingDistance > 0 && RemainingDistanceFrom(GroundPosition) <= StoppingDistance) Arrive();
    }

    // Updates the next corner and returns the velocity towards it, or zero if the walker has arrived.
    Vector2 FollowPath(float deltaTime)
    {
        while (nextCorner < corners.Count - 1 && CanSkipCorner(deltaTime)) nextCorner++;
        RequestPathIfOffPath(deltaTime);
        float remainingDistance = RemainingDistanceFrom(GroundPosition) - StoppingDistance;
        if (remainingDistance <= 0)
        {
            Arrive();
            return default;
        }
        float speed = SlowsDown ? MathF.Min(Speed, MathF.Sqrt(2 * Acceleration * remainingDistance)) : Speed;
        var offset = corners[nextCorner] - GroundPosition;
        float distance = offset.Length();
        bool isLastStep = nextCorner == corners.Count - 1 && distance <= speed * deltaTime;
        if (isLastStep && PersonalSpace.CanStandAt(this, corners[nextCorner]))
        {
            MoveTo(corners[nextCorner]);
            Arrive();
            return default;
        }
        return distance < 1e-6f ? default : offset / distance * speed;
    }

    void RequestPathIfOffPath(float deltaTime)
    {
        // Other walkers may have pushed this one off its path.
        bool isOffPath = area?.Grid is { } grid && grid.IsFree(GroundPosition) && !grid.IsPathClear(GroundPosition, corners[nextCorner]);
        secondsOffPath = isOffPath ? secondsOffPath + deltaTime : 0;
        if (secondsOffPath > MaxSecondsOffPath && !IsInRequestQueue)
        {
            secondsOffPath = 0;
            RequestPath();
        }
    }

    // Whether the next corner can be skipped: it is less than a frame away, or there is a clear line to the corner after it.
    bool CanSkipCorner(float deltaTime) =>
        Vector2.Distance(GroundPosition, corners[nextCorner]) <= Speed * deltaTime
            || area?.Grid.IsPathClear(GroundPosition, corners[nextCorner + 1]) == true;

    void Accelerate(Vector2 targetVelocity, float deltaTime)
    {
        var change = targetVelocity - velocity;
        bool isFinal = targetVelocity != default && nextCorner == corners.Count - 1
            && Vector2.DistanceSquared(GroundPosition, corners[nextCorner]) < FinalDistance * FinalDistance;
        float maxChange = isFinal ? float.MaxValue : Acceleration * deltaTime;
        bool isReached = change.LengthSquared() <= maxChange * maxChange;
        velocity = isReached ? targetVelocity : velocity + Vector2.Normalize(change) * maxChange;
    }

    void Step(float deltaTime)
    {
        var target = PersonalSpace.KeepClear(this, GroundPosition + velocity * deltaTime);
        if (area?.Grid is { } grid && !grid.IsFree(target) && grid.IsFree(GroundPosition)) target = SlideAlongObstacle(grid, target);
        if (TurnSpeed > 0 && velocity.LengthSquared() > .01f) TurnTowards(velocity, deltaTime);
        MoveTo(target);
    }

    Vector2 SlideAlongObstacle(WalkGrid grid, Vector2 target)
    {
        Vector2 alongX = new(target.X, GroundPosition.Y);
        Vector2 alongZ = new(GroundPosition.X, target.Y);
        if (grid.IsFree(alongX)) return alongX;
        return grid.IsFree(alongZ) ? alongZ : GroundPosition;
    }

    void TurnTowards(Vector2 direction, float deltaTime)
    {
        var forward = Transform.Forward;
        float angle = MathF.Atan2(forward.X, forward.Z);
        float maxTurn = float.DegreesToRadians(TurnSpeed) * deltaTime;
        float rotation = MathF.IEEERemainder(MathF.Atan2(direction.X, direction.Y) - angle, MathF.Tau);
        Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle + Math.Clamp(rotation, -maxTurn, maxTurn));
    }

    void MoveTo(Vector2 position)
    {
        GroundPosition = position;
        Transform.Position = position.ToWorld(area?.Height ?? Transform.Position.Y);
    }

    void UpdatePatience(float movedDistance, float deltaTime)
    {
        bool isStuck = false;
        if (HasPath && !IsStopped)
        {
            bool isSlow = movedDistance < MinSpeedFraction * Speed * deltaTime;
            if (!isSlow) progress.Update(RemainingDistanceFrom(GroundPosition), deltaTime);
            isStuck = isSlow || IsWithoutProgress;
        }
        bool isBlocked = Patience < 1 && PersonalSpace.IsBlocked(this);
        if (isStuck && Patience > 0) Patience = MathF.Max(Patience - deltaTime / SecondsToImpatience, 0);
        else if (isStuck && isBlocked) Patience = MathF.Max(Patience - deltaTime / SecondsToSlipThrough, -1);
        else if (!isStuck && !isBlocked) Patience = MathF.Min(Patience + deltaTime / SecondsToRecover, 1);
    }

    // Whether the walker is blocked by others and has not come nearer to its destination for some time, even if it keeps moving.
    bool IsWithoutProgress => progress.HasStalled && PersonalSpace.IsBlocked(this);

    void Arrive()
    {
        ClearPath();
        Patience = FullPatience;
        progress.Reset();
    }

    void ClearPath()
    {
        corners.Clear();
        nextCorner = 0;
        velocity = default;
    }

    float RemainingDistanceFrom(Vector2 position)
    {
        float distance = 0;
        for (int i = nextCorner; i < corners.Count; i++)
        {
            distance += Vector2.Distance(position, corners[i]);
            position = corners[i];
        }
        return distance;
    }

    void RequestPath()
    {
        IsPathPending = true;
        RequestId++;
        EnqueueRequest();
    }

    void EnqueueRequest()
    {
        if (IsInRequestQueue || !IsActiveAndEnabled) return;
        FindArea();
        if (area is null)
        {
            SetPath(Transform.Position.ToGround(), GroundDestination);
            return;
        }
        IsInRequestQueue = true;
        area.RequestPath(this);
    }

    void FindArea()
    {
        if (area is { IsActiveAndEnabled: true }) return;
        area = WalkArea.FindFor(Object.Scene);
        area?.Walkers.Add(this);
    }
}
