using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Uploads meshes to the graphics card, caches them there, and draws lists of them.</summary>
/// <param name="flushInterval">Number of draw calls between flushes, or 0 for none. With software rendering, a flush lets other cores draw
/// pixels while this one continues.</param>
sealed unsafe class MeshCache(GL gl, int flushInterval)
{
    /// <summary>Number of frames after which an unused mesh is evicted from the cache: half a minute at 60 frames per second.</summary>
    public const int MaxUnusedFrames = 1800;

    // Locations of the vertex attributes in toy.vert.
    const uint PositionLocation = 0;
    const uint NormalLocation = 1;
    const uint ColourLocation = 2;
    const uint SurfaceLocation = 3;
    const uint InstanceLocation = 4;
    const uint TextureCoordinateLocation = 8;
    const uint MaterialLocation = 9;

    sealed class CachedMesh(Mesh mesh)
    {
        public Mesh Mesh => mesh;
        public uint VertexArray;
        public uint MaterialVertexArray;
        public uint VertexBuffer;
        public uint TextureCoordinateBuffer;
        public uint IndexBuffer;
        public uint InstanceBuffer;
        public uint MaterialBuffer;
        public int Version;
        public int LastUsed;
    }

    readonly Dictionary<Mesh, CachedMesh> cachedMeshes = [];
    readonly List<CachedMesh> meshesToDelete = [];
    int frame;

    /// <summary>Evicts meshes that have not been drawn for <see cref="MaxUnusedFrames"/>. Must be called once per frame.</summary>
    public void RemoveUnused()
    {
        frame++;
        if (frame % MaxUnusedFrames != 0) return;
        foreach (var cached in cachedMeshes.Values)
            if (frame - cached.LastUsed > MaxUnusedFrames) meshesToDelete.Add(cached);
        foreach (var cached in meshesToDelete) Delete(cached);
        meshesToDelete.Clear();
    }

    /// <summary>Draws all meshes in a list.</summary>
    /// <param name="drawsDetails">Whether to include small details such as pegs, which can be left out of shadow maps.</param>
    public void Draw(DrawList list, bool drawsDetails = true)
    {
        for (int i = 0; i < list.Batches.Count; i++)
        {
            Draw(list.Batches[i], drawsDetails);
            if (flushInterval > 0 && (i + 1) % flushInterval == 0) gl.Flush();
        }
    }

