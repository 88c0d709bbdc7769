using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Extension method for OpenGL vertex attributes.</summary>
static unsafe class VertexAttributes
{
    /// <summary>
    /// Defines and enables an attribute of the bound vertex array, which is read from the bound buffer. Bytes are normalised to the range
    /// from 0 to 1.
    /// </summary>
    /// <param name="stride">Size of a vertex, in bytes.</param>
    /// <param name="offset">Offset of the attribute within a vertex, in bytes.</param>
    public static void DefineAttribute(this GL gl, uint location, int componentCount, VertexAttribPointerType type, int stride,
        int offset)
    {
        bool isNormalized = type == VertexAttribPointerType.UnsignedByte;
        gl.EnableVertexAttribArray(location);
        gl.VertexAttribPointer(location, componentCount, type, isNormalized, (uint)stride, (void*)offset);
    }
}
