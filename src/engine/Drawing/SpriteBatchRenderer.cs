using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Draws the triangles of a <see cref="SpriteBatch"/>.</summary>
sealed class SpriteBatchRenderer(GL gl, RenderResources resources) : IDisposable
{
    readonly ShaderProgram standardShader = resources.Shaders.Get("sprite.vert", "sprite.frag");
    readonly CustomShaders customShaders = new(gl, "sprite.vert", "sprite.frag", defines: "#define CUSTOM_PAINT");
    readonly UniformWriter uniforms = new(resources.Textures);
    readonly SpriteVertexArray vertexArray = new(gl);

    /// <summary>Batch to draw, to which the flat renderers add their triangles.</summary>
    public SpriteBatch Batch { get; } = new();

    /// <summary>Uploads the triangles of the batch to the GPU. Must be called before <see cref="Draw"/>.</summary>
    public void Upload() => vertexArray.Upload(Batch);

    /// <summary>Executes the draw call with the given index in the batch.</summary>
    /// <param name="minAlpha">Alpha threshold, below which pixels are discarded.</param>
    public void Draw(int callIndex, in Matrix4x4 view, float minAlpha = 0)
    {
        var call = Batch.DrawCalls[callIndex];
        bool isLast = callIndex + 1 == Batch.DrawCalls.Count;
        int end = isLast ? Batch.Indices.Length : Batch.DrawCalls[callIndex + 1].First;
        if (end == call.First) return;
        var shader = customShaders.Find(call.Material?.Shader) ?? standardShader;
        uniforms.Begin(shader);
        shader.Set("view", view);
        shader.Set("minAlpha", minAlpha);
        uniforms.SetMainTexture(call.Texture);
        if (call.Material is { } material)
        {
            uniforms.SetMaterial(material, aspect: 1);
            if (call.Owner?.PropertiesOrNull is { } ownProperties) uniforms.SetProperties(ownProperties);
        }
        vertexArray.Draw(call.First, end);
    }

    public void Dispose()
    {
        customShaders.Dispose();
        vertexArray.Dispose();
    }
}
