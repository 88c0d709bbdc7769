namespace Toybox.Playthroughs;

/// <summary>Provides the end-to-end tests, called trials, that are run with every <see cref="Playthrough"/>.</summary>
public static class Trial
{
    /// <summary>Name of the trial that saves a storyboard of the playthrough.</summary>
    public const string Pictures = "storyboard";

    /// <summary>All trials, which are end-to-end tests of a playthrough, keyed by name.</summary>
    public static IReadOnlyDictionary<string, Action<TrialOptions>> All { get; } = new Dictionary<string, Action<TrialOptions>>
    {
        ["start 16:9"] = static options =>
            PlayTwice(options with { HasSecondFinger = true }, "in the second playthrough", static _ => { }),
        ["start 4:3"] = static options =>
            PlayTwice(options with { Window = (960, 720), IsSlow = true }, "on the second visit", static run => run.Navigator.Revisit()),
        // On a phone, a fingertip covers 15% of the screen height.
        ["start 21:9"] = static options => PlayTwice(options with { Window = (1680, 720), Dpi = 280, HasSlippingTaps = true },
            "on the next day", static run => run.RestartNextDay()),
        ["child"] = RandomTouchTrial.Run,
        ["leaving"] = LeavingTrial.Run,
        ["idle"] = IdleTrial.Run,
        ["answer"] = TapResponseTrial.Run,
        ["drop"] = DropTrial.Run,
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
        CharacterOverlapCheck.Start(run);
        TremblingCheck.Start(run);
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
}
