namespace Toybox;

/// <summary>Base class for sound sources with spatial audio settings, such as distance attenuation.</summary>
public abstract class SpatialSource : Component
{
    private protected SpatialSource() { }

    /// <summary>How strongly the object's position affects the volume, from 0 (2D sound) to 1 (3D sound).</summary>
    public float SpatialBlend
    {
        get => Attenuation.SpatialBlend;
        set => Attenuation = Attenuation with { SpatialBlend = value };
    }

    /// <summary>Distance up to which the sound has its full volume, in units.</summary>
    public float MinDistance
    {
        get => Attenuation.MinDistance;
        set => Attenuation = Attenuation with { MinDistance = value };
    }

    /// <summary>Distance beyond which the volume no longer decreases, in units.</summary>
    public float MaxDistance
    {
        get => Attenuation.MaxDistance;
        set => Attenuation = Attenuation with { MaxDistance = value };
    }

    /// <summary>Roll-off curve: how the volume decreases with distance.</summary>
    public RollOff RollOff
    {
        get => Attenuation.RollOff;
        set => Attenuation = Attenuation with { RollOff = value };
    }

    /// <summary>Stereo spread angle, in degrees. At 180, the sound is equally loud on both channels.</summary>
    public float Spread
    {
        get => Attenuation.Spread;
        set => Attenuation = Attenuation with { Spread = value };
    }

    /// <summary>Mixer bus for the source's sounds. Null for the default bus of the clip's kind.</summary>
    public SoundBus? Bus { get; set; }

    /// <summary>Spatial audio settings of the source. By default, its position does not affect the volume.</summary>
    internal SoundAttenuation Attenuation { get; private set; } = SoundAttenuation.Default with { SpatialBlend = 0 };

    /// <summary>Copies the bus and the spatial audio settings from another source.</summary>
    public void CopySettings(SpatialSource from)
    {
        Bus = from.Bus;
        Attenuation = from.Attenuation;
    }
}
