namespace Toybox.Rounds;

/// <summary>What a player sees of a thing: where it is in the picture, how large, and whether a finger gets at it.</summary>
static class Visibility
{
    // Nothing that a game needs is smaller than this share of the picture's height.
    const float MinSize = 1f / 12;

    // A thing is tried at so many places across and up.
    const int Probes = 5;

    /// <summary>The object of that name in what is shown: one that is in the picture, if there are several.</summary>
    public static SceneObject? Find(string name) =>
        Scenes.FindAll<Transform>().Where(target => target.Name == name && target.Object.Scene.IsOnScreen)
        .Select(target => target.Object).OrderByDescending(IsInPicture).FirstOrDefault();

    public static bool IsInPicture(SceneObject sceneObject) =>
        sceneObject.IsActiveInHierarchy && AreaOf(sceneObject) is { } area && TouchTargets.IsInside(area.Centre);

    public static Vector2? PixelOf(Vector3 point) => PixelOf(point, Camera.Main);

    /// <summary>The pixels around its rectangle, or else its colliders, or else what is drawn of it.</summary>
    public static UiArea? AreaOf(SceneObject sceneObject)
    {
        if (!sceneObject.Scene.IsOnScreen) return null;
        if (sceneObject.Get<UiRect>() is { } rect) return AreaOf(rect);
        List<Bounds> boxes =
            [.. sceneObject.Transform.GetAllBelow<Collider>().Where(collider => collider.IsActiveAndEnabled).Select(collider =>
            collider.Bounds)];
        if (boxes.Count == 0) boxes = [.. sceneObject.Transform.GetAllBelow<Renderer>().Where(IsSolid).Select(renderer => renderer.Bounds)];
        return BoundsOf((boxes.Count == 0 ? [sceneObject.Transform.Position] : boxes.SelectMany(MiddlesOfSides)).Select(PixelOf));
    }

    /// <summary>Each in pixels, or none if it is behind the camera.</summary>
    public static IEnumerable<Vector2?> CornersOf(UiRect rect)
    {
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        return corners.Select(corner => rect.Root?.Camera.OrNull() is { } camera ? PixelOf(corner, camera) : corner.AsVector2());
    }

    /// <summary>The pixels around what a single component draws.</summary>
    public static UiArea? BoundsOnScreen(Component part) => part switch
    {
        UiGraphic graphic => AreaOf(graphic.Rect),
        Renderer renderer => BoundsOf(MiddlesOfSides(renderer.Bounds).Select(PixelOf)),
        _ => null,
    };

