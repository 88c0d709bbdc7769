namespace Toybox.Rounds;

/// <summary>
/// What is seen of the world at one moment, to be compared with the same moment of its twin: both begin with one seed, so all that differs
/// comes from what a finger has done in one of them.
/// </summary>
sealed class SceneSnapshot
{
    /// <param name="Points">In the picture, counted in its heights.</param>
    /// <param name="Paint">Its colour, and how opaque it is.</param>
    /// <param name="Decal">What is written or printed on it, or how much there is of it.</param>
    readonly record struct VisibleObject(Vector2[] Points, Vector4 Paint = default, object? Decal = null)
    {
        public float Size => Vector2.Distance(Points.Aggregate(Vector2.Min), Points.Aggregate(Vector2.Max));
    }

    // Copies of one name are counted.
    readonly Dictionary<(string Name, int Copy), VisibleObject> sights = [];
    readonly Dictionary<string, int> copies = [];

    public SceneSnapshot()
    {
        foreach (var renderer in Toybox.FrustumCulling.Renderers)
            if (renderer is { IsVisible: true }) Add(renderer.Name, Of(renderer));
        foreach (var root in Ui.Roots)
            if (root.IsOnScreen)
                foreach (var part in root.Transform.GetAllBelow<Component>())
                    if (part.IsActiveAndEnabled && Of(part) is { } sight) Add(part.Name, sight);
        foreach (var glow in Glow.All) Add(glow.Name, new([PointOf(glow.Transform.Position)], new(glow.Shine, glow.Radius)));
        if (Camera.Main is { } camera && LightingZone.ZonesAround(camera).Here is { } zone)
            Add("Light", new([default, Vector2.One], default, zone.Lighting));
    }

    /// <summary>How far anything has moved beside the twin, or how large what only one of them shows is: a share of the height.</summary>
    public float Compare(SceneSnapshot twin)
    {
        float max = 0;
        foreach (var key in sights.Keys.Union(twin.sights.Keys))
        {
            bool isHere = sights.TryGetValue(key, out var sight);
            bool isThere = twin.sights.TryGetValue(key, out var other);
            max = MathF.Max(max, isHere && isThere ? Compare(sight, other) : (isHere ? sight : other).Size);
        }
        return max;
    }

    static float Compare(in VisibleObject visibleObject, in VisibleObject other)
    {
        // Somebody changes a face by as much as he would move a quarter of it.
        const float Change = .25f;
        float repainted = Equals(visibleObject.Decal, other.Decal) ? MathF.Min(Vector4.Distance(visibleObject.Paint, other.Paint), 1) : 1;
        float way = repainted * Change * visibleObject.Size;
        for (int i = 0; i < visibleObject.Points.Length && i < other.Points.Length; i++)
            way = MathF.Max(way, Vector2.Distance(visibleObject.Points[i], other.Points[i]));
        return way;
    }

    static VisibleObject Of(Renderer renderer)
    {
        ref readonly var surface = ref renderer.Surface;
        var paint = new Vector4(surface.Tint?.LinearRgb ?? Vector3.One, surface.Opacity * (surface.Tint?.Alpha ?? 1))
            + surface.InstanceMaterial.Dirt + surface.InstanceMaterial.Blend;
        string? print = surface.Texture?.ToString();
        var bounds = renderer.Bounds;
        return renderer switch
        {
            ModelRenderer { Model: { } model } copy => new([.. PointsOn(model, copy.Transform.ToWorld)],
                paint * new Vector4(copy.Colour.LinearRgb, copy.Opacity), print),
            RiggedModelRenderer rig => new([.. PointsOn(rig)], paint, (rig.FaceCell, print)),
            ParticleSystem particles => new([PointOf(bounds.Min), PointOf(bounds.Max)], default, particles.Count),
            FlatRenderer flat => new([PointOf(bounds.Min), PointOf(bounds.Max)], flat.FinalColour, print),
            _ => new([PointOf(bounds.Min), PointOf(bounds.Max)]),
        };
    }

    static VisibleObject? Of(Component part)
    {
        if (part is not (UiGraphic or UiControl) || !part.Object.Scene.IsOnScreen || part.Get<UiRect>() is not { } rect) return null;
        // All four: what lies aslant and is squeezed fills as much room as before.
        Vector2[] corners = [.. Visibility.CornersOf(rect).OfType<Vector2>().Select(static corner => corner / Screen.Height)];
        return part switch
        {
            UiLabel label => new(corners, label.Colour, label.Text),
            UiImage image => new(corners, image.Colour, (image.Texture?.ToString(), image.FillAmount)),
            UiGraphic graphic => new(corners, graphic.Colour),
            UiControl { Appearance: var (scale, tint) } => new([.. corners.Select(corner => scale * corner)], tint),
            _ => null,
        };
    }

    static IEnumerable<Vector2> PointsOn(RiggedModelRenderer toy)
    {
        var places = new Matrix4x4[Pose.JointCount];
        toy.ComputeMatrices(places);
        return toy.RiggedModel.Parts.SelectMany(part => PointsOn(part.Model, places[(int)part.Joint]));
    }

    // Three corners of its box tell every turn.
    static IEnumerable<Vector2> PointsOn(Model model, Matrix4x4 place) =>
        model[DetailLevel.Far] is { TriangleCount: > 0, Bounds: var (low, high) }
            ? new[] { low, high, low with { X = high.X } }.Select(corner => PointOf(Vector3.Transform(corner, place))) : [];

    static Vector2 PointOf(Vector3 position) => (Visibility.PixelOf(position) ?? default) / Screen.Height;

    void Add(string name, VisibleObject sight)
    {
        if (sight.Points.Length == 0) return;
        int copy = copies.GetValueOrDefault(name);
        copies[name] = copy + 1;
        sights[(name, copy)] = sight;
    }
}
