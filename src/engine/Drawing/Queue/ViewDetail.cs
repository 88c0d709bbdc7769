namespace Toybox;

/// <summary>
/// Selects the level of detail and the shader for each object in the view of a camera, depending on its size on the screen and its
/// lighting.
/// </summary>
readonly struct ViewDetail(in ViewFrustum view, Lighting lighting, Quality quality)
{
    readonly bool isPortrait = view.Camera.Object.Scene is PortraitScene;

    /// <summary>View frustum of the camera.</summary>
    public ViewFrustum View { get; } = view;

    /// <summary>Returns the level of detail, shader and depth for an object with the given bounding box.</summary>
    public ObjectDetail For(Bounds bounds) => new(LevelsFor(bounds), ShaderFor(bounds), View.DepthOf(bounds.Centre));

    /// <summary>Returns the level of detail for an object, depending on its size on the screen.</summary>
    public DetailBlend LevelsFor(Bounds bounds) => quality.DetailLevelFor(View.PixelWidthOf(bounds));

    /// <summary>
    /// Returns the level of detail for the shadow of an object. Shadows have soft edges, so they need less detail than the object. Shadows
    /// in portraits are more detailed.
    /// </summary>
    public DetailLevel ShadowLevelFor(Bounds bounds) =>
        isPortrait || LevelsFor(bounds).Level == DetailLevel.Near ? DetailLevel.Middle : DetailLevel.Far;

    /// <summary>Whether an object can cast a shadow within the visible area.</summary>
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
