namespace Mobbi.Treehouse;

/// <summary>Floor of a dream tree, with its ladders, baskets, portals and bridges.</summary>
public sealed class TreeBlock : Component
{
    public List<PortalBox> portals = [];
    public List<Ladder> ladders = [];
    public List<DRTRBridge> bridges = [];
    public List<WinchSystem_TH> winches = [];

    /// <summary>Spots on this floor where the dreaming kid can stand.</summary>
    public List<CheckPoint> checkpoints = [];

    /// <summary>Left limit for the dreaming kid on this floor, just inside the floor's edge.</summary>
    public Transform leftBoundry = null!;

    /// <summary>Right limit for the dreaming kid on this floor, just inside the floor's edge.</summary>
    public Transform rightBoundry = null!;

    /// <summary>Window of the animal that lives on this floor, or null. Tapping the window reveals the animal.</summary>
    public Flap? purpleWindow;

    public Animator? purpleAnimal;

    /// <summary>Animator trigger for the animal behind <see cref="purpleWindow"/>.</summary>
    public string purpleAnimalAnim = "";

    /// <summary>Name of the sound that the animal behind <see cref="purpleWindow"/> makes.</summary>
    public string purpleAnimalSound = "";

    public float Height => Transform.Position.Y;

    /// <summary>Returns the portal on this floor with the given attach point inside, or null.</summary>
    public PortalBox? GetPortalFromPortalPoint(AttachPoint? point) => portals.Find(portal => portal.portalPoint == point);

    /// <summary>Returns the ladder on this floor that an attach point belongs to, or null.</summary>
    public Ladder? GetLadderBelow(AttachPoint? point) => ladders.Find(ladder => ladder.IsLadderPoint(point));

    /// <summary>Returns the bridge on this floor that lies between two x coordinates, or null.</summary>
    public DRTRBridge? GetBridgeBetween(float from, float to) => bridges.Find(bridge =>
    {
        float x = bridge.middle.Transform.Position.X;
        return (x - from) * (x - to) < 0;
    });
}
