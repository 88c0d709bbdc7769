namespace Mobbi.CreativeBuilding.Models;

/// <summary>Definition of a brick in a model: its shape, colour and position.</summary>
/// <param name="X">Distance between the left edges of the model and the brick, in pegs.</param>
/// <param name="Layer">Number of layers below the brick.</param>
readonly record struct BrickPlan(BrickShape Shape, Colour Colour, int X, int Layer)
{
    public Fit Fit { get; init; }

    /// <summary>Number that the brick speaks when tapped. 0 if it has none.</summary>
    public int Number { get; init; }

    /// <summary>Distance from the left edge of the model to the right edge of the brick, in pegs.</summary>
    public int Right => X + Shape.Width;

    /// <summary>Distance from the underside of the model to the top of the brick, in layers.</summary>
    public int Top => Layer + Shape.Layers;
}
