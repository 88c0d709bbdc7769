namespace Toybox.Playthroughs;

/// <summary>Finds the object that is visible at a screen position, and detects when another object receives its touches.</summary>
static class VisibleSurface
{
    /// <summary>
    /// Returns the renderer that is visible at a screen position, or null. Ignores the user interface. Transparent objects such as glass
    /// hide the objects behind them, because they receive the touches.
    /// </summary>
    public static Renderer? FindRendererAt(Vector2 position)
    {
        var ray = Camera.Main!.RayThrough(position);
        Renderer? nearest = null;
        float nearestDistance = float.PositiveInfinity;
        foreach (var renderer in FrustumCulling.Renderers)
        {
            if (renderer is not { IsVisible: true } || !HidesOthers(renderer)) continue;
            bool canBeNearest = renderer.Bounds.GetRayEntryDistance(ray.Origin, ray.Direction) < nearestDistance;
            if (!canBeNearest || renderer.Intersect(ray) is not { } distance) continue;
            if (distance > Camera.Main!.NearPlane && distance < nearestDistance)
            {
                nearest = renderer;
                nearestDistance = distance;
            }
        }
        return nearest;
    }

    /// <summary>
    /// Returns the object that wrongly receives touches at a screen position where another object is visible, or null. Ignores backgrounds,
    /// flat pictures in front of the object, and objects that can be opened or dragged away.
    /// </summary>
    public static SceneObject? FindInvisibleObstacle(Vector2 position, SceneObject sceneObject)
    {
        if (HitTest.FindTopmost(position) is not { } top || Pointers.FindListener<IPointerListener>(top.Object) is not { } receiver)
            return null;
        bool canBeRemoved = Pointers.IsBackdrop(receiver) || Pointers.CanBeDragged(receiver)
            || receiver.GetInParents<TappableWindowOrDoor>() is not null;
        bool isRelated = Visibility.IsListenerOf(sceneObject, receiver) || HitTest.IsWithin(sceneObject, receiver);
        bool isHarmless = IsVisible(top, receiver) || canBeRemoved || isRelated;
        return isHarmless ? null : receiver;
    }

    // Whether the player can see what has received a touch: an opaque control, or a flat picture in the world.
    static bool IsVisible(in PointerHit top, SceneObject receiver)
    {
        if (top.IsSolid) return receiver.Get<UiControl>() is not { Appearance.Tint.Alpha: < 1 };
        return top.Object.Get<FlatRenderer>() is not null || receiver.Get<FlatRenderer>() is not null;
    }

    static bool HidesOthers(Renderer renderer) =>
        renderer is RiggedModelRenderer or MeshRenderer { IsLit: true } or ModelRenderer { Opacity: > 0, Role: not RenderRole.Water }
        && renderer.MaskMode == MaskMode.None && renderer.Surface.Opacity > 0;
}
