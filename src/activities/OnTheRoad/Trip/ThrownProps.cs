namespace Mobbi.OnTheRoad;

/// <summary>Extension methods for props that figures throw away.</summary>
static class ThrownProps
{
    /// <summary>Moves a prop's origin past the left edge of the screen. The prop flies there as soon as nobody holds it.</summary>
    public static void SetOriginOffscreen(this BaseProp prop)
    {
        prop.SetOriginPoint(null);
        prop.SetOrigin(Camera.GetCameraOf(prop).GetLeftEdge(prop.Transform.Position, distance: 1), default);
    }
}
