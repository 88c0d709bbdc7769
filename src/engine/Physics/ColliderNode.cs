namespace Toybox;

/// <summary>
/// Node of a <see cref="ColliderHierarchy"/>: a leaf node with a collider, or an inner node that encloses two child nodes.
/// </summary>
struct ColliderNode
{
    /// <summary>Node index that means "no node".</summary>
    public const int None = -1;

    /// <summary>The collider of a leaf node, or null for an inner node.</summary>
    public ColliderShape? Shape;

    public Bounds Bounds;
    public int Parent;
    public int Left;
    public int Right;

    /// <summary>Index of the next free node. Only used while the node is free, and stored in place of the parent.</summary>
    public int NextFree
    {
        readonly get => Parent;
        set => Parent = value;
    }

    public readonly bool IsLeaf => Shape is not null;

    /// <summary>
    /// Whether colliders below the node can intersect a box. True if the node's own bounding box contains NaN, since a single invalid
    /// collider must not hide its neighbours.
    /// </summary>
    public readonly bool MayIntersect(Bounds box)
    {
        var min = Vector3.Max(Bounds.Min, box.Min);
        var max = Vector3.Min(Bounds.Max, box.Max);
        bool isApart = min.X > max.X || min.Y > max.Y || min.Z > max.Z;
        return !isApart;
    }

    public void ReplaceChild(int oldChild, int newChild)
    {
        if (Left == oldChild) Left = newChild;
        else Right = newChild;
    }

    /// <summary>
    /// Returns the surface area that a new leaf adds to the tree if it is inserted below this node. For a leaf node, this is the area of
    /// their common parent.
    /// </summary>
    public readonly float GetInsertionCost(Bounds leaf)
    {
        float area = Bounds.Including(leaf).SurfaceArea;
        return IsLeaf ? area : area - Bounds.SurfaceArea;
    }
}
