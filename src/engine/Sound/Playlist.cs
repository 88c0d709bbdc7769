namespace Toybox;

/// <summary>Tunes that follow one another without a gap. A single one goes round for ever.</summary>
public sealed class Playlist
{
    /// <summary>The next tune is ready this long before it starts.</summary>
    const double Ahead = 1;

    readonly List<string> tunes = [];
    PlayingSound? now, next;
    double end;
    int at;

    internal Playlist(string name) => Name = name;

    public string Name { get; }

    public IReadOnlyList<string> Tunes => tunes;

    /// <summary>The tune that is heard, or was heard last.</summary>
    public string? Current => tunes.Count > 0 ? tunes[at] : null;

    public bool IsPlaying => now is { IsLeaving: false };

    public float Volume { get; set; } = 1;

    /// <summary>It goes on in silence.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Sets the tunes. What plays goes on if it is among them, else it makes way.</summary>
    public Playlist With(params ReadOnlySpan<string> names)
    {
        string? current = Current;
        tunes.Clear();
        tunes.AddRange(names);
        at = Math.Max(0, current is null ? 0 : tunes.IndexOf(current));
        if (IsPlaying && Current != current) Play();
        return this;
    }

    /// <summary>Begins, or changes over to a tune of the list or a new one. What is already playing goes on.</summary>
    public void Play(string? name = null, float fade = .5f)
    {
        if (name is not null)
        {
            if (!tunes.Contains(name)) tunes.Add(name);
            if (IsPlaying && Current == name) return;
            at = tunes.IndexOf(name);
        }
        else if (IsPlaying && now!.Name == Current) return;
        if (Current is null) return;
        bool follows = IsPlaying;
        Stop(fade);
        (now, end) = (Start(Current, 0), 0);
        if (follows) now?.FadeIn(fade);
    }

    public void Stop(float fade = 0)
    {
        now?.FadeOut(fade);
        next?.Stop();
        (now, next) = (null, null);
    }

    internal void Step()
    {
        float level = IsMuted ? 0 : Volume;
        if (now is not null) now.Volume = level;
        if (next is not null) next.Volume = level;
        if (now is null || tunes.Count < 2) return;
        if (next is null)
        {
            // How long a tune is, is known when it is ready.
            if (end == 0 && (now.Clip.IsReady || Sound.IsSilent)) end = Sound.Now + now.Clip.Seconds - now.Position;
            if (end > 0 && Sound.Now >= end - Ahead) next = Start(tunes[(at + 1) % tunes.Count], Math.Max(0, end - Sound.Now));
        }
        else if (Sound.Now >= end)
        {
            now.FadeOut(.05f);
            (now, next, end, at) = (next, null, 0, (at + 1) % tunes.Count);
        }
    }

    PlayingSound? Start(string name, double delay) =>
        Sound.Group(name).Play(null, IsMuted ? 0 : Volume, 1, (float)delay, loops: tunes.Count == 1);
}
