namespace Mobbi;

/// <summary>Marker for the target position of a brick in a model.</summary>
public class PositionMarker : Component
{
    /// <summary>Brick that was originally at the marker's position. All interchangeable bricks also fit here.</summary>
    public FreeBuildKiroBrick AcceptableBrick { get; set; } = null!;

    public FreeBuildKiroBrick? LockedBrick { get; set; }

    public bool IsLocked { get; set; }

    /// <summary>Locks a brick at the marker's position.</summary>
    internal void Take(FreeBuildKiroBrick brick)
    {
        LockedBrick = brick;
        IsLocked = true;
    }

    public void Free()
    {
        LockedBrick = null;
        IsLocked = false;
    }

    /// <summary>Whether a brick fits at the marker's position and is not locked at another one.</summary>
    internal bool Fits(FreeBuildKiroBrick brick) => !brick.IsLocked && AcceptableBrick.SimilarBlocks.Contains(brick);

    internal float DistanceTo(KiroBrick brick) => Vector2.Distance(Transform.Position.AsVector2(), brick.Transform.Position.AsVector2());
}
