using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Caches a framebuffer for each render texture, until the texture is garbage-collected.</summary>
sealed class RenderTargetCache(GL gl, Quality quality) : IDisposable
{
    readonly ConditionalWeakTable<RenderTexture, Framebuffer> framebuffers = [];
    readonly List<(WeakReference Texture, Framebuffer Framebuffer)> all = [];

    /// <summary>Returns the framebuffer of a texture, or null if no camera has rendered to it yet.</summary>
    public Framebuffer? Find(RenderTexture texture) => framebuffers.TryGetValue(texture, out var framebuffer) ? framebuffer : null;

    /// <summary>Returns the framebuffer of a texture, and creates it on first use.</summary>
    public Framebuffer Get(RenderTexture texture)
    {
        if (Find(texture) is { } existing) return existing;
        var framebuffer = new Framebuffer(gl, texture.Width, texture.Height, quality with { HasDepthOfField = false });
        framebuffers.Add(texture, framebuffer);
        all.Add((new(texture), framebuffer));
        return framebuffer;
    }

    /// <summary>Deletes the framebuffers of garbage-collected textures. Must be called once per frame.</summary>
    public void RemoveUnused()
    {
        for (int i = all.Count - 1; i >= 0; i--)
        {
            if (all[i].Texture.IsAlive) continue;
            all[i].Framebuffer.Dispose();
            all.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (var (_, framebuffer) in all) framebuffer.Dispose();
        all.Clear();
        framebuffers.Clear();
    }
}
