using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using Mobbi.ZeltPhysics;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// A figure of a building area. It is glad of a place on the building, flies away when it is thrown, and leaves nothing behind of what it
/// has eaten.
/// </summary>
public class BrickBuildingTottle : MobbiTottle, ITossable
{
    const float TossVelocityFactor = .5f;
    const float ThrowBoost = 1.5f;
    const float HopTime = .6f;

    /// <summary>Its hands, for each kind of thing.</summary>
    public List<PropHoldPointVariation> propHoldPointVariations = [];

    /// <inheritdoc cref="BrickBuildingProp.disapperParticleSystem"/>
    public ParticleSystem? disapperParticleSystem;

    /// <inheritdoc cref="BrickBuildingProp.disapperTrail"/>
    public TrailRenderer? disapperTrail;

    /// <summary>A point of the plane in which it is dragged. Only its depth matters.</summary>
    public Vector3 draggingPlane;

    protected PhysicsBody? rBody;
    protected BuildComponentTottle? buildComponent;
    protected Coroutine? tossing;
    protected Coroutine? throwing;
    protected Coroutine? jumpingOff;

    readonly PieceToss toss = new();

    public event Action<Transform>? OnThrownAway;

    private protected override bool IsThrown => toss.IsInFlight;

    /// <summary>Flies on as it was let go, and lands.</summary>
    public virtual void Toss()
    {
        if (!IsInAir) return;
        Restart(ref tossing, Fly());

        IEnumerator<Wait> Fly()
        {
            yield return Wait.For(FlyOn(TossVelocityFactor * toss.FlatVelocity, asLongAs: () => !IsDragging));
            if (!IsDragging) TrySetState(new LandingState());
            HoldStill();
        }
    }

    /// <summary>Flies out of the picture, and is gone.</summary>
    public virtual void ThrowAway()
    {
        if (!IsInAir) return;
        Restart(ref throwing, Fly());

        IEnumerator<Wait> Fly()
        {
            OnThrownAway?.Invoke(Transform);
            toss.PlayLeavingEffects(Transform, disapperParticleSystem, disapperTrail);
            IsTouchable = false;
            yield return Wait.For(FlyOn(ThrowBoost * toss.FlatVelocity, asLongAs: () => buildComponent.OrNull() is { IsVisible: true }));
            toss.EndTrail();
            buildComponent.OrNull()?.DestroyBuildComponent();
        }
    }

    public virtual void LetGo() { }

    /// <summary>Makes it hop down from the building, in a fright.</summary>
    /// <param name="heightMultiplier">How high it hops, in units.</param>
    public virtual void KickOff(float heightMultiplier)
    {
        Detach();
        // Only who stands can be frightened.
        animator.IsSitting = false;
        Transform.Parent = null;
        HoldStill();
        LeaveBuilding();
        ClearAttachPoints();
        Freak();
        HopDown(heightMultiplier);
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        HoldStill();
        base.HandleAttachedToPoint(point);
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        HoldStill();
        base.HandleDetachedFromPoint(point);
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        bool isConsumed = prop.TryGetComponent<Food>(out var food) ? food.IsConsumed
            : prop.TryGetComponent<Drink>(out var drink) && drink.IsConsumed;
        if (isConsumed && prop.TryGetComponent<BuildComponent>(out var piece)) piece.DestroyBuildComponent();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        rBody = this.Get<PhysicsBody>();
        buildComponent = this.Get<BuildComponentTottle>();
    }

    protected override Plane CreateDraggingPlane() => DragPlane.Through(draggingPlane);

    /// <summary>Who comes out of a cloud is in somebody's hand already, or falls.</summary>
    protected override void SetInitialState()
    {
        if (CurrentState is not null) return;
        if (IsInAir) Fall();
        else base.SetInitialState();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        if (CurrentState is null) TrySetState(new DraggingState());
        toss.EndTrail();
        StopFlying();
        jumpingOff?.Stop();
        HoldStill();
        toss.Begin(Transform);
        base.HandleDragBegin(eventData);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsDragging) toss.Follow(Transform);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        StopFlying();
        rBody.OrNull()?.IsDynamic = false;
        if (IsAttached) WhenIdle(CelebratePlace);
        else toss.Release(this);
    }

    protected override void HandleTap()
    {
        if (CurrentState is null && IsInAir) IsTapHandled = Fall();
        base.HandleTap();
    }

    /// <summary>Nothing carries it any more.</summary>
    protected void LeaveBuilding()
    {
        if (buildComponent.OrNull() is not { } piece) return;
        if (piece.BuildingController.OrNull() is { } building)
        {
            building.RemoveFromAllModuleBricks(piece);
            building.RemoveAnchoredBrick(piece);
            building.AddLooseBrick(piece);
            building.UpdateAllBuildComponentAttachPoints();
        }
        piece.ParentModuleBrick = null;
    }

    void HopDown(float height)
    {
        var from = Transform.Position;
        var rotation = Transform.Rotation;
        var to = new Vector3(from.X, groundLevel, DraggingPlane.Depth());
        var toward = Angle.Euler(buildComponent.OrNull()?.baseRotation ?? default);
        Over(ref jumpingOff, HopTime,
            progress => Transform.SetPose(Vector3.Lerp(from, to, progress).Add(y: height * MathF.Sin(progress * MathF.PI)),
                Quaternion.Lerp(rotation, toward, progress)),
            onComplete: () =>
            {
                Transform.SetPose(to, toward);
                WhenIdle(ReturnToPicture);
            });
    }

    bool Fall()
    {
        animator.IsInAir = true;
        return TrySetState(new FallingState(FacingCamera));
    }

    void CelebratePlace()
    {
        if (IsAttached) Celebrate();
    }

    void ReturnToPicture() => buildComponent.OrNull()?.RunBackOnScreen();

    void StopFlying()
    {
        tossing?.Stop();
        throwing?.Stop();
    }

    void HoldStill()
    {
        rBody.OrNull()?.Velocity = default;
        rBody.OrNull()?.IsDynamic = false;
    }

    // Its state lets it fall meanwhile. Its speed is counted here, as a body that is moved by code forgets that.
    IEnumerator<Wait> FlyOn(Vector3 velocity, Func<bool> asLongAs)
    {
        rBody.OrNull()?.IsDynamic = true;
        while (IsInAir && asLongAs())
        {
            yield return Wait.Frame;
            Transform.Position += velocity * Time.Delta;
            velocity += Toybox.Physics.Gravity * Time.Delta;
        }
    }
}
