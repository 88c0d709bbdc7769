namespace Mobbi.Treehouse;

/// <summary>A spot in the tree where somebody can stand.</summary>
public sealed class CheckPoint : AttachPoint
{
    /// <summary>The ends of the floor around it.</summary>
    public Transform leftBoundry = null!, rightBoundry = null!;

    /// <summary>Of its block, from the lowest. One more than there are is the lowest of the next block.</summary>
    public int floorIndex = -1;

    /// <summary>Where one goes from here, at the top of a ladder.</summary>
    public CheckPoint? nextPoint;

    public CheckPoint? NextPoint => nextPoint;

    public Transform LeftBoundry => leftBoundry;

    public Transform RightBoundry => rightBoundry;

    public int FloorIndex => floorIndex;
}
