namespace Toybox.Playthroughs;

/// <summary>Provides the end-to-end tests that are run with every <see cref="Playthrough"/>, called trials.</summary>
public static class Trial
{
    /// <summary>Name of the trial, an end-to-end test, that saves a storyboard of the playthrough.</summary>
    public const string Pictures = "storyboard";

    /// <summary>Methods that run the end-to-end tests, keyed by the name of the trial.</summary>
    public static IReadOnlyDictionary<string, Action<TrialOptions>> All { get; } = new Dictionary<string, Action<TrialOptions>>
    {
        ["start 16:9"] = static options => PlayTwice(options, "in the second playthrough", static _ => { }),
        ["start 4:3"] = static options =>
            PlayTwice(options with { Window = (960, 720), IsSlow = true }, "on the second visit", static run => run.Navigator.Revisit()),
        ["start 21:9"] = static options =>
            PlayTwice(options with { Window = (1680, 720) }, "on the next day", static run => run.RestartNextDay()),
        ["child"] = PlayAfterRandomTouches,
        ["leaving"] = LeavingTrial.Run,
        ["idle"] = IdleTrial.Run,
        ["answer"] = TapResponseTrial.Run,
        [Pictures] = Storyboard.Draw,
    };

    /// <summary>Runs a single trial of one playthrough.</summary>
    /// <exception cref="PlaythroughException">The trial has failed.</exception>
    public static void Run(TrialOptions options)
    {
        try
        {
            All[options.Trial](options);
        }
        catch (Exception error) when (error is not PlaythroughException)
        {
            throw new PlaythroughException($"{options.Title}:\nThe trial has thrown {error}");
        }
    }

    // End-to-end test that plays the playthrough twice in a row. Targets must be visible, large enough and not covered by buttons.
    static void PlayTwice(TrialOptions options, string secondPhase, Action<TrialRun> returnToScene)
    {
        using var run = new TrialRun(options) { IsStrict = true };
        Play("in the first playthrough");
        returnToScene(run);
        Play(secondPhase);

        void Play(string phase)
        {
            run.Phase = phase;
            run.Navigator.Arrive();
            string[] unsetFields = [.. UnsetFieldDetector.All()];
            if (unsetFields.Length > 0) throw run.Failure($"These fields are not set: {string.Join(", ", unsetFields)}.");
            run.Play();
        }
    }

    // End-to-end test that plays the playthrough after random touches. Detects games that are stuck, and objects that are lost.
    static void PlayAfterRandomTouches(TrialOptions options)
    {
        const int FuzzerSessions = 2;
        const int WindowChangeInterval = 12;
        const int TimeoutSeconds = 60;
        using var run = new TrialRun(options);
        var navigator = run.Navigator;
        var fuzzer = new TouchFuzzer(options.Seed) { Avoids = navigator.IsExit };
        float roundSeconds = 0;
        for (int session = 1; session <= FuzzerSessions; session++)
        {
            bool isFirstSession = session == 1;
            navigator.Arrive();
            // Records the objects before the interrupted playthrough, which may move the camera to other objects.
            var lostItems = new LostItemDetector(run);
            if (!isFirstSession) PlayHalfRound();
            run.Phase = isFirstSession ? "during random touches" : "during random touches after half a playthrough";
            TouchRandomly();
            // The first session of random touches ends by leaving the scene in the middle of a game. The second session does not, because
            // leaving can reset a stuck game.
            if (isFirstSession && navigator.HasNeighbours && navigator.IsInScene && navigator.TryLeave()) navigator.ReachNeighbour();
            navigator.Arrive();
            // Taps beside an object are processed with a delay, and could change the scene after the playthrough has read its state.
            run.WaitUntil("the last random tap is processed", static () => !Pointers.HasPendingInput, 1);
            run.Phase = $"after {session * options.RandomTouchSeconds} seconds of random touches";
            lostItems.StartSearch();
            roundSeconds = run.Play();
            lostItems.Check(TimeoutSeconds);
        }

        // Interrupts a playthrough half-way, so that random touches start from states that they rarely reach by themselves, such as a
        // started mission or a half-built tower.
        void PlayHalfRound()
        {
            run.Phase = "in the first half of a playthrough";
            run.Play(breakAfter: roundSeconds / 2);
            run.LiftAllFingers();
            navigator.Arrive();
        }

        void TouchRandomly()
        {
            using var check = new WorldCheck(TimeoutSeconds);
            for (int second = 0; second < options.RandomTouchSeconds; second++)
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
                navigator.Arrive();
            }
            fuzzer.Stop();
        }
    }
}
