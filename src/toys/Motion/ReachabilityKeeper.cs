namespace Toybox.Toys.Motion;

/// <summary>
/// Brings back what no finger gets at: what has been pushed to the edge of the picture, or has come to rest behind something that stays
/// where it is.
/// </summary>
public static class ReachabilityKeeper
{
    const float Speed = .9f;

    /// <summary>To be called in every frame in which a thing is loose. One that leaves faster than it would roll back is let go.</summary>
    /// <param name="edge">How far inside the edge of the picture its middle comes to rest.</param>
    public static void KeepReachable(this PhysicsBody body, float edge)
    {
        var camera = Camera.For(body);
        var position = body.Transform.Position;
        var velocity = body.Velocity;
        var wanted = camera.KeepReachable(position, velocity, edge);
        // Whatever sleeps has been looked at, and whatever flies will land elsewhere.
        if (wanted == velocity && !body.IsAsleep && velocity.Length() < 2 * Speed && IsHidden(body, camera))
            wanted.X = Speed * (MathF.Abs(velocity.X) > Speed / 2
                ? MathF.Sign(velocity.X) : position.X < camera.Transform.Position.X ? 1 : -1);
        if (wanted != velocity) body.Velocity = wanted;
    }

    /// <summary>The same for what moves without a body, and is only kept from the edges.</summary>
    /// <returns>How fast it goes on.</returns>
    public static Vector3 KeepReachable(this Camera camera, Vector3 position, Vector3 velocity, float edge)
    {
        int side = MathF.Sign(camera.ClampToView(position, edge).X - position.X);
        return side != 0 && velocity.X * side is > -Speed and < Speed ? velocity with { X = side * Speed } : velocity;
    }

    // A finger in its middle would get something that it cannot take away from there.
    static bool IsHidden(PhysicsBody body, Camera camera)
    {
        if (body.GetBelow<Collider>() is not { } collider) return false;
        var centre = camera.ToScreen(collider.Bounds.Centre);
        var hits = Pointers.HitsAt(centre.AsVector2());
        for (int i = 0; i < hits.Count && camera.ToScreen(hits[i].Point).Z < centre.Z; i++)
        {
            if (hits[i].Object == body.Object || hits[i].Object.Transform.IsDescendantOf(body.Transform)) return false;
            if (Pointers.ListenerAbove<IPointerListener>(hits[i].Object) is { } cover) return !Pointers.CanBeDragged(cover);
        }
        return false;
    }
}
