namespace Mobbi.Tottle.AI;

/// <summary>
/// AI agent with pathfinding: moves a figure around obstacles on the scene's navigation mesh, using a <see cref="Walker"/>.
/// </summary>
public class NavmeshAiAgent : AiAgent
{
    // Maximum distance between a wandering figure and its next random target, in units.
    const float MaxWanderDistance = 5;

    // Maximum timeout for a random target of a wandering figure, in seconds.
    const float MaxWanderTargetTime = 3;

    // Timeout for the first random target of a wandering figure, in seconds.
    const float FirstWanderTargetTime = .8f;

    // Distance from its random target within which a wandering figure has arrived, in units.
    const float ArrivalDistance = .1f;

    /// <summary>
    /// Pathfinding component that moves the figure. Defaults to the <see cref="Walker"/> on the same object, which is added if missing.
    /// </summary>
    public Walker agent = null!;

    MobbiTottle tottle = null!;

    // Time since the agent chose its current random target, in seconds. Only advances while wandering.
    float elapsedWanderFocusTime;

    // Timeout after which the wandering agent chooses another random target, in seconds.
    float wanderFocusTimer = FirstWanderTargetTime;
    Vector3 wanderTarget;
    bool isWandering;

    bool IsWalkingToWanderTarget
    {
        get
        {
            bool isWalking = !agent.IsStopped && (agent.HasPath || agent.IsPathPending);
            return isWalking && Vector3.Distance(tottle.Transform.Position, wanderTarget) >= ArrivalDistance;
        }
    }

    protected override void OnCreated()
    {
        tottle = this.Require<MobbiTottle>();
        agent ??= Object.GetOrAdd<Walker>();
    }

    public override void Setup()
    {
        agent.IsEnabled = true;
        agent.IsStopped = false;
    }

    public override void Teardown()
    {
        if (!agent.IsEnabled) return;
        agent.Velocity = Vector3.Zero;
        agent.IsStopped = true;
        agent.IsEnabled = false;
    }

    public override void UpdateBehavior()
    {
        base.UpdateBehavior();
        position = Transform.Position with { Y = tottle.groundLevel };
        Transform.Position = position;
    }

    public override void Seek(Vector3 seekPosition) => WalkTo(seekPosition, slowsDown: false);

    public override void Arrive(Vector3 arrivePosition) => WalkTo(arrivePosition, slowsDown: true);

    protected override void MoveAwayFrom(Vector3 threatPosition) => Seek(2 * Transform.Position - threatPosition);

    void WalkTo(Vector3 position, bool slowsDown)
    {
        isWandering = false;
        agent.IsEnabled = true;
        agent.SlowsDown = slowsDown;
        SeekInternal(position);
    }

    // Makes the figure walk to a position. The caller determines whether it decelerates before its arrival.
    void SeekInternal(Vector3 position)
    {
        agent.IsStopped = false;
        agent.Speed = MaxSpeed;
        agent.Destination = position;
    }

    /// <summary>Makes the figure walk to random positions nearby, and change its target at random intervals.</summary>
    public override void Wander()
    {
        elapsedWanderFocusTime += Time.Delta;
        bool keepsTarget = IsWalkingToWanderTarget && elapsedWanderFocusTime < wanderFocusTimer;
        if (!keepsTarget) WalkToRandomPosition();
    }

    void WalkToRandomPosition()
    {
        wanderTarget = FindRandomPositionNearby();
        SeekInternal(wanderTarget);
        isWandering = true;
        elapsedWanderFocusTime = 0;
        wanderFocusTimer = GameRandom.Range(0, MaxWanderTargetTime);
    }

    Vector3 FindRandomPositionNearby()
    {
        var randomPosition = Transform.Position + GameRandom.PointInSphere() * MaxWanderDistance;
        if (WalkArea.FindFor(Object.Scene) is not { } walkArea) return randomPosition;
        return walkArea.FindNearestFree(randomPosition, MaxWanderDistance) ?? Transform.Position;
    }

    protected override void OnLateUpdate()
    {
        agent.IsEnabled = ShouldEnableAgent();
        if (!agent.IsActiveAndEnabled) return;
        bool hasStoppedWandering = isWandering && Behavior == SteeringBehavior.None;
        if (tottle.IsIdle) tottle.animator.WalkingSpeed = agent.Velocity.Length();
        // A figure that has stopped wandering finishes its walk if it is idle. In any other state, it would slide over the ground.
        else if (hasStoppedWandering) agent.Reset();
    }

    /// <summary>Whether the agent may move the figure. By default, not while the figure is airborne or on an attach point.</summary>
    protected virtual bool ShouldEnableAgent() => !tottle.IsInAir && !tottle.IsAttached;
}
