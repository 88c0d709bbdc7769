namespace Mobbi;

/// <summary>Object that can be snapped onto a <see cref="BaseSnapPeg"/>.</summary>
public interface ISnappable
{
    Transform transform { get; }

    BaseSnapHole? SnapHole { get; }
}
