using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Render pass for decals: images on the surface of models, such as printed faces.</summary>
sealed class DecalPass(GL gl, RenderResources resources, ModelShaders shaders)
{
    /// <summary>Draws all decals in the camera's view.</summary>
    public void Draw(in RenderView view)
    {
        var decals = view.Queue[ShaderVariant.Decal].Batches;
        if (decals.Count == 0) return;
        var shader = shaders.Use(ShaderVariant.Decal, view);
        shader.Set("sheet", TextureCache.FirstUnit);
        // Decals have the same shape as the surface below them, so a polygon offset keeps them in front of it.
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(-1, -2);
        for (int i = 0; i < decals.Count; i++)
        {
            if (!view.TryStartDraw()) continue;
            resources.Textures.Bind(decals[i].Decal!, TextureCache.FirstUnit);
            resources.Meshes.Draw(decals[i]);
        }
        gl.Disable(EnableCap.PolygonOffsetFill);
    }
}
