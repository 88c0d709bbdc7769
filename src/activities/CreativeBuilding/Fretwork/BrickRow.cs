namespace Mobbi.CreativeBuilding.Models;

/// <summary>Row of bricks in a <see cref="CutoutModel"/>. Rows are centred.</summary>
/// <param name="Layers">Height of the bricks, in layers.</param>
/// <param name="Bricks">One character for each peg, such as "aa..bbb": equal letters form a brick, and dots are gaps.</param>
/// <param name="Fit">Determines where the bricks of the row fit in the model.</param>
sealed record BrickRow(int Layers, string Bricks, Fit Fit = Fit.Plain)
{
    /// <summary>Returns the x coordinate of a position in the row, in drawing units.</summary>
    /// <param name="pegs">Distance from the left end of the row, in pegs.</param>
    public float GetX(float pegs) => (pegs - Bricks.Length / 2f) * CutoutModel.PegWidth;
}
