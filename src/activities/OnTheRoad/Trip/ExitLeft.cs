namespace Mobbi.OnTheRoad;

/// <summary>
/// Component that deactivates its object when the object has scrolled off the left edge of the screen. When the object's road tile is
/// reused, the object is activated again.
/// </summary>
public sealed class ExitLeft : Component
{
    /// <summary>X coordinate in world space below which the object is off the screen.</summary>
    const float MinX = -12;

    protected override void OnUpdate()
    {
        if (Transform.Position.X < MinX) Object.IsActive = false;
    }
}
