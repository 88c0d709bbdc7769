namespace Toybox.Playthroughs;

/// <summary>Opens a scene in a reproducible state, so that runs with and without taps can be compared.</summary>
static class TapTestScene
{
    /// <summary>
    /// Opens the tested scene, and simulates it for the given delay in seconds. If the options set a duration for random touches, simulates
    /// these touches first.
    /// </summary>
    public static TrialRun Open(TrialOptions options, float delay)
    {
        var run = new TrialRun(options);
        run.Navigator.Arrive();
        if (options.HasCustomRandomTouches)
            PlayRandomly(run, new(options.Seed) { Avoids = run.Navigator.IsExit }, options.RandomTouchSeconds);
        run.Simulate(delay);
        return run;
    }

    public static void DisableTouchFeedback()
    {
        foreach (var feedback in Scenes.FindAll<TouchFeedback>()) feedback.IsEnabled = false;
    }

    static void PlayRandomly(TrialRun run, TouchFuzzer fuzzer, int seconds)
    {
        for (int second = 0; second < seconds; second++)
        {
            Pointers.Simulator = fuzzer;
            run.Simulate(1);
            if (run.Navigator.IsInScene) continue;
            fuzzer.Stop();
            run.Navigator.Arrive();
        }
        fuzzer.Stop();
    }
}
