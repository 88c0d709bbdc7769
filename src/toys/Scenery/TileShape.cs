namespace Toybox.Toys.Scenery;

/// <summary>
/// Shape of a road, river or path on its tile. Straight shapes run along the x axis. Rotate the tile for other directions.
/// </summary>
public enum TileShape
{
    Straight,

    /// <summary>Connects the left and the front edge.</summary>
    Bend,

    /// <summary>Open on all four sides.</summary>
    Crossing,

    /// <summary>Open on the left side only.</summary>
    End,

    /// <summary>Straight road with a zebra crossing.</summary>
    Stripes,
}
