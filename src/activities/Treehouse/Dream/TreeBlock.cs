namespace Mobbi.Treehouse;

/// <summary>One floor of a dream tree, with all that leads on from there.</summary>
public sealed class TreeBlock : Component
{
    public List<PortalBox> portals = [];
    public List<Ladder> ladders = [];
    public List<DRTRBridge> bridges = [];
    public List<WinchSystem_TH> winches = [];

    /// <summary>Every spot where the dreamer can stand.</summary>
    public List<CheckPoint> checkpoints = [];

    /// <summary>How far the floor reaches.⧉2</summary>
    public Transform leftBoundry = null!;
    public Transform rightBoundry = null!;

    /// <summary>Somebody lives behind it, and comes out for a moment.</summary>
    public Flap? purpleWindow;

    public Animator? purpleAnimal;

    /// <summary>What the animal does, and what is heard of it.⧉2</summary>
    public string purpleAnimalAnim = "";
    public string purpleAnimalSound = "";

    public float Height => Transform.Position.Y;

    public PortalBox? GetPortalFromPortalPoint(AttachPoint? point) => portals.Find(portal => portal.portalPoint == point);

    /// <summary>The ladder that somebody hangs on.</summary>
    public Ladder? GetLadderBelow(AttachPoint? point) => ladders.Find(ladder => ladder.IsLadderPoint(point));

    /// <summary>The one that lies between two places.</summary>
    public DRTRBridge? GetBridgeBetween(float from, float to) =>
        bridges.Find(bridge => (bridge.middle.Transform.Position.X - from) * (bridge.middle.Transform.Position.X - to) < 0);
}
