namespace Mobbi;

/// <summary>A spot of a model, where one of its bricks belongs.</summary>
public class PositionMarker : Component
{
    /// <summary>The brick that stood here; all that look like it fit too.</summary>
    public FreeBuildKiroBrick AcceptableBrick { get; set; } = null!;

    public FreeBuildKiroBrick? LockedBrick { get; set; }

    public bool IsLocked { get; set; }

    /// <summary>A brick stands in it, and has it to itself.</summary>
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

    /// <summary>It looks like the one that stood here, and has no other spot yet.</summary>
    internal bool Fits(FreeBuildKiroBrick brick) => !brick.IsLocked && AcceptableBrick.SimilarBlocks.Contains(brick);

    internal float DistanceTo(KiroBrick brick) => Vector2.Distance(Transform.Position.AsVector2(), brick.Transform.Position.AsVector2());
}
