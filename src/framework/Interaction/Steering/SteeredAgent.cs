using Mobbi.Steering;

namespace Mobbi;

/// <summary>Agent with a steering behaviour: seek, arrive, flee, wander, flock or follow a path. Always avoids obstacles as well.</summary>
public class SteeredAgent : BaseAgent
{
    const float MinArrivalThreshold = 1e-5f;

    /// <summary>
    /// Maximum steering force of the agent. The maximum change in velocity per frame is this force divided by the agent's mass.
    /// </summary>
    public float MaxSteeringForce = 5;

    public SteeringBehavior Behavior = SteeringBehavior.Wander;

    /// <summary>Distance at which the agent starts to avoid an obstacle ahead, in world units.</summary>
    public float AvoidDistance = 2;

    /// <summary>Clearance that the agent keeps from the edges of obstacles, in world units.</summary>
    public float AvoidBuffer = 4;

    public List<AgentObstacle> obstacles = [];

    /// <summary>Distance from the target at which an arriving agent starts to slow down, in world units.</summary>
    public float ArrivalThreshold = 2;

    /// <summary>Target of the agent for <see cref="SteeringBehavior.Seek"/> and <see cref="SteeringBehavior.Arrive"/>.</summary>
    public Transform? SeekTarget;

    /// <summary>Maximum distance at which the agent flees from a threat, in world units. Beyond it, the agent wanders.</summary>
    public float FleeDistance = 6;

    public Transform? FleeTarget;

    /// <summary>
    /// Distance from the agent to the centre of the wander circle ahead, in world units. A wandering agent steers towards a random point on
    /// this circle.
    /// </summary>
    public float WanderDistance = 5;

    public float WanderRadius = .5f;

    /// <summary>
    /// Range of the wander angle's random change per frame, in radians. The angle changes by up to half this value in either direction.
    /// </summary>
    public float WanderRange = 5;

    /// <summary>Maximum distance at which the agent sees other members of its flock, in world units.</summary>
    public float InSightDistance = 6;

    /// <summary>Separation distance, in world units. The agent moves away from flock members that are closer than this.</summary>
    public float TooCloseDistance = 2;

    public List<SteeredAgent> flockingGroup = [];

    public List<Transform> Path = [];

    /// <summary>Distance at which a waypoint of the agent's path counts as reached, in world units.</summary>
    public float PathThreshold = 1;

    public bool LoopPath = true;

    float wanderAngle;
    Vector3 steeringForce;
    int pathIndex;

    public enum SteeringBehavior
    {
        /// <summary>The agent stands still.</summary>
        None,

        /// <summary>The agent moves towards the target at full speed, and overshoots it.</summary>
        Seek,

        /// <summary>The agent moves towards the target, slows down and stops there.</summary>
        Arrive,
        Flee,
        Wander,

        /// <summary>The agent stays close to its flock, and matches the flock's velocity.</summary>
        Flock,
        FollowPath,
    }

    public void AddObstacle(AgentObstacle obstacle)
    {
        if (!obstacles.Contains(obstacle)) obstacles.Add(obstacle);
    }

    public void AddObstacles(IEnumerable<AgentObstacle> newObstacles) => obstacles = [.. obstacles.Union(newObstacles)];

    public void RemoveObstacle(AgentObstacle obstacle) => obstacles.Remove(obstacle);

    public void RemoveObstacles(IEnumerable<AgentObstacle> oldObstacles) => obstacles.RemoveAll(oldObstacles.Contains);

    public void AddFlockingTarget(SteeredAgent agent)
    {
        if (!flockingGroup.Contains(agent)) flockingGroup.Add(agent);
    }

    public void AddFlockingTargets(IEnumerable<SteeredAgent> agents) => flockingGroup = [.. flockingGroup.Union(agents)];

    public void RemoveFlockingTarget(SteeredAgent agent) => flockingGroup.Remove(agent);

    public void RemoveFlockingTargets(IEnumerable<SteeredAgent> agents) => flockingGroup.RemoveAll(agents.Contains);

    public override void UpdateBehavior()
    {
        ApplyBehavior();
        Avoid();
        SteeringUtils.TruncateVector(ref steeringForce, MaxSteeringForce);
        velocity += steeringForce / Mass;
        steeringForce = default;
        base.UpdateBehavior();
    }

    void ApplyBehavior()
    {
        switch (Behavior)
        {
            case SteeringBehavior.None:
                velocity = default;
                break;

            case SteeringBehavior.Seek when SeekTarget.IsAlive():
                Seek(SeekTarget.Position);
                break;

            case SteeringBehavior.Arrive when SeekTarget.IsAlive():
                Arrive(SeekTarget.Position);
                break;

            case SteeringBehavior.Flee when FleeTarget.IsAlive():
                Flee(SteeringUtils.GetThreatPosition(FleeTarget.Position, Position));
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
        }
    }

