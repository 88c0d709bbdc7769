namespace Toybox;

/// <summary>
/// Broad phase: spatial search trees of all enabled colliders. Solid colliders and triggers have separate trees, because many queries
/// exclude triggers.
/// </summary>
sealed class ColliderTrees
{
    readonly ColliderTree solid = new();
    readonly ColliderTree triggers = new();
    readonly List<ColliderShape> candidates = SceneCollections.CreateList<ColliderShape>();

    /// <summary>Adds a collider to its tree, or updates it after it has moved or changed.</summary>
    public void Update(ColliderShape shape)
    {
        var entry = shape.Entry;
        bool isTrigger = shape.Collider.IsTrigger;
        if (entry.IsTrigger != isTrigger) Remove(shape);
        var tree = GetTree(isTrigger);
        if (entry.IsInTree) tree.Move(entry.Node);
        else entry.SetNode(tree.Add(shape), isTrigger);
    }

    /// <summary>Removes a collider from its tree. Has no effect if it is in neither tree.</summary>
    public void Remove(ColliderShape shape)
    {
        var entry = shape.Entry;
        if (!entry.IsInTree) return;
        GetTree(entry.IsTrigger).Remove(entry.Node);
        entry.ClearNode();
    }

    public void Clear()
    {
        solid.Clear();
        triggers.Clear();
    }

    /// <summary>Casts a ray and returns the nearest hit, or null.</summary>
    public RayHit? FindNearestHit(RayQuery query, bool includeTriggers)
    {
        var nearest = solid.FindNearestHit(query);
        if (!includeTriggers) return nearest;
        if (nearest is { } hit) query.MaxDistance = hit.Distance;
        return triggers.FindNearestHit(query) ?? nearest;
    }

    /// <summary>Casts a ray and adds all hits to a list, in any order.</summary>
    public void FindAllHits(RayQuery query, bool includeTriggers, List<RayHit> results)
    {
        solid.FindAllHits(query, results);
        if (includeTriggers) triggers.FindAllHits(query, results);
    }

    /// <summary>Finds all colliders that overlap a shape in the given pose, and adds them to a list.</summary>
    /// <param name="layers">Layer mask of the colliders to include, with one bit per layer.</param>
    public void FindOverlaps(ConvexShape geometry, BodyPose pose, uint layers, bool includeTriggers, List<Collider> results)
    {
        candidates.Clear();
        var bounds = geometry.BoundsAt(pose.Position, pose.Rotation);
        solid.Find(bounds, candidates);
        if (includeTriggers) triggers.Find(bounds, candidates);
        foreach (var shape in candidates)
            if (shape.IsInQuery(layers) && shape.Geometry.Overlaps(geometry, shape.Position, shape.Rotation, pose.Position, pose.Rotation))
                results.Add(shape.Collider);
    }

    /// <summary>
    /// Finds possible trigger overlaps of a collider by their bounding boxes, and adds the other colliders to a list. At least one collider
    /// of each pair is a trigger.
    /// </summary>
    public void FindTriggerCandidates(ColliderShape shape, List<ColliderShape> results)
    {
        triggers.Find(shape.Bounds, results);
        if (shape.Entry.IsTrigger) solid.Find(shape.Bounds, results);
    }

    ColliderTree GetTree(bool isTrigger) => isTrigger ? triggers : solid;
}
