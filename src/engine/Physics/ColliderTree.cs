namespace Toybox;

/// <summary>
/// Bounding volume hierarchy (BVH) of colliders, for fast ray casts and overlap queries. Bounding boxes have a margin, so that small
/// movements do not change the tree.
/// </summary>
sealed class ColliderTree
{
    struct Node
    {
        public Vector3 Min;
        public Vector3 Max;
        public int Parent;
        public int Left;
        public int Right;

        /// <summary>The collider of a leaf node, or null for an inner node.</summary>
        public ColliderShape? Shape;

        /// <summary>Sets the bounding box of a collider, enlarged by the margin.</summary>
        public void SetBounds(Bounds bounds)
        {
            Min = bounds.Min - new Vector3(Margin);
            Max = bounds.Max + new Vector3(Margin);
        }
    }

    const float Margin = .15f;
    const int None = -1;

    // Ratio between the squared sizes of a node and its collider, with its margin, from which on the bounding box is replaced.
    const float MaxSquaredSizeRatio = 4;

    Node[] nodes = new Node[64];
    int[] stack = new int[64];
    int root = None;
    int firstFree = None;
    int nodeCount;

    public void Clear()
    {
        Array.Clear(nodes);
        root = None;
        firstFree = None;
        nodeCount = 0;
    }

    /// <summary>Adds a collider and returns the index of its node.</summary>
    public int Add(ColliderShape shape)
    {
        int leaf = Allocate();
        nodes[leaf] = new() { Shape = shape, Left = None, Right = None };
        nodes[leaf].SetBounds(shape.Bounds);
        Insert(leaf);
        return leaf;
    }

    /// <summary>Updates the bounding box of a leaf node after its collider has moved.</summary>
    public void Move(int leaf)
    {
        ref var node = ref nodes[leaf];
        var bounds = node.Shape!.Bounds;
        bool fits = Vector3.Min(bounds.Min, node.Min) == node.Min && Vector3.Max(bounds.Max, node.Max) == node.Max;
        var sizeWithMargin = bounds.Max - bounds.Min + new Vector3(2 * Margin);
        // A bounding box that is much too large is also replaced, because it would slow down queries.
        bool isMuchTooLarge = (node.Max - node.Min).LengthSquared() >= MaxSquaredSizeRatio * sizeWithMargin.LengthSquared();
        if (fits && !isMuchTooLarge) return;
        Detach(leaf);
        node.SetBounds(bounds);
        Insert(leaf);
    }

    public void Remove(int leaf)
    {
        Detach(leaf);
        Free(leaf);
    }

    /// <summary>Adds all colliders whose bounding boxes intersect the given bounds to a list.</summary>
    public void Find(Bounds bounds, List<ColliderShape> results)
    {
        int depth = 0;
        if (root != None) stack[depth++] = root;
        while (depth > 0)
        {
            ref var node = ref nodes[stack[--depth]];
            Vector3 min = Vector3.Max(node.Min, bounds.Min);
            Vector3 max = Vector3.Min(node.Max, bounds.Max);
            if (min.X > max.X || min.Y > max.Y || min.Z > max.Z) continue;
            if (node.Shape is null) Push(ref depth, node.Left, node.Right);
            else if (node.Shape.Bounds.Intersects(bounds)) results.Add(node.Shape);
        }
    }

    /// <summary>Finds the nearest hit of a ray, and reduces <paramref name="maxDistance"/> to its distance.</summary>
    public void FindNearestHit(Ray ray, uint layers, ref float maxDistance, ref RayHit? nearest) =>
        RayCast(ray, layers, ref maxDistance, ref nearest, all: null);

    /// <summary>Adds all hits of a ray to a list.</summary>
    public void FindAllHits(Ray ray, uint layers, float maxDistance, List<RayHit> results)
    {
        RayHit? nearest = null;
        RayCast(ray, layers, ref maxDistance, ref nearest, results);
    }

    void RayCast(Ray ray, uint layers, ref float maxDistance, ref RayHit? nearest, List<RayHit>? all)
    {
        var inverse = Vector3.One / new Vector3(NonZero(ray.Direction.X), NonZero(ray.Direction.Y), NonZero(ray.Direction.Z));
        int depth = 0;
        if (root != None) stack[depth++] = root;
        while (depth > 0)
        {
            ref var node = ref nodes[stack[--depth]];
            Vector3 toMin = (node.Min - ray.Origin) * inverse;
            Vector3 toMax = (node.Max - ray.Origin) * inverse;
            Vector3 entries = Vector3.Min(toMin, toMax);
            Vector3 exits = Vector3.Max(toMin, toMax);
            float entry = MathF.Max(entries.X, MathF.Max(entries.Y, entries.Z));
            float exit = MathF.Min(exits.X, MathF.Min(exits.Y, exits.Z));
            if (entry > exit || exit < 0 || entry > maxDistance) continue;
            if (node.Shape is not { } shape) Push(ref depth, node.Left, node.Right);
            else if (shape.IsInQuery(layers) && shape.RayCast(ray, maxDistance) is { } hit)
            {
                if (all is not null) all.Add(hit);
                else
                {
                    nearest = hit;
                    maxDistance = hit.Distance;
                }
            }
        }

        static float NonZero(float component) => MathF.Abs(component) < 1e-12f ? 1e-12f : component;
    }

