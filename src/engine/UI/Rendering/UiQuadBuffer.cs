using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Vertex buffer that collects UI quads for a single draw call.</summary>
sealed unsafe class UiQuadBuffer : IDisposable
{
    const int MaxQuads = 16384;
    const int VerticesPerQuad = 4;

    // Vertices of the two triangles of a quad, in the order in which they are added.
    static readonly ushort[] triangleVertices = [0, 1, 2, 1, 3, 2];

    readonly GL gl;
    readonly uint vertexArray;
    readonly uint vertexBuffer;
    readonly uint indexBuffer;
    readonly UiVertex[] vertices = new UiVertex[MaxQuads * VerticesPerQuad];
    int quadCount;

    public UiQuadBuffer(GL gl)
    {
        this.gl = gl;
        vertexArray = gl.GenVertexArray();
        gl.BindVertexArray(vertexArray);
        vertexBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        DefineAttributes();
        indexBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, CreateIndices(), BufferUsageARB.StaticDraw);
    }

    /// <summary>Whether the buffer contains no quads.</summary>
    public bool IsEmpty => quadCount == 0;

    /// <summary>Whether the buffer is full, and must be drawn before another quad is added.</summary>
    public bool IsFull => quadCount == MaxQuads;

    /// <summary>Adds a quad.</summary>
    public void Add(in UiVertex lowerLeft, in UiVertex lowerRight, in UiVertex upperLeft, in UiVertex upperRight)
    {
        int index = quadCount * VerticesPerQuad;
        vertices[index] = lowerLeft;
        vertices[index + 1] = lowerRight;
        vertices[index + 2] = upperLeft;
        vertices[index + 3] = upperRight;
        quadCount++;
    }

    /// <summary>Draws all quads with the active shader, and clears the buffer.</summary>
    public void Draw()
    {
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        var usedVertices = vertices.AsSpan(0, quadCount * VerticesPerQuad);
        gl.BufferData<UiVertex>(BufferTargetARB.ArrayBuffer, usedVertices, BufferUsageARB.StreamDraw);
        uint indexCount = (uint)(quadCount * triangleVertices.Length);
        gl.DrawElements(PrimitiveType.Triangles, indexCount, DrawElementsType.UnsignedShort, null);
        quadCount = 0;
    }

    public void Dispose()
    {
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
        gl.DeleteVertexArray(vertexArray);
    }

    // Defines the vertex attributes of ui.vert, in the order of the fields in UiVertex.
    void DefineAttributes()
    {
        int stride = sizeof(UiVertex);
        int coordinateOffset = sizeof(Vector3);
        int tintOffset = coordinateOffset + sizeof(Vector2);
        gl.DefineAttribute(0, componentCount: 3, VertexAttribPointerType.Float, stride, offset: 0);
        gl.DefineAttribute(1, componentCount: 2, VertexAttribPointerType.Float, stride, coordinateOffset);
        gl.DefineAttribute(2, componentCount: 4, VertexAttribPointerType.UnsignedByte, stride, tintOffset);
    }

    // Creates the indices of two triangles for each quad.
    static ushort[] CreateIndices()
    {
        var indices = new ushort[MaxQuads * triangleVertices.Length];
        for (int i = 0; i < indices.Length; i++)
        {
            var (quad, corner) = Math.DivRem(i, triangleVertices.Length);
            indices[i] = (ushort)(quad * VerticesPerQuad + triangleVertices[corner]);
        }
        return indices;
    }
}
