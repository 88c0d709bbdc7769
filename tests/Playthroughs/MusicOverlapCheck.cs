namespace Toybox.Playthroughs;

/// <summary>Checks that two pieces of music never overlap for longer than a cross-fade. Throws an exception if they do.</summary>
sealed class MusicOverlapCheck : IDisposable
{
    const float MaxCrossFadeSeconds = 2;

    // Gain below which music does not count. Corresponds to -26 dB.
    const float MinGain = .05f;

    readonly TrialRun trialRun;
    int overlappingFrames;

    public MusicOverlapCheck(TrialRun run)
    {
        trialRun = run;
        run.Stepped += CheckMusic;
    }

    public void Dispose() => trialRun.Stepped -= CheckMusic;

    void CheckMusic()
    {
        string[] tunes = [.. Sound.Playing.Where(IsAudibleMusic).DistinctBy(static sound => sound.Clip.SyncGroup)
            .Select(static sound => sound.Name)];
        overlappingFrames = tunes.Length > 1 ? overlappingFrames + 1 : 0;
        if (overlappingFrames > TrialRun.FramesIn(MaxCrossFadeSeconds))
            throw trialRun.Failure($"Two pieces of music play at once: {string.Join(" and ", tunes)}.");
    }

    static bool IsAudibleMusic(PlayingSound sound) => sound is { IsPlaying: true, CurrentGain: > MinGain, Clip.SyncGroup: not null };
}
