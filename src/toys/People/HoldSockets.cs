namespace Toybox.Toys.People;

/// <summary>Names and positions of the sockets for props that characters hold.</summary>
public static class HoldSockets
{
    public const string RightHand = "Right hand";
    public const string LeftHand = "Left hand";
    public const string BothHands = "Both hands";
    public const string Belly = "Belly";

    /// <summary>Centre of a character's palm, relative to the hand joint.</summary>
    public static readonly Vector3 Palm = new Vector3(0, -.22f, .08f) * Grid.PegSpacing;

    /// <summary>Contact point of each hand on an object carried in both hands, relative to the hand joint.</summary>
    public static readonly Vector3 Grip = new Vector3(0, -.16f, .04f) * Grid.PegSpacing;

    /// <summary>Sockets for held props, shared by all characters with hands or paws.</summary>
    public static IReadOnlyList<Socket> All { get; } =
    [
        new(SocketKind.Hold, Palm, ParentJoint: Joint.HandRight, CustomName: RightHand),
        new(SocketKind.Hold, Palm, ParentJoint: Joint.HandLeft, CustomName: LeftHand),
        new(SocketKind.Hold, new Vector3(0, .5f, .8f) * Grid.PegSpacing, ParentJoint: Joint.Body, CustomName: BothHands),
        // Socket for guitars. The guitar's neck points up to the left.
        new(SocketKind.Hold, new Vector3(.08f, .40f, .60f) * Grid.PegSpacing, new(-7, 6, -17), Joint.Body, Belly),
    ];
}
