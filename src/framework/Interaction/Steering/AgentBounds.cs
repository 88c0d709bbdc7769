namespace Mobbi;

/// <summary>
/// Rectangular area on the ground that steered agents (<see cref="BaseAgent"/>) must not leave. The area is centred on its object.
/// </summary>
public class AgentBounds : Component
{
    /// <summary>Size of the agents' area along the x axis, in world units.</summary>
    public float width = 5;

    /// <summary>Size of the agents' area along the z axis, in world units.</summary>
    public float depth = 5;

    public enum EdgeBehavior
    {
        /// <summary>An agent that reaches the edge of the area bounces off.</summary>
        Bounce,

        /// <summary>An agent that leaves the area reappears at the opposite edge.</summary>
        Wrap,
    }

    public float XMin => Transform.Position.X - width * .5f;

    public float XMax => Transform.Position.X + width * .5f;

    public float ZMin => Transform.Position.Z - depth * .5f;

    public float ZMax => Transform.Position.Z + depth * .5f;

    /// <summary>Whether a position is inside the agents' area. The y coordinate is ignored.</summary>
    public bool Contains(Vector3 position) => position.X >= XMin && position.X < XMax && position.Z >= ZMin && position.Z < ZMax;

    /// <summary>Applies the edge behaviour to an agent that has left the area.</summary>
    internal void Constrain(ref Vector3 position, ref Vector3 velocity, EdgeBehavior behavior)
    {
        ConstrainCoordinate(ref position.X, ref velocity.X, XMin, XMax, behavior);
        ConstrainCoordinate(ref position.Z, ref velocity.Z, ZMin, ZMax, behavior);
    }

    static void ConstrainCoordinate(ref float position, ref float velocity, float min, float max, EdgeBehavior behavior)
    {
        if (position <= max && position >= min) return;
        bool isAboveMax = position > max;
        if (behavior == EdgeBehavior.Wrap)
        {
            position = isAboveMax ? min : max;
            return;
        }
        position = isAboveMax ? max : min;
        velocity = -velocity;
    }
}
