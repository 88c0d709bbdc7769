namespace Toybox;

/// <summary>
/// Boxes within boxes, so that a question looks only at the colliders nearby. Each box leaves some room, in which its collider moves for
/// free.
/// </summary>
sealed class ColliderTree
{
    struct Node
    {
        public Vector3 Low, High;
        public int Above, Left, Right;
        public ColliderShape? Leaf;
    }

    const float Room = .15f;
    const int None = -1;

    Node[] nodes = new Node[64];
    int[] path = new int[64];
    int root = None, free = None, used;

    public void Clear()
    {
        Array.Clear(nodes);
        (root, free, used) = (None, None, 0);
    }

    /// <summary>Returns its leaf, which is asked for to move or remove it.</summary>
    public int Add(ColliderShape shape)
    {
        int leaf = Take();
        var (low, high) = shape.Room;
        nodes[leaf] = new() { Leaf = shape, Low = low - new Vector3(Room), High = high + new Vector3(Room), Left = None, Right = None };
        Insert(leaf);
        return leaf;
    }

    public void Move(int leaf)
    {
        ref var node = ref nodes[leaf];
        var room = node.Leaf!.Room;
        if (Vector3.Min(room.Min, node.Low) == node.Low && Vector3.Max(room.Max, node.High) == node.High
            && (node.High - node.Low).LengthSquared() < 4 * (room.Max - room.Min + new Vector3(2 * Room)).LengthSquared()) return;
        Unhook(leaf);
        (node.Low, node.High) = (room.Min - new Vector3(Room), room.Max + new Vector3(Room));
        Insert(leaf);
    }

    public void Remove(int leaf)
    {
        Unhook(leaf);
        Free(leaf);
    }

    /// <summary>Adds all whose boxes touch this one.</summary>
    public void Find(Bounds room, List<ColliderShape> into)
    {
        int depth = 0;
        if (root != None) path[depth++] = root;
        while (depth > 0)
        {
            ref var node = ref nodes[path[--depth]];
            if (Vector3.Min(node.High, room.Max) is var high && Vector3.Max(node.Low, room.Min) is var low
                && (low.X > high.X || low.Y > high.Y || low.Z > high.Z)) continue;
            if (node.Leaf is { } leaf)
            {
                if (leaf.Room.Intersects(room)) into.Add(leaf);
            }
            else Push(ref depth, node.Left, node.Right);
        }
    }

    /// <summary>Follows a ray: to the nearest hit, or through all if there is a list for them.</summary>
    public void Cast(Ray ray, uint layers, ref float length, ref RayHit? nearest, List<RayHit>? all)
    {
        // No way is ever quite zero, so that nothing is divided by it.
        var inverse = Vector3.One / new Vector3(Some(ray.Direction.X), Some(ray.Direction.Y), Some(ray.Direction.Z));
        int depth = 0;
        if (root != None) path[depth++] = root;
        while (depth > 0)
        {
            ref var node = ref nodes[path[--depth]];
            Vector3 a = (node.Low - ray.Origin) * inverse, b = (node.High - ray.Origin) * inverse;
            Vector3 near = Vector3.Min(a, b), far = Vector3.Max(a, b);
            float enter = MathF.Max(near.X, MathF.Max(near.Y, near.Z)), leave = MathF.Min(far.X, MathF.Min(far.Y, far.Z));
            if (enter > leave || leave < 0 || enter > length) continue;
            if (node.Leaf is not { } leaf) Push(ref depth, node.Left, node.Right);
            else if (leaf.IsAmong(layers) && leaf.Meets(ray, length) is { } hit)
            {
                if (all is not null) all.Add(hit);
                else (nearest, length) = (hit, hit.Distance);
            }
        }

        static float Some(float part) => MathF.Abs(part) < 1e-12f ? 1e-12f : part;
    }

    void Push(ref int depth, int left, int right)
    {
        if (depth + 2 > path.Length) Array.Resize(ref path, path.Length * 2);
        path[depth++] = left;
        path[depth++] = right;
    }

