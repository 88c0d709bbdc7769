namespace Mobbi.FamilyCamping;

/// <summary>Extension methods for objects that characters can hold.</summary>
static class HoldableExtensions
{
    /// <summary>Places an object in a character's hands, by aligning its grip with them.</summary>
    public static void PlaceInHands(this IHoldable holdable, Transform hands)
    {
        var target = holdable.Transform;
        var grip = holdable.HoldInHandsRef;
        var offset = target.DirectionFromWorld(grip.Position - target.Position);
        var rotation = hands.Rotation * Quaternion.Inverse(grip.LocalRotation);
        target.SetPose(hands.Position - Vector3.Transform(offset, rotation), rotation);
    }
}
