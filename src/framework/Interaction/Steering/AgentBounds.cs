namespace Mobbi;

/// <summary>A part of the ground, around its own object, where agents move about.</summary>
public class AgentBounds : Component
{
    /// <summary>Units along x and along z.</summary>
    public float width = 5, depth = 5;

    public enum EdgeBehavior
    {
        /// <summary>Turns back at the edge.</summary>
        Bounce,

        /// <summary>Comes in again on the other side.</summary>
        Wrap,
    }

    public float XMin => Transform.Position.X - width * .5f;

    public float XMax => Transform.Position.X + width * .5f;

    public float ZMin => Transform.Position.Z - depth * .5f;

    public float ZMax => Transform.Position.Z + depth * .5f;

    /// <summary>However high the place is.</summary>
    public bool Contains(Vector3 position) => position.X >= XMin && position.X < XMax && position.Z >= ZMin && position.Z < ZMax;

    /// <summary>Keeps a moving thing inside.</summary>
    internal void Keep(ref Vector3 position, ref Vector3 velocity, EdgeBehavior behavior)
    {
        Keep(ref position.X, ref velocity.X, XMin, XMax, behavior);
        Keep(ref position.Z, ref velocity.Z, ZMin, ZMax, behavior);
    }

    static void Keep(ref float place, ref float speed, float low, float high, EdgeBehavior behavior)
    {
        if (place <= high && place >= low) return;
        bool isAbove = place > high;
        if (behavior == EdgeBehavior.Wrap) place = isAbove ? low : high;
        else (place, speed) = (isAbove ? high : low, -speed);
    }
}
