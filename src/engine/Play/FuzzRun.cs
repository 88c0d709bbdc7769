using System.Diagnostics;

namespace Toybox;

/// <summary>Runs a monkey test: plays a scene with a <see cref="TouchFuzzer"/> for a given time, and checks the world for errors.</summary>
static class FuzzRun
{
    // Number of frames between two checks of the world.
    const int CheckInterval = 30;

    // Time without any change after which the game counts as stuck, in seconds. Long cutscenes may stand still for a while.
    const int MaxStillSeconds = 60;

    // Duration of a single frame after which the scene counts as hanging, in real milliseconds.
    const int HangTimeoutMilliseconds = 60_000;

    /// <summary>Plays a scene in a new world, faster than real time, and returns a report.</summary>
    /// <param name="openScene">Opens the scene or requests its loading.</param>
    public static FuzzReport Play(string name, Action openScene, float seconds, int seed)
    {
        World.Start(seed);
        using var check = new WorldCheck(MaxStillSeconds);
        openScene();
        var fuzzer = new TouchFuzzer(seed);
        Pointers.Simulator = fuzzer;
        var stopwatch = Stopwatch.StartNew();
        RunFrames(name, fuzzer, check, seconds, seed);
        double simulatedSeconds = Time.UnscaledNow;
        World.End();
        var statistics = fuzzer.Statistics;
        return new(name, seed, simulatedSeconds, stopwatch.Elapsed.TotalSeconds, statistics.TouchCount, statistics.CountsByName,
            statistics.NeverTouched, check.MinCoroutineCounts, check.Faults);
    }

    static void RunFrames(string name, TouchFuzzer fuzzer, WorldCheck check, float seconds, int seed)
    {
        long frameCount = (long)MathF.Round(seconds / Time.FrameSeconds);
        using var hangTimer = new Timer(_ => AbortHangingRun(name, seed), null, HangTimeoutMilliseconds, Timeout.Infinite);
        for (int frame = 0; frame < frameCount && !World.IsQuitting; frame++)
        {
            World.Step();
            check.UpdateHealthy();
            if (frame % CheckInterval != 0) continue;
            check.Inspect(fuzzer.TouchCount, fuzzer.TargetCount);
            hangTimer.Change(HangTimeoutMilliseconds, Timeout.Infinite);
        }
    }

    // Called on a timer thread, since an endless frame cannot report itself.
    static void AbortHangingRun(string scene, int seed)
    {
        Console.Error.WriteLine($"{scene}, seed {seed}: play hangs in the frame at {Time.UnscaledNow:F2} seconds.");
        Environment.Exit(1);
    }
}
