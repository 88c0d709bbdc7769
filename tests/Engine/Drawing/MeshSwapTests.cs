namespace Toybox.Engine.Tests;

public sealed class MeshSwapTests
{
    [Fact]
    public void Mesh_returns_unchanged_from_the_swap_file()
    {
        Vertex[] vertices = [new(new(1, 2, 3), Vector3.UnitY, Palette.Poppy), new(new(4, 5, 6), Vector3.UnitZ, Palette.Leaf)];
        Vector2[] coordinates = [Vector2.UnitX, Vector2.UnitY];
        var mesh = new Mesh([.. vertices], [0, 1, 0], textureCoordinates: [.. coordinates]);

        MeshSwapFile.SwapOutAll();

        Assert.Null(mesh.LoadedData);
        Assert.Equal(vertices, mesh.Vertices);
        Assert.Equal([0, 1, 0], mesh.Indices);
        Assert.Equal(coordinates, mesh.TextureCoordinates);
    }
}
