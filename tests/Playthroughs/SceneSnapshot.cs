namespace Toybox.Playthroughs;

/// <summary>
/// Snapshot of all visible objects in a frame. Two snapshots of the same frame, taken with the same seed, differ only by the effects of
/// touches.
/// </summary>
sealed class SceneSnapshot
{
    // Weight of colour and texture changes when snapshots are compared. A complete change counts as a movement by this fraction of the
    // object's size.
    const float RepaintWeight = .25f;

    /// <summary>Appearance of an object in a snapshot.</summary>
    /// <param name="Points">Screen positions of some points of the object, as fractions of the screen height.</param>
    /// <param name="Colour">Linear RGB colour and opacity.</param>
    /// <param name="Content">Text, texture, face or number of particles. Compared with Equals.</param>
    readonly record struct VisibleObject(Vector2[] Points, Vector4 Colour = default, object? Content = null)
    {
        public float Size => Vector2.Distance(Points.Aggregate(Vector2.Min), Points.Aggregate(Vector2.Max));
    }

    // Visible objects in the snapshot. Objects with the same name are numbered in the order in which they are found.
    readonly Dictionary<(string Name, int Number), VisibleObject> visibleObjects = [];
    readonly Dictionary<string, int> countByName = [];

    public SceneSnapshot()
    {
        foreach (var renderer in Toybox.FrustumCulling.Renderers)
            if (renderer is { IsVisible: true }) Add(renderer.Name, Capture(renderer));
        foreach (var root in Ui.Roots)
        {
            if (!root.IsOnScreen) continue;
            foreach (var component in root.Transform.GetAllInChildren<Component>())
                if (component.IsActiveAndEnabled && Capture(component) is { } visibleObject) Add(component.Name, visibleObject);
        }
        foreach (var glow in Glow.All)
            Add(glow.Name, new([GetScreenPoint(glow.Transform.Position)], Colour: new(glow.HaloLight, glow.Radius)));
        if (Camera.Main is { } camera && LightingZone.FindZonesAround(camera).Here is { } zone)
            Add("Light", new([default, Vector2.One], Content: zone.Lighting));
    }

    /// <summary>
    /// Returns the largest difference of a single object between two snapshots, as a fraction of the screen height. For an object that is
    /// visible in only one snapshot, the difference is its size.
    /// </summary>
    public float GetDifference(SceneSnapshot other)
    {
        float largest = 0;
        foreach (var key in visibleObjects.Keys.Union(other.visibleObjects.Keys))
        {
            bool isInThis = visibleObjects.TryGetValue(key, out var ownObject);
            bool isInOther = other.visibleObjects.TryGetValue(key, out var otherObject);
            float difference;
            if (isInThis && isInOther) difference = GetDifference(ownObject, otherObject);
            else difference = isInThis ? ownObject.Size : otherObject.Size;
            largest = MathF.Max(largest, difference);
        }
        return largest;
    }

    static float GetDifference(in VisibleObject first, in VisibleObject second)
    {
        bool hasSameContent = Equals(first.Content, second.Content);
        float repainted = hasSameContent ? MathF.Min(Vector4.Distance(first.Colour, second.Colour), 1) : 1;
        float difference = repainted * RepaintWeight * first.Size;
        for (int i = 0; i < first.Points.Length && i < second.Points.Length; i++)
            difference = MathF.Max(difference, Vector2.Distance(first.Points[i], second.Points[i]));
        return difference;
    }

    static VisibleObject Capture(Renderer renderer) => renderer switch
    {
        ModelRenderer { Model: { } model } modelRenderer => CaptureModel(modelRenderer, model),
        RiggedModelRenderer rig => new([.. GetPoints(rig)], GetSurfaceFingerprint(rig.Surface), (rig.FaceIndex, GetTextureName(rig))),
        ParticleSystem particles => new(GetBoundsPoints(particles), Content: particles.Count),
        FlatRenderer flat => new(GetBoundsPoints(flat), flat.FinalColour, GetTextureName(flat)),
        _ => new(GetBoundsPoints(renderer)),
    };

    static VisibleObject CaptureModel(ModelRenderer renderer, Model model)
    {
        var colour = GetSurfaceFingerprint(renderer.Surface) * new Vector4(renderer.Colour.LinearRgb, renderer.Opacity);
        return new([.. GetPoints(model, renderer.Transform.LocalToWorld)], colour, GetTextureName(renderer));
    }

    // Returns a number in place of a colour, which changes with the tint, the dirt and the blending.
    static Vector4 GetSurfaceFingerprint(in Surface surface) =>
        new Vector4(surface.Tint?.LinearRgb ?? Vector3.One, surface.Opacity * (surface.Tint?.Alpha ?? 1))
        + surface.InstanceMaterial.Dirt + surface.InstanceMaterial.Blend;

    static string? GetTextureName(Renderer renderer) => renderer.Surface.Texture?.ToString();

    static Vector2[] GetBoundsPoints(Renderer renderer)
    {
        var bounds = renderer.Bounds;
        return [GetScreenPoint(bounds.Min), GetScreenPoint(bounds.Max)];
    }

    // Captures the appearance of a visible renderer or UI graphic. Returns null for other components.
    static VisibleObject? Capture(Component component)
    {
        if (component is not (UiGraphic or UiControl) || !component.Object.Scene.IsOnScreen) return null;
        if (component.Get<UiRect>() is not { } rect) return null;
        Vector2[] corners = [.. Visibility.GetCorners(rect).OfType<Vector2>().Select(static corner => corner / Screen.Height)];
        return component switch
        {
            UiLabel label => new(corners, label.Colour, label.Text),
            UiImage image => new(corners, image.Colour, (image.Texture?.ToString(), image.FillAmount)),
            UiGraphic graphic => new(corners, graphic.Colour),
            UiControl { Appearance: var (scale, tint) } => new([.. corners.Select(corner => scale * corner)], tint),
            _ => null,
        };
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

    static Vector2 GetScreenPoint(Vector3 position) => (Visibility.ToPixel(position) ?? default) / Screen.Height;

    void Add(string name, VisibleObject visibleObject)
    {
        if (visibleObject.Points.Length == 0) return;
        int number = countByName.GetValueOrDefault(name);
        countByName[name] = number + 1;
        visibleObjects[(name, number)] = visibleObject;
    }
}
