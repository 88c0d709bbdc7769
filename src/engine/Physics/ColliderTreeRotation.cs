namespace Toybox;

/// <summary>
/// Tree rotation, which keeps a <see cref="ColliderHierarchy"/> compact: swaps a child of a node with one of its grandchildren if this
/// reduces the surface area of a bounding box.
/// </summary>
static class ColliderTreeRotation
{
    /// <summary>Rotates the tree at an inner node. Has no effect if no swap reduces the surface area.</summary>
    public static void Apply(ColliderNodePool nodes, int index)
    {
        if (FindBestSwap(nodes, index) is not var (child, grandchild)) return;
        int parent = nodes[grandchild].Parent;
        nodes[index].ReplaceChild(child, grandchild);
        nodes[parent].ReplaceChild(grandchild, child);
        nodes[grandchild].Parent = index;
        nodes[child].Parent = parent;
        nodes.FitToChildren(parent);
    }

    // Returns the child and the grandchild below its sibling whose swap reduces the surface area most. Null if no swap does.
    static (int Child, int Grandchild)? FindBestSwap(ColliderNodePool nodes, int index)
    {
        var (left, right) = (nodes[index].Left, nodes[index].Right);
        float bestGain = 0;
        (int, int)? best = null;
        foreach (var (child, sibling) in (ReadOnlySpan<(int, int)>)[(left, right), (right, left)])
        {
            if (nodes[sibling].IsLeaf) continue;
            var (first, second) = (nodes[sibling].Left, nodes[sibling].Right);
            foreach (var (grandchild, kept) in (ReadOnlySpan<(int, int)>)[(first, second), (second, first)])
            {
                var newBounds = nodes[child].Bounds.Including(nodes[kept].Bounds);
                float gain = nodes[sibling].Bounds.SurfaceArea - newBounds.SurfaceArea;
                if (gain <= bestGain) continue;
                bestGain = gain;
                best = (child, grandchild);
            }
        }
        return best;
    }
}
