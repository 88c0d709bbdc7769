namespace Toybox;

/// <summary>
/// Draws a dragged object in front of the objects that hide it, so that the player always sees what the finger holds. Only affects
/// rendering: the object is scaled towards the camera, which changes neither its position nor its size on the screen.
/// </summary>
sealed class DragReveal(PointerEvent pointer, SceneObject dragged, IVisibleWhileDragged item)
{
    /// <summary>Time constant for moving the object in front of others and back, in seconds.</summary>
    const float SmoothSeconds = .04f;

    /// <summary>Minimum distance from the camera at which the object is drawn, as a fraction of its actual distance.</summary>
    const float MinScale = .2f;

    /// <summary>Difference from the actual distance that is no longer visible, as a fraction of it.</summary>
    const float Tolerance = .002f;

    static readonly List<Renderer> parts = SceneCollections.CreateList<Renderer>();

    // Points at which the object is tested, as fractions of its extents from its centre. If all of them are hidden, it is revealed.
    static readonly Vector3[] samples = [default, new(.5f, 0, 0), new(-.5f, 0, 0), new(0, .5f, 0), new(0, -.5f, 0)];

    // Distance from the camera at which the object is drawn, as a fraction of its actual distance.
    float scale = 1;

    bool isRevealed;
    long lastUpdateFrame;

    bool IsHeld => pointer.IsDown && pointer.Dragged == dragged;

    /// <summary>Starts to reveal the object that the pointer drags. Has no effect if it may be hidden.</summary>
    public static void Begin(PointerEvent pointer)
    {
        if (pointer.Dragged is not { IsAlive: true } dragged || dragged.Get<IVisibleWhileDragged>() is not { } item) return;
        var reveal = new DragReveal(pointer, dragged, item);
        new VisualTweener(VisualEffect.DragReveal, dragged.Transform, float.MaxValue, (transform, _) => reveal.Apply(transform))
            .While(() => reveal.IsHeld || reveal.scale < 1);
    }

    void Apply(Transform transform)
    {
        if ((dragged.Scene.MainCamera ?? Camera.Main) is not { OrthographicSize: null } camera) return;
        var eye = camera.Transform.Position;
        // Hit tests apply the effect several times per frame.
        if (lastUpdateFrame != Time.FrameCount) UpdateScale(eye);
        lastUpdateFrame = Time.FrameCount;
        if (scale == 1) return;
        transform.Position = Vector3.Lerp(eye, transform.Position, scale);
        transform.LocalScale *= scale;
    }

    void UpdateScale(Vector3 eye)
    {
        float target = IsHeld && !item.IsAttached ? FindVisibleScale(eye) : 1;
        scale = float.Lerp(target, scale, MathF.Exp(-Time.UnscaledDelta / SmoothSeconds));
        if (scale > 1 - Tolerance) scale = 1;
    }

    // Returns the scale at which no other object hides the dragged one, or 1 if it is visible anyway.
    float FindVisibleScale(Vector3 eye)
    {
        parts.Clear();
        dragged.GetAllInChildren(parts);
        parts.RemoveAll(static part => !IsSolid(part));
        var bounds = Bounds.Empty;
        foreach (var part in parts) bounds = bounds.Including(part.Bounds);
        if (bounds.IsEmpty) return 1;

        int visible = 0, hidden = 0;
        float nearestCover = float.PositiveInfinity;
        foreach (var sample in samples)
        {
            var ray = new Ray(eye, Vector3.Normalize(bounds.Centre + sample * (bounds.Max - bounds.Centre) - eye));
            if (FindDistance(ray) is not { } distance) continue;
            float cover = FindCoverDistance(ray, distance);
            if (cover < distance) hidden++;
            else visible++;
            nearestCover = MathF.Min(nearestCover, cover);
        }
        // Once revealed, the object stays in front until nothing hides any part of it, so that it never flickers.
        isRevealed = hidden > 0 && (isRevealed || visible == 0);
        if (!isRevealed) return 1;
        return Math.Clamp(nearestCover / (Vector3.Distance(eye, bounds.Centre) + bounds.Radius), MinScale, 1);
    }

    // Returns the distance at which a ray hits the dragged object, or null if it misses.
    static float? FindDistance(Ray ray)
    {
        float? nearest = null;
        foreach (var part in parts)
            if (part.Intersect(ray) is { } distance && !(distance > nearest)) nearest = distance;
        return nearest;
    }

    // Returns the distance to the nearest other object that a ray hits within the given distance, which is returned if there is none.
    static float FindCoverDistance(Ray ray, float distance)
    {
        var renderers = FrustumCulling.Renderers;
        for (int i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not { IsVisible: true } renderer || !IsSolid(renderer) || parts.Contains(renderer)) continue;
            bool canBeNearer = renderer.Bounds.GetRayEntryDistance(ray.Origin, ray.Direction) < distance;
            if (canBeNearer && renderer.Intersect(ray) is { } hit && hit < distance) distance = hit;
        }
        return distance;
    }

    static bool IsSolid(Renderer renderer)
    {
        if (!renderer.IsActiveAndEnabled || renderer.MaskMode != MaskMode.None) return false;
        return renderer is RiggedModelRenderer or ModelRenderer { Opacity: 1, Role: not RenderRole.Transparent and not RenderRole.Water };
    }
}
