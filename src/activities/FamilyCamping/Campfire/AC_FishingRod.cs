namespace Mobbi.FamilyCamping;

/// <summary>Fishing rod of the father at the campfire.</summary>
public sealed class AC_FishingRod : FishingRodController
{
    public AC_Fisherman fisherman = null!;

    public override bool IsCasting => fisherman.CastingOff;

    public override float CastProgress => fisherman.animator.GetProgress();

    public override bool IsFishing => fisherman.Fishing;

    public override bool HasBite => fisherman.HasBite;

    public override Transform Angler => fisherman.Transform;

    // Turns the father towards the hook, but never so far that he faces the shore.
    protected override void TurnAnglerToHook(Quaternion toHook, ref float turnVelocity)
    {
        const float MaxAngle = 25;
        const float SmoothTime = 1;
        var target = Angler.Parent!.Rotation.MoveToward(toHook, MaxAngle);
        Angler.Rotation = GeometryClasses.SmoothDampRotation(Angler.Rotation, target, ref turnVelocity, SmoothTime);
    }
}
