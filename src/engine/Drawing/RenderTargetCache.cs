using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Keeps a canvas for each render texture, for as long as somebody holds that.</summary>
sealed class RenderTargetCache(GL gl, Quality quality) : IDisposable
{
    readonly ConditionalWeakTable<RenderTexture, Framebuffer> known = [];
    readonly List<(WeakReference Texture, Framebuffer Canvas)> all = [];

    /// <summary>None, if no camera has drawn into it yet.</summary>
    public Framebuffer? Find(RenderTexture texture) => known.TryGetValue(texture, out var framebuffer) ? framebuffer : null;

    public Framebuffer Get(RenderTexture texture)
    {
        if (Find(texture) is { } found) return found;
        var framebuffer = new Framebuffer(gl, texture.Width, texture.Height, quality with { HasDepthOfField = false });
        known.Add(texture, framebuffer);
        all.Add((new(texture), framebuffer));
        return framebuffer;
    }

    /// <summary>Call it once a frame.</summary>
    public void RemoveUnused()
    {
        for (int i = all.Count - 1; i >= 0; i--)
        {
            if (all[i].Texture.IsAlive) continue;
            all[i].Canvas.Dispose();
            all.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (var (_, framebuffer) in all) framebuffer.Dispose();
        all.Clear();
        known.Clear();
    }
}
