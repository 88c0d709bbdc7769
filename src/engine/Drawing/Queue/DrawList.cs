namespace Toybox;

/// <summary>
/// Mesh instances that are drawn in one pass, grouped by mesh, so that each mesh takes a single draw call. The list is refilled every frame
/// and reuses its memory.
/// </summary>
sealed class DrawList
{
    /// <summary>Mesh with all its instances in the current frame.</summary>
    /// <param name="decal">Sprite sheet or texture that is drawn on the mesh, or null.</param>
    public sealed class InstanceBatch(Mesh mesh, ITextureSource? decal)
    {
        public Mesh Mesh => mesh;
        public ITextureSource? Decal => decal;
        public List<MeshInstance> Instances { get; } = [];

        /// <summary>Material of each instance. Empty if the instances have none.</summary>
        public List<InstanceMaterial> Materials { get; } = [];

        /// <summary>Distance of the nearest instance from the camera, in units.</summary>
        public float MinDepth { get; set; }
    }

    readonly Dictionary<(Mesh, ITextureSource?), InstanceBatch> batchesByMesh = [];

    public List<InstanceBatch> Batches { get; } = [];

    public void Clear()
    {
        foreach (var batch in Batches)
        {
            batch.Instances.Clear();
            batch.Materials.Clear();
        }
        Batches.Clear();
    }

    /// <summary>Empties the list and frees its memory.</summary>
    public void ForgetMeshes()
    {
        Clear();
        batchesByMesh.Clear();
    }

    /// <summary>Adds an instance of a mesh.</summary>
    /// <returns>The mesh's batch, or null for an empty mesh, which some models have for the lowest level of detail.</returns>
    public InstanceBatch? Add(Mesh mesh, in MeshInstance instance, float depth = 0, ITextureSource? decal = null)
    {
        if (mesh.Indices.Length == 0) return null;
        if (!batchesByMesh.TryGetValue((mesh, decal), out var batch))
        {
            batch = new(mesh, decal);
            batchesByMesh[(mesh, decal)] = batch;
        }
        if (batch.Instances.Count == 0)
        {
            Batches.Add(batch);
            batch.MinDepth = depth;
        }
        batch.Instances.Add(instance);
        batch.MinDepth = MathF.Min(batch.MinDepth, depth);
        return batch;
    }

    /// <summary>Adds an instance that has a material of its own.</summary>
    public void Add(Mesh mesh, in MeshInstance instance, in InstanceMaterial material, float depth = 0, ITextureSource? decal = null) =>
        Add(mesh, instance, depth, decal)?.Materials.Add(material);

    /// <summary>Sorts the meshes from front to back, so that pixels behind near meshes are not shaded.</summary>
    public void Sort() => Batches.Sort(static (a, b) => a.MinDepth.CompareTo(b.MinDepth));
}
