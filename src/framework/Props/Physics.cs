using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>Turns a prop into a rigid body that falls, rolls and can be thrown.</summary>
public class Physics : Component, ICollisionEnter
{
    protected readonly Toss toss = new();

    protected PhysicsBody body = null!;

    protected BaseProp prop = null!;

    /// <summary>Raised when the prop collides with another object.</summary>
    public event Action<Contact>? OnCollide;

    /// <summary>Measures the velocity at which the prop is dragged, and determines whether it is thrown when released.</summary>
    public class Toss : ZeltPhysics.Toss;

    protected override void OnCreated()
    {
        body = Object.GetOrAdd<PhysicsBody>();
        prop = this.Require<BaseProp>();
        prop.OnDragBegin += OnDragBeginEvent;
        prop.OnDragUpdate += OnDragUpdateEvent;
        prop.OnDragEnd += OnDragEndEvent;
        prop.OnAttached += OnAttachedEvent;
        prop.OnDetached += OnDetachedEvent;
    }

    protected override void OnDestroyed()
    {
        prop.OnDragBegin -= OnDragBeginEvent;
        prop.OnDragUpdate -= OnDragUpdateEvent;
        prop.OnDragEnd -= OnDragEndEvent;
        prop.OnAttached -= OnAttachedEvent;
        prop.OnDetached -= OnDetachedEvent;
    }

    /// <summary>Stops the prop by resetting its velocity and angular velocity.</summary>
    public void ResetPhysics()
    {
        if (body.AliveOrNull() is not { IsDynamic: true }) return;
        body.AngularVelocity = default;
        body.Velocity = default;
    }

    void ICollisionEnter.OnCollisionEnter(Contact contact) => OnCollide?.Invoke(contact);

    protected virtual void OnDragBeginEvent(ITouchable touchable, PointerEvent pointer)
    {
        body.IsDynamic = false;
        toss.Stamp(Transform.Position, Time.Now, isInitalPosition: true);
        // A dropped prop stays where it has fallen, instead of jumping back.
        prop.returnToOrigin = false;
    }

    protected virtual void OnDragUpdateEvent(ITouchable touchable, PointerEvent pointer) =>
        toss.Stamp(Transform.Position, Time.Now, isInitalPosition: false);

    protected virtual void OnDragEndEvent(ITouchable touchable, PointerEvent pointer)
    {
        body.IsDynamic = !prop.IsAttached;
        body.Velocity = toss.Velocity;
    }

    protected virtual void OnAttachedEvent(IAttachable item, AttachPoint point) => body.IsDynamic = false;

    protected virtual void OnDetachedEvent(IAttachable item, AttachPoint point) { }
}
