using System.Diagnostics;
using Mobbi;

namespace Toybox.Game;

/// <summary>
/// Benchmark that measures the frame time and the memory allocation of scenes, separately for the update and for rendering.
/// </summary>
static class Benchmark
{
    const int WarmUpFrames = 120;
    const int FrameCount = 300;
    const int RenderedFrames = 60;
    const int FramesAfterSwipe = 120;

    // Widths of the table's columns, in characters. The names of the scenes are aligned to the left.
    const int SceneWidth = -34;
    const int LoadWidth = 8;
    const int TimesWidth = 16;
    const int CoresWidth = 11;
    const int MemoryWidth = 12;
    const int AllocationsWidth = 18;
    const int SwipeWidth = SceneWidth - 2 * TimesWidth;

    /// <summary>Runs the benchmark, and prints a table with one row for each scene.</summary>
    /// <param name="began">Timestamp of the program's start, as returned by <see
    /// cref="System.Diagnostics.Stopwatch.GetTimestamp"/>.</param>
    public static void Run(IEnumerable<string> scenes, Quality quality, int seed, long began)
    {
        Console.Write($"{Screen.Width}x{Screen.Height}, {quality.Name} quality, {Environment.ProcessorCount} cores; ");
        Console.WriteLine("milliseconds as median / worst");
        Console.Write($"{"scene",SceneWidth}{"load",LoadWidth}{"update",TimesWidth}{"draw",TimesWidth}");
        Console.WriteLine($"{"all cores",CoresWidth}{"memory MB",MemoryWidth}{"bytes a frame",AllocationsWidth}");
        // The quality must be set first, because assets are prepared in the background at the quality in which they are drawn.
        Quality.Limit = quality;
        using var window = new Window("Toybox", width: 64, height: 64, offscreen: true);
        TimeSpan? timeToFirstPicture = null;
        foreach (string scene in scenes)
        {
            double loadTime = Load(scene, seed);
            using var framebuffer = new Framebuffer(window.GL, Screen.Width, Screen.Height, quality);
            using var renderer = new WorldRenderer(window.GL, quality);
            Draw();
            timeToFirstPicture ??= Stopwatch.GetElapsedTime(began);
            WarmUp(renderer, Draw);
            PrintFrameTimes(scene, loadTime, Draw);
            if (TransitionSystem.Instance is { SceneCount: > 1 } transitions) PrintSwipeTimes(transitions, Draw);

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
        Scenes.Load(PlaySet.SelectEntryScene(scene));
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
        // Updates without rendering are much faster than real time, so assets from the background may still be missing.
        while (TransitionSystem.Instance is { loadingScenesInProgress: true } || Portrait.IsAnyPending || SoundClip.IsAnyPending)
        {
            World.Step();
            draw();
        }
    }

    static void PrintFrameTimes(string scene, double loadTime, Action draw)
    {
        var (updateTimes, bytesPerUpdate) = MeasureUpdates();
        long bytesPerDraw = MeasureAllocationPerDraw(draw);
        var (drawTimes, cpuTime) = MeasureDraws(draw);
        long megabytes = GC.GetTotalMemory(true) >> 20;
        string allocations = $"{bytesPerUpdate} + {bytesPerDraw}";
        Console.Write($"{scene,SceneWidth}{loadTime,LoadWidth:F0}{Summarise(updateTimes),TimesWidth}{Summarise(drawTimes),TimesWidth}");
        Console.WriteLine($"{cpuTime,CoresWidth:F0}{megabytes,MemoryWidth}{allocations,AllocationsWidth}");
    }

    static (double[] Times, long BytesPerFrame) MeasureUpdates()
    {
        double[] times = new double[FrameCount];
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        Measure(times, World.Step);
        return (times, (GC.GetAllocatedBytesForCurrentThread() - allocatedBefore) / FrameCount);
    }

    // Draws the same frame repeatedly, and measures only the second half, when all buffers have grown to their size.
    static long MeasureAllocationPerDraw(Action draw)
    {
        double[] times = new double[RenderedFrames];
        Measure(times, draw);
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        Measure(times, draw);
        return (GC.GetAllocatedBytesForCurrentThread() - allocatedBefore) / RenderedFrames;
    }

    // Returns the times for drawing, and the average CPU time of all cores for an update and a drawing, in milliseconds.
    static (double[] Times, double CpuTime) MeasureDraws(Action draw)
    {
        double[] times = new double[RenderedFrames];
        var cpuTimeBefore = Process.GetCurrentProcess().TotalProcessorTime;
        Measure(times, draw, between: World.Step);
        var cpuTime = Process.GetCurrentProcess().TotalProcessorTime - cpuTimeBefore;
        return (times, cpuTime.TotalMilliseconds / RenderedFrames);
    }

    static void PrintSwipeTimes(TransitionSystem transitions, Action draw)
    {
        for (int i = 0; i < transitions.SceneCount; i++)
        {
            double worst = MeasureLongestSwipeFrame(transitions, draw);
            string target = transitions.sceneNames[transitions.currentTransitionIndex];
            Console.WriteLine($"{$"  worst frame of the swipe to {target}",SwipeWidth}{worst,LoadWidth:F1}");
        }
    }

    // Returns the longest frame times of a swipe in milliseconds, for the update and for rendering. The measurement lasts from the start of
    // the swipe until two seconds after its end. Other scenes load in the background meanwhile, so the frame rate must not be higher than
    // in a window.
    static double MeasureLongestSwipeFrame(TransitionSystem transitions, Action draw)
    {
        double worst = 0;
        transitions.TransitionRight();
        int framesSinceArrival = 0;
        while (framesSinceArrival < FramesAfterSwipe)
        {
            long start = Stopwatch.GetTimestamp();
            World.Step();
            draw();
            var duration = Stopwatch.GetElapsedTime(start);
            worst = Math.Max(worst, duration.TotalMilliseconds);
            if (duration.TotalSeconds < Time.FrameSeconds) Thread.Sleep(TimeSpan.FromSeconds(Time.FrameSeconds) - duration);
            if (!transitions.transitionInProgress && !transitions.loadingScenesInProgress) framesSinceArrival++;
        }
        return worst;
    }

    /// <summary>
    /// Measures an action repeatedly and writes the sorted durations, in milliseconds, into an array. The caller provides the array, so
    /// that the measurement itself allocates nothing.
    /// </summary>
    /// <param name="between">Called before each repetition, and not measured.</param>
    static void Measure(double[] durations, Action action, Action? between = null)
    {
        for (int i = 0; i < durations.Length; i++)
        {
            between?.Invoke();
            long start = Stopwatch.GetTimestamp();
            action();
            durations[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(durations);
    }

    // Returns the median and the longest of the sorted times.
    static string Summarise(double[] sortedTimes) => $"{sortedTimes[sortedTimes.Length / 2]:F2} / {sortedTimes[^1]:F1}";
}
