using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Tracks all enabled colliders. Colliders that have moved or changed are queued, and updated together before the next query or physics
/// step.
/// </summary>
static class ColliderRegistry
{
    static readonly List<Transform> changedTransforms = [];
    static readonly List<ColliderShape> movedShapes = [];

    public static ColliderTrees Trees { get; } = new();

    public static PositionHistory History { get; } = new();

    /// <summary>Colliders that have moved or changed since the last physics step.</summary>
    public static ReadOnlySpan<ColliderShape> MovedShapes => CollectionsMarshal.AsSpan(movedShapes);

    /// <summary>Queues an object's colliders for an update. Called when the object has moved or changed.</summary>
    public static void QueueUpdate(Transform transform)
    {
        if (transform.Watched == Transform.Watch.Notified) return;
        transform.Watched = Transform.Watch.Notified;
        changedTransforms.Add(transform);
    }

    /// <summary>Updates all queued colliders.</summary>
    public static void Update()
    {
        History.RemoveOld();
        foreach (var transform in changedTransforms)
        {
            bool hasCollider = UpdateColliders(transform.Object);
            transform.Watched = hasCollider ? Transform.Watch.Watched : Transform.Watch.Unwatched;
        }
        changedTransforms.Clear();
    }

    /// <summary>Clears <see cref="MovedShapes"/>. Called at the end of each physics step.</summary>
    public static void ClearMovedShapes() => movedShapes.Clear();

    public static void Remove(ColliderShape shape)
    {
        Trees.Remove(shape);
        CollisionEvents.EndContacts(shape);
        Simulation.Colliders.Remove(shape);
    }

    public static void Reset()
    {
        Trees.Clear();
        changedTransforms.Clear();
        movedShapes.Clear();
        History.Clear();
    }

    // Updates the colliders of an object in the search trees. Returns whether any of them is enabled.
    static bool UpdateColliders(SceneObject sceneObject)
    {
        bool hasCollider = false;
        var components = sceneObject.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not Collider { IsActiveAndEnabled: true, Shape: { } shape }) continue;
            Update(shape);
            hasCollider = true;
        }
        return hasCollider;
    }

    static void Update(ColliderShape shape)
    {
        if (shape.Entry.IsInTree) History.Add(shape);
        shape.Refresh();
        Trees.Update(shape);
        Simulation.Colliders.QueueUpdate(shape);
        RecordMovement(shape);
    }

    static void RecordMovement(ColliderShape shape)
    {
        if (shape.Entry.LastMovedStep == Physics.StepCount) return;
        shape.Entry.LastMovedStep = Physics.StepCount;
        movedShapes.Add(shape);
    }
}
