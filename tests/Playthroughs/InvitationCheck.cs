namespace Toybox.Playthroughs;

/// <summary>Checks that an object moves to invite an idle player.</summary>
static class InvitationCheck
{
    const float MinuteSeconds = 60;

    // Duration of the phase after the greeting in which the usual motion of each object is measured, in seconds.
    const float QuietSeconds = 3.5f;

    // Timeout for an invitation to play, in minutes.
    const int MaxMinutesToInvitation = 2;

    public static void Run(TrialRun run)
    {
        string largestMotion = "";
        for (int minute = 0; minute < MaxMinutesToInvitation; minute++)
            if (WaitForInvitation(run, isGreetingOver: minute > 0, out largestMotion)) return;
        throw run.Failure($"No touchable object has moved to invite the player. The largest motion within a minute: {largestMotion}.");
    }

    // Waits until a touchable object moves noticeably to invite the player. Returns false if none does so within a minute.
    static bool WaitForInvitation(TrialRun run, bool isGreetingOver, out string largestMotion)
    {
        var motion = new MotionDetector(run.Navigator, isGreetingOver);
        for (int frame = TrialRun.FramesIn(QuietSeconds); frame > 0; frame--)
        {
            run.Step();
            motion.RecordBaselineMotion();
        }
        // A scene that continues to the next one by itself needs no invitation.
        bool isFound = !run.Navigator.IsInScene || motion.DetectUnusualMotion();
        for (int frame = TrialRun.FramesIn(MinuteSeconds); frame > 0 && !isFound; frame--)
        {
            run.Step();
            isFound = !run.Navigator.IsInScene || motion.DetectUnusualMotion();
        }
        largestMotion = motion.LargestMotion;
        return isFound;
    }
}
