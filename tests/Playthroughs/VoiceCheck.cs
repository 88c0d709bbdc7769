namespace Toybox.Playthroughs;

/// <summary>Checks that an idle player does not hear too many voices and spoken prompts.</summary>
sealed class VoiceCheck : IDisposable
{
    // Maximum number of voices and spoken hints per minute.
    const int MaxVoices = 6;

    // Time after a touch within which voices count as responses to the touch, in seconds.
    const float ResponseSeconds = 10;

    readonly TrialRun trialRun;
    SoundStatistics statistics = new();
    double listenFrom;

    public VoiceCheck(TrialRun run)
    {
        trialRun = run;
        run.Stepped += CountVoices;
    }

    public void Dispose() => trialRun.Stepped -= CountVoices;

    /// <summary>Throws an exception if there were more voices and spoken prompts per minute than allowed.</summary>
    public void ThrowIfTooMany()
    {
        if (statistics.Voices <= MaxVoices) return;
        string voices = string.Join(", ", statistics.Heard.Where(static sound => sound.IsVoice));
        throw trialRun.Failure($"There are too many voices: {voices} in a minute.");
    }

    void CountVoices()
    {
        // A finger is on the screen only if the test had to return to the scene. Responses to this touch do not count.
        if (Pointers.Fingers.Count > 0) listenFrom = Sound.Now + ResponseSeconds;
        if (Sound.Now < listenFrom) statistics = new();
        else statistics.Update();
    }
}
