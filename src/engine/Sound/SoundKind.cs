namespace Toybox;

/// <summary>Kind of a sound. Each kind has its own bus, with a volume and a mute setting.</summary>
public enum SoundKind
{
    /// <summary>Sound effect of an object. Only a limited number of effects is audible at the same time.</summary>
    Effect,

    /// <summary>Speech or call of a character. The music is ducked while it plays.</summary>
    Voice,

    /// <summary>Ambient background sound.</summary>
    Ambience,

    Music,
}
