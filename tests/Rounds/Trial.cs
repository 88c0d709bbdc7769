namespace Toybox.Rounds;

/// <summary>The table of trials that every round goes through.</summary>
public static class Trial
{
    public const string Pictures = "storyboard";

    public static IReadOnlyDictionary<string, Action<TrialOptions>> All { get; } = new Dictionary<string, Action<TrialOptions>>
    {
        ["start 16:9"] = static setting => RunFromStart(setting, "in the second round", static _ => { }),
        ["start 4:3"] = static setting =>
            RunFromStart(setting with { Window = (960, 720), IsSlow = true }, "on the second visit",
                static run => run.Tour.Revisit()),
        ["start 21:9"] = static setting =>
            RunFromStart(setting with { Window = (1680, 720) }, "on the next day", static run => run.RestartNextDay()),
        ["child"] = RunAfterRandomChild,
        ["leaving"] = LeavingTrial.Run,
        ["idle"] = IdleTrial.Run,
        ["answer"] = AnswerTrial.Run,
        [Pictures] = Storyboard.Draw,
    };

    /// <exception cref="RoundException">The place has failed it.</exception>
    public static void Run(TrialOptions setting)
    {
        try
        {
            All[setting.Trial](setting);
        }
        catch (Exception error) when (error is not RoundException)
        {
            throw new RoundException($"{setting.Title}:\nThe trial has thrown {error}");
        }
    }

    // Finds what cannot be won, or won again, and what is hidden, under a button or too small.
    static void RunFromStart(TrialOptions setting, string again, Action<TrialRun> comeBack)
    {
        using var run = new TrialRun(setting) { IsStrict = true };
        Play("in the first round");
        comeBack(run);
        Play(again);

        void Play(string stage)
        {
            run.Phase = stage;
            run.Tour.Arrive();
            if (UnsetFields.All().ToList() is { Count: > 0 } gaps) throw run.Failure($"No scene has set {string.Join(", ", gaps)}.");
            run.Play();
        }
    }

    // Finds the busy flag that stays, the seat that is never given back, the tool that is gone.
    static void RunAfterRandomChild(TrialOptions setting)
    {
        const int Spells = 2;
        const int Patience = 60;
        const int SameWindow = 12;
        using var run = new TrialRun(setting);
        var tour = run.Tour;
        var child = new TouchFuzzer(setting.Seed) { Avoids = tour.IsWayOut };
        float length = 0;
        for (int spell = 1; spell <= Spells; spell++)
        {
            tour.Arrive();
            // From the middle of a way, other things are in the picture than at its end.
            var belongings = new LostItems(run);
            if (spell > 1) PlayHalf();
            run.Phase = $"while the random child plays{(spell > 1 ? " on" : "")}";
            using var check = new WorldCheck(Patience);
            for (int second = 0; second < setting.ChildSeconds; second++)
            {
                Pointers.Simulator = child;
                for (int frame = TrialRun.FramesIn(1); frame > 0; frame--)
                {
                    run.Step();
                    check.UpdateHealthy();
                }
                check.Inspect(child.TouchCount, touchable: 1);
                if (second % SameWindow == SameWindow / 2) run.ChangeWindow();
                if (check.Faults is [var fault, ..]) throw run.Failure(fault);
                if (!tour.IsHere) TakeOver();
            }
            child.Stop();
            // The first time it leaves in the middle of whatever it has begun. The second time not: that would end what got stuck.
            if (spell == 1 && tour.HasNeighbours && tour.IsHere && tour.TryLeave()) tour.ReachNeighbour();
            tour.Arrive();
            // A tap beside a thing gets there only after the finger is up, and would take from the player what it has just seen.
            run.WaitUntil("the child's last tap is over", () => !Pointers.HasPendingInput, 1);
            run.Phase = $"after the random child has played for {spell * setting.ChildSeconds} seconds";
            belongings.Seek();
            length = run.Play();
            belongings.Check(Patience);
        }

        // What only a player brings about is there then: a mission under way, passengers, half a tower.
        void PlayHalf()
        {
            run.Phase = "in the round that the random child takes over";
            run.Play(breakAfter: length / 2);
            run.LiftAll();
            tour.Arrive();
        }

        void TakeOver()
        {
            child.Stop();
            tour.Arrive();
        }
    }
}
