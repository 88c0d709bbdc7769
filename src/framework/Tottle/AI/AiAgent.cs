using Mobbi.Steering;

namespace Mobbi.Tottle.AI;

/// <summary>
/// Leads the figure on its object: to something, away from it, along a path, with others, or just about. Whoever chooses its behaviour
/// steps it once a frame with <see cref="UpdateBehavior"/>.
/// </summary>
public abstract class AiAgent : Component
{
    /// <summary>Units a second. Walking figures set it.</summary>
    public float MaxSpeed = 5;

    /// <summary>How high the ground is.</summary>
    public float GroundY;

    /// <summary>Within this distance a target counts as reached.</summary>
    public float stoppingDistance = 1;

    public SteeringBehavior Behavior = SteeringBehavior.Wander;

    /// <summary>Where <see cref="SteeringBehavior.Seek"/> and <see cref="SteeringBehavior.Arrive"/> lead.</summary>
    public Transform? SeekTarget;

    /// <summary>What is farther away frightens nobody.</summary>
    public float FleeDistance = 6;

    public Transform? FleeTarget;

    /// <summary>How far it sees others of its group.</summary>
    public float InSightDistance = 6;

    /// <summary>How near they may come.</summary>
    public float TooCloseDistance = 2;

    public List<AiAgent> flockingGroup = [];

    public List<Transform> Path = [];

    /// <summary>Within this distance a point of the path counts as passed.</summary>
    public float PathThreshold = 1;

    public bool LoopPath = true;

    protected Vector3 velocity;

    /// <summary>Where it believes that it is.</summary>
    protected Vector3 position;

    int pathIndex;
    IReadOnlyList<Transform>? currentPath;

    public enum SteeringBehavior
    {
        /// <summary>Stands still.</summary>
        None,
        Seek,

        /// <summary>The same, but slows down in time.</summary>
        Arrive,
        Flee,
        Wander,

        /// <summary>Goes with its group.</summary>
        Flock,
        FollowPath,
    }

    public Vector3 Velocity => velocity;

    /// <summary>On the ground, whatever height it is given.</summary>
    public Vector3 Position
    {
        get => position;
        set => position = value with { Y = GroundY };
    }

    public void ResetVelocityAndPosition(Vector3 velocity, Vector3 position) => (this.velocity, Position) = (velocity, position);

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

    /// <summary>Near enough, and not behind its back. Whoever stands still sees all around.</summary>
    public bool IsInSight(SteeredAiAgent agent) =>
        Vector3.Distance(position, agent.position) <= InSightDistance && Vector3.Dot(velocity.Normalized(), agent.position - position) >= 0;

    public bool IsTooClose(SteeredAiAgent agent) => Vector3.Distance(position, agent.position) < TooCloseDistance;

    /// <summary>Before it leads a figure.</summary>
    public virtual void Setup() { }

    /// <summary>When somebody else moves the figure again.</summary>
    public virtual void Teardown() { }

    public virtual void UpdateBehavior()
    {
        switch (Behavior)
        {
            case SteeringBehavior.Seek when SeekTarget is { Position: var target }: Seek(target); break;
            case SteeringBehavior.Arrive when SeekTarget is { Position: var target }: Arrive(target); break;
            case SteeringBehavior.Flee when FleeTarget is { Position: var threat }: Flee(SteeringUtils.Threat(threat, position)); break;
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

    /// <summary>Goes on to the next point when it has come near this one.</summary>
    public virtual void FollowPath(IReadOnlyList<Transform> path)
    {
        if (path.Count == 0) return;
        int last = path.Count - 1;
        // On a new path it starts with the first point.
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
