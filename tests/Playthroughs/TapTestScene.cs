namespace Toybox.Playthroughs;

/// <summary>Opens a scene always in the same state, so that a run with taps can be compared with a run without them.</summary>
static class TapTestScene
{
    /// <summary>
    /// Opens the tested scene and waits there. If the options set a custom duration for random touches, these touches come first.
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
