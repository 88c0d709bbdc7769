using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.ZeltPhysics;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// A brick or thing of a building area. Where it fits, it stays; anywhere else it falls, and thrown upward it flies away for good.
/// </summary>
public class BrickBuildingProp : BaseProp, ITossable
{
    const float ThrowBoost = 1.5f;

    // Squared speed at which it has come to rest.
    const float RestSpeedSquared = .1f;

    /// <summary>Seen where it is thrown away from. Sleeping, and not needed.</summary>
    public ParticleSystem? disapperParticleSystem;

    /// <summary>Follows it when it is thrown away. Sleeping, and not needed.</summary>
    public TrailRenderer? disapperTrail;

    /// <summary>None while it stands on something.</summary>
    protected PhysicsBody? rBody;

    protected BuildComponentProp? buildComponent;
    protected Coroutine? throwing;
    protected Coroutine? tossing;

    readonly PieceToss toss = new();

    public BrickBuildingProp() => returnToOrigin = false;

    public event Action<Transform>? OnThrownAway;

    bool IsMoving => rBody.OrNull() is { } body && body.Velocity.LengthSquared() > RestSpeedSquared;

    /// <summary>A quick finger throws it. What cannot be thrown goes wherever it is let go, as from a slow one.</summary>
    protected virtual bool CanBeThrown => true;

    private protected override bool IsThrown => CanBeThrown && toss.IsInFlight;

    /// <summary>Flies on as it was let go, and then stops.</summary>
    public virtual void Toss()
    {
        Restart(ref tossing, Fly());

        IEnumerator<Wait> Fly()
        {
            rBody.OrNull()?.Velocity = toss.FlatVelocity;
            while (IsMoving && !IsDragging) yield return Wait.Frame;
            rBody.OrNull()?.Velocity = default;
        }
    }

    /// <summary>Flies out of the picture, and is gone with all that it carries.</summary>
    public virtual void ThrowAway()
    {
        Restart(ref throwing, Fly());

        IEnumerator<Wait> Fly()
        {
            OnThrownAway?.Invoke(Transform);
            toss.PlayLeavingEffects(Transform, disapperParticleSystem, disapperTrail);
            IsTouchable = false;
            rBody.OrNull()?.Velocity = ThrowBoost * toss.FlatVelocity;
            while (buildComponent.OrNull() is { IsVisible: true } && IsMoving) yield return Wait.Frame;
            toss.EndTrail();
            if (buildComponent.OrNull() is not { } piece) yield break;
            foreach (var carried in piece.ModuleBricks.ToArray()) carried.DestroyBuildComponent();
            piece.DestroyBuildComponent();
        }
    }

    public virtual void LetGo() { }

    /// <summary>Lets it stay where it is attached, or else fall or fly.</summary>
    public virtual void Drop()
    {
        throwing?.Stop();
        tossing?.Stop();
        if (IsAttached) RemoveRigidBody();
        else if (!rBody.IsAlive()) AddRigidbody();
        if (rBody.OrNull() is not { } body) return;
        body.IsDynamic = true;
        body.UsesGravity = true;
        if (CanBeThrown) toss.Release(this);
    }

    /// <summary>Hands it on to the place that is nearest on the screen; without one it falls.</summary>
    public virtual void TransferAttach()
    {
        var point = Camera.Main is { } camera
            ? DistanceUtils.GetNearestAttachPointByScreenDistance(Transform.Position, attachPoints, camera, checkSnapDistance: true)
            : null;
        bool isTaken = point?.CanAttach(this) == true;
        Detach();
        if (!isTaken)
        {
            Drop();
            return;
        }
        if (IsAttached) return;
        AttachToPoint(point);
        positionVelocity = default;
    }

    public virtual void AddRigidbody()
    {
        // One that has just been taken off is still there until the frame ends.
        rBody = Object.GetAll<PhysicsBody>().Find(static body => body.IsEnabled) ?? Object.Add<PhysicsBody>();
        rBody.FrozenAxes |= Axes.MoveZ;
    }

    public virtual void RemoveRigidBody()
    {
        if (rBody.OrNull() is { } body)
        {
            body.IsEnabled = false;
            body.Remove();
        }
        rBody = null;
    }

    public virtual void Initialize() => AddRigidbody();

    /// <summary>Lets it hang still, as in a hand.</summary>
    public void PickUp()
    {
        if (!rBody.IsAlive()) AddRigidbody();
        toss.Begin(Transform);
        if (rBody.OrNull() is not { } body) return;
        body.Velocity = default;
        body.IsDynamic = false;
        body.UsesGravity = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        buildComponent = this.Get<BuildComponentProp>();
        Initialize();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Transform.Rotation = DragRotation;
        // The scene has put it where it stands.
        if (IsAttached) RemoveRigidBody();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        toss.EndTrail();
        PickUp();
    }

    protected override void HandleTap() => Transform.Nudge();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsDragging) toss.Follow(Transform);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        Drop();
    }
}
