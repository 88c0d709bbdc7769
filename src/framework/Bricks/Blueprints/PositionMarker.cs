namespace Mobbi;

/// <summary>Marks the target position of a brick in a model.</summary>
public class PositionMarker : Component
{
    /// <summary>The model's original brick at this position. All bricks that are interchangeable with it also fit here.</summary>
    public FreeBuildKiroBrick AcceptableBrick { get; set; } = null!;

    /// <summary>The brick that is locked at this target position, or null.</summary>
    public FreeBuildKiroBrick? LockedBrick { get; set; }

    public bool IsLocked => LockedBrick is not null;

    public void Free() => LockedBrick = null;

    /// <summary>Whether a brick fits at this target position and is not already locked at another one.</summary>
    internal bool Fits(FreeBuildKiroBrick brick) => !brick.IsLocked && AcceptableBrick.SimilarBlocks.Contains(brick);

    /// <summary>Whether this target position is free and the brick fits there.</summary>
    internal bool IsOpenFor(FreeBuildKiroBrick brick) => !IsLocked && Fits(brick);

    internal float DistanceTo(Vector3 position) => Vector2.Distance(Transform.Position.AsVector2(), position.AsVector2());
}
