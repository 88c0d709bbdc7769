namespace Toybox.Toys.Scenery;

/// <summary>
/// Shape of a road, river or path on its tile. Straight shapes run along the x axis. Rotate the tile for other directions.
/// </summary>
public enum TileShape
{
    Straight,

    /// <summary>Connects the left edge and the front edge.</summary>
    Bend,

    /// <summary>Connects all four edges.</summary>
    Crossing,

    /// <summary>Begins at the left edge and ends within the tile.</summary>
    End,

    /// <summary>Straight road with a zebra crossing.</summary>
    Stripes,
}
