using System.Diagnostics;

namespace Toybox.Game;

/// <summary>Measures scenes as they play: what a frame costs to update and to draw.</summary>
static class Bench
{
    const int WarmUp = 120, Frames = 300, Pictures = 60;

    public static void Run(IEnumerable<string> scenes, Quality quality, int seed)
    {
        Console.WriteLine($"{Screen.Width}x{Screen.Height}, {quality.Name} quality, {Environment.ProcessorCount} cores; milliseconds as median / worst");
        Console.WriteLine($"{"scene",-34}{"load",8}{"update",16}{"draw",16}{"all cores",11}{"memory MB",12}{"bytes a frame",18}");
        Window? window = null;
        foreach (string scene in scenes)
        {
            World.Start(seed);
            var clock = Stopwatch.StartNew();
            Scenes.Load(scene);
            World.Step();
            double load = clock.Elapsed.TotalMilliseconds;
            for (int i = 0; i < WarmUp; i++) World.Step();

            long before = GC.GetAllocatedBytesForCurrentThread();
            var updates = Measure(Frames, World.Step);
            long allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / Frames;

            string drawn = "no camera";
            double busy = 0;
            long drawnBytes = 0;
            if (Camera.Main is not null)
            {
                window ??= new Window("Toybox", 64, 64, offscreen: true);
                var gl = window.GL;
                using var canvas = new Canvas(gl, Screen.Width, Screen.Height, quality);
                var renderer = new WorldRenderer(gl, quality);
                void Draw()
                {
                    renderer.Draw(canvas);
                    gl.Finish();
                }
                Measure(10, Draw);
                long held = GC.GetAllocatedBytesForCurrentThread();
                Measure(Pictures, Draw);
                drawnBytes = (GC.GetAllocatedBytesForCurrentThread() - held) / Pictures;
                var used = Process.GetCurrentProcess().TotalProcessorTime;
                drawn = Show(Measure(Pictures, Draw, between: World.Step));
                busy = (Process.GetCurrentProcess().TotalProcessorTime - used).TotalMilliseconds / Pictures;
                renderer.Dispose();
            }
            Console.WriteLine($"{scene,-34}{load,8:F0}{Show(updates),16}{drawn,16}{busy,11:F0}{GC.GetTotalMemory(true) >> 20,12}{$"{allocated} + {drawnBytes}",18}");
        }
        window?.Dispose();
        World.End();
    }

    static double[] Measure(int times, Action act, Action? between = null)
    {
        var taken = new double[times];
        for (int i = 0; i < times; i++)
        {
            between?.Invoke();
            long start = Stopwatch.GetTimestamp();
            act();
            taken[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(taken);
        return taken;
    }

    static string Show(double[] sorted) => $"{sorted[sorted.Length / 2]:F2} / {sorted[^1]:F1}";
}
