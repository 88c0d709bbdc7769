namespace Toybox.Toys.Scenery;

/// <summary>Covering of the back wall of a room.</summary>
public enum WallCovering
{
    Panels,
    Tiles,
    Stars,
    Logs,
}
