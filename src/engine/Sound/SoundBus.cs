namespace Toybox;

/// <summary>Turns many sounds up or down together.</summary>
public sealed class SoundBus
{
    internal SoundBus(string name, SoundKind kind) => (Name, Kind) = (name, kind);

    public string Name { get; }

    public SoundKind Kind { get; internal set; }

    public float Volume { get; set; } = 1;

    /// <summary>1 is as recorded, 2 an octave higher and twice as fast; at 0 its sounds stand still.</summary>
    public float Pitch { get; set; } = 1;

    public bool IsMuted { get; set; }

    internal SceneLifetime Lifetime { get; set; }

    internal float Level => IsMuted ? 0 : Volume;
}
