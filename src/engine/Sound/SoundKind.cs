namespace Toybox;

/// <summary>Purpose of a sound. Each kind has its own bus, with a volume and a mute switch.</summary>
public enum SoundKind
{
    /// <summary>Sound effect of an object. Only a limited number is heard at once.</summary>
    Effect,

    /// <summary>Speech or call of a character. Music is turned down meanwhile.</summary>
    Voice,

    /// <summary>Background sound of a place.</summary>
    Ambience,

    Music,
}
