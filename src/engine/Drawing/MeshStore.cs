using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Keeps meshes on the graphics side and draws lists of them.</summary>
/// <param name="portion">
/// After so many shapes the work is handed over, where processors paint: some fill pixels while one goes on. 0 for never.
/// </param>
sealed unsafe class MeshStore(GL gl, int portion)
{
    readonly record struct Stored(uint Array, uint Copies, uint[] Buffers);

    readonly Dictionary<Mesh, Stored> known = [];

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
        if (!known.TryGetValue(entry.Mesh, out var stored)) known[entry.Mesh] = stored = Upload(entry.Mesh);
        gl.BindVertexArray(stored.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, stored.Copies);
        gl.BufferData<Instance>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(entry.Copies), BufferUsageARB.StreamDraw);
        uint indices = (uint)(trimmings ? entry.Mesh.Indices.Length : entry.Mesh.Body);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, indices, DrawElementsType.UnsignedInt, null, (uint)entry.Copies.Count);
    }

    /// <summary>Gives all memory back. Whatever is still drawn travels once more.</summary>
    public void Forget()
    {
        foreach (var (array, _, buffers) in known.Values)
        {
            gl.DeleteVertexArray(array);
            gl.DeleteBuffers(buffers);
        }
        known.Clear();
    }

    Stored Upload(Mesh mesh)
    {
        uint array = gl.GenVertexArray(), copies = gl.GenBuffer();
        var buffers = new List<uint> { copies };
        gl.BindVertexArray(array);
        Fill<Vertex>(mesh.Vertices, BufferTargetARB.ArrayBuffer);
        Attribute(0, 3, VertexAttribPointerType.Float, sizeof(Vertex), 0);
        Attribute(1, 3, VertexAttribPointerType.Float, sizeof(Vertex), 12);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, sizeof(Vertex), 24);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, sizeof(Vertex), 28);
        if (mesh.Spots is { } spots)
        {
            Fill<Vector2>(spots, BufferTargetARB.ArrayBuffer);
            Attribute(8, 2, VertexAttribPointerType.Float, sizeof(Vector2), 0);
        }
        Fill<uint>(mesh.Indices, BufferTargetARB.ElementArrayBuffer);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, copies);
        for (uint row = 0; row < 4; row++)
        {
            Attribute(4 + row, 4, VertexAttribPointerType.Float, sizeof(Instance), (int)row * 16);
            gl.VertexAttribDivisor(4 + row, 1);
        }
        return new(array, copies, [.. buffers]);

        void Fill<T>(T[] data, BufferTargetARB target) where T : unmanaged
        {
            buffers.Add(gl.GenBuffer());
            gl.BindBuffer(target, buffers[^1]);
            gl.BufferData<T>(target, data, BufferUsageARB.StaticDraw);
        }
    }

    void Attribute(uint index, int values, VertexAttribPointerType type, int stride, int offset)
    {
        gl.EnableVertexAttribArray(index);
        gl.VertexAttribPointer(index, values, type, normalized: type == VertexAttribPointerType.UnsignedByte, (uint)stride, (void*)offset);
    }
}
