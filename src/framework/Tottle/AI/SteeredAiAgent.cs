using Mobbi.Steering;

namespace Mobbi.Tottle.AI;

/// <summary>AI agent that moves a figure with steering forces, within <see cref="Bounds"/> and around circular obstacles.</summary>
public class SteeredAiAgent : AiAgent
{
    const float MinSquaredSpeedToTurn = 1e-10f;

    // Minimum value of the arrival threshold, which prevents a division by zero.
    const float MinArrivalThreshold = 1e-5f;

    /// <summary>Area that the agent must not leave, or null.</summary>
    public AgentBounds? Bounds;

    public AgentBounds.EdgeBehavior EdgeBehavior = AgentBounds.EdgeBehavior.Bounce;

    public float Mass = 5;

    /// <summary>Rotation speed of the agent: the fraction of the remaining angle by which it turns per second.</summary>
    public float TurnSpeed = 5;

    public List<AgentObstacle> obstacles = [];

    /// <summary>
    /// Maximum steering force that is applied to the agent per frame. Divided by its mass, this is the maximum change in velocity, in units
    /// per second.
    /// </summary>
    public float MaxSteeringForce = 5;

    /// <summary>Distance at which the agent begins to avoid an obstacle, in units.</summary>
    public float AvoidDistance = 4;

    /// <summary>Minimum distance between the agent and the edge of an obstacle, in units.</summary>
    public float AvoidBuffer = 1.5f;

    /// <summary>Distance from the target below which <see cref="Arrive"/> decelerates, in units.</summary>
    public float ArrivalThreshold = 2;

    /// <summary>Distance between the agent and the centre of the circle on which its <see cref="Wander"/> target lies, in units.</summary>
    public float WanderDistance = 5;

    /// <summary>Radius of the circle on which the <see cref="Wander"/> target lies, in units.</summary>
    public float WanderRadius = .5f;

    /// <summary>
    /// Range of the random angle by which the <c>Wander</c> target moves on its circle in a frame, in radians. The angle is at most half
    /// the range in either direction.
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
        position += velocity * Time.Delta;
        if (!IgnoreBounds) Bounds.AliveOrNull()?.Constrain(ref position, ref velocity, EdgeBehavior);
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
