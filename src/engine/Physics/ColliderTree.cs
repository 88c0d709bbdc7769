namespace Toybox;

/// <summary>
/// Spatial index of colliders for fast ray casts and overlap queries. Bounding boxes have a margin, so that small movements do not change
/// the tree.
/// </summary>
sealed class ColliderTree
{
    const float Margin = .15f;

    // Ratio between the squared sizes of a node and its collider, with its margin, from which on the bounding box is replaced.
    const float MaxSquaredSizeRatio = 4;

    readonly ColliderHierarchy nodes = new();

    // Nodes that the current query still has to visit.
    readonly Stack<int> pending = [];

    public void Clear() => nodes.Clear();

    /// <summary>Adds a collider and returns the index of its node.</summary>
    public int Add(ColliderShape shape) => nodes.Add(shape, shape.Bounds.ExpandedBy(Margin));

    /// <summary>Updates a collider's node after the collider has moved.</summary>
    /// <param name="leaf">Index of the collider's node.</param>
    public void Move(int leaf)
    {
        ref var node = ref nodes[leaf];
        var bounds = node.Shape!.Bounds;
        var boundsWithMargin = bounds.ExpandedBy(Margin);
        // A bounding box that is much too large is also replaced, because it would slow down queries.
        bool isMuchTooLarge = SquaredSize(node.Bounds) >= MaxSquaredSizeRatio * SquaredSize(boundsWithMargin);
        if (!node.Bounds.Contains(bounds) || isMuchTooLarge) nodes.Move(leaf, boundsWithMargin);
    }

    public void Remove(int leaf) => nodes.Remove(leaf);

    /// <summary>Finds all colliders whose bounding boxes intersect the given bounds, and adds them to a list.</summary>
    public void Find(Bounds bounds, List<ColliderShape> results)
    {
        BeginQuery();
        while (pending.TryPop(out int index))
        {
            ref var node = ref nodes[index];
            if (!node.MayIntersect(bounds)) continue;
            if (node.Shape is null) PushChildren(node);
            else if (node.Shape.Bounds.Intersects(bounds)) results.Add(node.Shape);
        }
    }

    /// <summary>Casts a ray and returns the nearest hit, or null.</summary>
    public RayHit? FindNearestHit(RayQuery query)
    {
        RayHit? nearest = null;
        BeginQuery();
        while (FindNextCollider(query) is { } shape)
        {
            if (query.Cast(shape) is not { } hit) continue;
            nearest = hit;
            query.MaxDistance = hit.Distance;
        }
        return nearest;
    }

    /// <summary>Casts a ray and adds all hits to a list, in any order.</summary>
    public void FindAllHits(RayQuery query, List<RayHit> results)
    {
        BeginQuery();
        while (FindNextCollider(query) is { } shape)
            if (query.Cast(shape) is { } hit) results.Add(hit);
    }

    void BeginQuery()
    {
        pending.Clear();
        if (nodes.Root != ColliderNode.None) pending.Push(nodes.Root);
    }

    // Continues a ray cast up to the next collider whose bounding box is hit. Returns null if there are no more.
    ColliderShape? FindNextCollider(in RayQuery query)
    {
        while (pending.TryPop(out int index))
        {
            ref var node = ref nodes[index];
            if (!query.Hits(node.Bounds)) continue;
            if (node.Shape is not null) return node.Shape;
            PushChildren(node);
        }
        return null;
    }

    void PushChildren(in ColliderNode node)
    {
        pending.Push(node.Left);
        pending.Push(node.Right);
    }

    static float SquaredSize(Bounds bounds) => Vector3.DistanceSquared(bounds.Min, bounds.Max);
}
