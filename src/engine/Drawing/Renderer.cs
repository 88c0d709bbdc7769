namespace Toybox;

/// <summary>
/// Base class for all renderers. Also tracks whether they are visible to a camera, even without a window, so that gameplay can depend on
/// it.
/// </summary>
public abstract class Renderer : Component
{
    static int createdCount;

    ShaderMaterial? material;
    MaterialProperties? properties;
    Surface surface = Surface.Plain;
    int instanceNumber;

    // Versions of the renderer's own properties and of its material from which the surface was combined. Null if it must be combined again.
    (int Own, int Material)? surfaceVersions;

    // Visibility that the last event has reported.
    bool isReportedVisible;

    /// <summary>Whether the renderer was visible to any camera in the last frame.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>Whether the renderer is so far off-screen that purely visual updates, such as animation, can be skipped.</summary>
    public bool IsFarOff { get; internal set; }

    /// <summary>Raised when the renderer becomes visible to a camera.</summary>
    public event Action? BecameVisible;

    /// <summary>
    /// Raised when the renderer is no longer visible to any camera. Not raised when it is disabled, or when its scene is unloaded or slides
    /// off-screen.
    /// </summary>
    public event Action? BecameInvisible;

    /// <summary>Axis-aligned bounding box in world space.</summary>
    public abstract Bounds Bounds { get; }

    public RenderRole Role { get; set; }

    /// <summary>Sorting layer of flat and transparent renderers. Later layers are drawn on top; see <see cref="SortingLayers"/>.</summary>
    public string SortingLayer { get; set; } = SortingLayers.Default;

    /// <summary>Sorting order within the sorting layer. Higher values are drawn on top.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Whether the renderer cuts holes into others, or is visible only inside or outside such holes.</summary>
    public MaskMode MaskMode { get; set; }

    /// <summary>Material that several renderers can share. Null uses the default material.</summary>
    public ShaderMaterial? SharedMaterial
    {
        get => material;
        set
        {
            material = value;
            surfaceVersions = null;
        }
    }

    /// <summary>Material instance of this renderer only. The first access replaces the shared material with a copy.</summary>
    public ShaderMaterial Material
    {
        get
        {
            if (material?.Owner != this) SharedMaterial = material is null ? new ShaderMaterial { Owner = this } : material.Copy(this);
            return material!;
        }
        set => SharedMaterial = value;
    }

    /// <summary>
    /// Property overrides for this renderer only, which take precedence over its material. Renderers that differ only in these overrides
    /// can still be batched.
    /// </summary>
    public MaterialProperties Properties => properties ??= new();

    internal override bool ReceivesUpdates => false;

    /// <summary>Index in <see cref="FrustumCulling.Renderers"/>.</summary>
    internal int CullingIndex { get; set; }

    /// <summary>Bounds and object layer at the last frustum culling, or null if the renderer must be culled again.</summary>
    internal (Bounds Bounds, int Layer)? LastCulled { get; set; }

    /// <summary>
    /// Property overrides for this renderer, or null if none have been set. Unlike <see cref="Properties"/>, does not create them.
    /// </summary>
    internal MaterialProperties? PropertiesOrNull => properties;

    /// <summary>Effective surface properties, combined from the renderer's overrides and its material.</summary>
    internal ref readonly Surface Surface
    {
        get
        {
            var versions = (properties?.Version ?? 0, material?.Properties.Version ?? 0);
            if (versions != surfaceVersions)
            {
                surface = CombineSurface();
                surfaceVersions = versions;
            }
            return ref surface;
        }
    }

    internal static void Reset() => createdCount = 0;

    /// <summary>Computes and caches the bounds in advance, instead of in the first frame.</summary>
    internal void CacheBounds() => _ = Bounds;

    /// <summary>Returns the distance at which a ray hits the renderer, or null if it misses. By default, tests the bounding box.</summary>
    internal virtual float? Intersect(Ray ray) => Bounds.GetRayEntryDistance(ray.Origin, ray.Direction);

    /// <summary>
    /// Sets the visibility, and raises the visibility events if it has changed. No events are raised while the scene slides across the
    /// screen, since the same objects are visible again when it returns.
    /// </summary>
    internal void SetVisible(bool visible)
    {
        IsVisible = visible;
        bool isSliding = Object.Scene.SlideOffset != 0;
        if (!isSliding && isReportedVisible != visible) ReportVisibility(visible);
    }

    void ReportVisibility(bool visible)
    {
        isReportedVisible = visible;
        using var scope = Scenes.Within(Object.Scene);
        try { (visible ? BecameVisible : BecameInvisible)?.Invoke(); }
        catch (Exception error) { Log.Exception(error, this); }
    }

    Surface CombineSurface()
    {
        bool isPlain = properties is null && material is null;
        return isPlain ? Surface.Plain : SurfaceCombiner.Combine(new(properties, material?.Properties), instanceNumber);
    }

    protected override void OnCreated()
    {
        createdCount++;
        instanceNumber = createdCount;
        DiscardCopiedState();
    }

    // If the renderer was copied, its fields still contain the values of the original.
    void DiscardCopiedState()
    {
        surfaceVersions = null;
        LastCulled = null;
        InvalidateBounds();
        // A copy of an object gets its own copy of the material.
        if (material?.Owner is { } owner && owner != this) SharedMaterial = material.Copy(this);
    }

    /// <summary>Discards any cached bounds. Called on copies of an object, which may be at another position.</summary>
    private protected virtual void InvalidateBounds() { }

    protected override void OnEnabled() => FrustumCulling.Add(this);

    protected override void OnDisabled()
    {
        FrustumCulling.Remove(this);
        isReportedVisible = false;
        IsFarOff = false;
        IsVisible = false;
        LastCulled = null;
    }
}
