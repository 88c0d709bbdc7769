namespace Mobbi.UnderTheSea;

/// <summary>The dog who wants to dive too. It sits wherever it is put, and shakes itself on the pier after a swim.</summary>
public sealed class SubmarineDog : Animal, SubmarinePassenger
{
    public float dragZPos = -2.21f;
    public SoundClip shakeOffWaterClip = Sound.Clip("dog_shake");
    public ParticleSystem shakeOffParticles = null!;
    public Boarding boarding = null!;

    public bool Interactable
    {
        get => field && !boarding.IsHopping;
        set
        {
            this.Require<Collider>().IsEnabled = field = value;
            if (!value) touchEventData = null;
        }
    }

    public void DragAttachedToSubmarine() => Sit(true);

    public void ReleasedInSubmarine() => HappyReaction();

    public void DragDetachedFromSubmarine() => Sit(false);

    public void DragAttachedToPier() => Sit(true);

    public void ReleasedOnPier()
    {
        if (boarding.IsWet) ShakeOffWater();
        else boarding.ReleasedOnPier();
    }

    public void DragDetachedFromPier() => Sit(false);

    public void GreetAndBoard() { }

    public void HappyReaction() => boarding.HappyReaction();

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, dragZPos));

    public override bool CanLookAround() => base.CanLookAround() || SnapPeg is not null && boarding.IsCalm;

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (Interactable) base.OnPointerDown(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (!Interactable) return;
        if (SnapPeg is PierSnapPeg) boarding.HopToSubmarine();
        else HappyReaction();
    }

    public override void Drop()
    {
        if (boarding.IsDroppedNear(SubmarineController.Instance.GetClosestAvailabePeg(Transform.Position)?.Transform, within: 2))
            boarding.HopToSubmarine();
        else
        {
            base.Drop();
            PlayOnce(boarding.ahhClip);
        }
    }

    public override void Land() => boarding.Splash();

    void Sit(bool isSitting) => animator.SetBool("isSitting", isSitting);

    // To mope in the middle of that would end it.
    void ShakeOffWater()
    {
        boarding.IsWet = false;
        animator.SetTrigger("Shake");
        PlayOnce(shakeOffWaterClip);
        CallAfter(.45f, () => shakeOffParticles.Play());
        CallAfter(1.7f, () =>
        {
            if (SnapPeg is PierSnapPeg && !isDragged) boarding.ReleasedOnPier();
        });
    }
}
