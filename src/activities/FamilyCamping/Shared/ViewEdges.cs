namespace Mobbi.FamilyCamping;

/// <summary>Extension methods that return the edges of the camera's view at the depth of a point.</summary>
static class ViewEdges
{
    /// <summary>Width of the strip covered by the arrow buttons on each side of the screen, as a fraction of the view width.</summary>
    const float ButtonStripFraction = .12f;

    /// <summary>Returns the x coordinates of the left and right edges of the camera's view at the depth of a point.</summary>
    public static (float Left, float Right) GetEdges(this Camera camera, Vector3 point) => camera.GetInsetEdges(point, 0);

    /// <summary>
    /// Returns the x coordinates of the left and right edges of the area between the arrow buttons, at the depth of a point.
    /// </summary>
    public static (float Left, float Right) GetEdgesBesideButtons(this Camera camera, Vector3 point) =>
        camera.GetInsetEdges(point, ButtonStripFraction);

    /// <summary>
    /// Clamps the x coordinate of a point to the range between the left edge of the view and the shore, to keep characters within the
    /// player's reach.
    /// </summary>
    /// <param name="shore">X coordinate of the shore, in units.</param>
    public static Vector3 ClampToShore(this Camera camera, Vector3 point, float shore)
    {
        const float ViewMargin = .5f;
        float left = MathF.Min(camera.GetEdges(point).Left + ViewMargin, shore);
        return point with { X = Math.Clamp(point.X, left, shore) };
    }

    static (float Left, float Right) GetInsetEdges(this Camera camera, Vector3 point, float insetFraction)
    {
        var cameraPosition = camera.Transform.Position;
        float depth = Vector3.Dot(point - cameraPosition, camera.Transform.Forward);
        float halfWidth = depth / camera.ProjectionScale * camera.Aspect * (1 - 2 * insetFraction);
        return (cameraPosition.X - halfWidth, cameraPosition.X + halfWidth);
    }
}
