namespace Toybox;

/// <summary>
/// Mesh instances to draw in one render pass, batched by mesh so that each mesh takes a single draw call. The list is refilled every frame
/// and reuses its memory.
/// </summary>
sealed class DrawList
{
    /// <summary>Batch of all instances of a mesh in the current frame.</summary>
    /// <param name="decal">Sprite sheet or texture to draw on the mesh, or null.</param>
    public sealed class InstanceBatch(Mesh mesh, ITextureSource? decal)
    {
        public Mesh Mesh => mesh;
        public ITextureSource? Decal => decal;
        public List<MeshInstance> Instances { get; } = [];

        /// <summary>Materials of the instances, in the same order. Empty if the instances have none.</summary>
        public List<InstanceMaterial> Materials { get; } = [];

        /// <summary>Distance from the camera to the nearest instance, in units.</summary>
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

    /// <summary>Clears the list and releases its meshes, so that their memory can be freed.</summary>
    public void ForgetMeshes()
    {
        Clear();
        batchesByMesh.Clear();
    }

    /// <summary>Adds an instance of a mesh.</summary>
    /// <returns>Batch of the mesh, or null if the mesh is empty, as the lowest level of detail of some models is.</returns>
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

    /// <summary>Adds an instance with its own material.</summary>
    public void Add(Mesh mesh, in MeshInstance instance, in InstanceMaterial material, float depth = 0, ITextureSource? decal = null) =>
        Add(mesh, instance, depth, decal)?.Materials.Add(material);

    /// <summary>Sorts the meshes from front to back, to reduce overdraw.</summary>
    public void Sort() => Batches.Sort(static (a, b) => a.MinDepth.CompareTo(b.MinDepth));
}
