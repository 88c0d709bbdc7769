namespace Toybox;

/// <summary>
/// Tunes that follow one another without a gap; a single one goes round for ever. A guest may take their place for a while.
/// </summary>
public sealed class Playlist
{
    /// <summary>The next tune is ready this long before it starts.</summary>
    const double PreloadSeconds = 1;

    const float FadeSeconds = .5f;

    readonly List<string> tunes = [];
    PlayingSound? currentSound;
    PlayingSound? next;
    string? interlude;
    double end;
    double resumePosition;
    int at;

    internal Playlist(string name) => Name = name;

    public string Name { get; }

    public IReadOnlyList<string> Tunes => tunes;

    /// <summary>The tune that is heard, or that would be.</summary>
    public string? Current => interlude ?? (tunes.Count > 0 ? tunes[at] : null);

    public bool IsPlaying => currentSound is { IsLeaving: false };

    public float Volume { get; set; } = 1;

    /// <summary>It goes on in silence.</summary>
    public bool IsMuted { get; set; }

    internal SceneLifetime Lifetime { get; set; }

    float Level => IsMuted ? 0 : Volume;

    /// <summary>Sets the tunes. If it is playing and the current one is not among them, it changes over.</summary>
    public Playlist With(params ReadOnlySpan<string> names)
    {
        string? current = Current;
        resumePosition = 0;
        tunes.Clear();
        tunes.AddRange(names);
        at = current is null ? 0 : Math.Max(0, tunes.IndexOf(current));
        if (IsPlaying) Play();
        return this;
    }

    /// <summary>Begins, or comes back from a guest to where it was interrupted. What already plays goes on.</summary>
    public void Play()
    {
        interlude = null;
        Begin();
        if (resumePosition > 0) currentSound?.Position = resumePosition;
        resumePosition = 0;
    }

    /// <summary>Plays one tune round and round until the list is asked for again.</summary>
    public void Play(string name)
    {
        // A tune that has not been made has not been heard.
        if (interlude is null && tunes.Count == 1 && currentSound is { IsLeaving: false, Clip.IsReady: true }) resumePosition =
            currentSound.Position;
        interlude = name;
        Begin();
    }

    public void Stop(float fade = 0)
    {
        currentSound?.FadeOut(fade);
        next?.Stop();
        currentSound = null;
        next = null;
    }

    internal void Step()
    {
        if (currentSound is not null) currentSound.Volume = Level;
        if (next is not null) next.Volume = Level;
        if (currentSound is null || interlude is not null || tunes.Count < 2) return;
        if (next is null)
        {
            if (end == 0 && currentSound.State == PlayingSound.Stage.Sounding) end = currentSound.End;
            if (end > 0 && Sound.Now >= end - PreloadSeconds) next = Start(tunes[(at + 1) % tunes.Count], Math.Max(0, end - Sound.Now));
        }
        else if (Sound.Now >= end)
        {
            currentSound.FadeOut(.05f);
            (currentSound, next, end, at) = (next, null, 0, (at + 1) % tunes.Count);
        }
    }

    void Begin()
    {
        if (Current is not { } name || IsPlaying && currentSound!.Name == name) return;
        bool follows = IsPlaying;
        Stop(FadeSeconds);
        currentSound = Start(name, 0);
        end = 0;
        if (follows) currentSound?.FadeIn(FadeSeconds);
    }

    PlayingSound? Start(string name, double delay)
    {
        // It plays on from place to place, whichever has started it.
        using var scope = Scenes.Within(null);
        return Sound.Group(name).Play(null, Level, 1, (float)delay, loops: interlude is not null || tunes.Count == 1);
    }
}
