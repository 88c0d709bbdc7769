namespace Mobbi.FamilyCamping;

static class Grips
{
    /// <summary>Poses a thing so that its grip lies in the hands, and is turned as they are.</summary>
    public static void LieIn(this IHoldable thing, Transform hands)
    {
        var (place, grip) = (thing.Transform, thing.HoldInHandsRef);
        var offset = place.DirectionFromWorld(grip.Position - place.Position);
        var rotation = hands.Rotation * Quaternion.Inverse(grip.LocalRotation);
        place.SetPose(hands.Position - Vector3.Transform(offset, rotation), rotation);
    }
}
