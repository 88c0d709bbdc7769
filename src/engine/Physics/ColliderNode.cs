namespace Toybox;

/// <summary>Node of a <see cref="ColliderHierarchy"/>: a leaf with a collider, or an inner node with two children.</summary>
struct ColliderNode
{
    /// <summary>Null index: stands for "no node".</summary>
    public const int None = -1;

    /// <summary>Collider of a leaf node, or null for an inner node.</summary>
    public ColliderShape? Shape;

    public Bounds Bounds;
    public int Parent;
    public int Left;
    public int Right;

    /// <summary>
    /// Index of the next node in the free list. Only valid while this node is free, and shares its field with the parent.
    /// </summary>
    public int NextFree
    {
        readonly get => Parent;
        set => Parent = value;
    }

    public readonly bool IsLeaf => Shape is not null;

    /// <summary>
    /// Whether the node's bounding box intersects a box. Also true if its bounding box contains NaN, so that a single invalid collider does
    /// not hide its neighbours.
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
    /// Returns the surface area that inserting a new leaf below this node adds to the tree. For a leaf node, this is the area of the new
    /// common parent.
    /// </summary>
    public readonly float GetInsertionCost(Bounds leaf)
    {
        float area = Bounds.Including(leaf).SurfaceArea;
        return IsLeaf ? area : area - Bounds.SurfaceArea;
    }
}
