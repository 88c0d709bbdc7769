namespace Mobbi;

/// <summary>The point of an object that snaps to a peg. Must be a child of the object.</summary>
public class BaseSnapHole : Component
{
    /// <summary>The peg that the object is attached to, or null. Set by the peg.</summary>
    public BaseSnapPeg? AttachedPeg
    {
        get => field.AliveOrNull();
        internal set;
    }
}
