namespace Toybox.Examples;

/// <summary>Makes a loose object hop away when touched, by applying an impulse.</summary>
public sealed class ImpulseOnTouch : Component, IPointerDown
{
    static readonly Vector3 push = new(0, 4, 3);

    public void OnPointerDown(PointerEvent pointer)
    {
        var body = this.Require<PhysicsBody>();
        if (body.IsDynamic) body.AddImpulse(push * body.Mass, Transform.Position);
    }
}
