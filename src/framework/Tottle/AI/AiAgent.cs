using Mobbi.Steering;

namespace Mobbi.Tottle.AI;

/// <summary>
/// Base class for AI agents, which move a figure with a <see cref="SteeringBehavior"/>, such as seeking, fleeing, flocking or wandering.
/// Whoever sets <see cref="Behavior"/> must also call <see cref="UpdateBehavior"/> once per frame.
/// </summary>
public abstract class AiAgent : Component
{
    /// <summary>Maximum speed of the agent, in world units per second. Set by the figure's walking states.</summary>
    public float MaxSpeed = 5;

    /// <summary>Y coordinate of the ground that the agent moves on, in world space.</summary>
    public float GroundY;

    /// <summary>Distance from the target at which the agent has arrived, in world units.</summary>
    public float stoppingDistance = 1;

    public SteeringBehavior Behavior = SteeringBehavior.Wander;

    /// <summary>Target of the agent for <see cref="SteeringBehavior.Seek"/> and <see cref="SteeringBehavior.Arrive"/>.</summary>
    public Transform? SeekTarget;

    /// <summary>
    /// Maximum distance at which the agent flees from <see cref="FleeTarget"/>, in world units. Beyond it, the agent wanders.
    /// </summary>
    public float FleeDistance = 6;

    public Transform? FleeTarget;

    /// <summary>Maximum distance at which the agent sees other members of its flock, in world units.</summary>
    public float InSightDistance = 6;

    /// <summary>Separation distance, in world units. The agent moves away from flock members that are closer than this.</summary>
    public float TooCloseDistance = 2;

    public List<AiAgent> flockingGroup = [];

    public List<Transform> Path = [];

    /// <summary>Distance at which a waypoint of the agent's path counts as reached, in world units.</summary>
    public float PathThreshold = 1;

    public bool LoopPath = true;

    protected Vector3 velocity;

    /// <summary>Position of the agent on the ground, in world space. Updated by derived classes.</summary>
    protected Vector3 position;

    readonly PathProgress pathProgress = new();

    // Members of the flock that the agent sees. Only valid during Flock, which reuses the list to avoid allocations.
    readonly List<SteeredAiAgent> visibleMembers = [];

    public enum SteeringBehavior
    {
        /// <summary>The agent stands still.</summary>
        None,
        Seek,

        /// <summary>The agent moves towards the target, slows down and stops there.</summary>
        Arrive,
        Flee,
        Wander,

        /// <summary>The agent stays close to its flock.</summary>
        Flock,
        FollowPath,
    }

    public Vector3 Velocity => velocity;

    /// <summary>Position of the agent on the ground, in world space. When set, the y coordinate is replaced by the ground's.</summary>
    public Vector3 Position
    {
        get => position;
        set => position = value with { Y = GroundY };
    }

    public void ResetVelocityAndPosition(Vector3 velocity, Vector3 position)
    {
        this.velocity = velocity;
        Position = position;
    }

    public void AddFlockingTarget(AiAgent agent)
    {
        if (!flockingGroup.Contains(agent)) flockingGroup.Add(agent);
    }

    public void RemoveFlockingTarget(AiAgent agent) => flockingGroup.Remove(agent);

    public void AddFlockingTargets(IEnumerable<AiAgent> agents)
    {
        foreach (var agent in agents) AddFlockingTarget(agent);
    }

    public void RemoveFlockingTargets(IEnumerable<AiAgent> agents)
    {
        foreach (var agent in agents) RemoveFlockingTarget(agent);
    }

    /// <summary>Called before the agent starts moving the figure. Has no effect by default.</summary>
    public virtual void Setup() { }

    /// <summary>Called when the agent stops moving the figure. Has no effect by default.</summary>
    public virtual void Teardown() { }

