namespace Toybox;

/// <summary>Music playlist with gapless playback. A single tune loops. Another tune can temporarily interrupt the playlist.</summary>
public sealed class Playlist
{
    /// <summary>How long before the end of a tune the next one is prepared, in seconds.</summary>
    const double PreloadSeconds = 1;

    const float FadeSeconds = .5f;

    /// <summary>Duration of the fade-out at the end of a tune, in seconds.</summary>
    const float EndFadeSeconds = .05f;

    readonly List<string> tunes = [];
    PlayingTune? current;
    PlayingTune? next;
    int tuneIndex;

    // Name of the tune that interrupts the playlist, or null.
    string? interlude;

    // Position at which the playlist continues after the interruption, in seconds.
    double resumePosition;

    internal Playlist(string name) => Name = name;

    public string Name { get; }

    public IReadOnlyList<string> Tunes => tunes;

    /// <summary>Name of the current tune, even if it is not playing. Null if the playlist is empty.</summary>
    public string? CurrentName => interlude ?? (tunes.Count > 0 ? tunes[tuneIndex] : null);

    public bool IsPlaying => current is { Sound.IsEnding: false };

    public float Volume { get; set; } = 1;

    /// <summary>Whether the music is muted. It continues silently and keeps its position.</summary>
    public bool IsMuted { get; set; }

    float EffectiveVolume => IsMuted ? 0 : Volume;

    int NextTuneIndex => (tuneIndex + 1) % tunes.Count;

    bool RepeatsTune => interlude is not null || tunes.Count < 2;

    /// <summary>
    /// Replaces the tunes of the playlist. During playback, the current tune continues if it is still included. Otherwise, the first tune
    /// starts.
    /// </summary>
    public Playlist SetTunes(params ReadOnlySpan<string> names)
    {
        string? currentName = CurrentName;
        resumePosition = 0;
        tunes.Clear();
        tunes.AddRange(names);
        tuneIndex = currentName is null ? 0 : Math.Max(0, tunes.IndexOf(currentName));
        if (IsPlaying) Play();
        return this;
    }

    /// <summary>Starts the playlist, or resumes it after an interruption. Has no effect if it is already playing.</summary>
    public void Play()
    {
        interlude = null;
        StartCurrentTune();
        if (resumePosition > 0) current?.Sound.Position = resumePosition;
        resumePosition = 0;
    }

    /// <summary>Interrupts the playlist with another tune, which loops until <see cref="Play()"/> is called.</summary>
    public void Play(string name)
    {
        // If the tune has not been ready yet, there is no position to return to.
        bool isSingleTune = interlude is null && tunes.Count == 1;
        if (isSingleTune && current?.Sound is { IsEnding: false, Clip.IsReady: true } heardSound) resumePosition = heardSound.Position;
        interlude = name;
        StartCurrentTune();
    }

    public void Stop(float fadeSeconds = 0)
    {
        current?.Sound.FadeOut(fadeSeconds);
        next?.Sound.Stop();
        current = null;
        next = null;
    }

    internal void Step()
    {
        current?.Sound.Volume = EffectiveVolume;
        next?.Sound.Volume = EffectiveVolume;
        if (RepeatsTune || current?.EndTime is not { } endTime) return;
        if (next is null) PrepareNextTune(endTime);
        else if (Sound.Now >= endTime) ContinueWithNextTune();
    }

    // Starts the next tune shortly before the current one ends, with a delay until that end.
    void PrepareNextTune(double endTime)
    {
        bool isDue = Sound.Now >= endTime - PreloadSeconds;
        if (isDue) next = Start(tunes[NextTuneIndex], delay: Math.Max(0, endTime - Sound.Now));
    }

    void ContinueWithNextTune()
    {
        current?.Sound.FadeOut(EndFadeSeconds);
        current = next;
        next = null;
        tuneIndex = NextTuneIndex;
    }

    void StartCurrentTune()
    {
        var playingSound = IsPlaying ? current?.Sound : null;
        if (CurrentName is not { } name || playingSound?.Name == name) return;
        Stop(FadeSeconds);
        current = Start(name, delay: 0);
        if (playingSound is not null) current?.Sound.FadeIn(FadeSeconds);
    }

    PlayingTune? Start(string name, double delay)
    {
        // The music does not belong to a scene, so that it continues when the scene changes.
        using var scope = Scenes.Within(null);
        var sound = Sound.GetGroup(name).Play(target: null, EffectiveVolume, pitch: 1, (float)delay, loops: RepeatsTune);
        return sound is null ? null : new(sound);
    }
}
