using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Defines the vertex attributes of the vertex shader toy.vert for the bound vertex array and buffer.</summary>
static unsafe class MeshAttributes
{
    const uint PositionLocation = 0;
    const uint NormalLocation = 1;
    const uint ColourLocation = 2;
    const uint SurfaceLocation = 3;
    const uint InstanceLocation = 4;
    const uint TextureCoordinateLocation = 8;
    const uint MaterialLocation = 9;

    /// <summary>Defines the vertex attributes for a buffer of <see cref="Vertex"/> values.</summary>
    public static void DefineVertices(GL gl)
    {
        // Offsets of the fields in Vertex. The last four bytes of its paint are surface properties such as the gloss.
        int normalOffset = sizeof(Vector3);
        int colourOffset = normalOffset + sizeof(Vector3);
        int surfaceOffset = colourOffset + sizeof(Paint) / 2;
        gl.DefineAttribute(PositionLocation, componentCount: 3, VertexAttribPointerType.Float, sizeof(Vertex), offset: 0);
        gl.DefineAttribute(NormalLocation, componentCount: 3, VertexAttribPointerType.Float, sizeof(Vertex), normalOffset);
        gl.DefineAttribute(ColourLocation, componentCount: 4, VertexAttribPointerType.UnsignedByte, sizeof(Vertex), colourOffset);
        gl.DefineAttribute(SurfaceLocation, componentCount: 4, VertexAttribPointerType.UnsignedByte, sizeof(Vertex), surfaceOffset);
    }

    /// <summary>Defines the vertex attribute for a buffer of texture coordinates.</summary>
    public static void DefineTextureCoordinates(GL gl) =>
        gl.DefineAttribute(TextureCoordinateLocation, componentCount: 2, VertexAttribPointerType.Float, sizeof(Vector2), offset: 0);

    /// <summary>Defines the per-instance attributes for a buffer of <see cref="MeshInstance"/> values.</summary>
    public static void DefineInstances(GL gl) => DefinePerInstance(gl, InstanceLocation, sizeof(MeshInstance));

    /// <summary>Defines the per-instance attributes for a buffer of <see cref="InstanceMaterial"/> values.</summary>
    public static void DefineMaterials(GL gl) => DefinePerInstance(gl, MaterialLocation, sizeof(InstanceMaterial));

    // Defines attributes with four components each, which advance once per instance.
    static void DefinePerInstance(GL gl, uint firstLocation, int size)
    {
        int attributeSize = sizeof(Vector4);
        for (int i = 0; i < size / attributeSize; i++)
        {
            uint location = firstLocation + (uint)i;
            gl.DefineAttribute(location, componentCount: 4, VertexAttribPointerType.Float, size, i * attributeSize);
            gl.VertexAttribDivisor(location, 1);
        }
    }
}
