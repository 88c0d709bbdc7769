namespace Toybox.Toys.Scenery;

/// <summary>Ground pattern of cobblestones.</summary>
static class CobblePattern
{
    public static void DrawCobbles(MeshBuilder mesh, Pattern pattern)
    {
        PatternGrid stones = new(6);
        for (int row = 0; row < stones.CellsPerSide; row++)
        {
            for (int column = -1; column < stones.CellsPerSide; column++)
            {
                mesh.Paint = pattern.MixPaints(stones.GetRandomFraction(column, row));
                AddStone(column, row);
            }
        }
        DrawGroundBetweenPieces(mesh, pattern.FirstColour.Mix(Palette.Night, .24f).WithGloss(pattern.Gloss));

        void AddStone(int column, int row)
        {
            Vector3 centre = new((column + .5f + row % 2 * .5f) * stones.CellSize, 0, (row + .5f) * stones.CellSize);
            uint top = mesh.AddVertex(centre, Vector3.UnitY);
            uint[] rim = [.. Angle.Directions(12, startAngle: 15).Select(AddRimVertex)];
            for (int i = 0; i < rim.Length; i++) mesh.AddTriangle(top, rim[i], rim[(i + 1) % rim.Length]);

            uint AddRimVertex(Vector2 direction, int i)
            {
                var edge = GetRimOffset(direction, irregularity: stones.GetRandomFraction(column, row, seed: i / 2));
                return mesh.AddVertex(centre + new Vector3(edge.X, -.02f, edge.Y), new(direction.X * .42f, 1, direction.Y * .42f));
            }
        }

        // The outline of a cobblestone is between a circle and a square, and slightly different for each stone.
        Vector2 GetRimOffset(Vector2 direction, float irregularity)
        {
            float irregularRadius = .5f - .035f * irregularity;
            float roundedSquare = MathF.Sqrt(MathF.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y)));
            return direction * stones.CellSize * irregularRadius / roundedSquare;
        }
    }

    public static void DrawGroundBetweenPieces(MeshBuilder mesh, Paint paint)
    {
        mesh.Paint = paint;
        mesh.AddFlatRectangle(0, 0, Pattern.RepeatLength, Pattern.RepeatLength, y: -.03f);
    }
}
