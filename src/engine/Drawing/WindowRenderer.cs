using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Renders the world to a window, at the highest quality level that runs smoothly on the device.</summary>
/// <param name="fixedQuality">Quality level to use, or null to choose one by measuring the frame time.</param>
sealed class WindowRenderer(Window window, Quality? fixedQuality) : IDisposable
{
    // Time budget for rendering. The rest of the 16.7 milliseconds per frame is reserved for gameplay and for more complex scenes.
    const double MaxFrameMilliseconds = 8;

    static readonly string[] softwareRenderers =
        ["llvmpipe", "softpipe", "SwiftShader", "swrast", "Software", "GDI Generic", "Basic Render"];

    readonly FrameRenderer frameRenderer = new(window.GL, isForWindow: true);
    bool isQualityChosen;

    public void Render()
    {
        // Before the first scene is loaded, there is nothing to render or to measure.
        if (Scenes.Loaded.Count == 0) return;
        if (!isQualityChosen) ChooseQuality();
        window.Present(frameRenderer.Render());
        frameRenderer.CompileNext();
    }

    public void Dispose() => frameRenderer.Dispose();

    void ChooseQuality()
    {
        isQualityChosen = true;
        string card = window.GL.GetStringS(StringName.Renderer);
        bool isSoftware = softwareRenderers.Any(name => card.Contains(name, StringComparison.OrdinalIgnoreCase));
        SelectedQuality.Limit = fixedQuality ?? (isSoftware ? Quality.Low : MeasureBestQuality());
        Log.Info($"[Painter] {SelectedQuality.Limit.Name} quality on {card}");
    }

    Quality MeasureBestQuality() =>
        Quality.All.Reverse().FirstOrDefault(quality => MeasureFrameTime(quality) < MaxFrameMilliseconds, Quality.Low);

    // Returns the median rendering time of several frames, in milliseconds.
    double MeasureFrameTime(Quality quality)
    {
        const int WarmUpFrames = 3;
        const int MeasuredFrames = 7;
        var times = new double[MeasuredFrames];
        for (int i = -WarmUpFrames; i < MeasuredFrames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            frameRenderer.Render(quality);
            window.GL.Finish();
            if (i >= 0) times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[MeasuredFrames / 2];
    }
}
