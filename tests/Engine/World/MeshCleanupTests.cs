namespace Toybox.Engine.Tests;

public sealed class MeshCleanupTests
{
    readonly Random random = new(1);
    readonly List<Mesh> meshes = [];

    [Fact]
    public void Meshes_are_swapped_out_and_restored_without_changes()
    {
        AddMeshes(20);
        FinishedCleanup.Run();

        Assert.All(meshes, static mesh => Assert.Null(mesh.LoadedData));
        Assert.All(meshes, AssertIsUnchanged);
    }

    [Fact]
    public void Meshes_can_fill_gaps_in_the_swap_file()
    {
        for (int round = 0; round < 4; round++)
        {
            AddMeshes(20);
            FinishedCleanup.Run();
            Assert.All(meshes, static mesh => Assert.Null(mesh.LoadedData));
            Assert.All(meshes, AssertIsUnchanged);

            // Meshes that are garbage-collected leave gaps, which the meshes of the next round fill.
            meshes.RemoveAll(_ => random.Next(2) == 0);
        }
    }

    void AddMeshes(int count)
    {
        const int MaxSize = 90;
        for (int i = 0; i < count; i++) meshes.Add(CreateMesh(random.Next(1, MaxSize + 1), hasTextureCoordinates: i % 3 == 0));
    }

    /// <summary>Creates a mesh. The same arguments always result in the same content.</summary>
    /// <param name="size">Number of vertices, which is also the number of triangles.</param>
    static Mesh CreateMesh(int size, bool hasTextureCoordinates)
    {
        var vertices = Enumerable.Range(0, size).Select(i => new Vertex(new(i, size, 0), Vector3.UnitY, Paint.Tinted));
        var indices = Enumerable.Range(0, size * 3).Select(i => (uint)(i % size));
        var textureCoordinates = Enumerable.Repeat(new Vector2(size), size);
        return new([.. vertices], [.. indices], textureCoordinates: hasTextureCoordinates ? [.. textureCoordinates] : null);
    }

    static void AssertIsUnchanged(Mesh mesh)
    {
        var expected = CreateMesh(size: mesh.TriangleCount, mesh.TextureCoordinates is not null);
        Assert.Equal(expected.Vertices, mesh.Vertices);
        Assert.Equal(expected.Indices, mesh.Indices);
        Assert.Equal(expected.TextureCoordinates, mesh.TextureCoordinates);
    }
}
