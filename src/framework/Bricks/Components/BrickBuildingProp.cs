using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.ZeltPhysics;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Prop that can be attached to bricks in a building area. If it is released elsewhere, it falls, or flies off-screen when thrown.
/// </summary>
public class BrickBuildingProp : BaseProp, ITossable
{
    // Squared speed threshold below which the prop is considered at rest, in square units per square second.
    const float RestSpeedSquared = .1f;

    /// <summary>Prefab of the particle effect played when the prop is thrown off-screen. Optional.</summary>
    public ParticleSystem? disapperParticleSystem;

    /// <summary>Prefab of the trail that the prop leaves when it is thrown off-screen. Optional.</summary>
    public TrailRenderer? disapperTrail;

    /// <summary>Rigid body of the prop. Null while the prop is attached.</summary>
    protected PhysicsBody? rBody;

    protected BuildComponentProp? buildComponent;
    protected Coroutine? throwCoroutine;
    protected Coroutine? tossCoroutine;

    readonly BrickToss toss = new();

    public BrickBuildingProp() => returnToOrigin = false;

    public event Action<Transform>? OnThrownAway;

    PhysicsBody? Body => rBody.AliveOrNull();

    BuildComponentProp? Brick => buildComponent.AliveOrNull();

    bool IsMoving => Body is { } body && body.Velocity.LengthSquared() > RestSpeedSquared;

    /// <summary>Whether the player can throw the prop with a fast drag. If false, a released prop always drops.</summary>
    protected virtual bool CanBeThrown => true;

    private protected override bool IsThrown => CanBeThrown && toss.IsInFlight;

    protected override void OnCreated()
    {
        base.OnCreated();
        buildComponent = this.Get<BuildComponentProp>();
        Initialize();
    }

    public virtual void Initialize() => AddRigidbody();

    protected override void OnStarted()
    {
        base.OnStarted();
        Transform.Rotation = DragRotation;
        // The prop is already attached when the scene starts.
        if (IsAttached) RemoveRigidBody();
    }

    protected override void HandleTap() => Transform.Nudge();

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        base.HandleDragBegin(pointer);
        toss.EndTrail();
        PickUp();
    }

    /// <summary>Stops the prop's physics movement, so that it can follow the pointer. Called when a drag begins.</summary>
    public void PickUp()
    {
        if (Body is null) AddRigidbody();
        toss.StartTracking(Transform);
        if (Body is not { } body) return;
        body.Velocity = default;
        body.IsDynamic = false;
        body.UsesGravity = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsDragging) toss.Track(Transform);
    }

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        Drop();
    }

    /// <summary>Releases the prop. It stays in place if it is attached. Otherwise, it falls or is thrown.</summary>
    public virtual void Drop()
    {
        throwCoroutine?.Stop();
        tossCoroutine?.Stop();
        if (IsAttached) RemoveRigidBody();
        else Fall();
    }

    void Fall()
    {
        if (Body is null) AddRigidbody();
        if (Body is not { } body) return;
        body.IsDynamic = true;
        body.UsesGravity = true;
        if (CanBeThrown) toss.Release(this);
    }

    /// <summary>Tosses the prop a short distance with its final drag velocity.</summary>
    public virtual void Toss()
    {
        Restart(ref tossCoroutine, FlyUntilAtRest());

        IEnumerator<Wait> FlyUntilAtRest()
        {
            Body?.Velocity = toss.FlatVelocity;
            while (IsMoving && !IsDragging) yield return Wait.NextFrame;
            Body?.Velocity = default;
        }
    }

    /// <summary>Throws the prop off-screen, then destroys it together with all bricks stacked on it.</summary>
    public virtual void ThrowAway()
    {
        Restart(ref throwCoroutine, FlyOutOfView());

        IEnumerator<Wait> FlyOutOfView()
        {
            OnThrownAway?.Invoke(Transform);
            toss.PlayThrowEffects(Transform, disapperParticleSystem, disapperTrail);
            IsTouchable = false;
            Body?.Velocity = toss.ThrowVelocity;
            while (Brick is { IsVisible: true } && IsMoving) yield return Wait.NextFrame;
            toss.EndTrail();
            Brick?.DestroyWithModuleBricks();
        }
    }

    public virtual void LetGo() { }

    /// <summary>
    /// Moves the prop from its current attach point to the nearest one in screen space. Drops the prop if there is none within range, or if
    /// that point does not accept it.
    /// </summary>
    public virtual void TransferAttach()
    {
        var point = FindFreeAttachPoint();
        Detach();
        if (point is null)
        {
            Drop();
            return;
        }
        // A listener may already have attached the prop to another point.
        if (IsAttached) return;
        AttachToPoint(point);
        positionVelocity = default;
    }

    // Returns the attach point nearest to the prop on the screen. Returns null if it is too far away or the prop cannot be attached to it.
    AttachPoint? FindFreeAttachPoint()
    {
        if (Camera.Main is not { } camera) return null;
        var point = DistanceUtils.GetNearestAttachPointByScreenDistance(Transform.Position, attachPoints, camera, checkSnapDistance: true);
        return point?.CanAttach(this) == true ? point : null;
    }

    public virtual void AddRigidbody()
    {
        // A removed rigid body still exists until the end of the frame.
        rBody = Object.GetAll<PhysicsBody>().Find(static body => body.IsEnabled) ?? Object.Add<PhysicsBody>();
        rBody.FrozenAxes |= Axes.MoveZ;
    }

    public virtual void RemoveRigidBody()
    {
        if (Body is { } body)
        {
            body.IsEnabled = false;
            body.Remove();
        }
        rBody = null;
    }
}
