namespace Mobbi;

/// <summary>Object that can be attached to a <see cref="BaseSnapPeg"/>.</summary>
public interface ISnappable
{
    Transform transform { get; }

    BaseSnapHole? SnapHole { get; }
}
