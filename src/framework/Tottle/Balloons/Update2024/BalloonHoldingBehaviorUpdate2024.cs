using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States.Update2024;
using R3;

namespace Mobbi.Tottle.Update2024;

/// <summary>
/// Makes a figure float when it holds two balloons that the player has released. Collisions with other figures push it away, and a tap
/// makes it spin.
/// </summary>
public class BalloonHoldingBehaviorUpdate2024 : Component, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter, ICollisionStay,
    ICollisionExit
{
    // Minimum height of floating figures, as a fraction of the screen height.
    const float MinHeight = .28f;

    // Maximum height of floating figures, as a fraction of the screen height.
    const float MaxHeight = .56f;

    readonly ReactiveList<Balloon> heldBalloons = [];
    MobbiTottle tottle = null!;
    MobbiTottle? crowdingTottle;
    Vector2? floatHeightMinMax;

    public event Action<MobbiTottle>? OnFloatBegin, OnSpin;

    /// <summary>Velocity at which the floating figure drifts after collisions, in world units per second.</summary>
    public Vector3 Velocity { get; set; }

    public bool ShouldIgnoreCollisions { get; set; }

    public int NumBalloonsHeld => heldBalloons.Count;

    /// <summary>Minimum (X) and maximum (Y) height above the ground at which figures float, in world units.</summary>
    public Vector2 FloatHeightMinMax => floatHeightMinMax ??=
        new Vector2(MinHeight, MaxHeight) * (Camera.Main is { } camera ? Utils.ScreenTopPosition(camera, Transform).Y : 0);

    protected override void OnCreated()
    {
        tottle = this.Require<MobbiTottle>();
        tottle.OnPropHeld += HandlePropHeld;
        tottle.OnPropReleased += HandlePropReleased;
        tottle.OnDragEnd += HandleTottleDragEnd;
        tottle.OnTap += HandleTottleTap;
    }

    protected override void OnStarted() =>
        heldBalloons.CountChanged.Subscribe(UpdateStateBasedOnBalloonCount).RegisterTo(this.GetDestroyToken());

    protected override void OnDestroyed()
    {
        tottle.OnPropHeld -= HandlePropHeld;
        tottle.OnPropReleased -= HandlePropReleased;
        tottle.OnDragEnd -= HandleTottleDragEnd;
        tottle.OnTap -= HandleTottleTap;
    }

    public virtual void HandlePropHeld(MobbiTottle holder, IAttachable prop, AttachPoint point)
    {
        if (prop is BaseProp held && held.Get<Balloon>() is not null) held.OnDragEnd += HandleBalloonDragEnd;
    }

    /// <summary>
    /// Counts a balloon in the figure's hand once the player has released it, and updates the figure's state. Called at the end of a drag
    /// of the balloon.
    /// </summary>
    public virtual void HandleBalloonDragEnd(ITouchable touchable, PointerEvent pointer)
    {
        if (touchable.TryGetComponent<Balloon>(out var balloon)) AddHeldBalloon(balloon);
    }

    public void AddHeldBalloon(Balloon balloon)
    {
        if (!heldBalloons.Contains(balloon)) heldBalloons.Add(balloon);
    }

    public virtual void HandlePropReleased(MobbiTottle holder, IAttachable prop, AttachPoint point)
    {
        if (prop is not BaseProp released || released.Get<Balloon>() is not { } balloon) return;
        RemoveHeldBalloon(balloon);
        released.OnDragEnd -= HandleBalloonDragEnd;
    }

    public void RemoveHeldBalloon(Balloon balloon) => heldBalloons.Remove(balloon);

    public void UpdateStateBasedOnBalloonCount(int balloonCount)
    {
        // The state is updated when the drag ends.
        if (tottle.IsDragging) return;
        switch (balloonCount)
        {
            case Balloons.CountToFloat:
                tottle.Detach();
                if (tottle.TrySetState(new FloatWithBalloonState())) OnFloatBegin?.Invoke(tottle);
                break;

            case 1 when tottle.IsInAir:
                tottle.TrySetState(new FallingWithBalloonState(MobbiTottle.FacingCamera));
                break;

            case 0 when tottle.IsInAir:
                tottle.TrySetState(new States.FallingState(MobbiTottle.FacingCamera));
                break;
        }
    }

    public void HandleTottleDragEnd(ITouchable touchable, PointerEvent pointer) => UpdateStateBasedOnBalloonCount(NumBalloonsHeld);

    public void HandleTottleTap(ITouchable touchable)
    {
        if (NumBalloonsHeld == Balloons.CountToFloat) Spin();
    }

    public void Spin()
    {
        if (tottle.TrySetState(new FloatSpinWithBalloonState(new FloatWithBalloonState()))) OnSpin?.Invoke(tottle);
    }

    public virtual void HandleCollisionStart(MobbiTottle? other)
    {
        if (ShouldIgnoreCollisions || other is null || tottle.CurrentState is not FloatWithBalloonState) return;
        crowdingTottle = other;
        if (ShouldFleeOnCollision(other)) PushAwayFrom(other);
    }

    void PushAwayFrom(MobbiTottle other) => Velocity += (Transform.Position - other.Transform.Position).Normalized();

    public void HandleCollisionEnd(MobbiTottle? other)
    {
        if (other == crowdingTottle) crowdingTottle = null;
    }

    void ITriggerEnter.OnTriggerEnter(Collider other) => HandleCollisionStart(other.Get<MobbiTottle>());

    void ITriggerStay.OnTriggerStay(Collider other) => HandleCollisionStart(other.Get<MobbiTottle>());

    void ITriggerExit.OnTriggerExit(Collider other) => HandleCollisionEnd(other.Get<MobbiTottle>());

    void ICollisionEnter.OnCollisionEnter(Contact contact) => HandleCollisionStart(contact.Other.Get<MobbiTottle>());

    void ICollisionStay.OnCollisionStay(Contact contact) => HandleCollisionStart(contact.Other.Get<MobbiTottle>());

    void ICollisionExit.OnCollisionExit(Contact contact) => HandleCollisionEnd(contact.Other.Get<MobbiTottle>());

    protected virtual bool ShouldFleeOnCollision(MobbiTottle other) => true;
}
