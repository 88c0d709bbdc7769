using Mobbi.Steering;

namespace Mobbi.Tottle.AI;

/// <summary>Moves a figure by steering forces, within a part of the ground and around a few round obstacles.</summary>
public class SteeredAiAgent : AiAgent
{
    /// <summary>Where it may go; without one it goes anywhere.</summary>
    public AgentBounds? Bounds;

    public AgentBounds.EdgeBehavior EdgeBehavior = AgentBounds.EdgeBehavior.Bounce;

    public float Mass = 5;

    /// <summary>How quickly it faces a new way.</summary>
    public float TurnSpeed = 5;

    public List<AgentObstacle> obstacles = [];

    /// <summary>The longest force that it steers with in a step.</summary>
    public float MaxSteeringForce = 5;

    /// <summary>How far ahead it sees obstacles.</summary>
    public float AvoidDistance = 4;

    /// <summary>How far around them it goes.</summary>
    public float AvoidBuffer = 1.5f;

    /// <summary>From here on it slows down to arrive.</summary>
    public float ArrivalThreshold = 2;

    /// <summary>It strolls toward a point on a small circle, this far ahead.</summary>
    public float WanderDistance = 5;

    public float WanderRadius = .5f;

    /// <summary>Radians within which that point wanders on in a step.</summary>
    public float WanderRange = 5;

    Vector3 steeringForce;
    float wanderAngle;

    public bool IgnoreBounds { get; set; }

    public void AddObstacle(AgentObstacle o)
    {
        if (!obstacles.Contains(o)) obstacles.Add(o);
    }

    public void RemoveObstacle(AgentObstacle o) => obstacles.Remove(o);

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
        SteeringUtils.TruncateVector(ref steeringForce, MaxSteeringForce);
        velocity += steeringForce / Mass;
        steeringForce = default;
        SteeringUtils.TruncateVector(ref velocity, MaxSpeed);
        position += velocity * Time.Delta;
        if (!IgnoreBounds) Bounds.OrNull()?.ConstrainAxis(ref position, ref velocity, EdgeBehavior);
        Transform.Position = position;
        if (velocity.LengthSquared() >= 1e-10f)
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Angle.LookRotation(velocity), Time.Delta * TurnSpeed);
    }

    public override void Seek(Vector3 seekPosition) => steeringForce += ForceToward(seekPosition, MaxSpeed);

    public override void Arrive(Vector3 arrivePosition)
    {
        float progress = MathF.Min(DistanceTo(arrivePosition) / MathF.Max(ArrivalThreshold, 1e-5f), 1);
        steeringForce += ForceToward(arrivePosition, MaxSpeed * progress);
    }

    public override void Flee(Vector3 fleePosition)
    {
        if (DistanceTo(fleePosition) > FleeDistance) Wander();
        else steeringForce -= ForceToward(fleePosition, MaxSpeed);
    }

    public override void Wander()
    {
        var (sin, cos) = MathF.SinCos(wanderAngle);
        steeringForce += velocity.Normalized() * WanderDistance + new Vector3(cos, 0, sin) * WanderRadius;
        wanderAngle += (Chance.Value - .5f) * WanderRange;
    }

    public override void Flock(IReadOnlyList<AiAgent> flockingAgents)
    {
        Vector3 speeds = velocity;
        Vector3 places = default;
        int count = 0;
        for (int i = 0; i < flockingAgents.Count; i++)
        {
            if (flockingAgents[i].OrNull() is not SteeredAiAgent member || member == this || !IsInSight(member)) continue;
            if (IsTooClose(member)) Flee(member.Position);
            speeds += member.velocity;
            places += member.position;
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

    protected override void OnStarted() => Position = Transform.Position;

    /// <summary>Steers around the nearest obstacle if that lies ahead, the more the nearer it is.</summary>
    void Avoid()
    {
        if (GetNearestObstacle() is not { } obstacle) return;
        Vector3 heading = velocity.Normalized();
        Vector3 offset = OffsetTo(obstacle);
        float ahead = Vector3.Dot(heading, offset);
        if (ahead <= 0 || ahead >= AvoidDistance || Vector3.Distance(heading * ahead, offset) >= obstacle.radius + AvoidBuffer) return;
        var force = heading * MaxSpeed;
        SteeringUtils.SetVectorAngle(ref force, force.Angle() + offset.Sign(velocity) * MathF.PI / 2);
        steeringForce += force * (1 - ahead * ahead / (AvoidDistance * AvoidDistance));
    }

    AgentObstacle? GetNearestObstacle() => DistanceUtils.GetNearest(obstacles, this,
        static (obstacle, agent) => obstacle.IsAlive() ? agent.OffsetTo(obstacle).LengthSquared() : float.PositiveInfinity);

    Vector3 OffsetTo(AgentObstacle obstacle) => (obstacle.Transform.Position - position).With(y: 0);

    float DistanceTo(Vector3 point) => (point - position).With(y: 0).Length();

    // The change of velocity that it takes to head there at that speed.
    Vector3 ForceToward(Vector3 point, float speed) => (point - position).With(y: 0).Normalized() * speed - velocity;
}
