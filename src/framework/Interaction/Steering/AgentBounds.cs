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
}
