namespace Toybox;

/// <summary>
/// Playlist of tunes, which are played one after the other without gaps. A single tune repeats. Another tune can temporarily interrupt the
/// playlist.
/// </summary>
public sealed class Playlist
{
    /// <summary>Time before the end of a tune at which the next tune is prepared, in seconds.</summary>
    const double PreloadSeconds = 1;

    const float FadeSeconds = .5f;

    /// <summary>Fade-out of a tune that has reached its end, in seconds.</summary>
    const float EndFadeSeconds = .05f;

    readonly List<string> tunes = [];
    PlayingSound? currentSound;
    PlayingSound? nextSound;
    string? interlude;
    double resumePosition;
    int tuneIndex;

    // Null as long as the current tune has not been heard.
    double? currentEndTime;

    internal Playlist(string name) => Name = name;

    public string Name { get; }

    public IReadOnlyList<string> Tunes => tunes;

    /// <summary>Name of the current tune, even if it is not playing. Null if the list is empty.</summary>
    public string? CurrentName => interlude ?? (tunes.Count > 0 ? tunes[tuneIndex] : null);

    public bool IsPlaying => currentSound is { IsEnding: false };

    public float Volume { get; set; } = 1;

    /// <summary>Whether the music is muted. It continues silently, so that it keeps its position.</summary>
    public bool IsMuted { get; set; }

    float EffectiveVolume => IsMuted ? 0 : Volume;

    bool RepeatsTune => interlude is not null || tunes.Count < 2;

    /// <summary>
    /// Replaces the tunes. If the playlist is playing, the current tune continues if it is still included. Otherwise, the first tune
    /// starts.
    /// </summary>
    public Playlist SetTunes(params ReadOnlySpan<string> names)
    {
        string? current = CurrentName;
        resumePosition = 0;
        tunes.Clear();
        tunes.AddRange(names);
        tuneIndex = current is null ? 0 : Math.Max(0, tunes.IndexOf(current));
        if (IsPlaying) Play();
        return this;
    }

    /// <summary>Starts the playlist, or returns to it after an interruption. Has no effect if it is already playing.</summary>
    public void Play()
    {
        interlude = null;
        StartCurrentTune();
        if (resumePosition > 0) currentSound?.Position = resumePosition;
        resumePosition = 0;
    }

    /// <summary>Interrupts the playlist with another tune, which repeats until <see cref="Play()"/> is called.</summary>
    public void Play(string name)
    {
        // If the tune has not been ready yet, there is no position to return to.
        bool isSingleTune = interlude is null && tunes.Count == 1;
        if (isSingleTune && currentSound is { IsEnding: false, Clip.IsReady: true } heardTune) resumePosition = heardTune.Position;
        interlude = name;
        StartCurrentTune();
    }

    public void Stop(float fadeSeconds = 0)
    {
        currentSound?.FadeOut(fadeSeconds);
        nextSound?.Stop();
        currentSound = null;
        nextSound = null;
    }

    internal void Step()
    {
        currentSound?.Volume = EffectiveVolume;
        nextSound?.Volume = EffectiveVolume;
        if (currentSound is null || RepeatsTune) return;
        currentEndTime ??= FindEndTime(currentSound);
        if (currentEndTime is { } endTime) ContinueWithNextTune(currentSound, endTime);
    }

    static double? FindEndTime(PlayingSound sound) =>
        sound.Playback.CurrentStage == SoundPlayback.Stage.Sounding ? sound.Playback.Position.EndTime : null;

    // The next tune is started with a delay, shortly before the current one ends, and replaces it at its end.
    void ContinueWithNextTune(PlayingSound endingSound, double endTime)
    {
        int nextIndex = (tuneIndex + 1) % tunes.Count;
        if (nextSound is null)
        {
            bool isDue = Sound.Now >= endTime - PreloadSeconds;
            if (isDue) nextSound = Start(tunes[nextIndex], delay: Math.Max(0, endTime - Sound.Now));
            return;
        }
        if (Sound.Now < endTime) return;
        endingSound.FadeOut(EndFadeSeconds);
        currentSound = nextSound;
        nextSound = null;
        currentEndTime = null;
        tuneIndex = nextIndex;
    }

    void StartCurrentTune()
    {
        var playingSound = IsPlaying ? currentSound : null;
        if (CurrentName is not { } name || playingSound?.Name == name) return;
        Stop(FadeSeconds);
        currentSound = Start(name, delay: 0);
        currentEndTime = null;
        if (playingSound is not null) currentSound?.FadeIn(FadeSeconds);
    }

    PlayingSound? Start(string name, double delay)
    {
        // The music does not belong to a scene, so that it continues when the scene changes.
        using var scope = Scenes.Within(null);
        return Sound.GetGroup(name).Play(target: null, EffectiveVolume, pitch: 1, (float)delay, loops: RepeatsTune);
    }
}
