namespace Toybox;

/// <summary>Render pass for models with lighting and shadows. All instances of a mesh take a single draw call.</summary>
sealed class ModelPass(RenderResources resources, Quality quality)
{
    /// <summary>Shader programs for the models.</summary>
    public ModelShaders Shaders { get; } = new(resources.Shaders, quality);

    /// <summary>Draws a list of models with the given shader variant.</summary>
    public void Draw(ShaderVariant variant, DrawList list, in RenderView view)
    {
        if (list.Batches.Count == 0 || !view.TryStartDraw()) return;
        Shaders.Use(variant, view);
        // To warm up a shader, drawing a single mesh is sufficient.
        if (view.WarmUp is null) resources.Meshes.Draw(list);
        else resources.Meshes.Draw(list.Batches[0]);
    }
}
