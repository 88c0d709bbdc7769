using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Paints the world into a window, as finely as the machine can afford.</summary>
sealed class WindowRenderer(Window window, Quality? wanted) : IDisposable
{
    // Milliseconds for a picture; the rest of a sixtieth of a second is for play, and for fuller scenes.
    const double MaxFrameMilliseconds = 8;

    static readonly string[] softwareRenderers =
        ["llvmpipe", "softpipe", "SwiftShader", "swrast", "Software", "GDI Generic", "Basic Render"];

    readonly FrameRenderer frameRenderer = new(window.GL);
    bool isChosen;

    public void Render()
    {
        // While the first scene is on its way there is nothing to show, nor to measure by.
        if (Scenes.Loaded.Count == 0) return;
        if (!isChosen) ChooseQuality();
        window.Show(frameRenderer.Render());
        frameRenderer.Renderer!.CompileNext();
    }

    public void Dispose() => frameRenderer.Dispose();

    void ChooseQuality()
    {
        isChosen = true;
        string card = window.GL.GetStringS(StringName.Renderer);
        Quality.Limit = wanted ?? (softwareRenderers.Any(name => card.Contains(name, StringComparison.OrdinalIgnoreCase))
            ? Quality.Low : Quality.All.Reverse().FirstOrDefault(rung => MeasureFrameTime(rung) < MaxFrameMilliseconds, Quality.Low));
        Log.Info($"[Painter] {Quality.Limit.Name} quality on {card}");
    }

    double MeasureFrameTime(Quality rung)
    {
        const int WarmUps = 3, Pictures = 7;
        var times = new double[Pictures];
        for (int i = -WarmUps; i < Pictures; i++)
        {
            long start = Stopwatch.GetTimestamp();
            frameRenderer.Render(rung);
            window.GL.Finish();
            if (i >= 0) times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[Pictures / 2];
    }
}
