namespace Toybox;

/// <summary>Queue of objects and components to destroy at the end of the current frame.</summary>
static class DestroyQueue
{
    static readonly List<IDestroyable> queue = [];

    /// <summary>Queues an object or component for destruction. Has no effect if it is already destroyed.</summary>
    public static void Add(IDestroyable destroyable)
    {
        if (destroyable.IsAlive) queue.Add(destroyable);
    }

    /// <summary>Whether an object or one of its ancestors is queued for destruction.</summary>
    public static bool Contains(SceneObject sceneObject) =>
        queue.Contains(sceneObject) || sceneObject.Transform.Parent is { } parent && Contains(parent.Object);

    /// <summary>Destroys all queued objects and components, including any that are queued in the process.</summary>
    public static void DestroyAll()
    {
        for (int i = 0; i < queue.Count; i++)
        {
            if (queue[i] is SceneObject sceneObject) sceneObject.DestroyNow();
            else if (queue[i] is Component component) component.Object.RemoveComponent(component);
        }
        queue.Clear();
    }

    public static void Clear() => queue.Clear();
}
