namespace Mobbi;

/// <summary>
/// Rectangular area on the ground that confines steered agents (<see cref="BaseAgent"/>). Centred on the object's position.
/// </summary>
public class AgentBounds : Component
{
    /// <summary>Size of the area for agents along the x axis, in world units.</summary>
    public float width = 5;

    /// <summary>Size of the area for agents along the z axis, in world units.</summary>
    public float depth = 5;

    public enum EdgeBehavior
    {
        /// <summary>Agents bounce off the edge of the area.</summary>
        Bounce,

        /// <summary>Agents that leave the area reappear at the opposite edge.</summary>
        Wrap,
    }

    public float XMin => Transform.Position.X - width * .5f;

    public float XMax => Transform.Position.X + width * .5f;

    public float ZMin => Transform.Position.Z - depth * .5f;

    public float ZMax => Transform.Position.Z + depth * .5f;

    /// <summary>Whether a position is inside the area for agents. The y coordinate is ignored.</summary>
    public bool Contains(Vector3 position) => position.X >= XMin && position.X < XMax && position.Z >= ZMin && position.Z < ZMax;

    /// <summary>
    /// Keeps an agent inside the area: at an edge, the agent bounces off or wraps around. An agent that is outside and bounces cannot move
    /// farther away.
    /// </summary>
    /// <param name="restitution">Fraction of its speed that the agent keeps when it bounces.</param>
    internal void Constrain(ref Vector3 position, ref Vector3 velocity, EdgeBehavior behavior, float restitution = 1)
    {
        ConstrainCoordinate(ref position.X, ref velocity.X, XMin, XMax, behavior, restitution);
        ConstrainCoordinate(ref position.Z, ref velocity.Z, ZMin, ZMax, behavior, restitution);
    }

    static void ConstrainCoordinate(ref float position, ref float velocity, float min, float max, EdgeBehavior behavior,
        float restitution)
    {
        if (position <= max && position >= min) return;
        bool isAboveMax = position > max;
        if (behavior == EdgeBehavior.Wrap)
        {
            position = isAboveMax ? min : max;
            return;
        }
        bool isMovingOut = velocity > 0 == isAboveMax;
        if (!isMovingOut) return;
        float previous = position - velocity * Time.Delta;
        position = isAboveMax ? MathF.Max(max, previous) : MathF.Min(min, previous);
        velocity *= -restitution;
    }
}
