namespace Toybox;

/// <summary>
/// Stencil mask mode of a renderer: how it interacts with holes, which are areas of the screen in which other renderers are hidden or
/// shown.
/// </summary>
public enum MaskMode
{
    /// <summary>Not masked: holes have no effect on the renderer.</summary>
    None,

    /// <summary>Invisible shape that cuts a hole. Masks renderers with the mode <see cref="Inside"/> or <see cref="Outside"/>.</summary>
    Hole,

    /// <summary>Visible only inside the holes that <see cref="Hole"/> shapes cut.</summary>
    Inside,

    /// <summary>Visible only outside the holes that <see cref="Hole"/> shapes cut.</summary>
    Outside,
}
