namespace Toybox.Toys.Scenery;

/// <summary>What the back wall of a room is covered with.</summary>
public enum WallCovering
{
    Panels,
    Tiles,
    Stars,
    Logs,
}
