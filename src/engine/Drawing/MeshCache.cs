using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Keeps meshes on the graphics side and draws lists of them.</summary>
/// <param name="portion">
/// After how many shapes the work is handed over. Without a graphics card, some cores fill pixels while one goes on; with one, 0 for never.
/// </param>
sealed unsafe class MeshCache(GL gl, int portion)
{
    /// <summary>In frames: what nobody has drawn for half a minute goes.</summary>
    public const int MaxUnusedFrames = 1800;

    sealed class Stored(Mesh mesh)
    {
        public Mesh Mesh => mesh;
        public uint VertexArray;
        public uint MaterialVertexArray;
        public uint VertexBuffer;
        public uint Spots;
        public uint IndexBuffer;
        public uint InstanceBuffer;
        public uint MaterialBuffer;
        public int Version;
        public int LastUsed;
    }

    readonly Dictionary<Mesh, Stored> storedMeshes = [];
    readonly List<Stored> unused = [];
    int frame;

    /// <summary>Call it once a frame.</summary>
    public void RemoveUnused()
    {
        if (++frame % MaxUnusedFrames != 0) return;
        foreach (var stored in storedMeshes.Values)
            if (frame - stored.LastUsed > MaxUnusedFrames) unused.Add(stored);
        foreach (var stored in unused) Delete(stored);
        unused.Clear();
    }

    /// <param name="trimmings">False leaves out small things, like pegs, whose shadows nobody misses.</param>
    public void Draw(DrawList list, bool trimmings = true)
    {
        for (int i = 0; i < list.Entries.Count; i++)
        {
            Draw(list.Entries[i], trimmings);
            if (portion > 0 && (i + 1) % portion == 0) gl.Flush();
        }
    }

    /// <summary>The mesh travels once; where its copies stand is sent each time.</summary>
    public void Draw(DrawList.Entry entry, bool trimmings = true)
    {
        var stored = GetOrUpload(entry.Mesh);
        bool isCoated = entry.Materials.Count > 0;
        if (isCoated && stored.MaterialVertexArray == 0) AddMaterialBuffer(stored);
        gl.BindVertexArray(isCoated ? stored.MaterialVertexArray : stored.VertexArray);
        Send(stored.InstanceBuffer, CollectionsMarshal.AsSpan(entry.Instances));
        if (isCoated) Send(stored.MaterialBuffer, CollectionsMarshal.AsSpan(entry.Materials));
        uint indices = (uint)(trimmings ? entry.Mesh.Indices.Length : entry.Mesh.Body);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, indices, DrawElementsType.UnsignedInt, null, (uint)entry.Instances.Count);
    }

    /// <summary>Has a mesh ready that will soon be drawn.</summary>
    public void Preload(Mesh mesh) => GetOrUpload(mesh);

    /// <summary>Gives all memory back. Whatever is still drawn travels once more.</summary>
    public void Clear()
    {
        unused.AddRange(storedMeshes.Values);
        foreach (var stored in unused) Delete(stored);
        unused.Clear();
    }

    Stored GetOrUpload(Mesh mesh)
    {
        if (!storedMeshes.TryGetValue(mesh, out var stored)) storedMeshes[mesh] = stored = Upload(mesh);
        else if (stored.Version != mesh.Version) UpdateBuffers(stored);
        stored.LastUsed = frame;
        return stored;
    }

    void Delete(Stored stored)
    {
        storedMeshes.Remove(stored.Mesh);
        gl.DeleteVertexArray(stored.VertexArray);
        gl.DeleteVertexArray(stored.MaterialVertexArray);
        gl.DeleteBuffers([stored.VertexBuffer, stored.Spots, stored.IndexBuffer, stored.InstanceBuffer, stored.MaterialBuffer]);
    }

    Stored Upload(Mesh mesh)
    {
        var stored = new Stored(mesh)
        {
            VertexBuffer = gl.GenBuffer(), IndexBuffer = gl.GenBuffer(), InstanceBuffer = gl.GenBuffer(),
            Spots = mesh.TextureCoordinates is null ? 0 : gl.GenBuffer(),
        };
        stored.VertexArray = CreateVertexArray(stored);
        UpdateBuffers(stored);
        return stored;
    }

    void UpdateBuffers(Stored stored)
    {
        stored.Version = stored.Mesh.Version;
        Send(stored.VertexBuffer, stored.Mesh.Vertices.AsSpan());
        if (stored.Mesh.TextureCoordinates is { } spots) Send(stored.Spots, spots.AsSpan());
        gl.BindVertexArray(stored.VertexArray);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, stored.Mesh.Indices, BufferUsageARB.StaticDraw);
    }

    void AddMaterialBuffer(Stored stored)
    {
        stored.MaterialBuffer = gl.GenBuffer();
        stored.MaterialVertexArray = CreateVertexArray(stored);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, stored.MaterialBuffer);
        for (uint row = 0; row < 3; row++)
        {
            Attribute(9 + row, 4, VertexAttribPointerType.Float, sizeof(InstanceMaterial), (int)row * 16);
            gl.VertexAttribDivisor(9 + row, 1);
        }
    }

    uint CreateVertexArray(Stored stored)
    {
        uint array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, stored.IndexBuffer);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, stored.VertexBuffer);
        Attribute(0, 3, VertexAttribPointerType.Float, sizeof(Vertex), 0);
        Attribute(1, 3, VertexAttribPointerType.Float, sizeof(Vertex), 12);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, sizeof(Vertex), 24);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, sizeof(Vertex), 28);
        if (stored.Spots != 0)
        {
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, stored.Spots);
            Attribute(8, 2, VertexAttribPointerType.Float, sizeof(Vector2), 0);
        }
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, stored.InstanceBuffer);
        for (uint row = 0; row < 4; row++)
        {
            Attribute(4 + row, 4, VertexAttribPointerType.Float, sizeof(MeshInstance), (int)row * 16);
            gl.VertexAttribDivisor(4 + row, 1);
        }
        return array;
    }

    void Send<T>(uint buffer, Span<T> data) where T : unmanaged
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<T>(BufferTargetARB.ArrayBuffer, data, BufferUsageARB.StreamDraw);
    }

    void Attribute(uint index, int values, VertexAttribPointerType type, int stride, int offset)
    {
        gl.EnableVertexAttribArray(index);
        gl.VertexAttribPointer(index, values, type, normalized: type == VertexAttribPointerType.UnsignedByte, (uint)stride, (void*)offset);
    }
}
