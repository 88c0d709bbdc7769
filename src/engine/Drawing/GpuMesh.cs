using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Mesh in GPU memory, with buffers for instanced drawing.</summary>
sealed unsafe class GpuMesh : IDisposable
{
    readonly GL gl;
    readonly Mesh mesh;
    readonly uint vertexBuffer;
    readonly uint textureCoordinateBuffer;
    readonly uint indexBuffer;
    readonly uint instanceBuffer;
    readonly uint plainVertexArray;

    // Created only if an instance has its own material.
    uint materialBuffer;
    uint materialVertexArray;

    int? uploadedVersion;

    public GpuMesh(GL gl, Mesh mesh)
    {
        this.gl = gl;
        this.mesh = mesh;
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        instanceBuffer = gl.GenBuffer();
        if (mesh.TextureCoordinates is not null) textureCoordinateBuffer = gl.GenBuffer();
        plainVertexArray = CreateVertexArray();
    }

    /// <summary>Uploads the vertices if the mesh is new or has changed.</summary>
    public void Update()
    {
        if (uploadedVersion == mesh.Version) return;
        uploadedVersion = mesh.Version;
        FillBuffer(vertexBuffer, mesh.Vertices.AsSpan());
        if (mesh.TextureCoordinates is { } coordinates) FillBuffer(textureCoordinateBuffer, coordinates.AsSpan());
        gl.BindVertexArray(plainVertexArray);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
    }

    /// <summary>Draws all instances of the mesh with a single draw call.</summary>
    /// <param name="drawsDetails">See <see cref="MeshCache.Draw(DrawList, bool)"/>.</param>
    public void Draw(DrawList.InstanceBatch batch, bool drawsDetails)
    {
        bool hasMaterials = batch.Materials.Count > 0;
        if (hasMaterials && materialVertexArray == 0) AddMaterialBuffer();
        gl.BindVertexArray(hasMaterials ? materialVertexArray : plainVertexArray);
        FillBuffer(instanceBuffer, CollectionsMarshal.AsSpan(batch.Instances));
        if (hasMaterials) FillBuffer(materialBuffer, CollectionsMarshal.AsSpan(batch.Materials));
        uint indexCount = (uint)(drawsDetails ? mesh.Indices.Length : mesh.BodyIndexCount);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, indexCount, DrawElementsType.UnsignedInt, null, (uint)batch.Instances.Count);
    }

    public void Dispose()
    {
        gl.DeleteVertexArrays([plainVertexArray, materialVertexArray]);
        gl.DeleteBuffers([vertexBuffer, textureCoordinateBuffer, indexBuffer, instanceBuffer, materialBuffer]);
    }

    uint CreateVertexArray()
    {
        uint array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        MeshAttributes.DefineVertices(gl);
        if (textureCoordinateBuffer != 0)
        {
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, textureCoordinateBuffer);
            MeshAttributes.DefineTextureCoordinates(gl);
        }
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        MeshAttributes.DefineInstances(gl);
        return array;
    }

    void AddMaterialBuffer()
    {
        materialBuffer = gl.GenBuffer();
        materialVertexArray = CreateVertexArray();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, materialBuffer);
        MeshAttributes.DefineMaterials(gl);
    }

    void FillBuffer<T>(uint buffer, Span<T> data) where T : unmanaged
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<T>(BufferTargetARB.ArrayBuffer, data, BufferUsageARB.StreamDraw);
    }
}
