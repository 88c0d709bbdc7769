namespace Toybox.Game;

/// <summary>Prints <see cref="Benchmark"/> results as a table, with times in milliseconds.</summary>
static class BenchmarkTable
{
    // Widths of the table's columns, in characters. The names of the scenes are aligned to the left.
    const int SceneWidth = -34;
    const int LoadWidth = 8;
    const int TimesWidth = 16;
    const int CoresWidth = 11;
    const int MemoryWidth = 12;
    const int AllocationsWidth = 18;
    const int SwipeWidth = SceneWidth - 2 * TimesWidth;

    public static void PrintHeader(Quality quality)
    {
        Console.Write($"{Screen.Width}x{Screen.Height}, {quality.Name} quality, {Environment.ProcessorCount} cores; ");
        Console.WriteLine("milliseconds as median / worst");
        Console.Write($"{"scene",SceneWidth}{"load",LoadWidth}{"update",TimesWidth}{"draw",TimesWidth}");
        Console.WriteLine($"{"all cores",CoresWidth}{"memory MB",MemoryWidth}{"bytes a frame",AllocationsWidth}");
    }

    public static void PrintScene(string scene, double loadTime, FrameCosts costs)
    {
        string allocations = $"{costs.BytesPerUpdate} + {costs.BytesPerDraw}";
        Console.Write($"{scene,SceneWidth}{loadTime,LoadWidth:F0}{$"{costs.Updates}",TimesWidth}{$"{costs.Draws}",TimesWidth}");
        Console.WriteLine($"{costs.CpuTime,CoresWidth:F0}{costs.MemoryMegabytes,MemoryWidth}{allocations,AllocationsWidth}");
    }

    public static void PrintSwipe(string target, double longestFrame) =>
        Console.WriteLine($"{$"  worst frame of the swipe to {target}",SwipeWidth}{longestFrame,LoadWidth:F1}");
}
