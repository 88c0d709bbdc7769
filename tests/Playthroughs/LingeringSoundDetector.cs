namespace Toybox.Playthroughs;

/// <summary>Detects sounds that keep playing after the player has left their scene.</summary>
sealed class LingeringSoundDetector(TrialRun run) : IDisposable
{
    // Time after the arrival in another scene within which the sounds of the previous scene may end or fade out, in seconds.
    const float FadeSeconds = 1.5f;

    // Duration for which the test listens for lingering sounds, in seconds. Begins after <see cref="FadeSeconds"/>.
    const float ListenSeconds = 4;

    // Duration for which the test listens after the activity was closed, in seconds.
    const float ClosedListenSeconds = .5f;

    // Gain below which a sound is inaudible. Corresponds to -34 dB.
    const float MinGain = .02f;

    readonly SoundOrigins origins = new(run.Navigator);
    readonly List<LingeringSound> candidates = [];

    /// <summary>Sounds that may have continued after the player left the scene. They may also belong to the next scene.</summary>
    public IReadOnlyList<LingeringSound> Candidates => candidates;

    public void Dispose() => origins.Dispose();

    /// <summary>Whether a sound can be heard now.</summary>
    public static bool IsAudible(PlayingSound sound) => sound is { IsPlaying: true, IsPaused: false, CurrentGain: > MinGain };

    /// <summary>Throws an exception if a looping sound continues after the activity has been closed.</summary>
    public void CheckSilenceAfterClosing()
    {
        run.Simulate(FadeSeconds);
        for (int frame = TrialRun.FramesIn(ClosedListenSeconds); frame > 0; frame--)
        {
            foreach (var sound in Sound.Playing)
                if (IsAudible(sound) && !sound.IsShort)
                    throw run.Failure($"The sound \"{sound.Name}\" continues after the activity was closed.");
            run.Step();
        }
    }

    /// <summary>
    /// Waits after a scene change, and listens for sounds of the previous scene that are still playing. Throws an exception if a sound
    /// certainly belongs to that scene, and adds the others to <see cref="Candidates"/>.
    /// </summary>
    public void ListenAfterSceneChange() => origins.RecordSoundsOfSceneCode(() =>
    {
        run.Simulate(FadeSeconds);
        for (int frame = TrialRun.FramesIn(ListenSeconds); frame > 0 && !run.Navigator.IsInScene; frame--)
        {
            foreach (var sound in Sound.Playing)
                if (IsAudible(sound)) CheckSoundAfterSceneChange(sound);
            run.Step();
        }
    });

    void CheckSoundAfterSceneChange(PlayingSound sound)
    {
        string scene = run.Navigator.CurrentSceneName;
        string fault = $"The sound \"{sound.Name}\" of this scene continues in {scene}.";
        if (origins.IsEmittedInScene(sound)) throw run.Failure(fault);
        if (!origins.MayBelongToScene(sound) || candidates.Exists(other => other.Name == sound.Name && other.Scene == scene)) return;
        // Does not use TrialRun.Failure, which would save a screenshot although this may not be a fault.
        candidates.Add(new(sound.Name, scene, run.Heading + fault));
    }
}
