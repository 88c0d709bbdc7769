namespace Mobbi.CreativeBuilding.Models;

/// <summary>Determines where in a model a brick counts as correctly placed.</summary>
enum Fit
{
    /// <summary>The brick fits on the pegs of any brick, and is interchangeable with identical bricks of the model.</summary>
    Plain,

    /// <summary>
    /// The brick is interchangeable with all other bricks that have this value, like the layers of a cake. They must all have the same
    /// size.
    /// </summary>
    AnyOrder,

    /// <summary>Like <see cref="Plain"/>, but the brick's own pegs also hold <see cref="Plug"/> bricks.</summary>
    Socket,

    /// <summary>The brick fits only on a <see cref="Socket"/> brick, like a candle on a cake.</summary>
    Plug,
}
