namespace Mobbi.OnTheRoad;

/// <summary>
/// Deactivates an object that has scrolled off the screen on the left. It is activated again when its tile of the road is reused.
/// </summary>
public sealed class ExitLeft : Component
{
    /// <summary>X coordinate in world space at which the object is off the screen.</summary>
    const float MinX = -12;

    protected override void OnUpdate()
    {
        if (Transform.Position.X < MinX) Object.IsActive = false;
    }
}
