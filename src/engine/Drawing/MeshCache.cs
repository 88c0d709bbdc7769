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
    public const int Patience = 1800;

    sealed class Stored(Mesh mesh)
    {
        public Mesh Mesh => mesh;
        public uint Array, CoatedArray, Vertices, Spots, Indices, Copies, Coats;
        public int Version, LastUsed;
    }

    readonly Dictionary<Mesh, Stored> known = [];
    readonly List<Stored> old = [];
    int frame;

    /// <summary>Call it once a frame.</summary>
    public void Sweep()
    {
        if (++frame % Patience != 0) return;
        foreach (var stored in known.Values)
            if (frame - stored.LastUsed > Patience) old.Add(stored);
        foreach (var stored in old) Delete(stored);
        old.Clear();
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
        var stored = Use(entry.Mesh);
        bool isCoated = entry.Coats.Count > 0;
        if (isCoated && stored.CoatedArray == 0) AddCoats(stored);
        gl.BindVertexArray(isCoated ? stored.CoatedArray : stored.Array);
        Send(stored.Copies, CollectionsMarshal.AsSpan(entry.Copies));
        if (isCoated) Send(stored.Coats, CollectionsMarshal.AsSpan(entry.Coats));
        uint indices = (uint)(trimmings ? entry.Mesh.Indices.Length : entry.Mesh.Body);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, indices, DrawElementsType.UnsignedInt, null, (uint)entry.Copies.Count);
    }

    /// <summary>Has a mesh ready that will soon be drawn.</summary>
    public void Keep(Mesh mesh) => Use(mesh);

    /// <summary>Gives all memory back. Whatever is still drawn travels once more.</summary>
    public void Forget()
    {
        old.AddRange(known.Values);
        foreach (var stored in old) Delete(stored);
        old.Clear();
    }

    Stored Use(Mesh mesh)
    {
        if (!known.TryGetValue(mesh, out var stored)) known[mesh] = stored = Upload(mesh);
        else if (stored.Version != mesh.Version) Renew(stored);
        stored.LastUsed = frame;
        return stored;
    }

    void Delete(Stored stored)
    {
        known.Remove(stored.Mesh);
        gl.DeleteVertexArray(stored.Array);
        gl.DeleteVertexArray(stored.CoatedArray);
        gl.DeleteBuffers([stored.Vertices, stored.Spots, stored.Indices, stored.Copies, stored.Coats]);
    }

    Stored Upload(Mesh mesh)
    {
        var stored = new Stored(mesh)
        {
            Vertices = gl.GenBuffer(), Indices = gl.GenBuffer(), Copies = gl.GenBuffer(),
            Spots = mesh.TextureCoordinates is null ? 0 : gl.GenBuffer(),
        };
        stored.Array = Arrange(stored);
        Renew(stored);
        return stored;
    }

    void Renew(Stored stored)
    {
        stored.Version = stored.Mesh.Version;
        Send(stored.Vertices, stored.Mesh.Vertices.AsSpan());
        if (stored.Mesh.TextureCoordinates is { } spots) Send(stored.Spots, spots.AsSpan());
        gl.BindVertexArray(stored.Array);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, stored.Mesh.Indices, BufferUsageARB.StaticDraw);
    }

    void AddCoats(Stored stored)
    {
        stored.Coats = gl.GenBuffer();
        stored.CoatedArray = Arrange(stored);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, stored.Coats);
        for (uint row = 0; row < 3; row++)
        {
            Attribute(9 + row, 4, VertexAttribPointerType.Float, sizeof(InstanceMaterial), (int)row * 16);
            gl.VertexAttribDivisor(9 + row, 1);
        }
    }

    uint Arrange(Stored stored)
    {
        uint array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, stored.Indices);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, stored.Vertices);
        Attribute(0, 3, VertexAttribPointerType.Float, sizeof(Vertex), 0);
        Attribute(1, 3, VertexAttribPointerType.Float, sizeof(Vertex), 12);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, sizeof(Vertex), 24);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, sizeof(Vertex), 28);
        if (stored.Spots != 0)
        {
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, stored.Spots);
            Attribute(8, 2, VertexAttribPointerType.Float, sizeof(Vector2), 0);
        }
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, stored.Copies);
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