    /// <summary>Draws all instances of a mesh with one draw call. Uploads the mesh if it is new or has changed.</summary>
    public void Draw(DrawList.InstanceBatch batch, bool drawsDetails = true)
    {
        var cached = GetOrUpload(batch.Mesh);
        bool hasMaterials = batch.Materials.Count > 0;
        if (hasMaterials && cached.MaterialVertexArray == 0) AddMaterialBuffer(cached);
        gl.BindVertexArray(hasMaterials ? cached.MaterialVertexArray : cached.VertexArray);
        FillBuffer(cached.InstanceBuffer, CollectionsMarshal.AsSpan(batch.Instances));
        if (hasMaterials) FillBuffer(cached.MaterialBuffer, CollectionsMarshal.AsSpan(batch.Materials));
        uint indexCount = (uint)(drawsDetails ? batch.Mesh.Indices.Length : batch.Mesh.BodyIndexCount);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, indexCount, DrawElementsType.UnsignedInt, null, (uint)batch.Instances.Count);
    }

    /// <summary>Uploads a mesh before it is drawn for the first time.</summary>
    public void Preload(Mesh mesh) => GetOrUpload(mesh);

    /// <summary>Deletes all meshes from GPU memory. Meshes that are still needed are uploaded again.</summary>
    public void Clear()
    {
        meshesToDelete.AddRange(cachedMeshes.Values);
        foreach (var cached in meshesToDelete) Delete(cached);
        meshesToDelete.Clear();
    }

    CachedMesh GetOrUpload(Mesh mesh)
    {
        if (!cachedMeshes.TryGetValue(mesh, out var cached))
        {
            cached = Upload(mesh);
            cachedMeshes[mesh] = cached;
        }
        else if (cached.Version != mesh.Version) UpdateBuffers(cached);
        cached.LastUsed = frame;
        return cached;
    }

    void Delete(CachedMesh cached)
    {
        cachedMeshes.Remove(cached.Mesh);
        gl.DeleteVertexArray(cached.VertexArray);
        gl.DeleteVertexArray(cached.MaterialVertexArray);
        gl.DeleteBuffers([cached.VertexBuffer, cached.TextureCoordinateBuffer, cached.IndexBuffer, cached.InstanceBuffer,
            cached.MaterialBuffer]);
    }

    CachedMesh Upload(Mesh mesh)
    {
        var cached = new CachedMesh(mesh)
        {
            VertexBuffer = gl.GenBuffer(), IndexBuffer = gl.GenBuffer(), InstanceBuffer = gl.GenBuffer(),
            TextureCoordinateBuffer = mesh.TextureCoordinates is null ? 0 : gl.GenBuffer(),
        };
        cached.VertexArray = CreateVertexArray(cached);
        UpdateBuffers(cached);
        return cached;
    }

    void UpdateBuffers(CachedMesh cached)
    {
        cached.Version = cached.Mesh.Version;
        FillBuffer(cached.VertexBuffer, cached.Mesh.Vertices.AsSpan());
        if (cached.Mesh.TextureCoordinates is { } coordinates) FillBuffer(cached.TextureCoordinateBuffer, coordinates.AsSpan());
        gl.BindVertexArray(cached.VertexArray);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, cached.Mesh.Indices, BufferUsageARB.StaticDraw);
    }

    void AddMaterialBuffer(CachedMesh cached)
    {
        cached.MaterialBuffer = gl.GenBuffer();
        cached.MaterialVertexArray = CreateVertexArray(cached);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cached.MaterialBuffer);
        SetInstanceAttributes(MaterialLocation, sizeof(InstanceMaterial));
    }

    uint CreateVertexArray(CachedMesh cached)
    {
        uint array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, cached.IndexBuffer);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cached.VertexBuffer);
        // Offsets of the fields in Vertex. The last four bytes of its paint are surface properties such as the gloss.
        int normalOffset = sizeof(Vector3);
        int colourOffset = normalOffset + sizeof(Vector3);
        int surfaceOffset = colourOffset + sizeof(Paint) / 2;
        SetAttribute(PositionLocation, componentCount: 3, VertexAttribPointerType.Float, sizeof(Vertex), offset: 0);
        SetAttribute(NormalLocation, componentCount: 3, VertexAttribPointerType.Float, sizeof(Vertex), normalOffset);
        SetAttribute(ColourLocation, componentCount: 4, VertexAttribPointerType.UnsignedByte, sizeof(Vertex), colourOffset);
        SetAttribute(SurfaceLocation, componentCount: 4, VertexAttribPointerType.UnsignedByte, sizeof(Vertex), surfaceOffset);
        if (cached.TextureCoordinateBuffer != 0)
        {
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, cached.TextureCoordinateBuffer);
            SetAttribute(TextureCoordinateLocation, componentCount: 2, VertexAttribPointerType.Float, sizeof(Vector2), 0);
        }
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cached.InstanceBuffer);
        SetInstanceAttributes(InstanceLocation, sizeof(MeshInstance));
        return array;
    }

    // Defines instanced vertex attributes of four numbers each, which advance once per instance.
    void SetInstanceAttributes(uint firstLocation, int size)
    {
        int attributeSize = sizeof(Vector4);
        for (int i = 0; i < size / attributeSize; i++)
        {
            uint location = firstLocation + (uint)i;
            SetAttribute(location, componentCount: 4, VertexAttribPointerType.Float, size, i * attributeSize);
            gl.VertexAttribDivisor(location, 1);
        }
    }

    void FillBuffer<T>(uint buffer, Span<T> data) where T : unmanaged
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<T>(BufferTargetARB.ArrayBuffer, data, BufferUsageARB.StreamDraw);
    }

    void SetAttribute(uint location, int componentCount, VertexAttribPointerType type, int stride, int offset)
    {
        bool isNormalized = type == VertexAttribPointerType.UnsignedByte;
        gl.EnableVertexAttribArray(location);
        gl.VertexAttribPointer(location, componentCount, type, isNormalized, (uint)stride, (void*)offset);
    }
}
