using Mobbi.Steering;

namespace Mobbi;

/// <summary>
/// Base class for steered agents, which move over flat ground and face their direction of movement. Call <see cref="UpdateBehavior"/> once
/// per frame.
/// </summary>
public class BaseAgent : Component
{
    const float MinSquaredSpeedToTurn = 1e-10f;

    /// <summary>Area that confines the agent, or null for no limit.</summary>
    public AgentBounds? Bounds;

    public AgentBounds.EdgeBehavior edgeBehavior = AgentBounds.EdgeBehavior.Bounce;

    public float Mass = 1;

    /// <summary>Maximum speed of the agent, in world units per second.</summary>
    public float MaxSpeed = 2;

    /// <summary>
    /// How quickly the agent turns to face its direction of movement. In each frame, it turns by this value times the frame time in
    /// seconds, as a fraction of the remaining angle.
    /// </summary>
    public float TurnSpeed = 5;

    /// <summary>Y coordinate of the ground that the agent moves on, in world space.</summary>
    public float GroundY;

    private protected Vector3 velocity;
    Vector3 position;

    public bool IgnoreBounds { get; set; }

    public Vector3 Velocity => velocity;

    /// <summary>
    /// Position of the agent on the ground, in world space. Set this to move the agent, because changes to its transform are overwritten.
    /// </summary>
    public Vector3 Position
    {
        get => position;
        set => position = ProjectToGround(value);
    }

    public void ResetVelocityAndPosition(Vector3 velocity, Vector3 position)
    {
        this.velocity = velocity;
        Position = position;
    }

    public virtual void UpdateBehavior()
    {
        SteeringUtils.TruncateVector(ref velocity, MaxSpeed);
        position += velocity * Time.Delta;
        if (!IgnoreBounds) Bounds?.Constrain(ref position, ref velocity, edgeBehavior);
        Transform.Position = position;
        if (velocity.LengthSquared() >= MinSquaredSpeedToTurn)
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Angle.LookRotation(velocity), Time.Delta * TurnSpeed);
    }

    protected override void OnStarted() => Position = Transform.Position;

    private protected Vector3 ProjectToGround(Vector3 point) => point with { Y = GroundY };
}
