namespace Toybox;

/// <summary>Sound category. Each has its own bus, with a volume and a mute setting.</summary>
public enum SoundKind
{
    /// <summary>Sound effect of an object. The number of effects that are audible at the same time is limited.</summary>
    Effect,

    /// <summary>Speech or call of a character. Ducks the music while it plays.</summary>
    Voice,

    /// <summary>Ambient background sound, such as wind.</summary>
    Ambience,

    Music,
}
