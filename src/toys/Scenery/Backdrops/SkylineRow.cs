using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>
/// One of the rows of distant scenery that form a <see cref="Skyline"/>. Contains the drawing methods for a section that is repeated
/// horizontally.
/// </summary>
/// <param name="Number">Index of the row, from the nearest (0) to the farthest (2).</param>
sealed record SkylineRow(MeshBuilder Mesh, int Number, Skyline Skyline)
{
    const float Width = Skyline.RepeatLength;

    /// <summary>Y coordinate of the scenery's lower edge, which is hidden below the horizon.</summary>
    public const float BottomY = -4;

    public Colour Colour { get; } = Skyline.NearColour.Mix(Skyline.FarColour, Number / 2f);

    public bool IsNearest => Number == 0;

    public bool IsFarthest => Number == Skyline.RowCount - 1;

    /// <summary>Draws objects at random positions along the row. The positions are always the same for a given seed.</summary>
    /// <param name="seed">Seed for the random positions.</param>
    /// <param name="draw">Draws an object. The arguments are its x coordinate, and a random number from 0 to 1 for variation.</param>
    public void Scatter(int count, Action<float, float> draw, int seed = 0)
    {
        PatternGrid grid = new(count);
        for (int i = 0; i < count; i++)
        {
            float x = (i + .8f * grid.GetRandomFraction(i, Number + seed, seed: 1)) * Width / count - Width / 2;
            draw(x, grid.GetRandomFraction(i, Number + seed, seed: 2));
        }
    }

    /// <summary>Draws wavy hills, which hide the lower ends of the objects behind them.</summary>
    public void DrawHills(float height, float waveHeight, Colour? colour = null)
    {
        DrawWavyBoard(colour ?? Colour, steps: 64, GetTop, BottomY);

        float GetTop(float angle) => height + waveHeight * (Sin(angle * (3 - Number % 2) + Number * 2.3f) + .4f * Sin(angle * 5 + Number));
    }

    /// <summary>
    /// Draws a flat shape with a wavy upper edge, which is brighter than the rest. Its left and right ends match, so that it can be
    /// repeated seamlessly.
    /// </summary>
    /// <param name="getTop">Returns the height of the upper edge. The argument increases from 0 to 2π along the row.</param>
    public void DrawWavyBoard(Colour colour, int steps, Func<float, float> getTop, float bottom)
    {
        Mesh.Paint = colour.WithGloss(.1f);
        uint[]? previousColumn = null;
        for (int i = 0; i <= steps; i++)
        {
            float angle = Tau * i / steps;
            float x = Width * i / steps - Width / 2;
            float top = getTop(angle);
            float slope = (top - getTop(angle + .01f)) * 13;
            uint[] column =
            [
                Mesh.AddVertex(new(x, Min(bottom, top - 2), 0), new(0, .1f, -1)),
                Mesh.AddVertex(new(x, top - 1.4f, 0), new(0, .2f, -1)),
                Mesh.AddVertex(new(x, top, 0), new(slope, 1.1f, -1)),
            ];
            if (previousColumn is not null)
                for (int k = 0; k < 2; k++) Mesh.AddQuad(previousColumn[k], column[k], column[k + 1], previousColumn[k + 1]);
            previousColumn = column;
        }
    }
}
