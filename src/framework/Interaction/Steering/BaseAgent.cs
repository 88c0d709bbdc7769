using Mobbi.Steering;

namespace Mobbi;

/// <summary>
/// Moves over flat ground and faces the way it goes. It has a place of its own and takes its object there, one step for each call of
/// <see cref="UpdateBehavior"/>: whoever owns it calls that once a frame.
/// </summary>
public class BaseAgent : Component
{
    /// <summary>Where it may go; everywhere if there are none.</summary>
    public AgentBounds? Bounds;

    public AgentBounds.EdgeBehavior edgeBehavior = AgentBounds.EdgeBehavior.Bounce;

    public float Mass = 1;

    /// <summary>Units a second.</summary>
    public float MaxSpeed = 2;

    /// <summary>How quickly it faces a new way.</summary>
    public float TurnSpeed = 5;

    /// <summary>How high the ground is.</summary>
    public float GroundY;

    private protected Vector3 velocity;
    Vector3 position;

    public bool IgnoreBounds { get; set; }

    public Vector3 Velocity => velocity;

    /// <summary>Its place on the ground, whatever height it is given. Moving the object in any other way has no effect.</summary>
    public Vector3 Position
    {
        get => position;
        set => position = OnGround(value);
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
        if (!IgnoreBounds) Bounds?.Keep(ref position, ref velocity, edgeBehavior);
        Transform.Position = position;
        if (velocity.LengthSquared() >= 1e-10f)
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Angle.LookRotation(velocity), Time.Delta * TurnSpeed);
    }

    protected override void OnStarted() => Position = Transform.Position;

    private protected Vector3 OnGround(Vector3 place) => place with { Y = GroundY };
}
