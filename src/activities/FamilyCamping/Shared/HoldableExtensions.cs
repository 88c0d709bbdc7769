namespace Mobbi.FamilyCamping;

/// <summary>Extension methods for objects that figures hold.</summary>
static class HoldableExtensions
{
    /// <summary>Moves an object so that its grip has the position and rotation of a figure's hands.</summary>
    public static void PlaceInHands(this IHoldable holdable, Transform hands)
    {
        var target = holdable.Transform;
        var grip = holdable.HoldInHandsRef;
        var offset = target.DirectionFromWorld(grip.Position - target.Position);
        var rotation = hands.Rotation * Quaternion.Inverse(grip.LocalRotation);
        target.SetPose(hands.Position - Vector3.Transform(offset, rotation), rotation);
    }
}
