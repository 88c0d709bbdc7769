namespace Toybox.Playthroughs;

/// <summary>
/// Monkey test: touches the screen at random, and then checks that the playthrough still succeeds. Repeats this from the middle of a
/// playthrough. Detects soft locks and lost objects.
/// </summary>
sealed class RandomTouchTrial
{
    // Number of seconds between two changes of the window size.
    const int WindowChangeInterval = 12;
    const int TimeoutSeconds = 60;

    readonly TrialRun run;
    readonly SceneNavigator navigator;
    readonly TouchFuzzer fuzzer;
    readonly int randomTouchSeconds;

    // Duration of the first playthrough, in seconds.
    float roundSeconds;

    RandomTouchTrial(TrialRun run, TrialOptions options)
    {
        this.run = run;
        navigator = run.Navigator;
        fuzzer = new(options.Seed) { Avoids = navigator.IsExit };
        randomTouchSeconds = options.RandomTouchSeconds;
    }

    public static void Run(TrialOptions options)
    {
        using var run = new TrialRun(options);
        var trial = new RandomTouchTrial(run, options);
        trial.PlayAfterRandomTouches();
        trial.PlayAfterInterruption();
    }

    void PlayAfterRandomTouches()
    {
        navigator.Arrive();
        var lostItems = new LostItemDetector(run);
        TouchRandomly("during random touches");
        // Leaves the scene in the middle of a game. Only after the first random touches, because leaving can reset a stuck game.
        if (navigator.HasNeighbours && navigator.IsInScene && navigator.TryLeave()) navigator.ReachNeighbour();
        roundSeconds = PlayRound(lostItems, $"after {randomTouchSeconds} seconds of random touches");
    }

    void PlayAfterInterruption()
    {
        navigator.Arrive();
        // Records the objects before the interrupted playthrough, which may move the camera to other objects.
        var lostItems = new LostItemDetector(run);
        PlayHalfRound();
        TouchRandomly("during random touches after half a playthrough");
        PlayRound(lostItems, $"after {2 * randomTouchSeconds} seconds of random touches");
    }

    // Plays the whole playthrough, and searches for lost objects. Returns the duration of the playthrough, in seconds.
    float PlayRound(LostItemDetector lostItems, string phase)
    {
        navigator.Arrive();
        // Taps beside an object are processed with a delay, and could change the scene after the playthrough has read its state.
        run.WaitUntil("the last random tap is processed", static () => !Pointers.HasPendingInput, timeout: 1);
        run.Phase = phase;
        var search = lostItems.StartSearch();
        float seconds = run.Play();
        search.Finish(TimeoutSeconds);
        return seconds;
    }

    // Interrupts a playthrough half-way, so that random touches start from states that they rarely reach by themselves, such as a started
    // mission or a half-built tower.
    void PlayHalfRound()
    {
        run.Phase = "in the first half of a playthrough";
        run.Play(breakAfter: roundSeconds / 2);
        run.LiftAllFingers();
        navigator.Arrive();
    }

    void TouchRandomly(string phase)
    {
        run.Phase = phase;
        using var check = new WorldCheck(TimeoutSeconds);
        for (int second = 0; second < randomTouchSeconds; second++)
        {
            Pointers.Simulator = fuzzer;
            for (int frame = TrialRun.FramesIn(1); frame > 0; frame--)
            {
                run.Step();
                check.UpdateHealthy();
            }
            check.Inspect(fuzzer.TouchCount, targetCount: 1);
            if (second % WindowChangeInterval == WindowChangeInterval / 2) run.ChangeWindow();
            if (check.Faults is [var fault, ..]) throw run.Failure(fault);
            if (navigator.IsInScene) continue;
            fuzzer.Stop();
            // A character may be busy whenever the player arrives, and free while he is away.
            run.Stepped += check.SkipHealthy;
            navigator.Arrive();
            run.Stepped -= check.SkipHealthy;
        }
        fuzzer.Stop();
    }
}
