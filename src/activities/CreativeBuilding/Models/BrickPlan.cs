namespace Mobbi.CreativeBuilding.Models;

/// <summary>A brick of a model.</summary>
/// <param name="X">Pegs from the left edge of the model to its own.</param>
/// <param name="Layer">Layers below it.</param>
readonly record struct BrickPlan(BrickShape Shape, Colour Colour, int X, int Layer)
{
    public Fit Fit { get; init; }

    /// <summary>What it says when it is tapped; 0 for nothing.</summary>
    public int Number { get; init; }

    public int Right => X + Shape.Width;

    public int Top => Layer + Shape.Layers;
}
