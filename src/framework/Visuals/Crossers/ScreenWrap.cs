namespace Mobbi;

/// <summary>Moves an object that leaves the screen to the opposite edge. Its velocity and depth stay the same.</summary>
/// <example section="Scenery and effects" seen="AlienWorlds/Gravity">`thing.Add&lt;ScreenWrap&gt;()`</example>
public class ScreenWrap : Component
{
    /// <summary>Distance from the edge at which the object changes sides, as a fraction of the screen size.</summary>
    public float boundaryBuffer = .05f;

    /// <summary>Whether the object changes sides. Disable this while it is held or attached.</summary>
    public bool IsWorldWrapping { get; set; } = true;

    /// <summary>Whether the object changes sides in the current frame. It should not be caught then.</summary>
    public bool IsSwitchingScreenSides { get; private set; }

    protected override void OnUpdate()
    {
        IsSwitchingScreenSides = false;
        if (!IsWorldWrapping || Camera.Main is not { } camera) return;
        var position = camera.ToViewport(Transform.Position);
        if (position.Z <= 0 || GetOppositePosition(position.AsVector2()) is not { } point) return;
        var plane = DragPlane.CreateThrough(Transform.Position);
        var newPosition = GeometryClasses.FindPlaneAndRayIntersectionPoint(plane, camera.RayThrough(point * Screen.Size));
        if (newPosition is null) return;
        var body = this.Get<PhysicsBody>();
        var velocity = body?.Velocity ?? default;
        Transform.Position = newPosition.Value;
        // Setting the position has reset the body's velocity.
        body?.Velocity = velocity;
        IsSwitchingScreenSides = true;
    }

    /// <summary>
    /// Returns the position on the opposite side, in viewport coordinates from 0 to 1, or null if the object does not change sides.
    /// </summary>
    protected virtual Vector2? GetOppositePosition(Vector2 position)
    {
        float x = WrapAxis(position.X);
        if (x != position.X) return position with { X = x };
        float y = WrapAxis(position.Y);
        return y != position.Y ? position with { Y = y } : null;
    }

    /// <summary>Returns the coordinate on the opposite edge, or the given coordinate if the object is not beyond an edge.</summary>
    protected float WrapAxis(float progress)
    {
        // Slightly closer to the screen than the limit. Otherwise, the object would be sent back immediately.
        float offset = .98f * boundaryBuffer;
        if (progress > 1 + boundaryBuffer) return -offset;
        return progress < -boundaryBuffer ? 1 + offset : progress;
    }
}
