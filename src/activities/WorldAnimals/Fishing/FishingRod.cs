namespace Mobbi.WorldAnimals;

/// <summary>The rod, which is as good to touch as the boat, and so is the float. What struggles on its line pulls the boat round.</summary>
public sealed class FishingRod : FishingRodController, IPointerDown, IPointerClick
{
    public BoatAndFisherman boatAndFisherman = null!;

    public override bool IsCasting => boatAndFisherman.IsInAnyState(BoatAndFisherman.FishermanCastOffHash);

    public override float CastProgress => boatAndFisherman.animator.Progress();

    public override bool IsFishing => boatAndFisherman.IsInAnyState(BoatAndFisherman.FishermanFishingHash);

    public override bool HasBite => boatAndFisherman.IsInAnyState(BoatAndFisherman.FishermanHasBiteHash);

    public override Transform Angler => boatAndFisherman.Transform;

    protected override void TurnAngler(Quaternion toHook, ref float turnVelocity)
    {
        if (!boatAndFisherman.IsDragged)
            Angler.Rotation = GeometryClasses.SmoothDampRotation(Angler.Rotation, toHook, ref turnVelocity, 1);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!boatAndFisherman.IsHeld && !pointer.IsDragging) boatAndFisherman.OnTap(pointer);
    }

    // It has answered already; the boat would again.
    void IPointerClick.OnPointerClick(PointerEvent pointer) { }
}
