namespace Toybox.Playthroughs;

/// <summary>
/// Idle test: simulates a scene for several minutes without touches. Fails if no object prompts the player with an animation, if characters
/// speak too often, if pieces of music overlap, if two characters stand inside each other, if a character trembles, if the number of
/// coroutines, tweens or objects keeps growing, or if a touchable object can never be touched.
/// </summary>
static class IdleTrial
{
    // Duration of the characters' greeting after the player's arrival, in seconds. The greeting does not count as an invitation to play.
    const float GreetingSeconds = 4;

    public static void Run(TrialOptions options)
    {
        using var run = new TrialRun(options) { Phase = "without any touches" };
        run.Navigator.Arrive();
        CharacterOverlapCheck.Start(run);
        TremblingCheck.Start(run);
        var reachability = new ReachabilityCheck(run, options.CreatePlaythrough().HiddenOnPurpose);
        run.Simulate(GreetingSeconds);
        InvitationCheck.Run(run);
        LeakCheck.Run(run);
        run.Phase = "after some minutes without touches";
        run.Navigator.Arrive();
        run.Play();
        reachability.ThrowFaults();
    }
}
