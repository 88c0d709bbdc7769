namespace Toybox;

/// <summary>
/// Mesh instances that are drawn in one pass, grouped by mesh, so that each mesh takes a single draw call. The list is refilled every frame
/// and reuses its memory.
/// </summary>
sealed class DrawList
{
    /// <summary>Mesh with all its instances in the current frame.</summary>
    /// <param name="decal">Sprite sheet or texture that is drawn on the mesh, or null.</param>
    public sealed class Entry(Mesh mesh, ISharedOnCopy? decal)
    {
        public Mesh Mesh => mesh;
        public ISharedOnCopy? Decal => decal;
        public List<MeshInstance> Instances { get; } = [];

        /// <summary>Material of each instance. Empty if the instances have none.</summary>
        public List<InstanceMaterial> Materials { get; } = [];

        /// <summary>Distance of the nearest instance from the camera, in units.</summary>
        public float MinDepth { get; set; }
    }

    readonly Dictionary<(Mesh, ISharedOnCopy?), Entry> entriesByMesh = [];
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

    /// <summary>Empties the list and frees its memory.</summary>
    public void ForgetMeshes()
    {
        Clear();
        entriesByMesh.Clear();
    }

    /// <summary>Adds an instance of a mesh.</summary>
    /// <returns>
    /// The mesh's entry, and whether this is the mesh's first instance in the frame. The entry is null for an empty mesh, which some models
    /// have for the lowest level of detail.
    /// </returns>
    public (Entry? Entry, bool IsFirst) Add(Mesh mesh, in MeshInstance instance, float depth = 0, ISharedOnCopy? decal = null)
    {
        if (mesh.Indices.Length == 0) return (null, false);
        if (!entriesByMesh.TryGetValue((mesh, decal), out var entry))
        {
            entry = new(mesh, decal);
            entriesByMesh[(mesh, decal)] = entry;
        }
        bool isFirst = entry.Instances.Count == 0;
        if (isFirst)
        {
            entries.Add(entry);
            entry.MinDepth = depth;
        }
        entry.Instances.Add(instance);
        entry.MinDepth = MathF.Min(entry.MinDepth, depth);
        return (entry, isFirst);
    }

    /// <summary>Adds an instance that has a material of its own.</summary>
    public void Add(Mesh mesh, in MeshInstance instance, in InstanceMaterial material, float depth = 0, ISharedOnCopy? decal = null) =>
        Add(mesh, instance, depth, decal).Entry?.Materials.Add(material);

    /// <summary>Sorts the meshes from front to back, so that pixels behind near meshes are not shaded.</summary>
    public void Sort() => entries.Sort(static (a, b) => a.MinDepth.CompareTo(b.MinDepth));
}
