using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Paints the world into a window, as finely as the machine can afford.</summary>
sealed class Painter(Window window, Quality? wanted) : IDisposable
{
    // Milliseconds for a picture; the rest of a sixtieth of a second is for play, and for fuller scenes.
    const double Affordable = 8;

    static readonly string[] noCard = ["llvmpipe", "softpipe", "SwiftShader", "swrast", "Software", "GDI Generic", "Basic Render"];

    Quality? quality = wanted;
    WorldRenderer? renderer;
    Canvas? canvas;

    public void Paint()
    {
        // Between two scenes the last picture stays.
        if (Camera.Main is not { } camera) return;
        quality ??= Choose(camera);
        renderer ??= new(window.GL, quality);
        if (canvas is null || (canvas.Width, canvas.Height) != (Screen.Width, Screen.Height))
        {
            canvas?.Dispose();
            canvas = new(window.GL, Screen.Width, Screen.Height, quality);
        }
        Draw(renderer, canvas, camera);
        window.Show(canvas);
    }

    public void Dispose() => canvas?.Dispose();

    Quality Choose(Camera camera)
    {
        string card = window.GL.GetStringS(StringName.Renderer);
        var choice = noCard.Any(name => card.Contains(name, StringComparison.OrdinalIgnoreCase))
            ? Quality.Low : Quality.All.Reverse().FirstOrDefault(rung => TimeOf(rung, camera) < Affordable, Quality.Low);
        Log.Info($"[Painter] {choice.Name} quality on {card}");
        return choice;
    }

    double TimeOf(Quality rung, Camera camera)
    {
        const int WarmUps = 3, Pictures = 7;
        using var canvas = new Canvas(window.GL, Screen.Width, Screen.Height, rung);
        var renderer = new WorldRenderer(window.GL, rung);
        var times = new double[Pictures];
        for (int i = -WarmUps; i < Pictures; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Draw(renderer, canvas, camera);
            window.GL.Finish();
            if (i >= 0) times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        renderer.Forget();
        Array.Sort(times);
        return times[Pictures / 2];
    }

    static void Draw(WorldRenderer renderer, Canvas canvas, Camera camera)
    {
        renderer.Draw(camera, canvas.Target, canvas.Width, canvas.Height);
        canvas.Finish(camera);
    }
}
