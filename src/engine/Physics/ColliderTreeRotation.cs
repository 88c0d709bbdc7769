namespace Toybox;

/// <summary>
/// Tree rotation for a <see cref="ColliderHierarchy"/>, which keeps queries fast: swaps a child of a node with one of its grandchildren if
/// this reduces the surface area of the bounding boxes.
/// </summary>
static class ColliderTreeRotation
{
    readonly record struct Swap(int Child, int Grandchild, float Gain);

    /// <summary>Rotates the tree at an inner node. Has no effect if no swap reduces the surface area.</summary>
    public static void Apply(ColliderNodePool nodes, int index)
    {
        var (child, grandchild, gain) = FindBestSwap(nodes, nodes[index].Left, nodes[index].Right);
        if (gain == 0) return;
        int parent = nodes[grandchild].Parent;
        nodes[index].ReplaceChild(child, grandchild);
        nodes[parent].ReplaceChild(grandchild, child);
        nodes[grandchild].Parent = index;
        nodes[child].Parent = parent;
        nodes.FitToChildren(parent);
    }

    // Returns the swap that reduces the surface area most. Its gain is 0 if no swap does.
    static Swap FindBestSwap(ColliderNodePool nodes, int left, int right)
    {
        Swap best = default;
        TryChild(left, sibling: right);
        TryChild(right, sibling: left);
        return best;

        void TryChild(int child, int sibling)
        {
            if (nodes[sibling].IsLeaf) return;
            int first = nodes[sibling].Left;
            int second = nodes[sibling].Right;
            TrySwap(child, sibling, grandchild: first, remaining: second);
            TrySwap(child, sibling, grandchild: second, remaining: first);
        }

        void TrySwap(int child, int sibling, int grandchild, int remaining)
        {
            var newBounds = nodes[child].Bounds.Including(nodes[remaining].Bounds);
            float gain = nodes[sibling].Bounds.SurfaceArea - newBounds.SurfaceArea;
            if (gain <= best.Gain) return;
            best = new(child, grandchild, gain);
        }
    }
}
