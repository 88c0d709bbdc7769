namespace Toybox;

/// <summary>What a sound is for. Each kind has a bus of its own, and so a switch and a volume.</summary>
public enum SoundKind
{
    /// <summary>What things do. Only so many are heard at once.</summary>
    Effect,

    /// <summary>What somebody says; music steps back for it.</summary>
    Voice,

    /// <summary>The air of a place.</summary>
    Ambience,

    Music,
}
