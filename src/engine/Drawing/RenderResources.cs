using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Shaders, meshes and textures on the graphics card, which all cameras and passes share.</summary>
sealed class RenderResources : IDisposable
{
    public RenderResources(GL gl, Quality quality)
    {
        Shaders = new(gl);
        Meshes = new(gl, quality.FlushInterval);
        Textures = new(gl, quality.DecalCellWidth);
        Targets = new(gl, quality);
        Textures.RenderTargetProvider = texture => Targets.Find(texture)?.ColourTexture ?? 0;
        Ui = new(gl, Shaders, Textures.RenderTargetProvider);
    }

    /// <summary>Shader programs of the engine.</summary>
    public ShaderCache Shaders { get; }

    /// <summary>Meshes in GPU memory.</summary>
    public MeshCache Meshes { get; }

    /// <summary>Textures and sprite sheets in GPU memory.</summary>
    public TextureCache Textures { get; }

    /// <summary>Framebuffers of the render textures.</summary>
    public RenderTargetCache Targets { get; }

    /// <summary>Renderer of the user interfaces, with an atlas for their images and letters.</summary>
    public UiRenderer Ui { get; }

    /// <summary>Evicts what has not been drawn for some time. Must be called once per frame.</summary>
    public void RemoveUnused()
    {
        Meshes.RemoveUnused();
        Textures.RemoveUnused();
        Targets.RemoveUnused();
        Ui.RemoveUnused();
    }

    /// <summary>Deletes all meshes and textures. Those that are still needed are uploaded again.</summary>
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
}
