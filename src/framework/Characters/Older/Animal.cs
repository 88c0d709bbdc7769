namespace Mobbi;

/// <summary>An animal or a person of the older kind.</summary>
public class Animal : Component, ISnappable
{
    public BaseSnapHole? snapHole;

    /// <summary>The peg that it sits on.</summary>
    public BaseSnapPeg? SnapPeg;

    Transform ISnappable.transform => Transform;

    public BaseSnapHole? SnapHole => snapHole;

    /// <summary>Who rides it.</summary>
    public Human? MountedHuman { get; set; }
}