    void Insert(int leaf)
    {
        if (root == None)
        {
            root = leaf;
            nodes[leaf].Above = None;
            return;
        }
        int beside = BestBeside(nodes[leaf].Low, nodes[leaf].High), above = nodes[beside].Above, pair = Take();
        nodes[pair] = new() { Above = above, Left = beside, Right = leaf };
        nodes[beside].Above = nodes[leaf].Above = pair;
        if (above == None) root = pair;
        else if (nodes[above].Left == beside) nodes[above].Left = pair;
        else nodes[above].Right = pair;
        for (int at = pair; at != None; at = nodes[at].Above)
        {
            Fit(at);
            Turn(at);
        }
    }

    // Down to where the boxes grow least.
    int BestBeside(Vector3 low, Vector3 high)
    {
        int at = root;
        while (nodes[at].Leaf is null)
        {
            ref var node = ref nodes[at];
            float whole = Skin(Vector3.Min(node.Low, low), Vector3.Max(node.High, high)), growth = whole - Skin(node.Low, node.High);
            float left = Cost(node.Left) + growth, right = Cost(node.Right) + growth;
            if (whole < left && whole < right) break;
            at = left < right ? node.Left : node.Right;
        }
        return at;

        float Cost(int child)
        {
            ref var node = ref nodes[child];
            float around = Skin(Vector3.Min(node.Low, low), Vector3.Max(node.High, high));
            return node.Leaf is null ? around - Skin(node.Low, node.High) : around;
        }
    }

    void Unhook(int leaf)
    {
        int pair = nodes[leaf].Above;
        if (pair == None)
        {
            root = None;
            return;
        }
        int other = nodes[pair].Left == leaf ? nodes[pair].Right : nodes[pair].Left, above = nodes[pair].Above;
        nodes[other].Above = above;
        if (above == None) root = other;
        else if (nodes[above].Left == pair) nodes[above].Left = other;
        else nodes[above].Right = other;
        Free(pair);
        for (int at = above; at != None; at = nodes[at].Above) Fit(at);
    }

    void Fit(int at)
    {
        ref var node = ref nodes[at];
        ref var left = ref nodes[node.Left];
        ref var right = ref nodes[node.Right];
        (node.Low, node.High) = (Vector3.Min(left.Low, right.Low), Vector3.Max(left.High, right.High));
    }

    // Trades a child for a grandchild of the other side where that makes a box smaller: keeps the tree flat, whatever the order of arrival.
    void Turn(int at)
    {
        int left = nodes[at].Left, right = nodes[at].Right;
        float best = 0;
        int child = None, grandchild = None;
        Try(left, right);
        Try(right, left);
        if (child == None) return;
        int parent = nodes[grandchild].Above;
        if (nodes[at].Left == child) nodes[at].Left = grandchild;
        else nodes[at].Right = grandchild;
        if (nodes[parent].Left == grandchild) nodes[parent].Left = child;
        else nodes[parent].Right = child;
        (nodes[grandchild].Above, nodes[child].Above) = (at, parent);
        Fit(parent);

        void Try(int one, int other)
        {
            if (nodes[other].Leaf is not null) return;
            float now = Skin(nodes[other].Low, nodes[other].High);
            Weigh(nodes[other].Left, nodes[other].Right);
            Weigh(nodes[other].Right, nodes[other].Left);

            void Weigh(int goes, int stays)
            {
                float gain = now - Skin(Vector3.Min(nodes[one].Low, nodes[stays].Low), Vector3.Max(nodes[one].High, nodes[stays].High));
                if (gain > best) (best, child, grandchild) = (gain, one, goes);
            }
        }
    }

    static float Skin(Vector3 low, Vector3 high)
    {
        var size = high - low;
        return size.X * size.Y + size.Y * size.Z + size.Z * size.X;
    }

    int Take()
    {
        if (free != None)
        {
            int reused = free;
            free = nodes[reused].Above;
            return reused;
        }
        if (used == nodes.Length) Array.Resize(ref nodes, used * 2);
        return used++;
    }

    void Free(int at)
    {
        nodes[at] = new() { Above = free };
        free = at;
    }
}
