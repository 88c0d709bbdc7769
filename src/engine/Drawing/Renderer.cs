namespace Toybox;

/// <summary>
/// Base class for components that draw something. Also tracks whether a camera sees it, with or without a window, so that gameplay can
/// depend on that.
/// </summary>
public abstract class Renderer : Component
{
    static int createdCount;

    PaintMaterial? material;
    MaterialProperties? properties;
    Surface surface = Surface.Plain;
    int surfaceVersion = -1;
    int instanceNumber;
    bool isInView;

    /// <summary>Whether a camera saw the renderer in the last frame.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>Whether the renderer is so far outside every camera's view that updates that only matter visually can be skipped.</summary>
    public bool IsFarOff { get; internal set; }

    /// <summary>Raised when a camera sees the renderer and none saw it before.</summary>
    public event Action? BecameVisible;

    /// <summary>
    /// Raised when no camera sees the renderer any more. Not raised when it is disabled, or when its scene is unloaded or slides away.
    /// </summary>
    public event Action? BecameInvisible;

    /// <summary>Bounding box of everything that the renderer draws, in world space.</summary>
    public abstract Bounds Bounds { get; }

    public RenderRole Role { get; set; }

    /// <summary>
    /// Sorting layer of flat and transparent renderers. Later layers are drawn on top of earlier ones; see <see cref="SortingLayers"/>.
    /// </summary>
    public string SortingLayer { get; set; } = SortingLayers.Default;

    /// <summary>Order within the sorting layer. Renderers with a higher value are drawn on top.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Whether the renderer cuts a hole, or is masked by holes.</summary>
    public MaskMode MaskMode { get; set; }

    /// <summary>Material that several renderers may share, or null for the standard one.</summary>
    public PaintMaterial? SharedMaterial
    {
        get => material;
        set
        {
            material = value;
            surfaceVersion = -1;
        }
    }

    /// <summary>Material of this renderer alone. Reading it for the first time replaces the shared material by a copy.</summary>
    public PaintMaterial Material
    {
        get
        {
            if (material?.Owner != this) SharedMaterial = material is null ? new PaintMaterial { Owner = this } : material.Copy(this);
            return material!;
        }
        set => SharedMaterial = value;
    }

    /// <summary>
    /// Values of this renderer alone, which override those of its material. Renderers that differ only in these values are still drawn
    /// together.
    /// </summary>
    public MaterialProperties Properties => properties ??= new();

    internal override bool ReceivesUpdates => false;

    /// <summary>Index in <see cref="FrustumCulling.Renderers"/>.</summary>
    internal int CullingIndex { get; set; }

    /// <summary>Bounds and object layer at the last visibility test, or null if it has to be repeated.</summary>
    internal (Bounds Bounds, int Layer)? LastCulled { get; set; }

    /// <summary>Same as <see cref="Properties"/>, but null if no value was ever set.</summary>
    internal MaterialProperties? OwnProperties => properties;

    /// <summary>Result of combining the values of the renderer and its material.</summary>
    internal ref readonly Surface Surface
    {
        get
        {
            // Combines both versions in one number.
            int version = (properties?.Version ?? 0) + (material?.Properties.Version ?? 0) * 65536;
            if (version == surfaceVersion) return ref surface;
            bool isPlain = properties is null && material is null;
            surface = isPlain ? Surface.Plain : Surface.Combine(properties, material?.Properties, instanceNumber);
            surfaceVersion = version;
            return ref surface;
        }
    }

    internal static void Reset() => createdCount = 0;

    /// <summary>
    /// Returns the distance at which a ray hits the renderer, or null if it misses. By default, the ray is tested against the bounding box.
    /// </summary>
    internal virtual float? Intersect(Ray ray) => Bounds.Intersect(ray.Origin, ray.Direction);

    /// <summary>
    /// Updates the visibility and raises the events. While the scene slides across the screen, no event is raised, because what was visible
    /// will be visible again when the scene is back.
    /// </summary>
    internal void SetVisible(bool visible)
    {
        IsVisible = visible;
        if (Object.Scene.SlideOffset != 0 || isInView == visible) return;
        isInView = visible;
        using var scope = Scenes.Within(Object.Scene);
        try { (visible ? BecameVisible : BecameInvisible)?.Invoke(); }
        catch (Exception error) { Log.Exception(error, this); }
    }

    protected override void OnCreated()
    {
        createdCount++;
        instanceNumber = createdCount;
        surfaceVersion = -1;
        LastCulled = null;
        InvalidateBounds();
        // A copy of a template gets a copy of the template's material.
        if (material?.Owner is { } owner && owner != this) SharedMaterial = material.Copy(this);
    }

    /// <summary>Discards cached bounds. Called for copies of a template, which are at another position.</summary>
    private protected virtual void InvalidateBounds() { }

    protected override void OnEnabled() => FrustumCulling.Add(this);

    protected override void OnDisabled()
    {
        FrustumCulling.Remove(this);
        isInView = false;
        IsFarOff = false;
        IsVisible = false;
        LastCulled = null;
    }
}
