namespace Toybox.Playthroughs;

/// <summary>Checks that voices and music pause while the player does not touch a scene.</summary>
sealed class IdleSoundCheck(TrialRun run)
{
    // Maximum number of voices and spoken hints per minute.
    const int MaxVoices = 6;

    // Time after a touch within which voices count as responses to the touch, in seconds.
    const float ResponseSeconds = 10;

    // Maximum time for which two pieces of music overlap, in seconds.
    const float CrossFadeSeconds = 2;

    SoundStatistics statistics = new();
    double listenFrom;
    int overlappingFrames;

    /// <summary>Listens for a minute. Throws an exception if there are too many voices, or if two pieces of music overlap.</summary>
    /// <param name="wait">Simulates a minute in the scene without any touches.</param>
    public void Run(Action wait)
    {
        run.Stepped += Update;
        wait();
        run.Stepped -= Update;
        if (statistics.Voices <= MaxVoices) return;
        string voices = string.Join(", ", statistics.Heard.Where(static sound => sound.IsVoice));
        throw run.Failure($"There are too many voices: {voices} in a minute.");
    }

    void Update()
    {
        CountVoices();
        CheckMusic();
    }

    void CountVoices()
    {
        // If the test has to return to the scene, a finger is on the screen. Voices then count only after the response time.
        if (Pointers.Fingers.Count > 0) listenFrom = Sound.Now + ResponseSeconds;
        if (Sound.Now < listenFrom) statistics = new();
        else statistics.Update();
    }

    void CheckMusic()
    {
        string[] tunes = [.. Sound.Playing.Where(IsAudibleMusic).DistinctBy(static sound => sound.Clip.SyncGroup)
            .Select(static sound => sound.Name)];
        overlappingFrames = tunes.Length > 1 ? overlappingFrames + 1 : 0;
        if (overlappingFrames > TrialRun.FramesIn(CrossFadeSeconds))
            throw run.Failure($"Two pieces of music play at once: {string.Join(" and ", tunes)}.");
    }

    static bool IsAudibleMusic(PlayingSound sound) => sound is { IsPlaying: true, CurrentGain: > .05f, Clip.SyncGroup: not null };
}
