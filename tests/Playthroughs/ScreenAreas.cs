namespace Toybox.Playthroughs;

/// <summary>Calculates the areas that objects cover on the screen, in pixels.</summary>
static class ScreenAreas
{
    /// <summary>Number of sample points per object.</summary>
    public const int SampleCount = GridSize * GridSize;

    // Number of sample points on each object, both horizontally and vertically.
    const int GridSize = 5;

    /// <summary>
    /// Returns the screen area of an object in pixels. Uses its rectangle, its colliders or its renderers, in this order. Returns null if
    /// the object is behind the camera or its scene is hidden.
    /// </summary>
    public static UiArea? GetArea(SceneObject sceneObject)
    {
        if (!sceneObject.Scene.IsOnScreen) return null;
        if (sceneObject.Get<UiRect>() is { } rect) return GetRectArea(rect);
        var colliders = sceneObject.Transform.GetAllInChildren<Collider>().Where(static collider => collider.IsActiveAndEnabled);
        List<Bounds> bounds = [.. colliders.Select(static collider => collider.Bounds)];
        if (bounds.Count == 0)
            bounds = [.. sceneObject.Transform.GetAllInChildren<Renderer>().Where(IsSolid).Select(static renderer => renderer.Bounds)];
        var points = bounds.Count == 0 ? [sceneObject.Transform.Position] : bounds.SelectMany(FaceCentres);
        return AreaAround(points.Select(ToPixel));
    }

    /// <summary>Returns the screen area of a single renderer or UI graphic, in pixels. Returns null for other components.</summary>
    public static UiArea? GetArea(Component component) => component switch
    {
        UiGraphic graphic => GetRectArea(graphic.Rect),
        Renderer renderer => AreaAround(FaceCentres(renderer.Bounds).Select(ToPixel)),
        _ => null,
    };

    /// <summary>Returns the corners of a rectangle in pixels. A corner is null if it is behind the camera.</summary>
    public static IEnumerable<Vector2?> GetCorners(UiRect rect)
    {
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        return corners.Select(corner => rect.Root?.Camera.AliveOrNull() is { } camera ? ToPixel(corner, camera) : corner.AsVector2());
    }

    /// <summary>Converts a world position to pixels. Returns null if the position is behind the main camera.</summary>
    public static Vector2? ToPixel(Vector3 point) => ToPixel(point, Camera.Main);

    /// <summary>Returns a grid of screen positions on the bounds of a renderer.</summary>
    public static IEnumerable<Vector2> SamplePointsOn(Renderer renderer) => GetArea(renderer) is { } area ? SamplePoints(area) : [];

    /// <summary>Returns a grid of sample points in an area, starting with the centre.</summary>
    public static IEnumerable<Vector2> SamplePoints(UiArea area) => Enumerable.Range(0, SampleCount)
        .Select(static i => new Vector2(i % GridSize + .5f, i / GridSize + .5f) / GridSize)
        .OrderBy(static fraction => Vector2.DistanceSquared(fraction, new(.5f))).Select(area.PointAt);

    static Vector2? ToPixel(Vector3 point, Camera? camera) => camera?.ToScreen(point) is { Z: > 0 } position ? position.AsVector2() : null;

    static UiArea? GetRectArea(UiRect rect) => AreaAround(GetCorners(rect));

    // Returns the bounding rectangle of all points that are in front of the camera, or null if there are none.
    static UiArea? AreaAround(IEnumerable<Vector2?> pixels)
    {
        Vector2[] visible = [.. pixels.OfType<Vector2>()];
        return visible.Length == 0 ? null : new(visible.Aggregate(Vector2.Min), visible.Aggregate(Vector2.Max));
    }

    // Returns the centres of the six sides of a bounding box. Its corners would be too far outside the object.
    static IEnumerable<Vector3> FaceCentres(Bounds box) =>
        new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ }.Select(axis => axis * (box.Max - box.Centre))
            .SelectMany(offset => new[] { box.Centre - offset, box.Centre + offset });

    static bool IsSolid(Renderer renderer) => renderer is not (ParticleSystem or TrailRenderer);
}
