namespace Toybox;

/// <summary>Whether a renderer cuts a hole that masks others, or is masked by holes.</summary>
public enum MaskMode
{
    /// <summary>Not masked.</summary>
    None,

    /// <summary>Invisible shape that cuts a hole for <see cref="Inside"/> and <see cref="Outside"/> renderers.</summary>
    Hole,

    /// <summary>Visible only inside holes.</summary>
    Inside,

    /// <summary>Visible only outside holes.</summary>
    Outside,
}
