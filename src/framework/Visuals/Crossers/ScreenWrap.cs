namespace Mobbi;

/// <summary>
/// Wraps its object around the screen: when the object leaves the screen, it re-enters at the opposite edge with the same velocity and
/// depth.
/// </summary>
/// <example section="Scenery and effects" seen="AlienWorlds/Gravity">`thing.Add&lt;ScreenWrap&gt;()`</example>
public class ScreenWrap : Component
{
    // Re-entry distance from the edge of the screen, as a fraction of the exit distance. Slightly less than 1, because the object would
    // otherwise wrap around again immediately.
    const float ReentryFactor = .98f;

    /// <summary>Distance beyond the edge of the screen at which the object wraps around, as a fraction of the screen size.</summary>
    public float boundaryBuffer = .05f;

    /// <summary>Whether the object wraps around the screen. Set this to false while the object is held or attached.</summary>
    public bool IsWorldWrapping { get; set; } = true;

    /// <summary>
    /// Whether the object is wrapping to the opposite edge of the screen in this frame. It should not be caught in that frame.
    /// </summary>
    public bool IsSwitchingScreenSides { get; private set; }

    protected override void OnUpdate()
    {
        var newPosition = IsWorldWrapping ? FindReentryPosition() : null;
        IsSwitchingScreenSides = newPosition is not null;
        if (newPosition is { } position) TeleportTo(position);
    }

    /// <summary>
    /// Returns the position at the opposite edge of the screen, in viewport space. Returns null if the object does not wrap around.
    /// </summary>
    protected virtual Vector2? GetOppositePosition(Vector2 position)
    {
        float x = WrapAxis(position.X);
        if (x != position.X) return position with { X = x };
        float y = WrapAxis(position.Y);
        return y != position.Y ? position with { Y = y } : null;
    }

    /// <summary>Wraps a viewport coordinate to the opposite edge if it is off the screen. Otherwise, returns it unchanged.</summary>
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
