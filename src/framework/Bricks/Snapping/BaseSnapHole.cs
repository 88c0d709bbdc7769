namespace Mobbi;

/// <summary>Snap hole: the point of an object that snaps to a <see cref="BaseSnapPeg"/>. Must be a child of the object.</summary>
public class BaseSnapHole : Component
{
    /// <summary>Peg to which the object with this snap hole is attached, or null. Set by the peg.</summary>
    public BaseSnapPeg? AttachedPeg
    {
        get => field.AliveOrNull();
        internal set;
    }
}
