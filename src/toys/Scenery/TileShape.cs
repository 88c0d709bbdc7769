namespace Toybox.Toys.Scenery;

/// <summary>How a road, a river or a path runs over its tile. Straight ones run along x; turn the tile for the rest.</summary>
public enum TileShape
{
    Straight,

    /// <summary>From the left edge to the near one.</summary>
    Bend,

    /// <summary>Open on all four sides.</summary>
    Crossing,

    /// <summary>Open on the left only.</summary>
    End,

    /// <summary>Straight, with stripes to walk over; for roads.</summary>
    Stripes,
}
