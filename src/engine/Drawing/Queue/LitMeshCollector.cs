namespace Toybox;

/// <summary>Adds procedural meshes with lighting to the render queue.</summary>
sealed class LitMeshCollector(RenderQueue queue)
{
    /// <summary>Adds the mesh of a renderer, and its decal, if any.</summary>
    public void Add(MeshRenderer renderer, float depth)
    {
        if (renderer.Mesh.Triangles.Count == 0) return;
        ref readonly var surface = ref renderer.Surface;
        var mesh = renderer.Mesh.ToMesh();
        var toWorld = renderer.Transform.LocalToWorld;
        var colour = renderer.FinalColour;
        if (renderer.Role == RenderRole.Water)
            queue.AddWater(renderer, mesh, new(toWorld, colour.LinearRgb, colour.Alpha), depth);
        else
            queue[ShaderVariant.InstanceMaterial].Add(mesh, new(toWorld, colour.LinearRgb), surface.InstanceMaterial, depth);

        var texture = surface.Texture ?? renderer.Texture;
        if (texture is null || mesh.TextureCoordinates is null) return;
        queue.AddDecal(mesh, toWorld, texture.Source, surface.GetPrintedArea(texture), InstanceMaterial.Default, opacity: 1);
    }
}
