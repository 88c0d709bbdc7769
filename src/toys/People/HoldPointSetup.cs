using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Toys.People;

/// <summary>Extension methods that add attach points for held props and for seats.</summary>
public static class HoldPointSetup
{
    static readonly (string SocketName, HoldPosition HoldPosition)[] hands =
    [
        (HoldSockets.LeftHand, HoldPosition.LeftHand), (HoldSockets.RightHand, HoldPosition.RightHand),
        (HoldSockets.BothHands, HoldPosition.BothHands),
    ];

    /// <summary>Adds an attach point for props to each hand of a person. Skips hands that already have one.</summary>
    internal static void AddHands(this SceneObject person)
    {
        foreach (var (socketName, holdPosition) in hands)
            if (person.Find(socketName) is { } socket && socket.Get<PropHoldPoint>() is null)
                socket.Add<PropHoldPoint>(point => point.holdPosition = holdPosition);
    }

    internal static void RestoreHoldPointScales(this SceneObject person)
    {
        foreach (var holdPoint in person.GetAllInChildren<PropHoldPoint>(includeInactive: true)) holdPoint.Transform.RestoreUnitScale();
    }

    /// <summary>
    /// Adds an attach point for playing a guitar. It holds the guitar in front of the belly, with its neck pointing up to one side.
    /// </summary>
    public static PropHoldPoint AddGuitarGrip(this SceneObject person)
    {
        var rotation = Quaternion.Inverse(Angle.Euler(0, 180, -90));
        var bellyOffset = new Vector3(.1f, .1f, .3f);
        var neckOffset = Vector3.Transform(new(0, -.55f, 0), rotation);
        var grip = person.Require(HoldSockets.Belly).AddChild("Guitar", bellyOffset + neckOffset);
        grip.Transform.LocalRotation = rotation;
        grip.Transform.RestoreUnitScale();
        return grip.Add<PropHoldPoint>(static hands => hands.holdPosition = HoldPosition.BothHands);
    }

    /// <summary>
    /// Adds an attach point at each socket of the given kind, and returns the attach points. Figures sit down on those for seats.
    /// </summary>
    public static List<AttachPoint> AddAttachPoints(this SceneObject toy, SocketKind kind = SocketKind.Seat)
    {
        var markers = toy.GetAllInChildren<SocketMarker>(includeInactive: true).Where(marker => marker.Kind == kind);
        return [.. markers.Select(AddAttachPoint)];

        AttachPoint AddAttachPoint(SocketMarker marker) => marker.Add<AttachPoint>(point =>
        {
            point.shouldTriggerSit = kind == SocketKind.Seat;
            point.Transform.RestoreUnitScale();
        });
    }

    /// <summary>
    /// Cancels the scale inherited from parent transforms, so that attached objects keep their size. Already applied to hands and seats.
    /// </summary>
    public static void RestoreUnitScale(this Transform target) => target.LocalScale *= new Vector3(target.UnitScale) / target.Scale;
}
