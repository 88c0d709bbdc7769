namespace Toybox.Toys.Motion;

/// <summary>
/// Extension methods that move loose objects back within the player's reach, away from the edge of the screen and from behind fixed
/// objects.
/// </summary>
public static class ReachabilityKeeper
{
    /// <summary>Speed at which an object returns to the player's reach, in units per second.</summary>
    const float ReturnSpeed = .9f;

    /// <summary>
    /// Steers a physics body back within the player's reach. Call this method in each frame. An object that moves off the screen too fast
    /// is not stopped.
    /// </summary>
    /// <param name="margin">Distance from the edge of the screen at which the object's centre comes to rest.</param>
    public static void KeepReachable(this PhysicsBody body, float margin)
    {
        var camera = Camera.GetCameraOf(body);
        var position = body.Transform.Position;
        var velocity = body.Velocity;
        var newVelocity = camera.KeepReachable(position, velocity, margin);
        // A sleeping body has already been checked, and a fast one will come to rest elsewhere.
        bool needsCheck = newVelocity == velocity && !body.IsAsleep && velocity.Length() < 2 * ReturnSpeed;
        if (needsCheck && IsCovered(body, camera))
        {
            int direction = position.X < camera.Transform.Position.X ? 1 : -1;
            if (MathF.Abs(velocity.X) > ReturnSpeed / 2) direction = MathF.Sign(velocity.X);
            newVelocity.X = ReturnSpeed * direction;
        }
        if (newVelocity != velocity) body.Velocity = newVelocity;
    }

    /// <summary>
    /// Corrects the velocity of an object without a physics body, so that the object moves back from the edge of the screen.
    /// </summary>
    /// <param name="margin">Distance from the edge of the screen at which the object's centre comes to rest.</param>
    /// <returns>Corrected velocity, or the given velocity if the object is within reach.</returns>
    public static Vector3 KeepReachable(this Camera camera, Vector3 position, Vector3 velocity, float margin)
    {
        int directionToView = MathF.Sign(camera.ClampToView(position, margin).X - position.X);
        bool isSlow = velocity.X * directionToView is > -ReturnSpeed and < ReturnSpeed;
        return directionToView != 0 && isSlow ? velocity with { X = directionToView * ReturnSpeed } : velocity;
    }

    // Returns whether a fixed object hides a physics body: a tap on the centre of the body would hit the object in front of it.
    static bool IsCovered(PhysicsBody body, Camera camera)
    {
        if (body.GetInChildren<Collider>() is not { } collider) return false;
        var centre = camera.ToScreen(collider.Bounds.Centre);
        var hits = Pointers.FindHits(centre.AsVector2());
        for (int i = 0; i < hits.Count; i++)
        {
            bool isInFront = camera.ToScreen(hits[i].Point).Z < centre.Z;
            if (!isInFront) break;
            if (hits[i].Object == body.Object || hits[i].Object.Transform.IsDescendantOf(body.Transform)) return false;
            if (Pointers.FindListener<IPointerListener>(hits[i].Object) is { } cover) return !Pointers.CanBeDragged(cover);
        }
        return false;
    }
}
