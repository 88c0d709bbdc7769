namespace Toybox.Examples;

/// <summary>A loose thing that hops away when it is poked.</summary>
public sealed class Nudge : Component, IPointerDown
{
    public void OnPointerDown(PointerEvent finger)
    {
        if (this.Get<Body>() is { IsFree: true } body) body.Push(new Vector3(0, 4, 3) * body.Mass, Transform.Position);
    }
}
