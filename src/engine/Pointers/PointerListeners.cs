namespace Toybox;

/// <summary>Finds and calls the pointer event listeners of objects.</summary>
static class PointerListeners
{
    /// <inheritdoc cref="Pointers.FindListener"/>
    public static SceneObject? Find<T>(SceneObject? start) where T : class, IPointerListener
    {
        if (start is not { IsAlive: true }) return null;
        for (var transform = start.Transform; transform is not null; transform = transform.Parent)
        {
            var components = transform.Object.Components;
            for (int i = 0; i < components.Count; i++)
                if (components[i] is T and Component { IsActiveAndEnabled: true }) return transform.Object;
        }
        return null;
    }

    /// <inheritdoc cref="Pointers.CanBeDragged"/>
    public static bool CanBeDragged(SceneObject touched)
    {
        if (Find<IDragListener>(touched) is not { } draggable) return false;
        var components = draggable.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IDragListener { CanBeDragged: true } and Component { IsActiveAndEnabled: true }) return true;
        return false;
    }

    /// <summary>Whether all drag listeners of an object require a deliberate drag.</summary>
    public static bool RequiresDeliberateDrag(SceneObject dragged)
    {
        var components = dragged.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IDragListener { RequiresDeliberateDrag: false } and Component { IsActiveAndEnabled: true }) return false;
        return true;
    }

    /// <summary>Returns the component of a dragged object that follows the pointer, or null.</summary>
    public static IFollowsPointer? FindFollower(SceneObject dragged) =>
        dragged.Get<IFollowsPointer>() is { FollowsPointer: true } follower ? follower : null;

    /// <inheritdoc cref="Pointers.IsBackdrop"/>
    public static bool IsBackdrop(SceneObject listener)
    {
        var components = listener.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IPointerListener and not IBackdrop and Component { IsActiveAndEnabled: true }) return false;
        return true;
    }

    /// <summary>
    /// Sends an event to all enabled listeners of type <typeparamref name="T"/> on an object, but not to those on its ancestors.
    /// </summary>
    /// <param name="includeInactive">Whether to call enabled listeners even if the object is inactive.</param>
    /// <returns>Whether the object has any such listener.</returns>
    public static bool Send<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call, bool includeInactive = false)
        where T : class, IPointerListener
    {
        if (target is not { IsAlive: true }) return false;
        var components = target.Components;
        bool hasListener = false;
        for (int i = 0, count = components.Count; i < count; i++)
        {
            if (components[i] is not T listener || components[i] is not { IsAlive: true } component) continue;
            bool canReceive = component.IsActiveAndEnabled || includeInactive && component.IsEnabled;
            if (!canReceive) continue;
            hasListener = true;
            using var scope = Scenes.Within(component.Object.Scene);
            try { call(listener, pointer); }
            catch (Exception error) { Log.Exception(error, component); }
        }
        return hasListener;
    }
}
