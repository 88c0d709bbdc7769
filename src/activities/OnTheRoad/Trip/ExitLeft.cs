namespace Mobbi.OnTheRoad;

/// <summary>
/// Deactivates its object once it has scrolled off the left edge of the screen. The object is activated again when its road tile is reused.
/// </summary>
public sealed class ExitLeft : Component
{
    /// <summary>World-space x coordinate below which the object is off-screen.</summary>
    const float MinX = -12;

    protected override void OnUpdate()
    {
        if (Transform.Position.X < MinX) Object.IsActive = false;
    }
}
