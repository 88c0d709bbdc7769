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

    readonly List<string> tunes = [];
    PlayingSound? currentSound;
    PlayingSound? nextSound;
    string? interlude;
    double currentEndTime;
    double resumePosition;
    int tuneIndex;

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
        Begin();
        if (resumePosition > 0) currentSound?.Position = resumePosition;
        resumePosition = 0;
    }

    /// <summary>Interrupts the playlist with another tune, which repeats until <see cref="Play()"/> is called.</summary>
    public void Play(string name)
    {
        // If the tune has not been ready yet, there is no position to return to.
        bool hasBeenHeard = currentSound is { IsEnding: false, Clip.IsReady: true };
        if (interlude is null && tunes.Count == 1 && hasBeenHeard) resumePosition = currentSound!.Position;
        interlude = name;
        Begin();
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
        if (currentSound is not null) currentSound.Volume = EffectiveVolume;
        if (nextSound is not null) nextSound.Volume = EffectiveVolume;
        if (currentSound is null || interlude is not null || tunes.Count < 2) return;
        int nextIndex = (tuneIndex + 1) % tunes.Count;
        if (nextSound is null) PreloadNext(tunes[nextIndex]);
        else if (Sound.Now >= currentEndTime) SwitchTo(nextIndex);
    }

    // Starts the next tune with a delay, shortly before the current one ends.
    void PreloadNext(string name)
    {
        if (currentEndTime == 0 && currentSound!.Playback.CurrentStage == SoundPlayback.Stage.Sounding)
            currentEndTime = currentSound.Playback.Position.EndTime;
        bool isDue = currentEndTime > 0 && Sound.Now >= currentEndTime - PreloadSeconds;
        if (isDue) nextSound = Start(name, Math.Max(0, currentEndTime - Sound.Now));
    }

    void SwitchTo(int nextIndex)
    {
        currentSound!.FadeOut(.05f);
        currentSound = nextSound;
        nextSound = null;
        currentEndTime = 0;
        tuneIndex = nextIndex;
    }

    void Begin()
    {
        if (CurrentName is not { } name || IsPlaying && currentSound!.Name == name) return;
        bool wasPlaying = IsPlaying;
        Stop(FadeSeconds);
        currentSound = Start(name, delay: 0);
        currentEndTime = 0;
        if (wasPlaying) currentSound?.FadeIn(FadeSeconds);
    }

    PlayingSound? Start(string name, double delay)
    {
        // The music does not belong to a scene, so that it continues when the scene changes.
        using var scope = Scenes.Within(null);
        return Sound.GetGroup(name).Play(target: null, EffectiveVolume, 1, (float)delay, loops: interlude is not null || tunes.Count == 1);
    }
}
