using System.Diagnostics;
using Mobbi;

namespace Toybox.Game;

/// <summary>Benchmark for the frame time and memory allocation of scenes, measured separately for update and rendering.</summary>
static class Benchmark
{
    const int WarmUpFrames = 120;

    /// <summary>Runs the benchmark and prints a table with one row per scene.</summary>
    /// <param name="startTimestamp">Start time of the program, from <see cref="System.Diagnostics.Stopwatch.GetTimestamp"/>.</param>
    public static void Run(IEnumerable<string> scenes, Quality quality, int seed, long startTimestamp)
    {
        BenchmarkTable.PrintHeader(quality);
        // The quality must be set first, because assets are prepared in the background at the quality in which they are drawn.
        SelectedQuality.Limit = quality;
        using var window = new Window("Toybox", width: 64, height: 64, offscreen: true);
        TimeSpan? timeToFirstPicture = null;
        foreach (string scene in scenes)
        {
            double loadTime = Load(scene, seed);
            using var framebuffer = new Framebuffer(window.GL, Screen.Width, Screen.Height, quality);
            using var renderer = new WorldRenderer(window.GL, quality);
            Draw();
            timeToFirstPicture ??= Stopwatch.GetElapsedTime(startTimestamp);
            WarmUp(renderer, Draw);
            BenchmarkTable.PrintScene(scene, loadTime, FrameCosts.Measure(Draw));
            if (TransitionSystem.Instance is { SceneCount: > 1 } transitions) SwipeBenchmark.Run(transitions, Draw);

            void Draw()
            {
                renderer.Draw(framebuffer);
                window.GL.Finish();
            }
        }
        Console.WriteLine($"From the start of the program to its first picture: {timeToFirstPicture?.TotalMilliseconds:F0}");
        World.End();
    }

    // Loads a scene and returns the time that it took, in milliseconds.
    static double Load(string scene, int seed)
    {
        World.Start(seed);
        Sound.RunsInRealTime = true;
        var clock = Stopwatch.StartNew();
        Scenes.Load(PlaySet.PrepareEntryScene(scene));
        World.Step();
        double milliseconds = clock.Elapsed.TotalMilliseconds;
        // Neighbouring scenes load in the background, as they do during play.
        Scenes.LoadsInBackground = true;
        return milliseconds;
    }

    static void WarmUp(WorldRenderer renderer, Action draw)
    {
        while (renderer.CompileNext()) { }
        for (int i = 0; i < WarmUpFrames; i++) World.Step();
        // Updates without rendering are much faster than real time, so assets that load in the background may still be missing.
        while (TransitionSystem.Instance is { loadingScenesInProgress: true } || Portrait.IsAnyPending || SoundClip.IsAnyPending)
        {
            World.Step();
            draw();
        }
    }
}
