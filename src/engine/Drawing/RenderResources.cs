using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>GPU resources that all cameras and rendering passes share: shaders, meshes, textures and framebuffers.</summary>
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

    /// <summary>Renderer for user interfaces, which has its own texture atlas for images and letters.</summary>
    public UiRenderer Ui { get; }

    /// <summary>Frees resources that have not been used for some time. Must be called once per frame.</summary>
    public void RemoveUnused()
    {
        Meshes.RemoveUnused();
        Textures.RemoveUnused();
        Targets.RemoveUnused();
        Ui.RemoveUnused();
    }

    /// <summary>Deletes all meshes and textures. They are uploaded again when they are needed.</summary>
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
