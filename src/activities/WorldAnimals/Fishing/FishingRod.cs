namespace Mobbi.WorldAnimals;

/// <summary>
/// Fishing rod of the boat. A tap on the rod or the float has the same effect as a tap on the boat. A struggling catch turns the boat
/// towards the hook.
/// </summary>
public sealed class FishingRod : FishingRodController, IPointerDown, IPointerClick
{
    public BoatAndFisherman boatAndFisherman = null!;

    public override bool IsCasting => boatAndFisherman.IsInAnyState(BoatAndFisherman.FishermanCastOffHash);

    public override float CastProgress => boatAndFisherman.animator.GetProgress();

    public override bool IsFishing => boatAndFisherman.IsInAnyState(BoatAndFisherman.FishermanFishingHash);

    public override bool HasBite => boatAndFisherman.IsInAnyState(BoatAndFisherman.FishermanHasBiteHash);

    public override Transform Angler => boatAndFisherman.Transform;

    protected override void TurnAnglerToHook(Quaternion toHook, ref float turnVelocity)
    {
        if (!boatAndFisherman.IsDragged)
            Angler.Rotation = GeometryClasses.SmoothDampRotation(Angler.Rotation, toHook, ref turnVelocity, smoothTime: 1);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!boatAndFisherman.IsHeld && !pointer.IsDragging) boatAndFisherman.OnTap(pointer);
    }

    // Does nothing, because the rod already reacts to the press. Without this handler, the click would also reach the boat.
    void IPointerClick.OnPointerClick(PointerEvent pointer) { }
}
