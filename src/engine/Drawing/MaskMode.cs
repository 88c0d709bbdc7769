namespace Toybox;

/// <summary>Whether a renderer is masked by holes, or cuts a hole itself.</summary>
public enum MaskMode
{
    /// <summary>Not masked.</summary>
    None,

    /// <summary>Invisible shape that cuts a hole. Affects renderers with the mode <see cref="Inside"/> or <see cref="Outside"/>.</summary>
    Hole,

    /// <summary>Visible only inside holes.</summary>
    Inside,

    /// <summary>Visible only outside holes.</summary>
    Outside,
}
