namespace Mobbi.FamilyCamping;

/// <summary>Extension methods that calculate the edges of a camera's view at a point in the scene.</summary>
static class ViewEdges
{
    /// <summary>
    /// Width of the strip that the arrow buttons cover on each side of the screen, as a fraction of the width of the view.
    /// </summary>
    const float ButtonStripFraction = .12f;

    /// <summary>Returns the x coordinates of the left and right edges of the camera's view at the depth of a point.</summary>
    public static (float Left, float Right) GetEdges(this Camera camera, Vector3 point) => camera.GetInsetEdges(point, 0);

    /// <summary>
    /// Returns the x coordinates of the left and right edges of the area that the arrow buttons do not cover, at the depth of a point.
    /// </summary>
    public static (float Left, float Right) GetEdgesBesideButtons(this Camera camera, Vector3 point) =>
        camera.GetInsetEdges(point, ButtonStripFraction);

    /// <summary>Clamps a point to the area between the left edge of the view and the shore, where the player can reach a figure.</summary>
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
