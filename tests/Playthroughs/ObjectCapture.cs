namespace Toybox.Playthroughs;

/// <summary>Captures the appearance of individual objects for a <see cref="SceneSnapshot"/>.</summary>
static class ObjectCapture
{
    public static VisibleObject Capture(Renderer renderer) => renderer switch
    {
        ModelRenderer { Model: { } model } modelRenderer => CaptureModel(modelRenderer, model),
        RiggedModelRenderer rig => new([.. GetPoints(rig)], GetSurfaceFingerprint(rig.Surface), (rig.FaceIndex, GetTextureName(rig))),
        ParticleSystem particles => new(GetBoundsPoints(particles), Content: particles.Count),
        FlatRenderer flat => new(GetBoundsPoints(flat), flat.FinalColour, GetTextureName(flat)),
        _ => new(GetBoundsPoints(renderer)),
    };

    /// <summary>Captures the appearance of a visible UI graphic or control. Returns null for other components.</summary>
    public static VisibleObject? Capture(Component component)
    {
        if (component is not (UiGraphic or UiControl) || !component.Object.Scene.IsOnScreen) return null;
        if (component.Get<UiRect>() is not { } rect) return null;
        Vector2[] corners = [.. ScreenAreas.GetCorners(rect).OfType<Vector2>().Select(static corner => corner / Screen.Height)];
        return component switch
        {
            UiLabel label => new(corners, label.Colour, label.Text),
            UiImage image => new(corners, image.Colour, (image.Texture?.ToString(), image.FillAmount)),
            UiGraphic graphic => new(corners, graphic.Colour),
            UiControl { Appearance: var (scale, tint) } => new([.. corners.Select(corner => scale * corner)], tint),
            _ => null,
        };
    }

    /// <summary>Converts a world position to a screen position, in fractions of the screen height.</summary>
    public static Vector2 GetScreenPoint(Vector3 position) => (ScreenAreas.ToPixel(position) ?? default) / Screen.Height;

    static VisibleObject CaptureModel(ModelRenderer renderer, Model model)
    {
        var colour = GetSurfaceFingerprint(renderer.Surface) * new Vector4(renderer.Colour.LinearRgb, renderer.Opacity);
        return new([.. GetPoints(model, renderer.Transform.LocalToWorld)], colour, GetTextureName(renderer));
    }

    // Returns a fingerprint of a surface in place of its colour. Changes with the tint, the dirt and the blending.
    static Vector4 GetSurfaceFingerprint(in Surface surface) =>
        new Vector4(surface.Tint?.LinearRgb ?? Vector3.One, surface.Opacity * (surface.Tint?.Alpha ?? 1))
        + surface.InstanceMaterial.Dirt + surface.InstanceMaterial.Blend;

    static string? GetTextureName(Renderer renderer) => renderer.Surface.Texture?.ToString();

    static Vector2[] GetBoundsPoints(Renderer renderer)
    {
        var bounds = renderer.Bounds;
        return [GetScreenPoint(bounds.Min), GetScreenPoint(bounds.Max)];
    }

    static IEnumerable<Vector2> GetPoints(RiggedModelRenderer rig)
    {
        var matrices = new Matrix4x4[Pose.JointCount];
        rig.ComputeMatrices(matrices);
        return rig.RiggedModel.Parts.SelectMany(part => GetPoints(part.Model, matrices[(int)part.Joint]));
    }

    // Returns the screen positions of three corners of a model's bounding box, which are enough to detect every rotation.
    static IEnumerable<Vector2> GetPoints(Model model, Matrix4x4 toWorld)
    {
        if (model[DetailLevel.Far] is not { TriangleCount: > 0, Bounds: var (min, max) }) return [];
        return new[] { min, max, min with { X = max.X } }.Select(corner => GetScreenPoint(Vector3.Transform(corner, toWorld)));
    }
}
