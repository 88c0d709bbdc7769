namespace Toybox;

/// <summary>Sound state of the world: the playing sounds, and the settings for their volume and pitch.</summary>
sealed class SoundWorld : IDisposable
{
    public SoundWorld() => Playing = new(Output, Listeners);

    /// <summary>Sound device or recording that receives the mix.</summary>
    public SoundOutput Output { get; } = new();

    /// <summary>Listeners for the events of all sounds.</summary>
    public SoundListeners Listeners { get; } = new();

    /// <summary>Sounds that are playing.</summary>
    public PlayingSounds Playing { get; }

    /// <summary>Groups of all sounds with the same name, which share a volume and a pitch.</summary>
    public SoundSettings<SoundGroup> Groups { get; } = new(static name => new(name));

    /// <summary>Buses by name. Each controls several sound groups together.</summary>
    public SoundSettings<SoundBus> Buses { get; } = new(static name => new(name, SoundKind.Effect));

    /// <summary>Playlists for music by name.</summary>
    public SoundSettings<Playlist> Playlists { get; } = new(static name => new(name), static playlist => playlist.Stop());

    /// <summary>Bus for each kind of sound, in the order of <see cref="SoundKind"/>.</summary>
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
