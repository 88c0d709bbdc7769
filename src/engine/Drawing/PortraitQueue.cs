using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Renders portraits into their pictures. Their toys are put up beside the play, and a frame draws at most one.</summary>
static class PortraitQueue
{
    const int MaxConcurrent = 3;

    // Drawn larger and scaled down, for smooth edges at every quality. Without a graphics card, no larger than a frame has time for.
    const int Supersampling = 2;
    const int MaxWidth = 1024;
    const int MaxSoftwareWidth = 512;

    static readonly Lock gate = new();

    // Weak, so that a picture that nobody wants any more is neither drawn nor kept.
    static readonly Queue<WeakReference<Texture>> waiting = [];
    static readonly ConditionalWeakTable<Texture, Portrait> portraits = [];
    static readonly List<(Texture Picture, Task<PortraitScene> Studio)> inProgress = [];

    public static bool IsBusy
    {
        get
        {
            lock (gate) return inProgress.Count > 0 || waiting.Count > 0;
        }
    }

    public static void Enqueue(Texture texture, Portrait portrait)
    {
        portraits.Add(texture, portrait);
        texture.IsPending = true;
        lock (gate)
        {
            while (waiting.TryPeek(out var first) && !first.TryGetTarget(out _)) waiting.Dequeue();
            waiting.Enqueue(new(texture));
        }
    }

    /// <summary>Call it before each frame. Where nobody is watching, that frame may be the only one, and waits for all.</summary>
    public static void RenderPending(WorldRenderer painter)
    {
        do
        {
            Begin(painter.IsSoftware ? MaxSoftwareWidth : MaxWidth);
            if (inProgress.Count == 0 || !Scenes.LoadsImmediately
                && (!inProgress[0].Studio.IsCompleted || Camera.IsAnySceneSliding)) return;
            var (texture, studio) = inProgress[0];
            inProgress.RemoveAt(0);
            try { Render(painter, studio.GetAwaiter().GetResult(), texture); }
            catch (Exception error) { Log.Exception(error, texture); }
            texture.IsPending = false;
        }
        while (Scenes.LoadsImmediately);
    }

    static void Begin(int widest)
    {
        lock (gate)
            while (inProgress.Count < MaxConcurrent && waiting.TryDequeue(out var next))
                if (next.TryGetTarget(out var texture) && portraits.Remove(texture, out var portrait))
                    inProgress.Add((texture, BuildScene(texture, portrait, widest)));
    }

    static Task<PortraitScene> BuildScene(Texture texture, Portrait portrait, int widest)
    {
        int scale = Math.Max(texture.Width, texture.Height) * Supersampling <= widest ? Supersampling : 1;
        return BackgroundWork.Run(() =>
        {
            // Its paper too: so much fresh memory would hold up a frame.
            _ = texture.Bitmap;
            return PortraitScene.Create(portrait, new(texture.Width * scale, texture.Height * scale));
        });
    }

    static void Render(WorldRenderer painter, PortraitScene studio, Texture texture)
    {
        var film = studio.Camera.Target!;
        byte[] shot = ArrayPool<byte>.Shared.Rent(film.Width * film.Height * 4);
        painter.Draw(studio, shot);
        texture.WritePixels(paper =>
        {
            Shrink(MemoryMarshal.Cast<byte, uint>(shot), film.Width / texture.Width, paper, texture.Width);
            if (studio.Portrait.OutlineWidth > 0) StickerOutline.Add(paper, texture.Width, studio.Portrait.OutlineWidth);
        });
        ArrayPool<byte>.Shared.Return(shot);
    }

    // Turns it the right way up, and makes one pixel of each square of them.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Shrink(ReadOnlySpan<uint> shot, int scale, Span<uint> paper, int width)
    {
        int height = paper.Length / width;
        int last = scale - 1;
        for (int y = 0; y < height; y++)
        {
            var lower = shot[((height - 1 - y) * scale * width * scale)..];
            var upper = lower[(last * width * scale)..];
            for (int x = 0; x < width; x++)
                paper[y * width + x] =
                    Mipmaps.Average(lower[x * scale], lower[x * scale + last], upper[x * scale], upper[x * scale + last]);
        }
    }
}
