namespace Toybox;

/// <summary>
/// Chooses the level of detail and the shader for each object in a camera's view, depending on its on-screen size and its lighting.
/// </summary>
readonly struct ViewDetail(in ViewFrustum view, Lighting lighting, Quality quality)
{
    readonly bool isPortrait = view.Camera.Object.Scene is PortraitScene;

    /// <summary>View frustum of the camera.</summary>
    public ViewFrustum View { get; } = view;

    /// <summary>Returns the level of detail, shader and depth for an object with the given bounding box.</summary>
    public ObjectDetail For(Bounds bounds) => new(LevelsFor(bounds), ShaderFor(bounds), View.DepthOf(bounds.Centre));

    /// <summary>Returns the level of detail for an object, depending on its on-screen size.</summary>
    public DetailBlend LevelsFor(Bounds bounds) => quality.DetailLevelFor(View.PixelWidthOf(bounds));

    /// <summary>
    /// Returns the level of detail for an object's shadow. It is usually lower than that of the object, since shadows have soft edges.
    /// Portraits have more detailed shadows.
    /// </summary>
    public DetailLevel ShadowLevelFor(Bounds bounds) =>
        isPortrait || LevelsFor(bounds).Level == DetailLevel.Near ? DetailLevel.Middle : DetailLevel.Far;

    /// <summary>Returns whether an object can cast a shadow or ambient occlusion into the visible area.</summary>
    public bool CastsShadow(Renderer renderer, Bounds bounds) =>
        renderer.Role is RenderRole.Toy or RenderRole.Wall && bounds.Intersects(lighting.ShadowBounds);

    // Returns the fastest shader variant that supports all lamps and shadows at an object.
    ShaderVariant ShaderFor(Bounds bounds)
    {
        var lamps = lighting.Lamps;
        for (int i = 0; i < lamps.Count; i++)
            if (bounds.DistanceTo(lamps[i].Position) < lamps[i].Range) return ShaderVariant.Lit;
        return bounds.Intersects(lighting.ShadowBounds) ? ShaderVariant.Plain : ShaderVariant.Far;
    }
}
