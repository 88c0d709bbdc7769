namespace Mobbi.CreativeBuilding.Models;

/// <summary>Where a brick of a model may go.</summary>
enum Fit
{
    /// <summary>On any peg, and it is right where one like it stood.</summary>
    Plain,

    /// <summary>It is as right in the place of any other such brick of the model, like the layers of a cake. All are of one size.</summary>
    AnyOrder,

    /// <summary>Its pegs take <see cref="Plug"/> bricks too.</summary>
    Socket,

    /// <summary>Only on a <see cref="Socket"/>, like candles on a cake.</summary>
    Plug,
}
