namespace Toybox.Engine.Tests;

public sealed class MeshCleanupTests
{
    [Fact]
    public void Meshes_are_swapped_out_and_restored_without_changes()
    {
        var meshes = new List<Mesh>();
        for (int round = 0; round < 4; round++)
        {
            for (int i = 0; i < 20; i++)
            {
                int variedSize = 1 + (i * 37 + round * 11) % 90;
                meshes.Add(CreateMesh(variedSize, hasTextureCoordinates: i % 3 == 0));
            }

            CleanUp();
            Assert.All(meshes, static mesh => Assert.Null(mesh.LoadedData));
            Assert.All(meshes, AssertIsUnchanged);

            // Meshes that are garbage-collected leave gaps in the swap file, which the meshes of the next round fill.
            meshes.RemoveAll(mesh => mesh.TriangleCount % 2 == round % 2);
        }

        static void AssertIsUnchanged(Mesh mesh)
        {
            var expected = CreateMesh(mesh.TriangleCount, mesh.TextureCoordinates is not null);
            Assert.Equal(expected.Vertices, mesh.Vertices);
            Assert.Equal(expected.Indices, mesh.Indices);
            Assert.Equal(expected.TextureCoordinates, mesh.TextureCoordinates);
        }
    }

    static Mesh CreateMesh(int vertexCount, bool hasTextureCoordinates)
    {
        var vertices = Enumerable.Range(0, vertexCount).Select(i => new Vertex(new(i, vertexCount, 0), Vector3.UnitY, Paint.Tinted));
        var indices = Enumerable.Range(0, vertexCount * 3).Select(i => (uint)(i % vertexCount));
        var textureCoordinates = Enumerable.Repeat(new Vector2(vertexCount), vertexCount);
        return new([.. vertices], [.. indices], textureCoordinates: hasTextureCoordinates ? [.. textureCoordinates] : null);
    }

    static void CleanUp()
    {
        MemoryCleanup.CleanUp();
        MemoryCleanup.CompletionTask.Wait();
    }
}
