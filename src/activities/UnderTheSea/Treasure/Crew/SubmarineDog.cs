namespace Mobbi.UnderTheSea;

/// <summary>
/// Dog that can travel in the submarine. It stays wherever the player puts it, and shakes itself dry on the pier after a swim.
/// </summary>
public sealed class SubmarineDog : Animal, SubmarinePassenger
{
    public float dragZPos = -2.21f;
    public SoundClip shakeOffWaterClip = Sound.GetClip("dog_shake");
    public ParticleSystem shakeOffParticles = null!;
    public PassengerBoarding boarding = null!;

    public bool Interactable
    {
        get => field && !boarding.IsHopping;
        set
        {
            field = value;
            this.Require<Collider>().IsEnabled = value;
            if (!value) touchEventData = null;
        }
    }

    public void DragAttachedToSubmarine() => Sit(isSitting: true);

    public void ReleasedInSubmarine() => HappyReaction();

    public void DragDetachedFromSubmarine() => Sit(isSitting: false);

    public void DragAttachedToPier() => Sit(isSitting: true);

    public void ReleasedOnPier()
    {
        if (boarding.IsWet) ShakeOffWater();
        else boarding.HandleReleasedOnPier();
    }

    public void DragDetachedFromPier() => Sit(isSitting: false);

    public void GreetAndBoard() { }

    public void HappyReaction() => boarding.PlayHappyReaction();

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragZPos));

    public override bool IsIdle() => base.IsIdle() || boarding.IsSwimming;

    public override bool CanLookAround() => base.CanLookAround() || SnapPeg is not null && boarding.IsCalm;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (Interactable) base.OnPointerDown(pointer);
    }

    public override void OnTap(PointerEvent pointer)
    {
        if (!Interactable) return;
        if (SnapPeg is PierSnapPeg) boarding.HopToSubmarine();
        else HappyReaction();
    }

    public override void Drop()
    {
        var closestPeg = SubmarineController.Instance.GetClosestAvailabePeg(Transform.Position);
        if (boarding.TryHopAfterDrop(closestPeg?.Transform, within: 2)) return;
        base.Drop();
        PlayOnce(boarding.ahhClip);
    }

    public override void Land() => boarding.PlaySplash();

    void Sit(bool isSitting) => animator.SetBool("isSitting", isSitting);

    void ShakeOffWater()
    {
        const float ShakeSeconds = 1.7f;
        boarding.IsWet = false;
        animator.SetTrigger("Shake");
        PlayOnce(shakeOffWaterClip);
        CallAfter(.45f, () => shakeOffParticles.Play());
        // An unhappy reaction would interrupt the shaking animation, so it comes afterwards.
        CallAfter(ShakeSeconds, () =>
        {
            if (SnapPeg is PierSnapPeg && !isDragged) boarding.HandleReleasedOnPier();
        });
    }
}
