namespace Toybox.Examples;

/// <summary>Component that applies an impulse to a loose object when it is touched, so that it hops away.</summary>
public sealed class ImpulseOnTouch : Component, IPointerDown
{
    static readonly Vector3 push = new(0, 4, 3);

    public void OnPointerDown(PointerEvent pointer)
    {
        var body = this.Require<PhysicsBody>();
        if (body.IsDynamic) body.AddImpulse(push * body.Mass, Transform.Position);
    }
}
