using System.Text.RegularExpressions;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>Row of bricks in a <see cref="CutoutModel"/>, centred horizontally.</summary>
/// <param name="Layers">Height of the bricks, in layers.</param>
/// <param name="Bricks">One character for each peg, such as "aa..bbb": a run of equal letters is a brick, and dots are gaps.</param>
/// <param name="Fit">Determines where the bricks of the row fit in the model.</param>
sealed partial record BrickRow(int Layers, string Bricks, Fit Fit = Fit.Plain)
{
    /// <summary>Returns the x coordinate of a position in the row, in drawing units.</summary>
    /// <param name="pegs">Distance from the left end of the row, in pegs.</param>
    public float GetX(float pegs) => (pegs - Bricks.Length / 2f) * CutoutModel.PegWidth;

    /// <summary>Returns the peg range of each brick in the row, from left to right.</summary>
    public PegRange[] ParseBricks() => [.. LetterRuns().Matches(Bricks).Select(static run => new PegRange(run.Index, run.Length))];

    /// <summary>Regular expression for a run of equal letters, which represents a brick in a row.</summary>
    [GeneratedRegex(@"([a-z])\1*")]
    private static partial Regex LetterRuns();
}

/// <summary>Range of consecutive pegs in a <see cref="BrickRow"/>, such as those of a single brick.</summary>
readonly record struct PegRange(int Start, int Count)
{
    public int End => Start + Count;
}
