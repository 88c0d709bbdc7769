namespace Toybox.Playthroughs;

/// <summary>Checks that a touchable object prompts an idle player with an animation, such as hopping or waving.</summary>
static class InvitationCheck
{
    const float MinuteSeconds = 60;

    // Duration of the quiet phase after the greeting, in seconds. The baseline motion of each object is measured in this phase.
    const float QuietSeconds = 3.5f;

    // Timeout for an invitation to play, in minutes.
    const int MaxMinutesToInvitation = 2;

    public static void Run(TrialRun run)
    {
        string largestMotion = "";
        for (int minute = 0; minute < MaxMinutesToInvitation; minute++)
        {
            var motion = new MotionDetector(run.Navigator, isGreetingOver: minute > 0);
            RecordBaselineMotion(run, motion);
            if (IsInvitedWithinMinute(run, motion)) return;
            largestMotion = motion.LargestMotion;
        }
        throw run.Failure($"No touchable object has moved to invite the player. The largest motion within a minute: {largestMotion}.");
    }

    static void RecordBaselineMotion(TrialRun run, MotionDetector motion)
    {
        for (int frame = TrialRun.FramesIn(QuietSeconds); frame > 0; frame--)
        {
            run.Step();
            motion.RecordBaselineMotion();
        }
    }

    // Returns whether a touchable object invites the player with an animation within a minute. Also returns true if the scene continues to
    // the next one by itself.
    static bool IsInvitedWithinMinute(TrialRun run, MotionDetector motion)
    {
        for (int frame = TrialRun.FramesIn(MinuteSeconds); run.Navigator.IsInScene && !motion.DetectUnusualMotion(); frame--)
        {
            if (frame == 0) return false;
            run.Step();
        }
        return true;
    }
}
