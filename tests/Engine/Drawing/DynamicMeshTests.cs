namespace Toybox.Engine.Tests;

public sealed class DynamicMeshTests
{
    [Fact]
    public void Texture_coordinates_can_be_removed_and_added_again()
    {
        var mesh = new DynamicMesh();
        mesh.Vertices.AddRange([Vector3.Zero, Vector3.UnitY, Vector3.UnitX]);
        mesh.Triangles.AddRange([0, 1, 2]);
        mesh.TextureCoordinates.AddRange([Vector2.Zero, Vector2.UnitY, Vector2.UnitX]);
        mesh.ApplyChanges();
        Assert.Equal([new(0, 1), new(0, 0), new(1, 1)], mesh.ToMesh().TextureCoordinates!);

        mesh.TextureCoordinates.Clear();
        mesh.ApplyChanges();
        Assert.Null(mesh.ToMesh().TextureCoordinates);

        mesh.TextureCoordinates.AddRange([Vector2.One, Vector2.One, Vector2.One]);
        mesh.ApplyChanges();
        Assert.Equal([new(1, 0), new(1, 0), new(1, 0)], mesh.ToMesh().TextureCoordinates!);
    }
}
