namespace Toybox;

/// <summary>
/// What one pass draws: for each mesh the places of all its copies, so that each mesh is one call. It is filled anew for every frame and
/// keeps its room, so nothing is allocated.
/// </summary>
sealed class DrawList
{
    /// <param name="print">The sheet or picture that the copies show, for printed skins.</param>
    public sealed class Entry(Mesh mesh, IShared? print)
    {
        public Mesh Mesh => mesh;
        public IShared? Decal => print;
        public List<MeshInstance> Instances { get; } = [];

        /// <summary>One for each copy, or none at all.</summary>
        public List<InstanceMaterial> Materials { get; } = [];

        public float MinDepth { get; set; }
    }

    static readonly Entry nothing = new(new([], []), null);

    readonly Dictionary<(Mesh, IShared?), Entry> entriesByMesh = [];
    readonly List<Entry> entries = [];

    public List<Entry> Entries => entries;

    public int InstanceCount
    {
        get
        {
            int sum = 0;
            foreach (var entry in entries) sum += entry.Instances.Count;
            return sum;
        }
    }

    public int TriangleCount
    {
        get
        {
            int sum = 0;
            foreach (var entry in entries) sum += entry.Instances.Count * entry.Mesh.TriangleCount;
            return sum;
        }
    }

    public void Clear()
    {
        foreach (var entry in entries)
        {
            entry.Instances.Clear();
            entry.Materials.Clear();
        }
        entries.Clear();
    }

    /// <summary>Gives its room back too.</summary>
    public void Release()
    {
        Clear();
        entriesByMesh.Clear();
    }

    /// <returns>The mesh's entry, and whether this is its first copy in the frame.</returns>
    public (Entry Entry, bool IsFirst) Add(Mesh mesh, in MeshInstance copy, float depth = 0, IShared? print = null)
    {
        // Some garments have no trim, some parts no far level.
        if (mesh.Indices.Length == 0)
        {
            nothing.Materials.Clear();
            return (nothing, false);
        }
        if (!entriesByMesh.TryGetValue((mesh, print), out var entry)) entriesByMesh[(mesh, print)] = entry = new(mesh, print);
        bool isFirst = entry.Instances.Count == 0;
        if (isFirst)
        {
            entries.Add(entry);
            entry.MinDepth = depth;
        }
        entry.Instances.Add(copy);
        entry.MinDepth = MathF.Min(entry.MinDepth, depth);
        return (entry, isFirst);
    }

    public void Add(Mesh mesh, in MeshInstance copy, in InstanceMaterial coat, float depth = 0, IShared? print = null) =>
        Add(mesh, copy, depth, print).Entry.Materials.Add(coat);

    /// <summary>Near toys first: what they hide is then never painted.</summary>
    public void Sort() => entries.Sort(static (a, b) => a.MinDepth.CompareTo(b.MinDepth));
}
