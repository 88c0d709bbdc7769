namespace Toybox;

/// <summary>Role of an object in rendering: whether it casts shadows, and whether it is transparent.</summary>
public enum RenderRole
{
    /// <summary>Casts shadows and ambient occlusion.</summary>
    Toy,

    /// <summary>
    /// Casts ambient occlusion, but no shadows. Used for the walls of open-fronted rooms, which would otherwise block the sunlight.
    /// </summary>
    Wall,

    /// <summary>Receives shadows, but casts none. Used for the ground and distant scenery.</summary>
    Backdrop,

    /// <summary>Transparent, such as glass. Drawn after all opaque objects.</summary>
    Transparent,

    /// <summary>Transparent water, with moving waves that reflect the sky.</summary>
    Water,
}
