namespace Mobbi;

/// <summary>Screen wrapping: an object that leaves the screen re-enters at the opposite edge, with the same velocity and depth.</summary>
/// <example section="Scenery and effects" seen="AlienWorlds/Gravity">`thing.Add&lt;ScreenWrap&gt;()`</example>
public class ScreenWrap : Component
{
    // Re-entry distance from the edge of the screen, as a fraction of the exit distance. Slightly less than 1, because the object would
    // otherwise wrap around again immediately.
    const float ReentryFactor = .98f;

    /// <summary>Distance beyond the edge at which the object wraps around, as a fraction of the screen size.</summary>
    public float boundaryBuffer = .05f;

    /// <summary>Whether screen wrapping is enabled. Set this to false while the object is held or attached.</summary>
    public bool IsWorldWrapping { get; set; } = true;

    /// <summary>Whether the object is jumping to the opposite edge in this frame. If so, do not catch it.</summary>
    public bool IsSwitchingScreenSides { get; private set; }

    protected override void OnUpdate()
    {
        var newPosition = IsWorldWrapping ? FindReentryPosition() : null;
        IsSwitchingScreenSides = newPosition is not null;
        if (newPosition is { } position) TeleportTo(position);
    }

    /// <summary>Returns the position at the opposite edge where the object re-enters, or null if it is still within the bounds.</summary>
    /// <param name="position">Position of the object in viewport space.</param>
    protected virtual Vector2? GetOppositePosition(Vector2 position)
    {
        float x = WrapAxis(position.X);
        if (x != position.X) return position with { X = x };
        float y = WrapAxis(position.Y);
        return y != position.Y ? position with { Y = y } : null;
    }

    /// <summary>
    /// Wraps a viewport coordinate around to the opposite edge if it is out of bounds, and otherwise returns it unchanged.
    /// </summary>
    protected float WrapAxis(float coordinate)
    {
        float offset = ReentryFactor * boundaryBuffer;
        if (coordinate > 1 + boundaryBuffer) return -offset;
        return coordinate < -boundaryBuffer ? 1 + offset : coordinate;
    }

    // Returns the position at the opposite edge of the screen at which the object re-enters at the same depth. Returns null if the object
    // has not left the screen.
    Vector3? FindReentryPosition()
    {
        if (Camera.Main is not { } camera) return null;
        var viewportPosition = camera.ToViewport(Transform.Position);
        bool isBehindCamera = viewportPosition.Z <= 0;
        if (isBehindCamera || GetOppositePosition(viewportPosition.AsVector2()) is not { } oppositePosition) return null;
        var depthPlane = DragPlane.CreateThrough(Transform.Position);
        return GeometryClasses.FindIntersection(depthPlane, camera.RayThrough(oppositePosition * Screen.Size));
    }

    void TeleportTo(Vector3 position)
    {
        var body = this.Get<PhysicsBody>();
        var velocity = body?.Velocity ?? default;
        Transform.Position = position;
        // Setting the position has reset the body's velocity.
        body?.Velocity = velocity;
    }
}
