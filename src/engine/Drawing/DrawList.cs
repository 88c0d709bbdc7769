namespace Toybox;

/// <summary>
/// What one pass draws: for each mesh the places of all its copies, so that each mesh is one call. It is filled anew for every frame and
/// keeps its room, so nothing is allocated.
/// </summary>
sealed class DrawList
{
    /// <param name="sheet">The pictures that the copies show, for printed skins.</param>
    public sealed class Entry(Mesh mesh, Sheet? sheet)
    {
        public Mesh Mesh => mesh;
        public Sheet? Sheet => sheet;
        public List<Instance> Copies { get; } = [];
        public float Nearest { get; set; }
    }

    readonly Dictionary<(Mesh, Sheet?), Entry> known = [];
    readonly List<Entry> entries = [];

    public IReadOnlyList<Entry> Entries => entries;

    public int Copies => entries.Sum(entry => entry.Copies.Count);

    public int Triangles => entries.Sum(entry => entry.Copies.Count * entry.Mesh.Triangles);

    public void Clear()
    {
        foreach (var entry in entries) entry.Copies.Clear();
        entries.Clear();
    }

    /// <summary>Gives its room back too.</summary>
    public void Forget()
    {
        Clear();
        known.Clear();
    }

    public void Add(Mesh mesh, in Instance copy, float depth = 0, Sheet? sheet = null)
    {
        if (!known.TryGetValue((mesh, sheet), out var entry)) known[(mesh, sheet)] = entry = new(mesh, sheet);
        if (entry.Copies.Count == 0)
        {
            entries.Add(entry);
            entry.Nearest = depth;
        }
        entry.Copies.Add(copy);
        entry.Nearest = MathF.Min(entry.Nearest, depth);
    }

    /// <summary>Near toys first: what they hide is then never painted.</summary>
    public void Sort() => entries.Sort(static (a, b) => a.Nearest.CompareTo(b.Nearest));
}
