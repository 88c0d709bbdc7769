namespace Toybox;

/// <summary>All playing sounds, with the settings for their volume and pitch. Exists as long as the world in which they are heard.</summary>
sealed class SoundWorld : IDisposable
{
    public SoundWorld() => Playing = new(Output, Listeners);

    /// <summary>Sound device or recording that receives the mix.</summary>
    public SoundOutput Output { get; } = new();

    /// <summary>Listeners for the events of all sounds.</summary>
    public SoundListeners Listeners { get; } = new();

    /// <summary>Sounds that are playing.</summary>
    public PlayingSounds Playing { get; }

    /// <summary>Sounds by name, with the settings that all sounds of the same name share.</summary>
    public SoundSettings<SoundGroup> Groups { get; } = new(static name => new(name));

    /// <summary>Buses by name, which control several groups together.</summary>
    public SoundSettings<SoundBus> Buses { get; } = new(static name => new(name, SoundKind.Effect));

    /// <summary>Playlists for music by name.</summary>
    public SoundSettings<Playlist> Playlists { get; } = new(static name => new(name), static playlist => playlist.Stop());

    /// <summary>Bus for each kind of sound, in the order of <see cref="SoundKind"/>.</summary>
    public SoundBus[] KindBuses { get; } = [.. Enum.GetValues<SoundKind>().Select(static kind => new SoundBus(kind.ToString(), kind))];

    /// <summary>Updates all sounds. Called once per frame.</summary>
    public void Step()
    {
        Playing.Follow();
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
