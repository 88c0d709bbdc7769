namespace Mobbi.FamilyCamping;

/// <summary>Where the picture ends to the left and right of a point, however steeply the camera looks down.</summary>
static class ViewEdges
{
    /// <summary>The share of the picture's width that an arrow button takes on each side.</summary>
    const float ButtonStripFraction = .12f;

    public static (float Left, float Right) EdgesAt(this Camera camera, Vector3 point) => camera.InsetEdges(point, 0);

    /// <summary>The same without the strips under the buttons: what is kept between these can always be touched.</summary>
    public static (float Left, float Right) ClearEdgesAt(this Camera camera, Vector3 point) =>
        camera.InsetEdges(point, ButtonStripFraction);

    /// <summary>
    /// Where a figure may be carried: not over the shore, nor past the left end of the picture; no finger would find it there.
    /// </summary>
    public static Vector3 ClampToShore(this Camera camera, Vector3 point, float shore)
    {
        float left = MathF.Min(camera.EdgesAt(point).Left + .5f, shore);
        return point with { X = Math.Clamp(point.X, left, shore) };
    }

    static (float Left, float Right) InsetEdges(this Camera camera, Vector3 point, float inset)
    {
        var from = camera.Transform.Position;
        float half = Vector3.Dot(point - from, camera.Transform.Forward) / camera.ProjectionScale * camera.Aspect * (1 - 2 * inset);
        return (from.X - half, from.X + half);
    }
}
