namespace Mobbi;

/// <summary>What drifts out of the picture at one edge comes in at the opposite one, as fast and as far away as it was.</summary>
/// <example when="Watches the scenery" seen="AlienWorlds/Gravity">`thing.Add&lt;ScreenWrap&gt;()`</example>
public class ScreenWrap : Component
{
    /// <summary>How far beyond an edge it changes sides, and comes in beyond the other: a share of the picture.</summary>
    public float boundaryBuffer = .05f;

    /// <summary>Off, it may leave for good: in a hand or on a peg.</summary>
    public bool IsWorldWrapping { get; set; } = true;

    /// <summary>In the frame in which it changes sides. Nobody should catch it then.</summary>
    public bool IsSwitchingScreenSides { get; private set; }

    protected override void OnUpdate()
    {
        IsSwitchingScreenSides = false;
        if (!IsWorldWrapping || Camera.Main is not { } camera) return;
        var position = camera.ToViewport(Transform.Position);
        if (position.Z <= 0 || OppositePosition(position.AsVector2()) is not { } point) return;
        var plane = DragPlane.Through(Transform.Position);
        if (GeometryClasses.FindPlaneAndRayIntersectionPoint(plane, camera.RayThrough(point * Screen.Size)) is not { } place) return;
        var body = this.Get<PhysicsBody>();
        var speed = body?.Velocity ?? default;
        Transform.Position = place;
        // A body that is put somewhere starts from rest there, unless it is told how fast it is.
        body?.Velocity = speed;
        IsSwitchingScreenSides = true;
    }

    /// <summary>
    /// Where it comes in, in shares of the picture from the lower left; none if it is still here, or has to stay out there.
    /// </summary>
    protected virtual Vector2? OppositePosition(Vector2 position)
    {
        float across = WrapAxis(position.X);
        float up = WrapAxis(position.Y);
        return across != position.X ? position with { X = across } : up != position.Y ? position with { Y = up } : null;
    }

    /// <summary>The same for one direction.</summary>
    protected float WrapAxis(float progress)
    {
        // A little nearer than the border, or it would be sent back.
        float outside = .98f * boundaryBuffer;
        return progress > 1 + boundaryBuffer ? -outside : progress < -boundaryBuffer ? 1 + outside : progress;
    }
}
