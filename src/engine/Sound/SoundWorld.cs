namespace Toybox;

/// <summary>Sound system of the world: its output, the playing sounds, and their volume and pitch settings.</summary>
sealed class SoundWorld : IDisposable
{
    public SoundWorld() => Playing = new(Output, Listeners);

    /// <summary>Audio output for the mix: a sound device or a recording.</summary>
    public SoundOutput Output { get; } = new();

    /// <summary>Listeners for the events of all sounds.</summary>
    public SoundListeners Listeners { get; } = new();

    /// <summary>Currently playing sounds.</summary>
    public PlayingSounds Playing { get; }

    /// <summary>Sound groups by name. All sounds with the same name share a volume and a pitch.</summary>
    public SoundSettings<SoundGroup> Groups { get; } = new(static name => new(name));

    /// <summary>Mixer buses by name. Each controls several sound groups together.</summary>
    public SoundSettings<SoundBus> Buses { get; } = new(static name => new(name, SoundKind.Effect));

    /// <summary>Music playlists by name.</summary>
    public SoundSettings<Playlist> Playlists { get; } = new(static name => new(name), static playlist => playlist.Stop());

    /// <summary>Default mixer bus for each kind of sound, in the order of <see cref="SoundKind"/>.</summary>
    public SoundBus[] KindBuses { get; } = [.. Enum.GetValues<SoundKind>().Select(static kind => new SoundBus(kind.ToString(), kind))];

    /// <summary>Updates all sounds. Called once per frame.</summary>
    public void Step()
    {
        Playing.Step();
        foreach (var (group, _) in Groups.All) group.Step();
        foreach (var (playlist, lifetime) in Playlists.All)
        {
            if (lifetime.HasEnded) playlist.Stop();
            else playlist.Step();
        }
        Playing.Balance();
        Output.Step();
        Playing.ReportStartsAndEnds();
    }

    /// <summary>Closes the sound device.</summary>
    public void Dispose() => Output.Dispose();
}
