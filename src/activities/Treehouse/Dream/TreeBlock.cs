namespace Mobbi.Treehouse;

/// <summary>Component for a floor of a dream tree, with the ladders, baskets, boxes and bridges on it.</summary>
public sealed class TreeBlock : Component
{
    public List<PortalBox> portals = [];
    public List<Ladder> ladders = [];
    public List<DRTRBridge> bridges = [];
    public List<WinchSystem_TH> winches = [];

    /// <summary>Points of the floor at which the child can stand.</summary>
    public List<CheckPoint> checkpoints = [];

    /// <summary>Left end of the floor.</summary>
    public Transform leftBoundry = null!;

    /// <summary>Right end of the floor.</summary>
    public Transform rightBoundry = null!;

    /// <summary>Window of an animal that appears when the player taps the window, or null.</summary>
    public Flap? purpleWindow;

    public Animator? purpleAnimal;

    /// <summary>Name of the trigger for the animal's animation.</summary>
    public string purpleAnimalAnim = "";

    /// <summary>Name of the animal's sound.</summary>
    public string purpleAnimalSound = "";

    public float Height => Transform.Position.Y;

    /// <summary>Returns the box that contains a point, or null.</summary>
    public PortalBox? GetPortalFromPortalPoint(AttachPoint? point) => portals.Find(portal => portal.portalPoint == point);

    /// <summary>Returns the ladder to which a point belongs, or null.</summary>
    public Ladder? GetLadderBelow(AttachPoint? point) => ladders.Find(ladder => ladder.IsLadderPoint(point));

    /// <summary>Returns a bridge between two x coordinates, or null.</summary>
    public DRTRBridge? GetBridgeBetween(float from, float to) => bridges.Find(bridge =>
    {
        float x = bridge.middle.Transform.Position.X;
        return (x - from) * (x - to) < 0;
    });
}
