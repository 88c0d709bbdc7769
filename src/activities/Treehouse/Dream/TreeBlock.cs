namespace Mobbi.Treehouse;

/// <summary>Component for a floor of a dream tree, with the ladders, baskets, portals and bridges on it.</summary>
public sealed class TreeBlock : Component
{
    public List<PortalBox> portals = [];
    public List<Ladder> ladders = [];
    public List<DRTRBridge> bridges = [];
    public List<WinchSystem_TH> winches = [];

    /// <summary>Points on the floor at which the dreaming child can stand.</summary>
    public List<CheckPoint> checkpoints = [];

    /// <summary>Position of the left end of this floor of the dream tree.</summary>
    public Transform leftBoundry = null!;

    /// <summary>Position of the right end of this floor of the dream tree.</summary>
    public Transform rightBoundry = null!;

    /// <summary>Window of the animal that lives on this floor, or null. The animal appears when the player taps the window.</summary>
    public Flap? purpleWindow;

    public Animator? purpleAnimal;

    /// <summary>Animator trigger of the animal behind <see cref="purpleWindow"/>.</summary>
    public string purpleAnimalAnim = "";

    /// <summary>Name of the sound of the animal behind <see cref="purpleWindow"/>.</summary>
    public string purpleAnimalSound = "";

    public float Height => Transform.Position.Y;

    /// <summary>Returns the portal on this floor that has the given attach point inside it, or null.</summary>
    public PortalBox? GetPortalFromPortalPoint(AttachPoint? point) => portals.Find(portal => portal.portalPoint == point);

    /// <summary>Returns the ladder on this floor to which a point belongs, or null.</summary>
    public Ladder? GetLadderBelow(AttachPoint? point) => ladders.Find(ladder => ladder.IsLadderPoint(point));

    /// <summary>Returns a bridge on this floor between two x coordinates, or null.</summary>
    public DRTRBridge? GetBridgeBetween(float from, float to) => bridges.Find(bridge =>
    {
        float x = bridge.middle.Transform.Position.X;
        return (x - from) * (x - to) < 0;
    });
}
