using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>
/// Row of distant scenery in a <see cref="Skyline"/>. Has methods for drawing a section, which is then repeated horizontally.
/// </summary>
/// <param name="Number">Index of the row, from the nearest (0) to the farthest (2).</param>
sealed record SkylineRow(MeshBuilder Mesh, int Number, Skyline Skyline)
{
    const float Width = Skyline.RepeatLength;

    /// <summary>Y coordinate of the scenery's bottom edge, which is hidden below the horizon.</summary>
    public const float BottomY = -4;

    public Colour Colour { get; } = Skyline.NearColour.Mix(Skyline.FarColour, Number / 2f);

    public bool IsNearest => Number == 0;

    public bool IsFarthest => Number == Skyline.RowCount - 1;

    /// <summary>Draws objects at pseudo-random positions along the row. The same arguments always give the same positions.</summary>
    /// <param name="draw">Draws an object. The arguments are its x coordinate, and a random number from 0 to 1 for variation.</param>
    /// <param name="arrangement">Random seed that selects the arrangement.</param>
    public void Scatter(int count, Action<float, float> draw, int arrangement = 0)
    {
        const int PositionSeed = 1, VariationSeed = 2;
        // Largest offset of an object from the left end of its section, as a fraction of the section's width.
        const float MaxOffset = .8f;
        PatternGrid grid = new(count);
        int gridRow = Number + arrangement;
        for (int i = 0; i < count; i++)
        {
            float x = (i + MaxOffset * grid.GetRandomFraction(i, gridRow, PositionSeed)) * Width / count - Width / 2;
            float variation = grid.GetRandomFraction(i, gridRow, VariationSeed);
            draw(x, variation);
        }
    }

    /// <summary>
    /// Derives a second random number from an object's random number. It varies faster, so that the two seem independent.
    /// </summary>
    /// <returns>Number from 0 to <paramref name="max"/>.</returns>
    public static float DeriveVariation(float variation, int factor, float max) => variation * factor % max;

    /// <summary>Draws rolling hills, which hide the bottom of the objects behind them.</summary>
    public void DrawHills(float height, float waveHeight, Colour? colour = null)
    {
        DrawSilhouette(colour ?? Colour, steps: 64, GetTop, BottomY);

        float GetTop(float angle) => height + waveHeight * (Sin(angle * (3 - Number % 2) + Number * 2.3f) + .4f * Sin(angle * 5 + Number));
    }

    /// <summary>Draws a flat silhouette with a brighter upper edge. Its left and right ends match, so that it repeats seamlessly.</summary>
    /// <param name="steps">Number of segments along the silhouette.</param>
    /// <param name="getTop">Returns the height of the upper edge. The argument increases from 0 to 2π along the row.</param>
    public void DrawSilhouette(Colour colour, int steps, Func<float, float> getTop, float bottom)
    {
        Mesh.Paint = colour.WithGloss(.1f);
        uint[]? previousColumn = null;
        for (int i = 0; i <= steps; i++)
        {
            float x = Width * i / steps - Width / 2;
            uint[] column = AddColumn(x, angle: Tau * i / steps, getTop, bottom);
            if (previousColumn is not null)
                for (int k = 0; k < 2; k++) Mesh.AddQuad(previousColumn[k], column[k], column[k + 1], previousColumn[k + 1]);
            previousColumn = column;
        }
    }

    /// <summary>Adds a column of three vertices to a silhouette: at the bottom, just below the bright edge, and at the top.</summary>
    uint[] AddColumn(float x, float angle, Func<float, float> getTop, float bottom)
    {
        const float EdgeWidth = 1.4f, MinHeight = 2;
        // Step of the numerical slope, in radians along the row, and number of such steps per unit of the row.
        const float AngleStep = .01f, StepsPerUnit = 13;
        float top = getTop(angle);
        float descent = (top - getTop(angle + AngleStep)) * StepsPerUnit;
        return
        [
            Mesh.AddVertex(new(x, Min(bottom, top - MinHeight), 0), normal: new(0, .1f, -1)),
            Mesh.AddVertex(new(x, top - EdgeWidth, 0), normal: new(0, .2f, -1)),
            Mesh.AddVertex(new(x, top, 0), normal: new(descent, 1.1f, -1)),
        ];
    }
}
