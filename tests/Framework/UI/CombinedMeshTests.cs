using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CombinedMeshTests
{
    public CombinedMeshTests() => World.Start();

    [Fact]
    public void Combined_mesh_is_shown_if_the_renderer_has_no_mesh_yet()
    {
        Vector3[] corners = [new(0, 0, 0), new(0, 1, 0), new(2, 0, 0)];
        var sceneObject = new SceneObject(name: "Thing", isActive: false);
        var renderer = sceneObject.Add<MeshRenderer>();
        var mesh = sceneObject.Add<CombinedMesh>(mesh => mesh.SetMeshProperties(new Vector2[3], corners, [0, 1, 2]));
        sceneObject.IsActive = true;
        Assert.Equal(corners, renderer.Mesh.Vertices);
        Assert.Equal(new(2, 1, 0), renderer.Mesh.Bounds.Max);

        var shown = renderer.Mesh;
        mesh.UpdateMesh();
        Assert.Same(shown, renderer.Mesh);
    }

    [Fact]
    public void Combined_mesh_without_properties_can_be_updated()
    {
        var mesh = new SceneObject().Add<CombinedMesh>();
        Assert.Null(Record.Exception(mesh.UpdateMesh));
    }
}
