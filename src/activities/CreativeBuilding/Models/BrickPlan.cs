namespace Mobbi.CreativeBuilding.Models;

/// <summary>Shape, colour and position of a brick in a model.</summary>
/// <param name="X">Distance from the left edge of the model to that of the brick, in pegs.</param>
/// <param name="Layer">Number of layers below the brick.</param>
readonly record struct BrickPlan(BrickShape Shape, Colour Colour, int X, int Layer)
{
    public Fit Fit { get; init; }

    /// <summary>Number that the brick speaks when tapped. 0 if it has none.</summary>
    public int Number { get; init; }

    /// <summary>X coordinates of the pegs on which characters can sit, relative to the centre of the brick, in units.</summary>
    public IReadOnlyList<float> Seats { get; init; } = Shape.Pegs;

    /// <summary>Distance from the left edge of the model to the right edge of the brick, in pegs.</summary>
    public int Right => X + Shape.Width;

    /// <summary>Height of the brick's top above the underside of the model, in layers.</summary>
    public int Top => Layer + Shape.Layers;
}
