using Mobbi.Steering;

namespace Mobbi;

/// <summary>
/// Moves over flat ground and faces the way it goes. It has a place of its own and takes its object there, one step for each call of
/// <see cref="UpdateBehavior"/>: whoever owns it calls that once a frame.
/// </summary>
public class BaseAgent : Component
{
    /// <summary>Where it may go; not needed if it ignores that.</summary>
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

    public void ResetVelocityAndPosition(Vector3 velocity, Vector3 position) => (this.velocity, Position) = (velocity, position);

    public virtual void UpdateBehavior()
    {
        SteeringUtils.TruncateVector(ref velocity, MaxSpeed);
        position += velocity * Time.Delta;
        if (!IgnoreBounds) StayInside(Bounds!);
        Transform.Position = position;
        if (velocity.LengthSquared() >= 1e-10f)
            Transform.Rotation = Blend.Between(Transform.Rotation, Angle.LookAlong(velocity), Time.Delta * TurnSpeed);
    }

    protected override void OnStarted() => Position = Transform.Position;

    private protected Vector3 OnGround(Vector3 place) => place with { Y = GroundY };

    void StayInside(AgentBounds bounds)
    {
        Stay(ref position.X, ref velocity.X, bounds.XMin, bounds.XMax);
        Stay(ref position.Z, ref velocity.Z, bounds.ZMin, bounds.ZMax);
    }

    void Stay(ref float place, ref float speed, float low, float high)
    {
        if (place <= high && place >= low) return;
        bool isAbove = place > high;
        if (edgeBehavior == AgentBounds.EdgeBehavior.Wrap) place = isAbove ? low : high;
        else (place, speed) = (isAbove ? high : low, -speed);
    }
}
