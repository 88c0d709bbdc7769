using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Toybox;

/// <summary>Fills the pictures of portraits. Their toys are put up beside the play, and a frame draws at most one.</summary>
static class Darkroom
{
    const int AtOnce = 3;

    // Drawn larger and scaled down, for smooth edges at every quality.
    const int Finer = 2, Widest = 1024;

    static readonly Lock gate = new();

    // Weak, so that a picture that nobody wants any more is neither drawn nor kept.
    static readonly Queue<WeakReference<Picture>> waiting = [];
    static readonly ConditionalWeakTable<Picture, Portrait> portraits = [];
    static readonly List<(Picture Picture, Task<Studio> Studio)> begun = [];

    public static bool IsBusy
    {
        get
        {
            lock (gate) return begun.Count > 0 || waiting.Count > 0;
        }
    }

    public static void Order(Picture picture, Portrait portrait)
    {
        portraits.Add(picture, portrait);
        lock (gate)
        {
            while (waiting.TryPeek(out var first) && !first.TryGetTarget(out _)) waiting.Dequeue();
            waiting.Enqueue(new(picture));
        }
    }

    /// <summary>Call it before each frame. Where nobody is watching, that frame may be the only one, and waits for all.</summary>
    public static void Work(WorldRenderer painter)
    {
        do
        {
            Begin();
            if (begun.Count == 0 || !Scenes.LoadsAtOnce && (!begun[0].Studio.IsCompleted || IsSwiping())) return;
            var (picture, studio) = begun[0];
            begun.RemoveAt(0);
            try { Print(painter.Draw(studio.GetAwaiter().GetResult()), picture); }
            catch (Exception error) { Log.Exception(error, picture); }
        }
        while (Scenes.LoadsAtOnce);
    }

    // Such a frame has two places to draw already.
    static bool IsSwiping()
    {
        for (int i = 0; i < Camera.All.Count; i++)
            if (Camera.All[i].Slide != 0) return true;
        return false;
    }

    static void Begin()
    {
        lock (gate)
            while (begun.Count < AtOnce && waiting.TryDequeue(out var next))
                if (next.TryGetTarget(out var picture) && portraits.Remove(picture, out var portrait)) begun.Add((picture, PutUp(picture, portrait)));
    }

    static Task<Studio> PutUp(Picture picture, Portrait portrait)
    {
        int scale = Math.Max(picture.Width, picture.Height) * Finer <= Widest ? Finer : 1;
        return Backstage.Run(() => Studio.For(portrait, new(picture.Width * scale, picture.Height * scale)));
    }

    static void Print(Picture shot, Picture picture) => picture.Paint(paper =>
    {
        using var image = SKImage.FromBitmap(shot.Bitmap);
        paper.DrawImage(image, new SKRect(0, 0, picture.Width, picture.Height), new SKSamplingOptions(SKFilterMode.Linear));
    });
}
