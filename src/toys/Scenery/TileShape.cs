namespace Toybox.Toys.Scenery;

/// <summary>
/// Shape of a road, river or path on its tile. Straight shapes run along the x axis. Rotate the tile for other directions.
/// </summary>
public enum TileShape
{
    Straight,

    /// <summary>Bend that connects the left edge and the front edge of the tile.</summary>
    Bend,

    /// <summary>Crossing that connects all four edges of the tile.</summary>
    Crossing,

    /// <summary>Dead end that begins at the left edge and ends within the tile.</summary>
    End,

    /// <summary>Straight road tile with a zebra crossing.</summary>
    Stripes,
}
