using System.Diagnostics;

namespace Toybox.Game;

/// <summary>Frame times, memory allocation and CPU load of a scene.</summary>
/// <param name="CpuTime">Average CPU time per frame, summed over all cores, in milliseconds.</param>
/// <param name="MemoryMegabytes">Managed heap size after a garbage collection, in megabytes.</param>
sealed record FrameCosts(
    Durations Updates, long BytesPerUpdate, Durations Draws, long BytesPerDraw, double CpuTime, long MemoryMegabytes)
{
    const int UpdateCount = 300;
    const int DrawCount = 60;

    /// <summary>Measures the frame costs of the current scene.</summary>
    /// <param name="draw">Renders one frame.</param>
    public static FrameCosts Measure(Action draw)
    {
        var (updates, bytesPerUpdate) = MeasureUpdates();
        long bytesPerDraw = MeasureAllocationPerDraw(draw);
        var (draws, cpuTime) = MeasureDraws(draw);
        return new(updates, bytesPerUpdate, draws, bytesPerDraw, cpuTime, MemoryMegabytes: GC.GetTotalMemory(true) >> 20);
    }

    static (Durations Times, long BytesPerFrame) MeasureUpdates()
    {
        Durations times = new(UpdateCount);
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        times.Measure(World.Step);
        return (times, (GC.GetAllocatedBytesForCurrentThread() - allocatedBefore) / UpdateCount);
    }

    // Draws the same frame repeatedly, and measures only the second half, when all buffers have reached their final size.
    static long MeasureAllocationPerDraw(Action draw)
    {
        Durations times = new(DrawCount);
        times.Measure(draw);
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        times.Measure(draw);
        return (GC.GetAllocatedBytesForCurrentThread() - allocatedBefore) / DrawCount;
    }

    static (Durations Times, double CpuTime) MeasureDraws(Action draw)
    {
        Durations times = new(DrawCount);
        var cpuTimeBefore = Process.GetCurrentProcess().TotalProcessorTime;
        times.Measure(draw, between: World.Step);
        var cpuTime = Process.GetCurrentProcess().TotalProcessorTime - cpuTimeBefore;
        return (times, cpuTime.TotalMilliseconds / DrawCount);
    }
}
