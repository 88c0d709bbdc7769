namespace Toybox;

/// <summary>How a thing takes part in light and shade.</summary>
public enum Role
{
    /// <summary>Throws shadows and darkens its surroundings.</summary>
    Toy,

    /// <summary>Darkens corners but lets the sun through: walls of rooms that are open in front.</summary>
    Wall,

    /// <summary>Only receives: ground and far scenery.</summary>
    Backdrop,

    /// <summary>Water and glass, drawn last and seen through.</summary>
    Clear,
}