    /// <summary>Finds where a finger touches a target.</summary>
    /// <param name="isStrict">It must also be large enough, and clear of buttons.</param>
    /// <returns>What is in the way, in words; none if all is well.</returns>
    public static string? FindTouchPoint(Target target, bool isStrict, out Vector2 position)
    {
        if (!target.IsThing) return FindVisiblePoint(target, isStrict, out position);
        position = default;
        if (target.Thing is not { IsActiveInHierarchy: true } sceneObject) return "it is not there";
        if (AreaOf(sceneObject) is not { } area)
            return sceneObject.Scene.IsOnScreen ? "it is behind the camera" : $"its place, {sceneObject.Scene}, is not shown";
        List<Vector2> seen = [.. ProbesIn(area).Where(TouchTargets.IsInside)];
        if (seen.Count == 0) return $"it is outside the picture, at {area.Centre:F0}";
        int free = seen.FindIndex(probe => ReceivesTouchAt(probe, sceneObject));
        if (isStrict || free < 0)
        {
            List<SceneObject> buttons = [.. seen.Select(probe => ButtonAt(probe, sceneObject)).OfType<SceneObject>()];
            if (buttons.Count > seen.Count / 4) return $"it lies under the button \"{buttons[0].Name}\"";
        }
        if (free < 0) return $"a finger there means {(HitTest.Top(seen[0]) is { } other ? $"\"{other.Object.Name}\"" : "nothing")}";
        // A finger on whoever sits on it, or on what it has in hand, means that one.
        if (IsOfPassenger(seen[free], sceneObject) && seen.FindIndex(probe => ListenerAt(probe) == sceneObject) is >= 0 and var own) free =
            own;
        position = seen[free];
        if (!isStrict) return null;
        if (!TouchTargets.IsInside(area.Centre) && seen.Count < Probes * Probes / 4) return "most of it is outside the picture";
        // A narrow window shows the same things from further back.
        float min = MinSize * MathF.Min(Screen.Height, Screen.Width * 9f / 16);
        float size = MathF.Max(area.Width, area.Height);
        return size < min ? $"it is too small: {size:F0} pixels, where a child needs {min:F0}" : null;
    }

    /// <summary>What can be taken away from before a thing, and where a finger gets at it.</summary>
    public static (SceneObject Thing, Vector2 Spot)? FindCover(SceneObject hidden)
    {
        if (AreaOf(hidden) is not { } area) return null;
        foreach (var probe in ProbesIn(area).Where(TouchTargets.IsInside))
            if (ListenerAt(probe) is { } cover && Pointers.CanBeDragged(cover)) return (cover, probe);
        return null;
    }

    /// <summary>Finds where a target is seen, to bring something there.</summary>
    /// <inheritdoc cref="FindTouchPoint"/>
    public static string? FindVisiblePoint(Target target, bool isStrict, out Vector2 position)
    {
        var pixel = target.Pixel;
        position = pixel ?? default;
        if (pixel is null) return "it is not there";
        if (!TouchTargets.IsInside(position)) return $"it is outside the picture, at {position:F0}";
        return isStrict && ButtonAt(position, target.Thing) is { } button ? $"it lies under the button \"{button.Name}\"" : null;
    }

    /// <summary>Who gets a touch there.</summary>
    public static SceneObject? ListenerAt(Vector2 position) => Pointers.ListenerAbove<IPointerListener>(HitTest.Top(position)?.Object);

    /// <summary>A finger there gets at that thing.</summary>
    public static bool ReceivesTouchAt(Vector2 position, SceneObject sceneObject) => IsFor(sceneObject, ListenerAt(position));

    /// <summary>The same, and nothing that fingers go through hides it: only then does one that comes down beside it mean it too.</summary>
    public static bool IsVisibleAt(Vector2 position, SceneObject sceneObject) => IsFor(sceneObject, TouchTolerance.ListenerAt(position));

    /// <summary>What is seen there, the user interface left aside. Glass hides what is behind it, since one touches the glass.</summary>
    public static Renderer? RendererAt(Vector2 position)
    {
        var ray = Camera.Main!.RayThrough(position);
        Renderer? shown = null;
        float nearest = float.PositiveInfinity;
        foreach (var renderer in FrustumCulling.Renderers)
            if (renderer is { IsVisible: true } && HidesOthers(renderer) && renderer.Bounds.Intersect(ray.Origin, ray.Direction) < nearest
                && renderer.Intersect(ray) is { } distance && distance > Camera.Main.Near && distance < nearest)
            {
                shown = renderer;
                nearest = distance;
            }
        return shown;
    }

    /// <summary>
    /// What a finger there means in place of the thing that is seen. Not what it sits in, nor a picture that is drawn over it, nor what one
    /// can open or take away.
    /// </summary>
    public static SceneObject? ReceiverAt(Vector2 position, SceneObject sceneObject)
    {
        if (HitTest.Top(position) is not { } top || Pointers.ListenerAbove<IPointerListener>(top.Object) is not { } taker) return null;
        bool isDrawn = top.IsSolid ? taker.Get<UiControl>() is not { Appearance.Tint.Alpha: < 1 }
            : (top.Object.Get<FlatRenderer>() ?? taker.Get<FlatRenderer>()) is not null;
        bool givesWay = Pointers.IsBackdrop(taker) || Pointers.CanBeDragged(taker) || taker.GetAbove<TappableWindowOrDoor>() is not null;
        return isDrawn || givesWay || IsFor(sceneObject, taker) || HitTest.IsWithin(sceneObject, taker) ? null : taker;
    }

    /// <summary>Places all over a single component's look.</summary>
    public static IEnumerable<Vector2> ProbesOn(Renderer renderer) => BoundsOnScreen(renderer) is { } area ? ProbesIn(area) : [];

    // Flat games consist of buttons, and their pieces may overlap: only what lies on another sheet is in their way.
    static SceneObject? ButtonAt(Vector2 position, SceneObject? sceneObject) =>
        HitTest.Top(position) is { IsSolid: true, Layer: >= Pointers.TopLayer } top
        && Pointers.ListenerAbove<IPointerListener>(top.Object) is { } button
        && (sceneObject is null ? button.Get<UiButton>() is not null : button.GetAbove<UiRoot>() != sceneObject.GetAbove<UiRoot>())
            ? button : null;

    static bool IsFor(SceneObject sceneObject, SceneObject? listener) =>
        listener is not null
        && (HitTest.IsWithin(listener, sceneObject) || listener == Pointers.ListenerAbove<IPointerListener>(sceneObject));

    static bool IsOfPassenger(Vector2 position, SceneObject sceneObject) =>
        Pointers.ListenerAbove<IDragListener>(ListenerAt(position)) is { } passenger
            && passenger != sceneObject && HitTest.IsWithin(passenger, sceneObject);

    // From the middle outwards.
    static IEnumerable<Vector2> ProbesIn(UiArea area) => Enumerable.Range(0, Probes * Probes)
        .Select(i => new Vector2(i % Probes + .5f, i / Probes + .5f) / Probes)
        .OrderBy(fraction => Vector2.DistanceSquared(fraction, new(.5f))).Select(area.PointAt);

    static bool HidesOthers(Renderer renderer) =>
        renderer is RiggedModelRenderer or MeshRenderer { IsLit: true } or ModelRenderer { Opacity: > 0, Role: not RenderRole.Water }
        && renderer.MaskMode == MaskMode.None && renderer.Surface.Opacity > 0;

    static bool IsSolid(Renderer renderer) => renderer is not (ParticleSystem or TrailRenderer);

    // The corners of a box stand out further than the toy in it.
    static IEnumerable<Vector3> MiddlesOfSides(Bounds box) =>
        new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ }.Select(axis => axis * (box.Max - box.Centre))
            .SelectMany(half => new[] { box.Centre - half, box.Centre + half });

    static Vector2? PixelOf(Vector3 point, Camera? camera) => camera?.ToScreen(point) is { Z: > 0 } position ? position.AsVector2() : null;

    static UiArea? AreaOf(UiRect rect) => BoundsOf(CornersOf(rect));

    static UiArea? BoundsOf(IEnumerable<Vector2?> pixels) =>
        pixels.OfType<Vector2>().ToList() is [_, ..] seen ? new(seen.Aggregate(Vector2.Min), seen.Aggregate(Vector2.Max)) : null;
}
