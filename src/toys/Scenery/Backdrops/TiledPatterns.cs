using static Toybox.Toys.Scenery.PatternShapes;

namespace Toybox.Toys.Scenery;

/// <summary>Draws patterns that consist of separate pieces with joints between them, such as tiles, bricks and cobbles.</summary>
static class TiledPatterns
{
    const float Side = Pattern.RepeatLength;

    public static void DrawTiles(MeshBuilder mesh, Pattern pattern) => DrawCourses(mesh, pattern, columns: 6,
        rows: 6, shift: 0, joint: .07f, pattern.FirstColour.Mix(Palette.Milk, .6f), (column, row) => Hash(column, row, 6) < .12f
        ? pattern.SecondColour : pattern.FirstColour.Mix(Palette.Milk, .14f * Hash(column, row, 6, salt: 1)));

    public static void DrawChecks(MeshBuilder mesh, Pattern pattern) =>
        DrawCourses(mesh, pattern, columns: 4, rows: 4, shift: 0, joint: 0, pattern.FirstColour.Mix(pattern.SecondColour, .5f),
            (column, row) => (column + row) % 2 == 0 ? pattern.FirstColour : pattern.SecondColour);

    public static void DrawBoards(MeshBuilder mesh, Pattern pattern) =>
        DrawCourses(mesh, pattern, columns: 1, rows: 8, shift: .375f, joint: .05f, pattern.FirstColour.Mix(Palette.Cocoa, .4f),
            (_, row) => pattern.FirstColour.Mix(pattern.SecondColour, Hash(0, row, 8)));

    public static void DrawBricks(MeshBuilder mesh, Pattern pattern) =>
        DrawCourses(mesh, pattern, columns: 4, rows: 8, shift: .5f, joint: .09f, pattern.SecondColour,
            (column, row) => pattern.FirstColour.Mix(pattern.SecondColour, .35f * Hash(column, 0, 4, row)));

    public static void DrawSlabs(MeshBuilder mesh, Pattern pattern) =>
        DrawCourses(mesh, pattern, columns: 3, rows: 4, shift: .5f, joint: .05f, pattern.FirstColour.Mix(Palette.Night, .16f),
            (column, row) => pattern.FirstColour.Mix(pattern.SecondColour, Hash(column, 0, 3, row)));

    public static void DrawPatchwork(MeshBuilder mesh, Pattern pattern)
    {
        const int PatchesPerSide = 4;
        for (int row = -1; row <= PatchesPerSide; row++)
            for (int column = -1; column <= PatchesPerSide; column++)
            {
                Vector2[] corners = [Corner(column, row), Corner(column + 1, row), Corner(column + 1, row + 1), Corner(column, row + 1)];
                var centre = (corners[0] + corners[2]) / 2;
                mesh.Paint = pattern.FirstColour.Mix(pattern.SecondColour, (int)(Hash(column, row, PatchesPerSide) * 4) / 3f)
                    .WithGloss(pattern.Gloss);
                mesh.AddMotif(centre, corners.Select(corner => (corner - centre) * .95f), 0);
            }
        mesh.Paint = pattern.FirstColour.Mix(Palette.Pine, .35f).WithGloss(0);
        mesh.AddFlatRectangle(0, 0, Side, Side, -.03f);

        static Vector2 Corner(int column, int row) => new Vector2(column + .55f * Hash(column, row, PatchesPerSide, salt: 1),
            row + .55f * Hash(column, row, PatchesPerSide, salt: 2)) * Side / PatchesPerSide;
    }

    public static void DrawCobbles(MeshBuilder mesh, Pattern pattern)
    {
        const int StonesPerSide = 6;
        const float StoneSize = Side / StonesPerSide;
        for (int row = 0; row < StonesPerSide; row++)
            for (int column = -1; column < StonesPerSide; column++)
            {
                mesh.Paint = pattern.FirstColour.Mix(pattern.SecondColour, Hash(column, row, StonesPerSide)).WithGloss(pattern.Gloss);
                AddStone(column, row);
            }
        mesh.Paint = pattern.FirstColour.Mix(Palette.Night, .24f).WithGloss(pattern.Gloss);
        mesh.AddFlatRectangle(0, 0, Side, Side, -.03f);

        void AddStone(int column, int row)
        {
            Vector3 centre = new((column + .5f + row % 2 * .5f) * StoneSize, 0, (row + .5f) * StoneSize);
            uint top = mesh.AddVertex(centre, Vector3.UnitY);
            uint[] rim = [.. Angle.Directions(12, startAngle: 15).Select((direction, i) =>
            {
                // The outline of a cobblestone is between a circle and a square, and slightly different for each stone.
                float irregularRadius = .5f - .035f * Hash(column, row, StonesPerSide, i / 2);
                float roundedSquare = MathF.Sqrt(MathF.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y)));
                var edge = direction * StoneSize * irregularRadius / roundedSquare;
                return mesh.AddVertex(centre + new Vector3(edge.X, -.02f, edge.Y), new(direction.X * .42f, 1, direction.Y * .42f));
            })];
            for (int i = 0; i < rim.Length; i++) mesh.AddTriangle(top, rim[i], rim[(i + 1) % rim.Length]);
        }
    }

    /// <summary>Draws rows of rectangular tiles, bricks or boards.</summary>
    /// <param name="shift">Offset of each row relative to the previous row, as a fraction of a piece's width.</param>
    /// <param name="joint">Width of the joints between the pieces.</param>
    /// <param name="jointColour">Colour of the joints.</param>
    /// <param name="colour">Returns the colour of the piece in a column and row.</param>
    static void DrawCourses(MeshBuilder mesh, Pattern pattern, int columns, int rows, float shift, float joint, Colour jointColour,
        Func<int, int, Colour> colour)
    {
        const float Edge = .03f;
        float width = Side / columns;
        float depth = Side / rows;
        for (int row = 0; row < rows; row++)
            for (int column = -1; column < columns; column++)
            {
                mesh.Paint = colour(column, row).WithGloss(pattern.Gloss);
                using (mesh.PushTransform((column + .5f + row * shift % 1) * width, 0, (row + .5f) * depth))
                    mesh.AddBoxTop(width - joint, depth - joint, Edge);
            }
        mesh.Paint = jointColour.WithGloss(.1f);
        mesh.AddFlatRectangle(0, 0, Side, Side, -Edge / 3);
    }
}
