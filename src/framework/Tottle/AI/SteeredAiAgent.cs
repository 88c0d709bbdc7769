using Mobbi.Steering;

namespace Mobbi.Tottle.AI;

/// <summary>AI agent that moves a figure with steering forces. Stays within <see cref="Bounds"/>, and avoids circular obstacles.</summary>
public class SteeredAiAgent : AiAgent
{
    const float MinSquaredSpeedToTurn = 1e-10f;

    // Minimum value of the arrival threshold, which prevents a division by zero.
    const float MinArrivalThreshold = 1e-5f;

    /// <summary>Area that confines the agent, or null for no limit.</summary>
    public AgentBounds? Bounds;

    public AgentBounds.EdgeBehavior EdgeBehavior = AgentBounds.EdgeBehavior.Bounce;

    public float Mass = 5;

    /// <summary>
    /// How quickly the agent turns to face its direction of movement. In each frame, it turns by this value times the frame time in
    /// seconds, as a fraction of the remaining angle.
    /// </summary>
    public float TurnSpeed = 5;

    public List<AgentObstacle> obstacles = [];

    /// <summary>
    /// Maximum steering force of the agent. The maximum change in velocity per frame is this force divided by the agent's mass.
    /// </summary>
    public float MaxSteeringForce = 5;

    /// <summary>Distance at which the agent starts to avoid an obstacle ahead, in world units.</summary>
    public float AvoidDistance = 4;

    /// <summary>Clearance that the agent keeps from the edges of obstacles, in world units.</summary>
    public float AvoidBuffer = 1.5f;

    /// <summary>Distance from the target at which an arriving agent starts to slow down, in world units.</summary>
    public float ArrivalThreshold = 2;

    /// <summary>
    /// Distance from the agent to the centre of the wander circle ahead, in world units. A wandering agent steers towards a random point on
    /// this circle.
    /// </summary>
    public float WanderDistance = 5;

    /// <summary>Radius of the wander circle ahead of the agent, in world units. See <see cref="WanderDistance"/>.</summary>
    public float WanderRadius = .5f;

    /// <summary>
    /// Range of the wander angle's random change per frame, in radians. The angle changes by up to half this value in either direction.
    /// </summary>
    public float WanderRange = 5;

    Vector3 steeringForce;
    float wanderAngle;

    public bool IgnoreBounds { get; set; }

    protected override void OnStarted() => Position = Transform.Position;

    public void AddObstacle(AgentObstacle obstacle)
    {
        if (!obstacles.Contains(obstacle)) obstacles.Add(obstacle);
    }

    public void RemoveObstacle(AgentObstacle obstacle) => obstacles.Remove(obstacle);

    public void AddObstacles(IEnumerable<AgentObstacle> obstacles)
    {
        foreach (var obstacle in obstacles) AddObstacle(obstacle);
    }

    public void RemoveObstacles(IEnumerable<AgentObstacle> obstacles)
    {
        foreach (var obstacle in obstacles) RemoveObstacle(obstacle);
    }

    public override void UpdateBehavior()
    {
        base.UpdateBehavior();
        Avoid();
        ApplySteeringForce();
        Move();
        if (velocity.LengthSquared() >= MinSquaredSpeedToTurn) TurnAhead();
    }

    void Avoid()
    {
        if (GetNearestObstacle() is not { } obstacle) return;
        Vector3 heading = velocity.Normalized();
        Vector3 offset = GetOffset(obstacle);
        float distanceAhead = Vector3.Dot(heading, offset);
        bool isAhead = distanceAhead > 0 && distanceAhead < AvoidDistance;
        bool isInTheWay = Vector3.Distance(heading * distanceAhead, offset) < obstacle.radius + AvoidBuffer;
        if (isAhead && isInTheWay) SteerAround(offset, heading, distanceAhead);
    }

    AgentObstacle? GetNearestObstacle() => DistanceUtils.GetNearest(obstacles, this,
        static (obstacle, agent) => obstacle.IsAlive() ? agent.GetOffset(obstacle).LengthSquared() : null);

    Vector3 GetOffset(AgentObstacle obstacle) => (obstacle.Transform.Position - position).With(y: 0);

    // Adds a sideways steering force, which increases as the agent gets closer to the obstacle.
    void SteerAround(Vector3 obstacleOffset, Vector3 heading, float distanceAhead)
    {
        float sidewaysTurn = obstacleOffset.Sign(velocity) * MathF.PI / 2;
        var sidewaysForce = heading * MaxSpeed;
        SteeringUtils.SetVectorAngle(ref sidewaysForce, sidewaysForce.Angle() + sidewaysTurn);
        steeringForce += sidewaysForce * (1 - distanceAhead * distanceAhead / (AvoidDistance * AvoidDistance));
    }

    void ApplySteeringForce()
    {
        SteeringUtils.TruncateVector(ref steeringForce, MaxSteeringForce);
        velocity += steeringForce / Mass;
        SteeringUtils.TruncateVector(ref velocity, MaxSpeed);
        steeringForce = default;
    }

    void Move()
    {
        // A fleeing or wandering agent runs along the edge. With a full bounce, it would zigzag through a narrow area.
        float restitution = Behavior is SteeringBehavior.Flee or SteeringBehavior.Wander ? .2f : 1;
        position += velocity * Time.Delta;
        if (!IgnoreBounds) Bounds.AliveOrNull()?.Constrain(ref position, ref velocity, EdgeBehavior, restitution);
        Transform.Position = position;
    }

    void TurnAhead() =>
        Transform.Rotation = Blend.Lerp(Transform.Rotation, Angle.LookRotation(velocity), Time.Delta * TurnSpeed);

    public override void Seek(Vector3 seekPosition) => steeringForce += GetForceTowards(seekPosition, MaxSpeed);

    public override void Arrive(Vector3 arrivePosition)
    {
        float speedFactor = MathF.Min(DistanceTo(arrivePosition) / MathF.Max(ArrivalThreshold, MinArrivalThreshold), 1);
        steeringForce += GetForceTowards(arrivePosition, MaxSpeed * speedFactor);
    }

    public override void Wander()
    {
        var (sin, cos) = MathF.SinCos(wanderAngle);
        steeringForce += velocity.Normalized() * WanderDistance + new Vector3(cos, 0, sin) * WanderRadius;
        wanderAngle += (GameRandom.NextValue - .5f) * WanderRange;
    }

    protected override void MoveAwayFrom(Vector3 threatPosition) => steeringForce -= GetForceTowards(threatPosition, MaxSpeed);

    protected override void AlignWith(Vector3 flockVelocity) => steeringForce += flockVelocity - velocity;

    // Returns the steering force that moves the agent towards a point: the difference between the desired and the current velocity.
    Vector3 GetForceTowards(Vector3 point, float speed) => (point - position).With(y: 0).Normalized() * speed - velocity;
}
