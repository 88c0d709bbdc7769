namespace Toybox;

/// <summary>Draws models with light and shadows. All instances of a mesh take one draw call.</summary>
sealed class ModelPass(RenderResources resources, Quality quality)
{
    /// <summary>Shaders with which the models are drawn.</summary>
    public ModelShaders Shaders { get; } = new(resources.Shaders, quality);

    /// <summary>Draws a list of models with a variant of the shader.</summary>
    public void Draw(ShaderVariant variant, DrawList list, in RenderView view)
    {
        if (list.Batches.Count == 0 || !view.TryStartDraw()) return;
        Shaders.Use(variant, view);
        // One mesh is enough to warm up a shader.
        if (view.WarmUp is null) resources.Meshes.Draw(list);
        else resources.Meshes.Draw(list.Batches[0]);
    }
}
