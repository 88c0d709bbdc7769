namespace Mobbi;

/// <summary>Stores mesh data and assigns the mesh to the renderer on the same object.</summary>
public class CombinedMesh : Component
{
    public Vector2[]? uvs;
    public Vector3[]? verts;

    /// <summary>Triangle indices of the mesh: three vertex indices per triangle.</summary>
    public int[]? triangles;

    public void SetMeshProperties(Vector2[] uvs, Vector3[] verts, int[] triangles)
    {
        this.uvs = uvs;
        this.verts = verts;
        this.triangles = triangles;
    }

    /// <summary>Assigns the stored mesh to the renderer on the same object, unless the renderer already has a mesh.</summary>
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
        mesh.ApplyChanges();
        return mesh;
    }

    protected override void OnCreated() => UpdateMesh();
}