    public virtual void UpdateBehavior()
    {
        switch (Behavior)
        {
            case SteeringBehavior.Seek when SeekTarget is { } target:
                Seek(target.Position);
                break;

            case SteeringBehavior.Arrive when SeekTarget is { } target:
                Arrive(target.Position);
                break;

            case SteeringBehavior.Flee when FleeTarget is { } threat:
                Flee(SteeringUtils.GetThreatPosition(threat.Position, position));
                break;

            case SteeringBehavior.Wander:
                Wander();
                break;

            case SteeringBehavior.Flock:
                Flock(flockingGroup);
                break;

            case SteeringBehavior.FollowPath:
                FollowPath(Path);
                break;

            default:
                velocity = default;
                break;
        }
    }

    public abstract void Seek(Vector3 seekPosition);

    public abstract void Arrive(Vector3 arrivePosition);

    /// <summary>Moves the agent away from a position. If it is farther away than <see cref="FleeDistance"/>, the agent wanders.</summary>
    public virtual void Flee(Vector3 fleePosition)
    {
        if (DistanceTo(fleePosition) > FleeDistance) Wander();
        else MoveAwayFrom(fleePosition);
    }

    protected abstract void MoveAwayFrom(Vector3 threatPosition);

    /// <summary>Returns the horizontal distance between the agent and a point, in world units.</summary>
    protected float DistanceTo(Vector3 point) => (point - position).With(y: 0).Length();

    public abstract void Wander();

    /// <summary>
    /// Moves the agent with its flock: towards the centre of the members in sight, and away from those that are too close. If none is in
    /// sight, the agent wanders.
    /// </summary>
    public virtual void Flock(IReadOnlyList<AiAgent> flockingAgents)
    {
        FindVisibleMembers(flockingAgents);
        if (visibleMembers.Count == 0)
        {
            Wander();
            return;
        }
        foreach (var member in visibleMembers)
            if (IsTooClose(member)) Flee(member.Position);
        SteerWithFlock();
    }

    void FindVisibleMembers(IReadOnlyList<AiAgent> flockingAgents)
    {
        visibleMembers.Clear();
        for (int i = 0; i < flockingAgents.Count; i++)
            if (flockingAgents[i].AliveOrNull() is SteeredAiAgent member && member != this && IsInSight(member)) visibleMembers.Add(member);
    }

    void SteerWithFlock()
    {
        Vector3 velocitySum = velocity;
        Vector3 positionSum = default;
        foreach (var member in visibleMembers)
        {
            velocitySum += member.velocity;
            positionSum += member.Position;
        }
        Seek(positionSum / visibleMembers.Count);
        AlignWith(velocitySum / visibleMembers.Count);
    }

    /// <summary>Matches the agent's velocity to that of its flock. Has no effect by default.</summary>
    protected virtual void AlignWith(Vector3 flockVelocity) { }

    /// <summary>
    /// Whether another agent is within <see cref="InSightDistance"/>, and not behind this one. An agent that is standing still sees in all
    /// directions.
    /// </summary>
    public bool IsInSight(SteeredAiAgent agent)
    {
        bool isNear = Vector3.Distance(position, agent.position) <= InSightDistance;
        return isNear && Vector3.Dot(velocity.Normalized(), agent.position - position) >= 0;
    }

    public bool IsTooClose(SteeredAiAgent agent) => Vector3.Distance(position, agent.position) < TooCloseDistance;

    /// <summary>Moves the agent along a path, from one waypoint to the next.</summary>
    public virtual void FollowPath(IReadOnlyList<Transform> path)
    {
        if (path.Count == 0) return;
        pathProgress.SetPath(path);
        var waypoint = pathProgress.Waypoint;
        if (HasReached(waypoint)) pathProgress.Advance(LoopPath);
        bool isPathEnding = pathProgress.IsAtLastWaypoint && !LoopPath;
        // The agent only turns towards the next waypoint in the next frame.
        if (isPathEnding) Arrive(waypoint);
        else Seek(waypoint);
    }

    bool HasReached(Vector3 waypoint) => Vector3.Distance(position, waypoint with { Y = position.Y }) < PathThreshold;
}
