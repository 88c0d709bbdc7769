namespace Mobbi.FamilyCamping;

static class Grips
{
    /// <summary>Poses a thing so that its grip lies in the hands, and is turned as they are.</summary>
    public static void PlaceInHands(this IHoldable holdable, Transform hands)
    {
        var target = holdable.Transform;
        var grip = holdable.HoldInHandsRef;
        var offset = target.DirectionFromWorld(grip.Position - target.Position);
        var rotation = hands.Rotation * Quaternion.Inverse(grip.LocalRotation);
        target.SetPose(hands.Position - Vector3.Transform(offset, rotation), rotation);
    }
}
