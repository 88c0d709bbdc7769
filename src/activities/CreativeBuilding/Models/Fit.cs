namespace Mobbi.CreativeBuilding.Models;

/// <summary>Determines at which places of a model a brick is correct.</summary>
enum Fit
{
    /// <summary>The brick fits on all pegs, and is correct at the place of any identical brick.</summary>
    Plain,

    /// <summary>
    /// The brick is correct at the place of any other brick with this value, like the layers of a cake. All of these bricks must have the
    /// same size.
    /// </summary>
    AnyOrder,

    /// <summary>Like <see cref="Plain"/>, but the pegs of the brick also hold <see cref="Plug"/> bricks.</summary>
    Socket,

    /// <summary>The brick only fits on a <see cref="Socket"/>, like a candle on a cake.</summary>
    Plug,
}