    public void Seek(Vector3 seekPosition) => steeringForce += GetForceTowards(seekPosition, MaxSpeed);

    public void Arrive(Vector3 arrivePosition)
    {
        float speedFactor = MathF.Min(DistanceTo(arrivePosition) / MathF.Max(ArrivalThreshold, MinArrivalThreshold), 1);
        steeringForce += GetForceTowards(arrivePosition, MaxSpeed * speedFactor);
    }

    public void Flee(Vector3 fleePosition)
    {
        if (DistanceTo(fleePosition) > FleeDistance) Wander();
        else steeringForce -= GetForceTowards(fleePosition, MaxSpeed);
    }

    public void Wander()
    {
        var (sin, cos) = MathF.SinCos(wanderAngle);
        wanderAngle += (GameRandom.NextValue - .5f) * WanderRange;
        steeringForce += velocity.Normalized() * WanderDistance + new Vector3(cos, 0, sin) * WanderRadius;
    }

    public void Flock(IReadOnlyList<SteeredAgent> flockingAgents)
    {
        Vector3 velocitySum = velocity;
        Vector3 positionSum = default;
        int count = 0;
        for (int i = 0; i < flockingAgents.Count; i++)
        {
            var agent = flockingAgents[i];
            if (!IsNeighbour(agent)) continue;
            if (IsTooClose(agent)) Flee(agent.Position);
            velocitySum += agent.velocity;
            positionSum += agent.Position;
            count++;
        }
        if (count == 0)
        {
            Wander();
            return;
        }
        Seek(positionSum / count);
        steeringForce += velocitySum / count - velocity;
    }

    bool IsNeighbour(SteeredAgent agent) => agent.IsAlive() && agent != this && IsInSight(agent);

    /// <summary>Whether another agent is within <see cref="InSightDistance"/> and not behind this one.</summary>
    public bool IsInSight(SteeredAgent agent)
    {
        bool isNear = Vector3.Distance(Position, agent.Position) <= InSightDistance;
        return isNear && Vector3.Dot(velocity.Normalized(), agent.Position - Position) >= 0;
    }

    public bool IsTooClose(SteeredAgent agent) => Vector3.Distance(Position, agent.Position) < TooCloseDistance;

    public void FollowPath(IReadOnlyList<Transform> path)
    {
        if (path.Count == 0) return;
        int last = path.Count - 1;
        pathIndex = Math.Min(pathIndex, last);
        var point = path[pathIndex].Position;
        bool isPointReached = DistanceTo(point) < PathThreshold;
        if (isPointReached) pathIndex = GetNextPathIndex(last);
        bool isApproachingEnd = pathIndex == last && !LoopPath;
        if (isApproachingEnd) Arrive(point);
        else Seek(point);
    }

    int GetNextPathIndex(int last)
    {
        if (pathIndex < last) return pathIndex + 1;
        return LoopPath ? 0 : last;
    }

    /// <summary>Steers the agent around obstacles ahead. The closer the obstacle, the stronger the steering force.</summary>
    public void Avoid()
    {
        var heading = velocity.Normalized();
        foreach (var obstacle in obstacles)
        {
            if (!obstacle.IsAlive()) continue;
            var offset = ProjectToGround(obstacle.Transform.Position) - Position;
            float distanceAhead = Vector3.Dot(offset, heading);
            bool isAhead = distanceAhead > 0 && distanceAhead < AvoidDistance;
            bool isInTheWay = Vector3.Distance(heading * distanceAhead, offset) < obstacle.radius + AvoidBuffer;
            if (isAhead && isInTheWay) SteerAround(offset, heading, distanceAhead);
        }
    }

    void SteerAround(Vector3 obstacleOffset, Vector3 heading, float distanceAhead)
    {
        float sidewaysTurn = obstacleOffset.Sign(velocity) * MathF.PI / 2;
        var sidewaysForce = heading * MaxSpeed;
        SteeringUtils.SetVectorAngle(ref sidewaysForce, heading.Angle() + sidewaysTurn);
        steeringForce += sidewaysForce * (1 - distanceAhead * distanceAhead / (AvoidDistance * AvoidDistance));
    }

    float DistanceTo(Vector3 point) => Vector3.Distance(Position, ProjectToGround(point));

    // Returns the steering force that moves the agent towards a point: the difference between the desired and the current velocity.
    Vector3 GetForceTowards(Vector3 point, float speed) => (ProjectToGround(point) - Position).Normalized() * speed - velocity;
}
