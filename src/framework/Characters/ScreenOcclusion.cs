namespace Mobbi;

/// <summary>Screen area covered by a character and the items it holds. Measures how much two characters occlude each other.</summary>
sealed class ScreenOcclusion
{
    /// <summary>
    /// Maximum difference in depth for two characters to count as near each other, as a multiple of their combined width.
    /// </summary>
    const float DepthFactor = 1.25f;

    static readonly List<Collider> colliders = SceneCollections.CreateList<Collider>();

    readonly Camera camera;
    readonly Region total;

    // Screen areas of the figure together with its held items, followed by those of each single item.
    readonly Region[] regions;

    ScreenOcclusion(IEnumerable<Bounds> bounds, Camera camera)
    {
        this.camera = camera;
        regions = [.. bounds.Select(bounds => new Region(bounds, camera))];
        total = regions[0];
    }

    /// <summary>Combined bounds of the character and its held items, excluding balloons above its head.</summary>
    public Bounds TotalBounds => total.Bounds;

    public float Width => TotalBounds.Max.X - TotalBounds.Min.X;

    /// <summary>Whether the character's centre is on-screen horizontally. Its height is ignored.</summary>
    public bool IsOnScreen => camera.ClampToView(TotalBounds.Centre, margin: 0) == TotalBounds.Centre;

    /// <summary>
    /// Measures the screen area covered by a character and the items it holds. Returns null if it has no active collider.
    /// </summary>
    public static ScreenOcclusion? CreateFor(IRepositionable figure)
    {
        colliders.Clear();
        figure.Transform.Object.GetAllInChildren(colliders);
        if (FigureBounds.Measure(figure, colliders) is not { } bounds) return null;
        return new([bounds.Total, .. bounds.HeldItems], Camera.GetCameraOf(figure.Transform));
    }

    /// <summary>
    /// Measures the screen areas covered by all stationary characters except one. Uses the destination of any character that is stepping
    /// aside.
    /// </summary>
    public static List<ScreenOcclusion> CreateForOthers(IEnumerable<IRepositionable> figures, IRepositionable except)
    {
        List<ScreenOcclusion> occlusions = [];
        foreach (var figure in figures)
        {
            if (figure == except || !figure.IsStationary) continue;
            if (CreateFor(figure) is not { } occlusion) continue;
            occlusions.Add(StepAsideWalk.GetRemainingOffset(figure) is { } offset ? occlusion.MovedBy(offset) : occlusion);
        }
        return occlusions;
    }

    /// <summary>Returns the screen area that the character would cover if it moved by an offset.</summary>
    public ScreenOcclusion MovedBy(Vector3 offset) =>
        new(regions.Select(region => new Bounds(region.Bounds.Min + offset, region.Bounds.Max + offset)), camera);

    /// <summary>Whether another character is at a similar depth, so that the two could touch.</summary>
    public bool IsNear(ScreenOcclusion other) =>
        MathF.Abs(TotalBounds.Centre.Z - other.TotalBounds.Centre.Z) < DepthFactor * (Width + other.Width);

    /// <summary>Whether one of the two characters is completely behind the other.</summary>
    public bool IsApartFrom(ScreenOcclusion other) => total.IsApartFrom(other.total);

    /// <summary>
    /// Returns how much the two characters occlude each other: the largest hidden fraction of a character or held item, from 0 to 1. If
    /// they intersect, the fraction refers to the smaller one.
    /// </summary>
    public float GetOverlap(ScreenOcclusion other)
    {
        float max = 0;
        foreach (var region in regions)
            foreach (var otherRegion in other.regions) max = MathF.Max(max, region.GetOverlap(otherRegion));
        return max;
    }

    /// <summary>Whether the character hides a point from the camera.</summary>
    /// <param name="position">Screen position of the point in pixels, with its distance from the camera as Z.</param>
    public bool Covers(Vector3 position) => Array.Exists(regions, region => region.Covers(position));

    /// <summary>Bounds of a character or held item, and the screen area that they cover.</summary>
    readonly struct Region(Bounds bounds, Camera camera)
    {
        readonly UiArea area = new(
            camera.ToScreen(bounds.Min with { Z = bounds.Centre.Z }).AsVector2(),
            camera.ToScreen(bounds.Max with { Z = bounds.Centre.Z }).AsVector2());

        public Bounds Bounds => bounds;

        float Size => area.Width * area.Height;

        public bool Covers(Vector3 position) =>
            area.Contains(position.AsVector2()) && camera.ToScreen(bounds.Centre).Z < position.Z;

        public bool IsApartFrom(Region other) => IsBehind(other) || other.IsBehind(this);

        /// <summary>
        /// Returns the fraction of the rear region that is hidden by the front one, from 0 to 1. If the regions intersect in depth, the
        /// fraction refers to the smaller one.
        /// </summary>
        public float GetOverlap(Region other)
        {
            var overlap = Vector2.Min(area.Max, other.area.Max) - Vector2.Max(area.Min, other.area.Min);
            if (overlap.X <= 0 || overlap.Y <= 0) return 0;
            float hiddenSize = MathF.Min(Size, other.Size);
            if (IsBehind(other)) hiddenSize = Size;
            else if (other.IsBehind(this)) hiddenSize = other.Size;
            return overlap.X * overlap.Y / hiddenSize;
        }

        bool IsBehind(Region other) => bounds.Min.Z > other.Bounds.Max.Z;
    }
}
