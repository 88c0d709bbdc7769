namespace Mobbi.CreativeBuilding.Models;

/// <summary>Determines where a brick of a model can be placed.</summary>
enum Fit
{
    /// <summary>The brick fits on all pegs. It is correct at the place of any identical brick.</summary>
    Plain,

    /// <summary>
    /// The brick is correct at the place of any other such brick, like a layer of a cake. All of them must have the same size.
    /// </summary>
    AnyOrder,

    /// <summary>The pegs of the brick also hold <see cref="Plug"/> bricks.</summary>
    Socket,

    /// <summary>The brick only fits on a <see cref="Socket"/>, like a candle on a cake.</summary>
    Plug,
}
