namespace Mobbi;

/// <summary>What can be put on a <see cref="BaseSnapPeg"/>.</summary>
public interface ISnappable
{
    Transform transform { get; }

    BaseSnapHole? SnapHole { get; }
}
