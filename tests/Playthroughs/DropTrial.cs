namespace Toybox.Playthroughs;

/// <summary>
/// Test that drags figures, characters and props to free places that accept them, such as seats, shelves and hands. Fails if one kind of
/// object hardly ever gets to one kind of place.
/// </summary>
static class DropTrial
{
    // Time between the arrival in the scene and the first drag, in seconds.
    const float FirstDropDelay = 4;

    // Time after which the playthrough is interrupted for more drags, in seconds. By then, some scenes have more objects and places.
    const float PlaySeconds = 30;

    public static void Run(TrialOptions options)
    {
        using var run = new TrialRun(options);
        Dictionary<string, DropCheck> checks = [];
        run.Navigator.Arrive();
        run.Simulate(FirstDropDelay);
        DropAll(run, checks);
        run.Play(breakAfter: PlaySeconds);
        run.LiftAllFingers();
        run.Navigator.Arrive();
        DropAll(run, checks);
    }

    static void DropAll(TrialRun run, Dictionary<string, DropCheck> checks)
    {
        // Time for which the object and the game react to a drag, in seconds.
        const float PauseSeconds = 1;

        while (FindOpenPairs(run, checks) is [_, ..] pairs)
        {
            var pair = run.Random.GetItems(pairs, 1)[0];
            if (!checks.TryGetValue(pair.Kind, out var check)) checks[pair.Kind] = check = new(run);
            check.Try(pair);
            run.Simulate(PauseSeconds);
            if (!run.Navigator.IsInScene) run.Navigator.Arrive();
        }
    }

    // Returns all pairs of a kind that needs more drags.
    static DropPair[] FindOpenPairs(TrialRun run, Dictionary<string, DropCheck> checks) =>
        [.. DropPair.FindAll(run.Navigator).Where(pair => checks.GetValueOrDefault(pair.Kind) is not { IsComplete: true })];
}
