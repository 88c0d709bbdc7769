namespace Toybox;

/// <summary>Shows something of its object, and knows whether a camera sees it: play counts on that, also without a window.</summary>
public abstract class Renderer : Component
{
    static int createdCount;

    PaintMaterial? material;
    MaterialProperties? properties;
    Surface surface = Surface.Plain;
    int surfaceVersion = -1;
    int number;
    bool isInView;

    /// <summary>Whether a camera saw it in the last frame.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>It was so far from every picture in the last frame that nobody misses what is only for show.</summary>
    public bool IsFarOff { get; internal set; }

    /// <summary>Raised in the frame in which the first camera sees it.</summary>
    public event Action? BecameVisible;

    /// <summary>Raised when the last camera has lost it; not when it is switched off, or its scene is left or slides away.</summary>
    public event Action? BecameInvisible;

    /// <summary>The box in the world that holds all that it draws.</summary>
    public abstract Bounds Bounds { get; }

    public RenderRole Role { get; set; }

    /// <summary>Flat and clear things of a later layer are drawn on top of earlier ones; see <see cref="SortingLayers"/>.</summary>
    public string SortingLayer { get; set; } = SortingLayers.Default;

    /// <summary>Within its layer, higher ones are drawn on top.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Whether it cuts others, or is cut.</summary>
    public MaskMode MaskMode { get; set; }

    /// <summary>What it is painted with, together with all others that have the same material.</summary>
    public PaintMaterial? SharedMaterial
    {
        get => material;
        set => (material, surfaceVersion) = (value, -1);
    }

    /// <summary>Its own material: asked for the first time, it is copied from the shared one.</summary>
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
    /// Values of its own that go before those of the material, whoever shares it. It is drawn together with the others all the same.
    /// </summary>
    public MaterialProperties Properties => properties ??= new();

    internal override bool ReceivesUpdates => false;

    internal int CullingIndex { get; set; }

    /// <summary>Its space and its object's layer when it was last compared with what cameras see.</summary>
    internal (Bounds Room, int Layer)? LastCulled { get; set; }

    internal MaterialProperties? OwnProperties => properties;

    /// <summary>What the values and the material come to.</summary>
    internal ref readonly Surface Surface
    {
        get
        {
            int version = (properties?.Version ?? 0) + (material?.Properties.Version ?? 0) * 65536;
            if (version == surfaceVersion) return ref surface;
            surface = properties is null && material is null ? Surface.Plain : Surface.Combine(properties, material?.Properties, number);
            surfaceVersion = version;
            return ref surface;
        }
    }

    internal static void Reset() => createdCount = 0;

    /// <summary>How far away a ray meets what it draws, or the box around that where nobody knows better; none if it passes.</summary>
    internal virtual float? Intersect(Ray ray) => Bounds.Intersect(ray.Origin, ray.Direction);

    /// <summary>A scene that slides off the screen loses nothing: what was in its picture still is when it is back.</summary>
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
        number = ++createdCount;
        surfaceVersion = -1;
        LastCulled = null;
        InvalidateBounds();
        // A copy of a template gets a copy of the template's own material.
        if (material?.Owner is { } owner && owner != this) SharedMaterial = material.Copy(this);
    }

    /// <summary>What a copy remembers is where its original was.</summary>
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
