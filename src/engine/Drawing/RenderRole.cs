namespace Toybox;

/// <summary>How a renderer takes part in light and shadow.</summary>
public enum RenderRole
{
    /// <summary>Casts shadows and ambient occlusion.</summary>
    Toy,

    /// <summary>
    /// Casts ambient occlusion, but no shadows. For the walls of rooms that are open in front, which would keep out the sunlight.
    /// </summary>
    Wall,

    /// <summary>Receives shadows, but casts none. For the ground and distant scenery.</summary>
    Backdrop,

    /// <summary>Transparent, such as glass. Drawn after all opaque objects.</summary>
    Transparent,

    /// <summary>Transparent, with moving waves that reflect the sky.</summary>
    Water,
}
