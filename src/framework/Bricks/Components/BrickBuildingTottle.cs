using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using Mobbi.ZeltPhysics;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Small toy figure that can be attached to bricks in a building area. It celebrates when it is put in place, and flies off-screen when
/// thrown.
/// </summary>
public class BrickBuildingTottle : MobbiTottle, ITossable
{
    // Multiplier of the drag velocity when the figure is tossed.
    const float TossVelocityFactor = .5f;

    // Duration of the figure's hop down from the building, in seconds.
    const float HopTime = .6f;

    /// <summary>Hold points of the figure's hands for each type of prop.</summary>
    public List<PropHoldPointVariation> propHoldPointVariations = [];

    /// <inheritdoc cref="BrickBuildingProp.disapperParticleSystem"/>
    public ParticleSystem? disapperParticleSystem;

    /// <inheritdoc cref="BrickBuildingProp.disapperTrail"/>
    public TrailRenderer? disapperTrail;

    /// <summary>Point that defines the depth of the plane in which the figure is dragged. Only its Z coordinate is used.</summary>
    public Vector3 draggingPlane;

    protected PhysicsBody? rBody;
    protected BuildComponentTottle? buildComponent;
    protected Coroutine? tossCoroutine;
    protected Coroutine? throwCoroutine;

    readonly BrickToss toss = new();
    Coroutine? hopDownCoroutine;

    public event Action<Transform>? OnThrownAway;

    PhysicsBody? Body => rBody.AliveOrNull();

    BuildComponentTottle? Brick => buildComponent.AliveOrNull();

    private protected override bool IsThrown => toss.IsInFlight;

    protected override void OnCreated()
    {
        base.OnCreated();
        rBody = this.Get<PhysicsBody>();
        buildComponent = this.Get<BuildComponentTottle>();
    }

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(draggingPlane);

    /// <summary>
    /// Sets the figure's initial state: falling if it starts in mid-air, or dragging if the player has just pulled it out of a dispenser
    /// menu.
    /// </summary>
    protected override void SetInitialState()
    {
        if (CurrentState is not null) return;
        if (IsInAir) TryFall();
        else base.SetInitialState();
    }

    protected override void HandleTap()
    {
        if (CurrentState is null && IsInAir) IsTapHandled = TryFall();
        base.HandleTap();
    }

    bool TryFall()
    {
        animator.IsInAir = true;
        return TrySetState(new FallingState(FacingCamera));
    }

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        if (CurrentState is null) TrySetState(new DraggingState());
        toss.EndTrail();
        StopFlying();
        hopDownCoroutine?.Stop();
        FreezeBody();
        toss.StartTracking(Transform);
        base.HandleDragBegin(pointer);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsDragging) toss.Track(Transform);
    }

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        StopFlying();
        Body?.IsDynamic = false;
        if (IsAttached) WhenIdle(CelebrateIfAttached);
        else toss.Release(this);
    }

    void CelebrateIfAttached()
    {
        if (IsAttached) Celebrate();
    }

    /// <summary>Tosses the figure a short distance with part of its final drag velocity, then makes it land.</summary>
    public virtual void Toss()
    {
        if (!IsInAir) return;
        Restart(ref tossCoroutine, FlyAndLand());

        IEnumerator<Wait> FlyAndLand()
        {
            yield return Wait.For(FlyOn(TossVelocityFactor * toss.FlatVelocity, asLongAs: () => !IsDragging));
            if (!IsDragging) TrySetState(new LandingState());
            FreezeBody();
        }
    }

    /// <summary>Throws the figure off-screen, then destroys it.</summary>
    public virtual void ThrowAway()
    {
        if (!IsInAir) return;
        Restart(ref throwCoroutine, FlyAway());

        IEnumerator<Wait> FlyAway()
        {
            OnThrownAway?.Invoke(Transform);
            toss.PlayThrowEffects(Transform, disapperParticleSystem, disapperTrail);
            IsTouchable = false;
            yield return Wait.For(FlyOn(toss.ThrowVelocity, asLongAs: () => Brick is { IsVisible: true }));
            toss.EndTrail();
            Brick?.DestroyBuildComponent();
        }
    }

    // The falling state does not move an object with a rigid body, so its position is updated here.
    IEnumerator<Wait> FlyOn(Vector3 velocity, Func<bool> asLongAs)
    {
        Body?.IsDynamic = true;
        while (IsInAir && asLongAs())
        {
            yield return Wait.NextFrame;
            Transform.Position += velocity * Time.Delta;
            velocity += Toybox.Physics.Gravity * Time.Delta;
        }
    }

    public virtual void LetGo() { }

    void StopFlying()
    {
        tossCoroutine?.Stop();
        throwCoroutine?.Stop();
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        FreezeBody();
        base.HandleAttachedToPoint(point);
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        FreezeBody();
        base.HandleDetachedFromPoint(point);
    }

    void FreezeBody()
    {
        Body?.Velocity = default;
        Body?.IsDynamic = false;
    }

    /// <summary>Makes the figure panic and hop down from the building.</summary>
    /// <param name="heightMultiplier">Height of the hop in units. Not a multiplier, despite its name.</param>
    public virtual void KickOff(float heightMultiplier)
    {
        Detach();
        // The figure must stand, because the panic animation has no sitting version.
        animator.IsSitting = false;
        Transform.Parent = null;
        FreezeBody();
        LeaveBuilding();
        ClearAttachPoints();
        Freak();
        HopDown(heightMultiplier);
    }

    /// <summary>Removes the figure from the building and from the stack of bricks that carries it.</summary>
    protected void LeaveBuilding() => Brick?.LeaveBuilding();

    void HopDown(float height)
    {
        var landingPosition = new Vector3(Transform.Position.X, groundLevel, DraggingPlane.GetDepth());
        var landingRotation = Angle.Euler(Brick?.baseRotation ?? default);
        var hop = new HopMotion(Transform, landingPosition, landingRotation, height);
        Over(ref hopDownCoroutine, HopTime, hop.MoveTo, onComplete: () =>
        {
            hop.Land();
            WhenIdle(RunBackOnScreen);
        });
    }

    void RunBackOnScreen() => Brick?.RunBackOnScreen();

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        if (IsConsumed(prop) && prop.TryGetComponent<BuildComponent>(out var brick)) brick.DestroyBuildComponent();
    }

    // Whether a prop has been completely eaten or drunk.
    static bool IsConsumed(IAttachable prop)
    {
        if (prop.TryGetComponent<Food>(out var food)) return food.IsConsumed;
        return prop.TryGetComponent<Drink>(out var drink) && drink.IsConsumed;
    }
}
