namespace Toybox;

/// <summary>
/// Bounding volume hierarchy (BVH) of colliders: a binary tree in which each inner node's bounding box encloses those of its children. New
/// leaves are inserted where they increase the surface area the least.
/// </summary>
sealed class ColliderHierarchy
{
    const int None = ColliderNode.None;

    readonly ColliderNodePool nodes = new();

    /// <summary>Index of the root node, or <see cref="ColliderNode.None"/> if the tree is empty.</summary>
    public int Root { get; private set; } = None;

    public ref ColliderNode this[int index] => ref nodes[index];

    /// <summary>Adds a collider and returns the index of its leaf node.</summary>
    public int Add(ColliderShape shape, Bounds bounds)
    {
        int leaf = nodes.Add(new() { Shape = shape, Bounds = bounds, Left = None, Right = None });
        Insert(leaf);
        return leaf;
    }

    /// <summary>Changes the bounding box of a leaf node and reinserts the node into the tree.</summary>
    public void Move(int leaf, Bounds bounds)
    {
        Detach(leaf);
        nodes[leaf].Bounds = bounds;
        Insert(leaf);
    }

    public void Remove(int leaf)
    {
        Detach(leaf);
        nodes.Remove(leaf);
    }

    public void Clear()
    {
        nodes.Clear();
        Root = None;
    }

    void Insert(int leaf)
    {
        if (Root == None)
        {
            Root = leaf;
            nodes[leaf].Parent = None;
            return;
        }
        int sibling = FindSibling(nodes[leaf].Bounds);
        int grandparent = nodes[sibling].Parent;
        int parent = nodes.Add(new() { Parent = grandparent, Left = sibling, Right = leaf });
        nodes[sibling].Parent = parent;
        nodes[leaf].Parent = parent;
        ReplaceChild(grandparent, sibling, parent);
        for (int index = parent; index != None; index = nodes[index].Parent)
        {
            nodes.FitToChildren(index);
            ColliderTreeRotation.Apply(nodes, index);
        }
    }

    void Detach(int leaf)
    {
        int parent = nodes[leaf].Parent;
        if (parent == None)
        {
            Root = None;
            return;
        }
        int sibling = nodes[parent].Left == leaf ? nodes[parent].Right : nodes[parent].Left;
        int grandparent = nodes[parent].Parent;
        nodes[sibling].Parent = grandparent;
        ReplaceChild(grandparent, parent, sibling);
        nodes.Remove(parent);
        for (int index = grandparent; index != None; index = nodes[index].Parent) nodes.FitToChildren(index);
    }

    void ReplaceChild(int parent, int oldChild, int newChild)
    {
        if (parent == None) Root = newChild;
        else nodes[parent].ReplaceChild(oldChild, newChild);
    }

    // Returns the node that becomes the sibling of a new leaf, chosen so that the total surface area of the bounding boxes grows the least.
    int FindSibling(Bounds bounds)
    {
        int index = Root;
        while (!nodes[index].IsLeaf)
        {
            ref var node = ref nodes[index];
            float area = node.Bounds.Including(bounds).SurfaceArea;
            float growth = area - node.Bounds.SurfaceArea;
            float leftCost = nodes[node.Left].GetInsertionCost(bounds) + growth;
            float rightCost = nodes[node.Right].GetInsertionCost(bounds) + growth;
            if (area < leftCost && area < rightCost) break;
            index = leftCost < rightCost ? node.Left : node.Right;
        }
        return index;
    }
}
