namespace Mobbi;

/// <summary>A spot of a model, where one of its bricks belongs.</summary>
public class PositionMarker : Component
{
    /// <summary>The brick that stood here; all that look like it fit too.</summary>
    public FreeBuildKiroBrick? AcceptableBrick { get; set; }

    public FreeBuildKiroBrick? LockedBrick { get; set; }

    public bool IsLocked { get; set; }

    public void Free() => (LockedBrick, IsLocked) = (null, false);
}
