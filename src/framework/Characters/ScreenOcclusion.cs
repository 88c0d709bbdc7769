namespace Mobbi;

/// <summary>Screen area that a figure covers together with the items it holds. Calculates how much two figures hide each other.</summary>
sealed class ScreenOcclusion
{
    /// <summary>Maximum difference in depth at which two figures count as near, as a multiple of their combined width.</summary>
    const float DepthFactor = 1.25f;

    /// <summary>
    /// Maximum distance between a figure and an item it holds, in units. Items farther away are ignored, because they may be dragged away.
    /// </summary>
    const float MaxHeldDistance = 1;

    static readonly List<Collider> colliders = SceneCollections.CreateList<Collider>();

    readonly Camera camera;

    // Bounds and screen areas of the figure. The first entry is the whole figure with all items, followed by one entry for each item.
    readonly List<Region> regions;

    ScreenOcclusion(IEnumerable<Bounds> bounds, Camera camera)
    {
        this.camera = camera;
        regions = [.. bounds.Select(region => new Region(region, GetScreenArea(region, camera)))];
    }

    readonly record struct Region(Bounds Bounds, UiArea Area);

    /// <summary>Bounds of the figure with the items in its arms, but without balloons above its head.</summary>
    public Bounds TotalBounds => regions[0].Bounds;

    public float Width => TotalBounds.Max.X - TotalBounds.Min.X;

    /// <summary>
    /// Measures the screen area that a figure covers together with the items it holds. Returns null if the figure has no active collider.
    /// </summary>
    public static ScreenOcclusion? CreateFor(IRepositionable figure)
    {
        colliders.Clear();
        figure.Transform.Object.GetAllInChildren(colliders);
        Bounds? total = null;
        Dictionary<SceneObject, Bounds> heldItems = [];
        foreach (var collider in colliders)
        {
            if (!collider.IsActiveAndEnabled) continue;
            var bounds = collider.Bounds;
            bool isFarFromBody = total?.DistanceTo(bounds.Centre) > MaxHeldDistance;
            if (isFarFromBody) continue;
            if (FindHeldItem(collider, figure) is { } item)
            {
                float headHeight = total?.Max.Y ?? 0;
                bool isAboveHead = bounds.Centre.Y >= headHeight;
                if (isAboveHead) continue;
                heldItems[item] = heldItems.TryGetValue(item, out var itemBounds) ? Union(itemBounds, bounds) : bounds;
            }
            total = total is { } previous ? Union(previous, bounds) : bounds;
        }
        return total is { } totalBounds ? new([totalBounds, .. heldItems.Values], Camera.GetCameraOf(figure.Transform)) : null;
    }

    /// <summary>Returns the screen area that the figure would cover after moving by an offset.</summary>
    public ScreenOcclusion MovedBy(Vector3 offset) =>
        new(regions.Select(region => new Bounds(region.Bounds.Min + offset, region.Bounds.Max + offset)), camera);

    /// <summary>Whether another figure has a similar depth, so that the two could touch.</summary>
    public bool IsNear(ScreenOcclusion other) =>
        MathF.Abs(TotalBounds.Centre.Z - other.TotalBounds.Centre.Z) < DepthFactor * (Width + other.Width);

    /// <summary>Whether this figure is completely in front of the other one, or completely behind it.</summary>
    public bool IsApartFrom(ScreenOcclusion other) => AreApart(TotalBounds, other.TotalBounds);

    /// <summary>
    /// Returns the largest fraction of a figure or an item that is hidden by the other figure, from 0 to 1. If the figures intersect, the
    /// fraction refers to the smaller one.
    /// </summary>
    public float GetOverlap(ScreenOcclusion other)
    {
        float max = 0;
        foreach (var region in regions)
            foreach (var otherRegion in other.regions) max = MathF.Max(max, GetHiddenFraction(region, otherRegion));
        return max;
    }

    /// <summary>Whether the figure covers a point on the screen.</summary>
    /// <param name="position">Screen coordinates of the point, with its distance from the camera as Z.</param>
    public bool Covers(Vector3 position) =>
        regions.Exists(region => region.Area.Contains(position.AsVector2()) && camera.ToScreen(region.Bounds.Centre).Z < position.Z);

    // Returns the draggable object that the figure holds and to which a collider belongs, or null if it belongs to the figure itself.
    static SceneObject? FindHeldItem(Collider collider, IRepositionable figure) =>
        Pointers.FindListener<IDragListener>(collider.Object) is { } item && item.Transform.IsDescendantOf(figure.Transform) ? item : null;

    static UiArea GetScreenArea(Bounds bounds, Camera camera) => new(
        camera.ToScreen(bounds.Min with { Z = bounds.Centre.Z }).AsVector2(),
        camera.ToScreen(bounds.Max with { Z = bounds.Centre.Z }).AsVector2());

    static float GetHiddenFraction(Region region, Region other)
    {
        var overlap = Vector2.Min(region.Area.Max, other.Area.Max) - Vector2.Max(region.Area.Min, other.Area.Min);
        if (overlap.X <= 0 || overlap.Y <= 0) return 0;
        float size = region.Area.Width * region.Area.Height;
        float otherSize = other.Area.Width * other.Area.Height;
        float hiddenSize = region.Bounds.Min.Z > other.Bounds.Min.Z ? size : otherSize;
        if (!AreApart(region.Bounds, other.Bounds)) hiddenSize = MathF.Min(size, otherSize);
        return overlap.X * overlap.Y / hiddenSize;
    }

    static bool AreApart(Bounds bounds, Bounds other) => bounds.Min.Z > other.Max.Z || other.Min.Z > bounds.Max.Z;

    static Bounds Union(Bounds bounds, Bounds other) => new(Vector3.Min(bounds.Min, other.Min), Vector3.Max(bounds.Max, other.Max));
}
