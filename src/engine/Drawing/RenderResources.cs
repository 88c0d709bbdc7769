using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>GPU resources shared by all cameras and render passes: shaders, meshes, textures and framebuffers.</summary>
sealed class RenderResources : IDisposable
{
    public RenderResources(GL gl, Quality quality)
    {
        Shaders = new(gl);
        Meshes = new(gl, quality.FlushInterval);
        Targets = new(gl, quality);
        Textures = new(gl, quality.DecalCellWidth, FindRenderTarget);
        Ui = new(gl, Shaders, FindRenderTarget);
    }

    /// <summary>Shader programs of the engine.</summary>
    public ShaderCache Shaders { get; }

    /// <summary>Meshes in GPU memory.</summary>
    public MeshCache Meshes { get; }

    /// <summary>Textures and sprite sheets in GPU memory.</summary>
    public TextureCache Textures { get; }

    /// <summary>Framebuffers of the render textures.</summary>
    public RenderTargetCache Targets { get; }

    /// <summary>Renderer for user interfaces, with its own texture atlas for images and glyphs.</summary>
    public UiRenderer Ui { get; }

    /// <summary>Frees resources that have not been used recently. Must be called once per frame.</summary>
    public void RemoveUnused()
    {
        Meshes.RemoveUnused();
        Textures.RemoveUnused();
        Targets.RemoveUnused();
        Ui.RemoveUnused();
    }

    /// <summary>Deletes all meshes and textures. They are uploaded again on their next use.</summary>
    public void Clear()
    {
        Meshes.Clear();
        Textures.Clear();
        Ui.Clear();
    }

    public void Dispose()
    {
        Clear();
        Shaders.Dispose();
        Ui.Dispose();
        Targets.Dispose();
    }

    uint FindRenderTarget(RenderTexture texture) => Targets.Find(texture)?.ColourTexture ?? 0;
}
