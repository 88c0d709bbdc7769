namespace Toybox.Playthroughs;

/// <summary>Recording of everything that is visible and audible during and after a tap, or in the same period without a tap.</summary>
sealed class TapRecording
{
    public const int FingerId = 0;

    /// <summary>Duration of a tap, in seconds.</summary>
    public const float TapSeconds = .1f;

    // Minimum visible motion or change that counts as a response, as a fraction of the screen height.
    const float MinChange = .004f;

    // Number of frames between two snapshots of the scene.
    const int FrameInterval = 3;

    readonly List<SceneSnapshot> snapshots = [];
    readonly List<string> sounds = [];

    /// <summary>Records the response to a tap.</summary>
    /// <param name="tapPosition">Screen position of the tap, or null for no tap.</param>
    /// <param name="seconds">Duration of the recording, in seconds.</param>
    public static TapRecording Record(TrialRun run, Vector2? tapPosition, float seconds)
    {
        var recording = new TapRecording();
        Sound.SoundStarted += recording.AddSound;
        if (tapPosition is { } position) Pointers.Press(FingerId, position);
        for (int frame = 0; frame < TrialRun.FramesIn(seconds); frame++)
        {
            if (frame == TrialRun.FramesIn(TapSeconds) && tapPosition is not null) Pointers.Release(FingerId);
            run.Step();
            if (frame % FrameInterval == 0) recording.snapshots.Add(new());
        }
        Sound.SoundStarted -= recording.AddSound;
        return recording;
    }

    public bool IsSameAs(TapRecording other) => LooksLike(other) && SoundsNotIn(other).Count == 0;

    public bool LooksLike(TapRecording other) =>
        snapshots.Zip(other.snapshots).All(static pair => pair.First.GetDifference(pair.Second) < MinChange);

    /// <summary>
    /// Returns the names of the sounds that are played more often in this recording than in another one. Each name occurs once per
    /// additional playback.
    /// </summary>
    public List<string> SoundsNotIn(TapRecording other)
    {
        List<string> remaining = [.. sounds];
        foreach (string sound in other.sounds) remaining.Remove(sound);
        return remaining;
    }

    void AddSound(PlayingSound sound)
    {
        if (sound.IsAudible) sounds.Add(sound.Name);
    }
}
