using System.Diagnostics;
using Mobbi;

namespace Toybox.Game;

/// <summary>Measures scenes as they play: what a frame costs to update and to draw.</summary>
static class Benchmark
{
    const int WarmUpFrames = 120;
    const int FrameCount = 300;
    const int RenderedFrames = 60;
    const int FramesAfterSwipe = 120;

    /// <param name="began">When the program took up its work.</param>
    public static void Run(IEnumerable<string> scenes, Quality quality, int seed, long began)
    {
        Console.Write($"{Screen.Width}x{Screen.Height}, {quality.Name} quality, {Environment.ProcessorCount} cores; ");
        Console.WriteLine("milliseconds as median / worst");
        Console.WriteLine($"{"scene",-34}{"load",8}{"update",16}{"draw",16}{"all cores",11}{"memory MB",12}{"bytes a frame",18}");
        // What is made ahead has to fit what is drawn.
        Quality.Limit = quality;
        using var window = new Window("Toybox", 64, 64, offscreen: true);
        var gl = window.GL;
        TimeSpan? first = null;
        foreach (string scene in scenes)
        {
            World.Start(seed);
            Sound.SkipsWaiting = true;
            var clock = Stopwatch.StartNew();
            Scenes.Load(PlaySet.EntrySceneFor(scene));
            World.Step();
            double load = clock.Elapsed.TotalMilliseconds;
            // The place that opens is there by now; its neighbours come as they do for a child.
            Scenes.LoadsInBackground = true;

            using var framebuffer = new Framebuffer(gl, Screen.Width, Screen.Height, quality);
            using var painter = new WorldRenderer(gl, quality);
            void Draw()
            {
                painter.Draw(framebuffer);
                gl.Finish();
            }
            Draw();
            first ??= Stopwatch.GetElapsedTime(began);
            while (painter.CompileNext()) { }
            for (int i = 0; i < WarmUpFrames; i++) World.Step();
            // Updates alone run far ahead of the clock: what is made beside the play has to be there first.
            while (TransitionSystem.Instance is { loadingScenesInProgress: true } || Portrait.ArePending || SoundClip.ArePending)
            {
                World.Step();
                Draw();
            }

            double[] updates = new double[FrameCount];
            double[] pictures = new double[RenderedFrames];
            long held = GC.GetAllocatedBytesForCurrentThread();
            Measure(updates, World.Step);
            long updated = (GC.GetAllocatedBytesForCurrentThread() - held) / FrameCount;

            Measure(pictures, Draw);
            held = GC.GetAllocatedBytesForCurrentThread();
            Measure(pictures, Draw);
            long drawn = (GC.GetAllocatedBytesForCurrentThread() - held) / RenderedFrames;
            var used = Process.GetCurrentProcess().TotalProcessorTime;
            Measure(pictures, Draw, between: World.Step);
            double busy = (Process.GetCurrentProcess().TotalProcessorTime - used).TotalMilliseconds / RenderedFrames;
            long memory = GC.GetTotalMemory(true) >> 20;
            string bytes = $"{updated} + {drawn}";
            Console.WriteLine($"{scene,-34}{load,8:F0}{Show(updates),16}{Show(pictures),16}{busy,11:F0}{memory,12}{bytes,18}");
            if (TransitionSystem.Instance is { SceneCount: > 1 } row)
                for (int i = 0; i < row.SceneCount; i++)
                {
                    double worst = LongestSwipeFrame(row, Draw);
                    Console.WriteLine($"{$"  worst frame of the swipe to {row.sceneNames[row.currentTransitionIndex]}",-66}{worst,8:F1}");
                }
        }
        Console.WriteLine($"From the start of the program to its first picture: {first?.TotalMilliseconds:F0}");
        World.End();
    }

    // Update and picture together, from the start of a swipe until two seconds after its arrival. Places load on other cores meanwhile, so
    // frames come no faster than in a window.
    static double LongestSwipeFrame(TransitionSystem row, Action draw)
    {
        double worst = 0;
        row.TransitionRight();
        for (int arrived = 0; arrived < FramesAfterSwipe; arrived += row.transitionInProgress || row.loadingScenesInProgress ? 0 : 1)
        {
            long start = Stopwatch.GetTimestamp();
            World.Step();
            draw();
            var taken = Stopwatch.GetElapsedTime(start);
            worst = Math.Max(worst, taken.TotalMilliseconds);
            if (taken.TotalSeconds < Time.Step) Thread.Sleep(TimeSpan.FromSeconds(Time.Step) - taken);
        }
        return worst;
    }

    // The room for the result is the caller's, so that measuring allocates nothing itself.
    static void Measure(double[] taken, Action action, Action? between = null)
    {
        for (int i = 0; i < taken.Length; i++)
        {
            between?.Invoke();
            long start = Stopwatch.GetTimestamp();
            action();
            taken[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(taken);
    }

    static string Show(double[] sorted) => $"{sorted[sorted.Length / 2]:F2} / {sorted[^1]:F1}";
}
