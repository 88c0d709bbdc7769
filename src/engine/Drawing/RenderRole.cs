namespace Toybox;

/// <summary>How a thing takes part in light and shade.</summary>
public enum RenderRole
{
    /// <summary>Throws shadows and darkens its surroundings.</summary>
    Toy,

    /// <summary>Darkens corners but lets the sun through: walls of rooms that are open in front.</summary>
    Wall,

    /// <summary>Only receives: ground and far scenery.</summary>
    Backdrop,

    /// <summary>Glass and the like, drawn last and seen through.</summary>
    Transparent,

    /// <summary>Seen through as well, with waves that move and the sky in them.</summary>
    Water,
}
