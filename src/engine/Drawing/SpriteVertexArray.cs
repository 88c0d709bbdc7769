using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>OpenGL vertex array with the triangles of a <see cref="SpriteBatch"/>.</summary>
sealed unsafe class SpriteVertexArray : IDisposable
{
    readonly GL gl;
    readonly uint vertexArray;
    readonly uint vertexBuffer;
    readonly uint indexBuffer;

    public SpriteVertexArray(GL gl)
    {
        this.gl = gl;
        vertexArray = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        // Defines the vertex attributes of sprite.vert, in the order of the fields in SpriteVertex.
        int coordinateOffset = sizeof(Vector3);
        int colourOffset = coordinateOffset + sizeof(Vector2);
        int shadingOffset = colourOffset + sizeof(uint);
        gl.DefineAttribute(0, componentCount: 3, VertexAttribPointerType.Float, sizeof(SpriteVertex), offset: 0);
        gl.DefineAttribute(1, componentCount: 2, VertexAttribPointerType.Float, sizeof(SpriteVertex), coordinateOffset);
        gl.DefineAttribute(2, componentCount: 4, VertexAttribPointerType.UnsignedByte, sizeof(SpriteVertex), colourOffset);
        gl.DefineAttribute(3, componentCount: 4, VertexAttribPointerType.UnsignedByte, sizeof(SpriteVertex), shadingOffset);
    }

    /// <summary>Uploads the triangles of a batch, which replace the previous ones.</summary>
    public void Upload(SpriteBatch batch)
    {
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, batch.Vertices, BufferUsageARB.StreamDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, batch.Indices, BufferUsageARB.StreamDraw);
    }

    /// <summary>Draws a range of the triangles with the active shader.</summary>
    /// <param name="first">Start of the range in <see cref="SpriteBatch.Indices"/>.</param>
    /// <param name="end">Exclusive end of the range.</param>
    public void Draw(int first, int end)
    {
        gl.BindVertexArray(vertexArray);
        gl.DrawElements(PrimitiveType.Triangles, (uint)(end - first), DrawElementsType.UnsignedInt, (void*)(first * sizeof(uint)));
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(vertexArray);
        gl.DeleteBuffers([vertexBuffer, indexBuffer]);
    }
}
