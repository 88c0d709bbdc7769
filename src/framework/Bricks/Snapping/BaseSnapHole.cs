namespace Mobbi;

/// <summary>Point of an object that snaps onto a <see cref="BaseSnapPeg"/>. Must be a child of the object.</summary>
public class BaseSnapHole : Component
{
    /// <summary>Peg onto which the object with this hole is snapped, or null. Set by the peg.</summary>
    public BaseSnapPeg? AttachedPeg
    {
        get => field.AliveOrNull();
        internal set;
    }
}
