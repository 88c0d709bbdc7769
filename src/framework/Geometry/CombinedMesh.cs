namespace Mobbi;

/// <summary>A shape that was put together beforehand and is kept as plain numbers.</summary>
public class CombinedMesh : Component
{
    public Vector2[]? uvs;
    public Vector3[]? verts;

    /// <summary>Three vertices each.</summary>
    public int[]? triangles;

    public void SetMeshProperties(Vector2[] uvs, Vector3[] verts, int[] triangles)
    {
        this.uvs = uvs;
        this.verts = verts;
        this.triangles = triangles;
    }

    /// <summary>Gives the shape, if there is one, to the renderer beside it, unless that one shows something already.</summary>
    public void UpdateMesh()
    {
        if (uvs is null || verts is null || triangles is null) return;
        if (Object.Get<MeshRenderer>() is { Mesh.Vertices.Count: 0 } renderer) renderer.Mesh = RebuildMesh();
    }

    public DynamicMesh RebuildMesh()
    {
        var mesh = new DynamicMesh();
        mesh.Vertices.AddRange(verts ?? []);
        mesh.Triangles.AddRange(triangles ?? []);
        mesh.TextureCoordinates.AddRange(uvs ?? []);
        mesh.Upload();
        return mesh;
    }

    protected override void OnCreated() => UpdateMesh();
}
