namespace Toybox.Toys.Scenery;

/// <summary>Decoration of a room's back wall, such as wood panelling or tiles.</summary>
public enum WallCovering
{
    Panels,
    Tiles,
    Stars,
    Logs,
}
