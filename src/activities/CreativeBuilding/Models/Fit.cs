namespace Mobbi.CreativeBuilding.Models;

/// <summary>Determines at which positions in a model a brick counts as correctly placed.</summary>
enum Fit
{
    /// <summary>
    /// The brick fits on the pegs of all bricks, and is correctly placed at the position of any identical brick in the model.
    /// </summary>
    Plain,

    /// <summary>
    /// The brick is correct at the position of any other brick with this value, like the layers of a cake. All of these bricks must have
    /// the same size.
    /// </summary>
    AnyOrder,

    /// <summary>
    /// The brick fits on the pegs of all bricks, and is correctly placed at the position of any identical brick in the model. Its own pegs
    /// also hold <see cref="Plug"/> bricks.
    /// </summary>
    Socket,

    /// <summary>The brick only fits on a <see cref="Socket"/> brick, like a candle on a cake.</summary>
    Plug,
}
