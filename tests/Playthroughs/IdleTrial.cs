namespace Toybox.Playthroughs;

/// <summary>
/// Test that does not touch a scene for several minutes. Fails if no object moves to invite the player, if voices or music never pause, if
/// the number of coroutines, tweens or objects keeps growing, or if a touchable object can never be touched.
/// </summary>
static class IdleTrial
{
    // Duration of the characters' greeting after the player's arrival, in seconds. The greeting does not count as an invitation to play.
    const float GreetingSeconds = 4;

    public static void Run(TrialOptions options)
    {
        using var run = new TrialRun(options) { Phase = "without any touches" };
        run.Navigator.Arrive();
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