    void Push(ref int depth, int left, int right)
    {
        if (depth + 2 > stack.Length) Array.Resize(ref stack, stack.Length * 2);
        stack[depth++] = left;
        stack[depth++] = right;
    }

    void Insert(int leaf)
    {
        if (root == None)
        {
            root = leaf;
            nodes[leaf].Parent = None;
            return;
        }
        int sibling = FindSibling(nodes[leaf].Min, nodes[leaf].Max);
        int grandparent = nodes[sibling].Parent;
        int parent = Allocate();
        nodes[parent] = new() { Parent = grandparent, Left = sibling, Right = leaf };
        nodes[sibling].Parent = parent;
        nodes[leaf].Parent = parent;
        ReplaceChild(grandparent, sibling, parent);
        for (int index = parent; index != None; index = nodes[index].Parent)
        {
            FitToChildren(index);
            RotateToShrink(index);
        }
    }

    // Returns the node that becomes the sibling of a new leaf. It is chosen so that the surface area of all bounding boxes grows the least.
    int FindSibling(Vector3 min, Vector3 max)
    {
        int index = root;
        while (nodes[index].Shape is null)
        {
            ref var node = ref nodes[index];
            float area = Area(Vector3.Min(node.Min, min), Vector3.Max(node.Max, max));
            float growth = area - Area(node.Min, node.Max);
            float left = Cost(node.Left) + growth;
            float right = Cost(node.Right) + growth;
            if (area < left && area < right) break;
            index = left < right ? node.Left : node.Right;
        }
        return index;

        float Cost(int child)
        {
            ref var node = ref nodes[child];
            float area = Area(Vector3.Min(node.Min, min), Vector3.Max(node.Max, max));
            return node.Shape is null ? area - Area(node.Min, node.Max) : area;
        }
    }

    void Detach(int leaf)
    {
        int parent = nodes[leaf].Parent;
        if (parent == None)
        {
            root = None;
            return;
        }
        int sibling = nodes[parent].Left == leaf ? nodes[parent].Right : nodes[parent].Left;
        int grandparent = nodes[parent].Parent;
        nodes[sibling].Parent = grandparent;
        ReplaceChild(grandparent, parent, sibling);
        Free(parent);
        for (int index = grandparent; index != None; index = nodes[index].Parent) FitToChildren(index);
    }

    void ReplaceChild(int parent, int oldChild, int newChild)
    {
        if (parent == None) root = newChild;
        else if (nodes[parent].Left == oldChild) nodes[parent].Left = newChild;
        else nodes[parent].Right = newChild;
    }

    void FitToChildren(int index)
    {
        ref var node = ref nodes[index];
        ref var left = ref nodes[node.Left];
        ref var right = ref nodes[node.Right];
        node.Min = Vector3.Min(left.Min, right.Min);
        node.Max = Vector3.Max(left.Max, right.Max);
    }

    // Tree rotation: swaps a child with a grandchild if this reduces the surface area of a bounding box.
    void RotateToShrink(int index)
    {
        var (child, grandchild) = FindBestSwap(index);
        if (child == None) return;
        int parent = nodes[grandchild].Parent;
        ReplaceChild(index, child, grandchild);
        ReplaceChild(parent, grandchild, child);
        nodes[grandchild].Parent = index;
        nodes[child].Parent = parent;
        FitToChildren(parent);
    }

    // Returns the child and the grandchild below its sibling whose swap reduces the surface area most. If no swap does, both are None.
    (int Child, int Grandchild) FindBestSwap(int index)
    {
        int left = nodes[index].Left;
        int right = nodes[index].Right;
        float bestGain = 0;
        var best = (None, None);
        foreach (var (child, sibling) in (ReadOnlySpan<(int, int)>)[(left, right), (right, left)])
        {
            if (nodes[sibling].Shape is not null) continue;
            var (first, second) = (nodes[sibling].Left, nodes[sibling].Right);
            foreach (var (grandchild, kept) in (ReadOnlySpan<(int, int)>)[(first, second), (second, first)])
            {
                float gain = GetSwapGain(child, sibling, kept);
                if (gain <= bestGain) continue;
                bestGain = gain;
                best = (child, grandchild);
            }
        }
        return best;
    }

    // Returns the reduction of a node's surface area if one of its children is replaced. The other child is kept.
    float GetSwapGain(int newChild, int node, int keptChild)
    {
        var min = Vector3.Min(nodes[newChild].Min, nodes[keptChild].Min);
        var max = Vector3.Max(nodes[newChild].Max, nodes[keptChild].Max);
        return Area(nodes[node].Min, nodes[node].Max) - Area(min, max);
    }

    // Half the surface area of a box, which is sufficient for comparisons.
    static float Area(Vector3 min, Vector3 max)
    {
        var size = max - min;
        return size.X * size.Y + size.Y * size.Z + size.Z * size.X;
    }

    int Allocate()
    {
        if (firstFree != None)
        {
            int index = firstFree;
            firstFree = nodes[index].Parent;
            return index;
        }
        if (nodeCount == nodes.Length) Array.Resize(ref nodes, nodeCount * 2);
        return nodeCount++;
    }

    // Adds a node to the free list, a linked list in which Parent is the next node.
    void Free(int index)
    {
        nodes[index] = new() { Parent = firstFree };
        firstFree = index;
    }
}
