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
        public IShared? Print => print;
        public List<MeshInstance> Copies { get; } = [];

        /// <summary>One for each copy, or none at all.</summary>
        public List<InstanceMaterial> Coats { get; } = [];

        public float Nearest { get; set; }
    }

    static readonly Entry nothing = new(new([], []), null);

    readonly Dictionary<(Mesh, IShared?), Entry> known = [];
    readonly List<Entry> entries = [];

    public List<Entry> Entries => entries;

    public int Copies
    {
        get
        {
            int sum = 0;
            foreach (var entry in entries) sum += entry.Copies.Count;
            return sum;
        }
    }

    public int Triangles
    {
        get
        {
            int sum = 0;
            foreach (var entry in entries) sum += entry.Copies.Count * entry.Mesh.Triangles;
            return sum;
        }
    }

    public void Clear()
    {
        foreach (var entry in entries)
        {
            entry.Copies.Clear();
            entry.Coats.Clear();
        }
        entries.Clear();
    }

    /// <summary>Gives its room back too.</summary>
    public void Forget()
    {
        Clear();
        known.Clear();
    }

    /// <returns>The mesh's entry, and whether this is its first copy in the frame.</returns>
    public (Entry Entry, bool IsFirst) Add(Mesh mesh, in MeshInstance copy, float depth = 0, IShared? print = null)
    {
        // Some garments have no trim, some parts no far level.
        if (mesh.Indices.Length == 0)
        {
            nothing.Coats.Clear();
            return (nothing, false);
        }
        if (!known.TryGetValue((mesh, print), out var entry)) known[(mesh, print)] = entry = new(mesh, print);
        bool isFirst = entry.Copies.Count == 0;
        if (isFirst)
        {
            entries.Add(entry);
            entry.Nearest = depth;
        }
        entry.Copies.Add(copy);
        entry.Nearest = MathF.Min(entry.Nearest, depth);
        return (entry, isFirst);
    }

    public void Add(Mesh mesh, in MeshInstance copy, in InstanceMaterial coat, float depth = 0, IShared? print = null) =>
        Add(mesh, copy, depth, print).Entry.Coats.Add(coat);

    /// <summary>Near toys first: what they hide is then never painted.</summary>
    public void Sort() => entries.Sort(static (a, b) => a.Nearest.CompareTo(b.Nearest));
}
