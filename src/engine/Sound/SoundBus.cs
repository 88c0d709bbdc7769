namespace Toybox;

/// <summary>Audio bus that controls the volume and pitch of several sounds together.</summary>
public sealed class SoundBus
{
    internal SoundBus(string name, SoundKind kind)
    {
        Name = name;
        Kind = kind;
    }

    public string Name { get; }

    public SoundKind Kind { get; internal set; }

    public float Volume { get; set; } = 1;

    /// <summary>Playback speed of the bus's sounds. 1 is normal, 2 is twice as fast and an octave higher, 0 pauses them.</summary>
    public float Pitch { get; set; } = 1;

    public bool IsMuted { get; set; }

    /// <summary>Parent bus, which controls all sounds of the same kind. Null if this is such a bus itself.</summary>
    internal SoundBus? Parent
    {
        get
        {
            var kindBus = Sound.GetKindBus(Kind);
            return kindBus == this ? null : kindBus;
        }
    }

    internal float Level => IsMuted ? 0 : Volume;
}
