namespace Toybox;

/// <summary>Pool of nodes for a <see cref="ColliderHierarchy"/>, stored in one array. Removed nodes are reused.</summary>
sealed class ColliderNodePool
{
    const int InitialCapacity = 64;

    ColliderNode[] nodes = new ColliderNode[InitialCapacity];
    int firstFree = ColliderNode.None;
    int count;

    /// <summary>Returns a reference to a node. It is only valid until the next call of <see cref="Add"/>.</summary>
    public ref ColliderNode this[int index] => ref nodes[index];

    /// <summary>Adds a node to the pool and returns its index.</summary>
    public int Add(ColliderNode node)
    {
        int index = TakeFreeIndex();
        nodes[index] = node;
        return index;
    }

    // The free nodes form a linked list.
    public void Remove(int index)
    {
        nodes[index] = new() { NextFree = firstFree };
        firstFree = index;
    }

    /// <summary>Refits the bounding box of an inner node to its two children.</summary>
    public void FitToChildren(int index)
    {
        ref var node = ref nodes[index];
        node.Bounds = nodes[node.Left].Bounds.Including(nodes[node.Right].Bounds);
    }

    public void Clear()
    {
        Array.Clear(nodes);
        firstFree = ColliderNode.None;
        count = 0;
    }

    int TakeFreeIndex()
    {
        int index = firstFree;
        if (index != ColliderNode.None)
        {
            firstFree = nodes[index].NextFree;
            return index;
        }
        if (count == nodes.Length) Array.Resize(ref nodes, count * 2);
        return count++;
    }
}
