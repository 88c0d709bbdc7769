using Mobbi.Steering;

namespace Mobbi;

/// <summary>An agent with a wish: to go somewhere, to get away, to be with others or just to stroll.</summary>
public class SteeredAgent : BaseAgent
{
    /// <summary>How much it can change its speed in one step.</summary>
    public float MaxSteeringForce = 5;

    public SteeringBehavior Behavior = SteeringBehavior.Wander;

    /// <summary>How far ahead it sees obstacles.</summary>
    public float AvoidDistance = 2;

    /// <summary>How far around them it goes.</summary>
    public float AvoidBuffer = 4;

    public List<AgentObstacle> obstacles = [];

    /// <summary>From here on it slows down to arrive.</summary>
    public float ArrivalThreshold = 2;

    /// <summary>Where <see cref="SteeringBehavior.Seek"/> and <see cref="SteeringBehavior.Arrive"/> lead.</summary>
    public Transform? SeekTarget;

    /// <summary>What is farther away frightens nobody.</summary>
    public float FleeDistance = 6;

    public Transform? FleeTarget;

    /// <summary>It strolls toward a point on a small circle, this far ahead.</summary>
    public float WanderDistance = 5;

    public float WanderRadius = .5f;

    /// <summary>Radians within which that point wanders on in a step.</summary>
    public float WanderRange = 5;

    /// <summary>How far it sees others of its group.</summary>
    public float InSightDistance = 6;

    /// <summary>How near they may come.</summary>
    public float TooCloseDistance = 2;

    public List<SteeredAgent> flockingGroup = [];

    public List<Transform> Path = [];

    /// <summary>Within this distance a point of the path counts as reached.</summary>
    public float PathThreshold = 1;

    public bool LoopPath = true;

    float wanderAngle;
    Vector3 steeringForce;
    int pathIndex;

    public enum SteeringBehavior
    {
        /// <summary>Stands still.</summary>
        None,

        /// <summary>Runs to the target and past it.</summary>
        Seek,

        /// <summary>Stops there.</summary>
        Arrive,
        Flee,
        Wander,

        /// <summary>Goes with its group.</summary>
        Flock,
        FollowPath,
    }

    public void AddObstacle(AgentObstacle o)
    {
        if (!obstacles.Contains(o)) obstacles.Add(o);
    }

    public void AddObstacles(IEnumerable<AgentObstacle> o) => obstacles = [.. obstacles.Union(o)];

    public void RemoveObstacle(AgentObstacle o) => obstacles.Remove(o);

    public void RemoveObstacles(IEnumerable<AgentObstacle> o) => obstacles.RemoveAll(o.Contains);

    public void AddFlockingTarget(SteeredAgent agent)
    {
        if (!flockingGroup.Contains(agent)) flockingGroup.Add(agent);
    }

    public void AddFlockingTargets(IEnumerable<SteeredAgent> agents) => flockingGroup = [.. flockingGroup.Union(agents)];

    public void RemoveFlockingTarget(SteeredAgent agent) => flockingGroup.Remove(agent);

    public void RemoveFlockingTargets(IEnumerable<SteeredAgent> agents) => flockingGroup.RemoveAll(agents.Contains);

    public override void UpdateBehavior()
    {
        switch (Behavior)
        {
            case SteeringBehavior.None: velocity = default; break;
            case SteeringBehavior.Seek when SeekTarget.IsAlive(): Seek(SeekTarget.Position); break;
            case SteeringBehavior.Arrive when SeekTarget.IsAlive(): Arrive(SeekTarget.Position); break;
            case SteeringBehavior.Flee when FleeTarget.IsAlive(): Flee(SteeringUtils.Threat(FleeTarget.Position, Position)); break;
            case SteeringBehavior.Wander: Wander(); break;
            case SteeringBehavior.Flock: Flock(flockingGroup); break;
            case SteeringBehavior.FollowPath: FollowPath(Path); break;
        }
        Avoid();
        SteeringUtils.TruncateVector(ref steeringForce, MaxSteeringForce);
        velocity += steeringForce / Mass;
        steeringForce = default;
        base.UpdateBehavior();
    }

    public void Seek(Vector3 seekPosition) => steeringForce += ForceToward(seekPosition, MaxSpeed);

    public void Arrive(Vector3 arrivePosition)
    {
        float haste = MathF.Min(DistanceTo(arrivePosition) / MathF.Max(ArrivalThreshold, 1e-5f), 1);
        steeringForce += ForceToward(arrivePosition, MaxSpeed * haste);
    }

    public void Flee(Vector3 fleePosition)
    {
        if (DistanceTo(fleePosition) > FleeDistance) Wander();
        else steeringForce -= ForceToward(fleePosition, MaxSpeed);
    }

    public void Wander()
    {
        var (sin, cos) = MathF.SinCos(wanderAngle);
        wanderAngle += (Chance.Value - .5f) * WanderRange;
        steeringForce += velocity.Normalized() * WanderDistance + new Vector3(cos, 0, sin) * WanderRadius;
    }

    public void Flock(IReadOnlyList<SteeredAgent> flockingAgents)
    {
        var (speeds, places, count) = (velocity, Vector3.Zero, 0);
        for (int i = 0; i < flockingAgents.Count; i++)
        {
            var agent = flockingAgents[i];
            if (!agent.IsAlive() || agent == this || !IsInSight(agent)) continue;
            if (IsTooClose(agent)) Flee(agent.Position);
            speeds += agent.velocity;
            places += agent.Position;
            count++;
        }
        if (count == 0)
        {
            Wander();
            return;
        }
        Seek(places / count);
        steeringForce += speeds / count - velocity;
    }

    public void FollowPath(IReadOnlyList<Transform> path)
    {
        if (path.Count == 0) return;
        int last = path.Count - 1;
        pathIndex = Math.Min(pathIndex, last);
        var point = path[pathIndex].Position;
        if (DistanceTo(point) < PathThreshold)
        {
            if (pathIndex < last) pathIndex++;
            else if (LoopPath) pathIndex = 0;
        }
        if (pathIndex < last || LoopPath) Seek(point);
        else Arrive(point);
    }

    /// <summary>Steers around whatever lies ahead, the more the nearer it is.</summary>
    public void Avoid()
    {
        var heading = velocity.Normalized();
        for (int i = 0; i < obstacles.Count; i++)
        {
            if (!obstacles[i].IsAlive()) continue;
            var offset = OnGround(obstacles[i].Transform.Position) - Position;
            float ahead = Vector3.Dot(offset, heading);
            if (ahead <= 0 || ahead >= AvoidDistance) continue;
            if (Vector3.Distance(heading * ahead, offset) >= obstacles[i].radius + AvoidBuffer) continue;
            var force = heading * MaxSpeed;
            SteeringUtils.SetVectorAngle(ref force, heading.Angle() + offset.Sign(velocity) * MathF.PI / 2);
            steeringForce += force * (1 - ahead * ahead / (AvoidDistance * AvoidDistance));
        }
    }

    /// <summary>Near enough, and not behind it.</summary>
    public bool IsInSight(SteeredAgent agent) =>
        Vector3.Distance(Position, agent.Position) <= InSightDistance && Vector3.Dot(velocity.Normalized(), agent.Position - Position) >= 0;

    public bool IsTooClose(SteeredAgent agent) => Vector3.Distance(Position, agent.Position) < TooCloseDistance;

    float DistanceTo(Vector3 place) => Vector3.Distance(Position, OnGround(place));

    // The change of velocity that it takes to go there at a speed.
    Vector3 ForceToward(Vector3 place, float speed) => (OnGround(place) - Position).Normalized() * speed - velocity;
}
