namespace Toybox;

/// <summary>
/// Determines how a renderer interacts with holes: areas of the screen in which other renderers are hidden or shown, as with a stencil
/// mask.
/// </summary>
public enum MaskMode
{
    /// <summary>Not affected by holes.</summary>
    None,

    /// <summary>Invisible shape that cuts a hole. Affects renderers with the mode <see cref="Inside"/> or <see cref="Outside"/>.</summary>
    Hole,

    /// <summary>Visible only inside holes.</summary>
    Inside,

    /// <summary>Visible only outside holes.</summary>
    Outside,
}
