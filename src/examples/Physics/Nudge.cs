namespace Toybox.Examples;

/// <summary>A loose thing that hops away when it is poked.</summary>
public sealed class Nudge : Component, IPointerDown
{
    static readonly Vector3 push = new(0, 4, 3);

    public void OnPointerDown(PointerEvent pointer)
    {
        var body = this.Require<PhysicsBody>();
        if (body.IsDynamic) body.AddImpulse(push * body.Mass, Transform.Position);
    }
}
