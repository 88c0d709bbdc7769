using Mobbi.Steering;

namespace Mobbi.Tottle.AI;

/// <summary>
/// Base class for agents that move the figure on their object with a steering behaviour: towards a target, away from it, along a path, in a
/// group, or randomly. The code that sets <see cref="Behavior"/> must call <see cref="UpdateBehavior"/> once per frame.
/// </summary>
public abstract class AiAgent : Component
{
    /// <summary>Maximum speed in units per second. Set by the states of walking figures.</summary>
    public float MaxSpeed = 5;

    /// <summary>Y coordinate of the ground.</summary>
    public float GroundY;

    /// <summary>Distance from the target at which it counts as reached, in units.</summary>
    public float stoppingDistance = 1;

    public SteeringBehavior Behavior = SteeringBehavior.Wander;

    /// <summary>Target of <see cref="SteeringBehavior.Seek"/> and <see cref="SteeringBehavior.Arrive"/>.</summary>
    public Transform? SeekTarget;

    /// <summary>Maximum distance at which the agent flees from <see cref="FleeTarget"/>, in units.</summary>
    public float FleeDistance = 6;

    public Transform? FleeTarget;

    /// <summary>Maximum distance at which the agent sees other members of its group, in units.</summary>
    public float InSightDistance = 6;

    /// <summary>Distance in units below which the agent moves away from another member of its group.</summary>
    public float TooCloseDistance = 2;

    public List<AiAgent> flockingGroup = [];

    public List<Transform> Path = [];

    /// <summary>Distance from a point of the path at which it counts as passed, in units.</summary>
    public float PathThreshold = 1;

    public bool LoopPath = true;

    protected Vector3 velocity;

    /// <summary>Position of the agent on the ground. Derived classes update it.</summary>
    protected Vector3 position;

    int pathIndex;
    IReadOnlyList<Transform>? currentPath;

    public enum SteeringBehavior
    {
        /// <summary>Stands still.</summary>
        None,
        Seek,

        /// <summary>Moves to the target and decelerates before it.</summary>
        Arrive,
        Flee,
        Wander,

        /// <summary>Moves together with the group.</summary>
        Flock,
        FollowPath,
    }

    public Vector3 Velocity => velocity;

    /// <summary>Position of the agent. When set, Y is replaced by the height of the ground.</summary>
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

    /// <summary>Whether another agent is near enough and not behind this one. An agent that stands still sees in all directions.</summary>
    public bool IsInSight(SteeredAiAgent agent) =>
        Vector3.Distance(position, agent.position) <= InSightDistance && Vector3.Dot(velocity.Normalized(), agent.position - position) >= 0;

    public bool IsTooClose(SteeredAiAgent agent) => Vector3.Distance(position, agent.position) < TooCloseDistance;

    /// <summary>Called before the agent moves a figure.</summary>
    public virtual void Setup() { }

    /// <summary>Called when the agent no longer moves the figure.</summary>
    public virtual void Teardown() { }

    public virtual void UpdateBehavior()
    {
        switch (Behavior)
        {
            case SteeringBehavior.Seek when SeekTarget is { } target: Seek(target.Position); break;
            case SteeringBehavior.Arrive when SeekTarget is { } target: Arrive(target.Position); break;
            case SteeringBehavior.Flee when FleeTarget is { } threat: Flee(SteeringUtils.GetThreatDirection(threat.Position,
                position)); break;
            case SteeringBehavior.Wander: Wander(); break;
            case SteeringBehavior.Flock: Flock(flockingGroup); break;
            case SteeringBehavior.FollowPath: FollowPath(Path); break;
            default: velocity = default; break;
        }
    }

    public abstract void Seek(Vector3 seekPosition);

    public abstract void Arrive(Vector3 arrivePosition);

    public abstract void Flee(Vector3 fleePosition);

    public abstract void Wander();

    public abstract void Flock(IReadOnlyList<AiAgent> flockingAgents);

    /// <summary>Moves towards the current point of a path, and continues with the next point once that is near.</summary>
    public virtual void FollowPath(IReadOnlyList<Transform> path)
    {
        if (path.Count == 0) return;
        int last = path.Count - 1;
        // A new path starts with its first point.
        pathIndex = path == currentPath ? Math.Min(pathIndex, last) : 0;
        currentPath = path;
        var point = path[pathIndex].Position;
        if (Vector3.Distance(position, point with { Y = position.Y }) < PathThreshold)
        {
            if (pathIndex < last) pathIndex++;
            else if (LoopPath) pathIndex = 0;
        }
        if (pathIndex < last || LoopPath) Seek(point);
        else Arrive(point);
    }
}
