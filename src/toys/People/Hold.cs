namespace Toybox.Toys.People;

/// <summary>Where toys hold things: the names of the spots, and their places on the joints.</summary>
public static class Hold
{
    public const string RightHand = "Right hand";
    public const string LeftHand = "Left hand";
    public const string BothHands = "Both hands";
    public const string Belly = "Belly";

    /// <summary>The middle of a palm, from the joint of its hand.</summary>
    public static readonly Vector3 Palm = new Vector3(0, -.22f, .08f) * Grid.PegSpacing;

    /// <summary>Where a hand touches what two hands carry.</summary>
    public static readonly Vector3 Grip = new Vector3(0, -.16f, .04f) * Grid.PegSpacing;

    /// <summary>The spots of everybody who has hands or paws.</summary>
    public static IReadOnlyList<Socket> Spots { get; } =
    [
        new(SocketKind.Hold, Palm, ParentJoint: Joint.HandRight, CustomName: RightHand),
        new(SocketKind.Hold, Palm, ParentJoint: Joint.HandLeft, CustomName: LeftHand),
        new(SocketKind.Hold, new Vector3(0, .5f, .8f) * Grid.PegSpacing, ParentJoint: Joint.Body, CustomName: BothHands),
        // For guitars, whose necks point up to the left.
        new(SocketKind.Hold, new Vector3(.08f, .40f, .60f) * Grid.PegSpacing, new(-7, 6, -17), Joint.Body, Belly),
    ];
}
