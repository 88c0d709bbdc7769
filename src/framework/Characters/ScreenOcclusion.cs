namespace Mobbi;

/// <summary>What somebody takes up in the picture, and how much he and another hide of each other, and of what they hold.</summary>
sealed class ScreenOcclusion
{
    /// <summary>Whoever stands further than both are broad, times this, before or behind somebody is not near him.</summary>
    const float DepthFactor = 1.25f;

    /// <summary>What is further from him is no part of him: a finger may be carrying it off.</summary>
    const float MaxHeldDistance = 1;

    static readonly List<Collider> shapes = Scratch.List<Collider>();

    readonly Camera camera;

    // First the whole of him, then each thing that he holds.
    readonly List<(Bounds Box, UiArea Seen)> parts;

    ScreenOcclusion(IEnumerable<Bounds> boxes, Camera camera)
    {
        this.camera = camera;
        parts = [.. boxes.Select(box => (box, new UiArea(camera.ToScreen(box.Min with { Z = box.Centre.Z }).AsVector2(),
            camera.ToScreen(box.Max with { Z = box.Centre.Z }).AsVector2())))];
    }

    /// <summary>With what he holds in his arms, but without a bunch of balloons above him.</summary>
    public Bounds TotalBounds => parts[0].Box;

    public float Width => TotalBounds.Max.X - TotalBounds.Min.X;

    /// <returns>None if fingers shall not have him just now.</returns>
    public static ScreenOcclusion? Of(IRepositionable figure)
    {
        shapes.Clear();
        figure.Transform.Object.GetAllBelow(shapes);
        Bounds body = default;
        Dictionary<SceneObject, Bounds> held = [];
        foreach (var collider in shapes)
        {
            if (collider is not { IsActiveAndEnabled: true, Bounds: var bounds } || body != default
                && body.Distance(bounds.Centre) > MaxHeldDistance)
                continue;
            if (Pointers.ListenerAbove<IDragListener>(collider.Object) is { } sceneObject
                && sceneObject.Transform.IsDescendantOf(figure.Transform))
            {
                if (bounds.Centre.Y >= body.Max.Y) continue;
                held[sceneObject] = held.TryGetValue(sceneObject, out var rest) ? Union(rest, bounds) : bounds;
            }
            body = body == default ? bounds : Union(body, bounds);
        }
        return body == default ? null : new([body, .. held.Values], Camera.For(figure.Transform));
    }

    public ScreenOcclusion MovedBy(Vector3 direction) =>
        new(parts.Select(part => new Bounds(part.Box.Min + direction, part.Box.Max + direction)), camera);

    public bool IsNear(ScreenOcclusion other) =>
        MathF.Abs(TotalBounds.Centre.Z - other.TotalBounds.Centre.Z) < DepthFactor * (Width + other.Width);

    public bool IsApartFrom(ScreenOcclusion other) => AreApart(TotalBounds, other.TotalBounds);

    /// <summary>The share that is hidden of the one further back, or of what he holds; or of the smaller one if they touch.</summary>
    public float Overlap(ScreenOcclusion other)
    {
        float max = 0;
        foreach (var one in parts)
            foreach (var another in other.parts) max = MathF.Max(max, Hidden(one, another));
        return max;
    }

    /// <param name="position">A place of the screen, and how far away what would be seen there is.</param>
    public bool Covers(Vector3 position) =>
        parts.Exists(part => part.Seen.Contains(position.AsVector2()) && camera.ToScreen(part.Box.Centre).Z < position.Z);

    static float Hidden((Bounds Box, UiArea Seen) one, (Bounds Box, UiArea Seen) other)
    {
        var both = Vector2.Min(one.Seen.Max, other.Seen.Max) - Vector2.Max(one.Seen.Min, other.Seen.Min);
        if (both.X <= 0 || both.Y <= 0) return 0;
        float size = one.Seen.Width * one.Seen.Height;
        float otherSize = other.Seen.Width * other.Seen.Height;
        return both.X * both.Y
            / (!AreApart(one.Box, other.Box) ? MathF.Min(size, otherSize) : one.Box.Min.Z > other.Box.Min.Z ? size : otherSize);
    }

    static bool AreApart(Bounds bounds, Bounds other) => bounds.Min.Z > other.Max.Z || other.Min.Z > bounds.Max.Z;

    static Bounds Union(Bounds bounds, Bounds other) => new(Vector3.Min(bounds.Min, other.Min), Vector3.Max(bounds.Max, other.Max));
}
