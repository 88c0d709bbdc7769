using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Uploads meshes to the GPU, caches them there, and draws lists of them.</summary>
/// <param name="flushInterval">Number of draw calls between flushes, or 0 for none. With software rendering, a flush lets other cores draw
/// pixels while this one continues.</param>
sealed class MeshCache(GL gl, int flushInterval)
{
    /// <summary>Number of frames after which an unused mesh is evicted from the cache: half a minute at 60 frames per second.</summary>
    public const int MaxUnusedFrames = 1800;

    readonly GpuCache<Mesh, GpuMesh> meshes = new(mesh => new GpuMesh(gl, mesh), MaxUnusedFrames);

    /// <summary>Evicts meshes that have not been drawn for <see cref="MaxUnusedFrames"/>. Must be called once per frame.</summary>
    public void RemoveUnused() => meshes.RemoveUnused();

    /// <summary>Draws all meshes in a draw list.</summary>
    /// <param name="drawsDetails">Whether to include small details such as the pegs of toy bricks, which shadow maps can leave out.</param>
    public void Draw(DrawList list, bool drawsDetails = true)
    {
        for (int i = 0; i < list.Batches.Count; i++)
        {
            Draw(list.Batches[i], drawsDetails);
            if (flushInterval > 0 && (i + 1) % flushInterval == 0) gl.Flush();
        }
    }

    /// <summary>Draws all instances of a mesh with one draw call. Uploads the mesh if it is new or has changed.</summary>
    public void Draw(DrawList.InstanceBatch batch, bool drawsDetails = true) => GetOrUpload(batch.Mesh).Draw(batch, drawsDetails);

    /// <summary>Uploads a mesh to the GPU in advance, before it is first drawn.</summary>
    public void Preload(Mesh mesh) => GetOrUpload(mesh);

    /// <summary>Deletes all meshes from GPU memory. Meshes that are still needed are uploaded again.</summary>
    public void Clear() => meshes.Clear();

    GpuMesh GetOrUpload(Mesh mesh)
    {
        var gpuMesh = meshes.Get(mesh);
        gpuMesh.Update();
        return gpuMesh;
    }
}
