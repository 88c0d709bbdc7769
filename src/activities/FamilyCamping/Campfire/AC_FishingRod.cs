namespace Mobbi.FamilyCamping;

/// <summary>Dad's rod.</summary>
public sealed class AC_FishingRod : FishingRodController
{
    public AC_Fisherman fisherman = null!;

    public override bool IsCasting => fisherman.CastingOff;

    public override float CastProgress => fisherman.animator.Progress();

    public override bool IsFishing => fisherman.Fishing;

    public override bool HasBite => fisherman.HasBite;

    public override Transform Angler => fisherman.Transform;

    // However long he is left to struggle, he does not turn to the shore.
    protected override void TurnAngler(Quaternion toHook, ref float turnVelocity) => Angler.Rotation =
        GeometryClasses.SmoothDampRotation(Angler.Rotation, Angler.Parent!.Rotation.MoveToward(toHook, 25), ref turnVelocity, 1);
}
