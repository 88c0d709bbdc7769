namespace Toybox;

/// <summary>Selects how finely each object is drawn in the view of a camera, depending on its size on the screen and its light.</summary>
readonly struct ViewDetail(in ViewFrustum view, Lighting lighting, Quality quality)
{
    readonly bool isPortrait = view.Camera.Object.Scene is PortraitScene;

    /// <summary>View frustum of the camera.</summary>
    public ViewFrustum View { get; } = view;

    /// <summary>Returns how an object is drawn that has the given bounding box.</summary>
    public ObjectDetail For(Bounds bounds) => new(LevelsFor(bounds), ShaderFor(bounds), View.DepthOf(bounds.Centre));

    /// <summary>Returns the levels of detail for an object, depending on its size on the screen.</summary>
    public DetailBlend LevelsFor(Bounds bounds) => quality.DetailLevelFor(View.PixelWidthOf(bounds));

    /// <summary>
    /// Returns the level of detail for the shadow of an object. Shadows have soft edges, so a lower level than for the object is
    /// sufficient. Portraits have finer shadows, since they are looked at longer.
    /// </summary>
    public DetailLevel ShadowLevelFor(Bounds bounds) =>
        isPortrait || LevelsFor(bounds).Level == DetailLevel.Near ? DetailLevel.Middle : DetailLevel.Far;

    /// <summary>Whether an object can cast a shadow on something that the camera sees.</summary>
    public bool CastsShadow(Renderer renderer, Bounds bounds) =>
        renderer.Role is RenderRole.Toy or RenderRole.Wall && bounds.Intersects(lighting.ShadowBounds);

    // Returns the fastest shader for opaque models that supports all the light on an object.
    ShaderVariant ShaderFor(Bounds bounds)
    {
        var lamps = lighting.Lamps;
        for (int i = 0; i < lamps.Count; i++)
            if (bounds.DistanceTo(lamps[i].Position) < lamps[i].Range) return ShaderVariant.Lit;
        return bounds.Intersects(lighting.ShadowBounds) ? ShaderVariant.Plain : ShaderVariant.Far;
    }
}
