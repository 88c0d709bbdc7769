namespace Toybox.Toys.Motion;

/// <summary>
/// Extension methods that keep loose objects within the player's reach. They move back from the edges of the screen and out from behind
/// fixed objects.
/// </summary>
public static class ReachabilityKeeper
{
    /// <summary>Speed at which an object returns to the player's reach, in units per second.</summary>
    const float ReturnSpeed = .9f;

    /// <summary>Speed below which an object counts as coming to rest, in units per second.</summary>
    const float RestingSpeed = 2 * ReturnSpeed;

    /// <summary>
    /// Steers a physics body back within the player's reach. Call it every frame. Does not stop fast objects from leaving the screen.
    /// </summary>
    /// <param name="margin">Distance from the edge of the screen at which the centre of the object comes to rest, in units.</param>
    public static void KeepReachable(this PhysicsBody body, float margin)
    {
        var velocity = GetReachableVelocity(body, Camera.GetCameraOf(body), margin);
        if (velocity != body.Velocity) body.Velocity = velocity;
    }

    /// <summary>Returns the velocity that moves an object back from the edge of the screen. For objects without a physics body.</summary>
    /// <param name="velocity">Current velocity, which is returned unchanged if the object is within reach.</param>
    /// <param name="margin">Distance from the edge of the screen at which the centre of the object comes to rest, in units.</param>
    public static Vector3 GetReturnVelocity(this Camera camera, Vector3 position, Vector3 velocity, float margin)
    {
        int directionToView = MathF.Sign(camera.ClampToView(position, margin).X - position.X);
        bool isSlow = velocity.X * directionToView is > -ReturnSpeed and < ReturnSpeed;
        return directionToView != 0 && isSlow ? velocity with { X = directionToView * ReturnSpeed } : velocity;
    }

    static Vector3 GetReachableVelocity(PhysicsBody body, Camera camera, float margin)
    {
        var velocity = body.Velocity;
        var velocityIntoView = camera.GetReturnVelocity(body.Transform.Position, velocity, margin);
        if (velocityIntoView != velocity) return velocityIntoView;
        // A sleeping body has already been checked, and a fast one will come to rest elsewhere.
        bool isComingToRest = !body.IsAsleep && velocity.Length() < RestingSpeed;
        // While the player is in another sub-scene, its objects would seem to cover the body.
        if (!isComingToRest || !body.Object.Scene.IsOnScreen || !IsBehindFixedObject(body, camera)) return velocity;
        return velocity with { X = ReturnSpeed * GetDirectionOutOfHiding(body, camera) };
    }

    // Returns the direction in which to move a hidden body along the x axis: its current direction, or towards the centre of the screen if
    // it is at rest.
    static int GetDirectionOutOfHiding(PhysicsBody body, Camera camera)
    {
        bool isMoving = MathF.Abs(body.Velocity.X) > ReturnSpeed / 2;
        if (isMoving) return MathF.Sign(body.Velocity.X);
        return body.Transform.Position.X < camera.Transform.Position.X ? 1 : -1;
    }

    // Returns whether a tap on the centre of a physics body would hit a fixed object in front of it.
    static bool IsBehindFixedObject(PhysicsBody body, Camera camera) =>
        FindCover(body, camera) is { } cover && !Pointers.CanBeDragged(cover);

    // Returns the object that a tap on the centre of a physics body would hit instead of the body, or null.
    static SceneObject? FindCover(PhysicsBody body, Camera camera)
    {
        if (body.GetInChildren<Collider>() is not { } collider) return null;
        var centre = camera.ToScreen(collider.Bounds.Centre);
        var hits = Pointers.FindHits(centre.AsVector2());
        for (int i = 0; i < hits.Count; i++)
        {
            bool isInFront = camera.ToScreen(hits[i].Point).Z < centre.Z;
            if (!isInFront || IsPartOf(hits[i].Object, body)) return null;
            if (Pointers.FindListener<IPointerListener>(hits[i].Object) is { } cover) return cover;
        }
        return null;
    }

    static bool IsPartOf(SceneObject sceneObject, PhysicsBody body) =>
        sceneObject == body.Object || sceneObject.Transform.IsDescendantOf(body.Transform);
}
