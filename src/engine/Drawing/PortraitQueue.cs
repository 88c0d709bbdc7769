using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Renders queued portraits, at most one per frame. Their scenes are built on background threads.</summary>
static class PortraitQueue
{
    const int MaxConcurrent = 3;
    const int BytesPerPixel = 4;

    // Factor by which portraits are rendered larger and then scaled down, for smooth edges at every quality. Not used above a certain
    // width, since it would take too long.
    const int Supersampling = 2;

    static readonly Lock gate = new();

    // Weak references, so that unused textures are neither rendered nor kept in memory.
    static readonly Queue<WeakReference<Texture>> queuedTextures = [];
    static readonly ConditionalWeakTable<Texture, Portrait> portraits = [];
    static readonly List<Job> inProgress = [];

    /// <summary>Portrait in progress. It is rendered as soon as its scene has been built.</summary>
    /// <param name="Texture">Texture that receives the finished portrait.</param>
    /// <param name="Scene">Background task that builds the portrait's scene.</param>
    readonly record struct Job(Texture Texture, Task<PortraitScene> Scene);

    public static bool IsBusy
    {
        get
        {
            lock (gate) return inProgress.Count > 0 || queuedTextures.Count > 0;
        }
    }

    public static void Enqueue(Texture texture, Portrait portrait)
    {
        portraits.Add(texture, portrait);
        texture.IsPending = true;
        lock (gate)
        {
            while (queuedTextures.TryPeek(out var first) && !first.TryGetTarget(out _)) queuedTextures.Dequeue();
            queuedTextures.Enqueue(new(texture));
        }
    }

    /// <summary>
    /// Renders the next portrait if its scene is ready. Must be called before each frame. If <see cref="Scenes.LoadsImmediately"/> is true,
    /// renders all portraits, since there may be no further frame.
    /// </summary>
    public static void RenderPending(PortraitRenderer renderer)
    {
        bool hasRendered;
        do hasRendered = TryRenderNext(renderer);
        while (hasRendered && Scenes.LoadsImmediately);
    }

    static bool TryRenderNext(PortraitRenderer renderer)
    {
        StartQueuedScenes(renderer.MaxWidth);
        if (TakeNextReadyJob() is not { } job) return false;
        try { Render(renderer, job.Scene.GetAwaiter().GetResult(), job.Texture); }
        catch (Exception error) { Log.Exception(error, job.Texture); }
        job.Texture.IsPending = false;
        return true;
    }

    // Removes the first job and returns it, or returns null if its portrait cannot be rendered in this frame.
    static Job? TakeNextReadyJob()
    {
        lock (gate)
        {
            if (inProgress is not [var next, ..]) return null;
            bool isReady = next.Scene.IsCompleted && !SceneCameras.IsAnySliding;
            // Whether the frame may wait for a scene that is still being built.
            bool mayBlock = Scenes.LoadsImmediately;
            if (!isReady && !mayBlock) return null;
            inProgress.RemoveAt(0);
            return next;
        }
    }

    static void StartQueuedScenes(int maxWidth)
    {
        lock (gate)
        {
            while (inProgress.Count < MaxConcurrent && queuedTextures.TryDequeue(out var next))
            {
                if (next.TryGetTarget(out var texture) && portraits.Remove(texture, out var portrait))
                    inProgress.Add(new(texture, BuildScene(texture, portrait, maxWidth)));
            }
        }
    }

    static Task<PortraitScene> BuildScene(Texture texture, Portrait portrait, int maxWidth)
    {
        int scale = Math.Max(texture.Width, texture.Height) * Supersampling <= maxWidth ? Supersampling : 1;
        return BackgroundWork.Run(() =>
        {
            // A large allocation would delay the frame in which the portrait is rendered.
            texture.EnsureBitmap();
            return PortraitScene.Create(portrait, new(texture.Width * scale, texture.Height * scale));
        });
    }

    static void Render(PortraitRenderer renderer, PortraitScene scene, Texture texture)
    {
        var target = scene.Camera.RenderTarget!;
        byte[] pixels = ArrayPool<byte>.Shared.Rent(target.Width * target.Height * BytesPerPixel);
        renderer.Draw(scene, pixels);
        texture.WritePixels(result =>
        {
            SupersampledImage.Downsample(MemoryMarshal.Cast<byte, uint>(pixels), target.Width / texture.Width, result, texture.Width);
            if (scene.Portrait.OutlineWidth > 0) StickerOutline.Add(result, texture.Width, scene.Portrait.OutlineWidth);
        });
        ArrayPool<byte>.Shared.Return(pixels);
    }
}
