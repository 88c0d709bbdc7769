namespace Mobbi;

/// <summary>Marker for the target position of a brick in a model.</summary>
public class PositionMarker : Component
{
    /// <summary>Brick that was originally at the marker's position. All interchangeable bricks also fit here.</summary>
    public FreeBuildKiroBrick AcceptableBrick { get; set; } = null!;

    /// <summary>Brick that has been placed at this target position, or null.</summary>
    public FreeBuildKiroBrick? LockedBrick { get; set; }

    public bool IsLocked => LockedBrick is not null;

    public void Free() => LockedBrick = null;

    /// <summary>Whether a brick fits at the marker's position and is not locked at another one.</summary>
    internal bool Fits(FreeBuildKiroBrick brick) => !brick.IsLocked && AcceptableBrick.SimilarBlocks.Contains(brick);

    /// <summary>Whether this target position is free and the brick fits there.</summary>
    internal bool IsOpenFor(FreeBuildKiroBrick brick) => !IsLocked && Fits(brick);

    internal float DistanceTo(Vector3 position) => Vector2.Distance(Transform.Position.AsVector2(), position.AsVector2());
}
