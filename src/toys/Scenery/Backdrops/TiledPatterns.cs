namespace Toybox.Toys.Scenery;

/// <summary>Draws patterns that consist of separate pieces with joints between them, such as tiles, bricks and cobbles.</summary>
static class TiledPatterns
{
    const float Side = Pattern.RepeatLength;

    public static void DrawTiles(MeshBuilder mesh, Pattern pattern)
    {
        const int TilesPerSide = 6;
        const float AccentProbability = .12f;
        PatternGrid grid = new(TilesPerSide);
        Courses courses = new(Columns: TilesPerSide, Rows: TilesPerSide, Joint: .07f);
        DrawCourses(mesh, pattern, courses, jointColour: pattern.FirstColour.Mix(Palette.Milk, .6f), GetTileColour);

        Colour GetTileColour(int column, int row)
        {
            if (grid.GetRandomFraction(column, row) < AccentProbability) return pattern.SecondColour;
            return pattern.FirstColour.Mix(Palette.Milk, .14f * grid.GetRandomFraction(column, row, seed: 1));
        }
    }

    public static void DrawChecks(MeshBuilder mesh, Pattern pattern) =>
        DrawCourses(mesh, pattern, new(Columns: 4, Rows: 4, Joint: 0), jointColour: pattern.FirstColour.Mix(pattern.SecondColour, .5f),
            (column, row) => (column + row) % 2 == 0 ? pattern.FirstColour : pattern.SecondColour);

    public static void DrawBoards(MeshBuilder mesh, Pattern pattern)
    {
        PatternGrid boards = new(8);
        Courses courses = new(Columns: 1, Rows: boards.CellsPerSide, Joint: .05f, Shift: .375f);
        DrawCourses(mesh, pattern, courses, jointColour: pattern.FirstColour.Mix(Palette.Cocoa, .4f),
            (_, row) => pattern.FirstColour.Mix(pattern.SecondColour, boards.GetRandomFraction(0, row)));
    }

    public static void DrawBricks(MeshBuilder mesh, Pattern pattern) =>
        DrawMasonry(mesh, pattern, new(Columns: 4, Rows: 8, Joint: .09f, Shift: .5f), mortar: pattern.SecondColour, variation: .35f);

    public static void DrawSlabs(MeshBuilder mesh, Pattern pattern) =>
        DrawMasonry(mesh, pattern, new(Columns: 3, Rows: 4, Joint: .05f, Shift: .5f), mortar: pattern.FirstColour.Mix(Palette.Night, .16f),
            variation: 1);

    /// <summary>Draws rows of stones, each of which has its own shade between the two colours of the pattern.</summary>
    /// <param name="variation">Greatest amount of the second colour in a stone, from 0 to 1.</param>
    static void DrawMasonry(MeshBuilder mesh, Pattern pattern, Courses courses, Colour mortar, float variation)
    {
        PatternGrid grid = new(courses.Columns);
        DrawCourses(mesh, pattern, courses, mortar,
            (column, row) => pattern.FirstColour.Mix(pattern.SecondColour, variation * grid.GetRandomFraction(column, 0, seed: row)));
    }

    public static void DrawPatchwork(MeshBuilder mesh, Pattern pattern)
    {
        const int ShadeCount = 4;
        const float PatchScale = .95f;
        PatternGrid patches = new(4);
        for (int row = -1; row <= patches.CellsPerSide; row++)
            for (int column = -1; column <= patches.CellsPerSide; column++) AddPatch(column, row);
        DrawGroundBetweenPieces(mesh, pattern.FirstColour.Mix(Palette.Pine, .35f).WithGloss(0));

        void AddPatch(int column, int row)
        {
            Vector2[] corners =
                [GetCorner(column, row), GetCorner(column + 1, row), GetCorner(column + 1, row + 1), GetCorner(column, row + 1)];
            var centre = (corners[0] + corners[2]) / 2;
            int shade = (int)(patches.GetRandomFraction(column, row) * ShadeCount);
            mesh.Paint = pattern.MixPaints(shade / (ShadeCount - 1f));
            mesh.AddMotif(centre, corners.Select(corner => (corner - centre) * PatchScale), y: 0);
        }

        Vector2 GetCorner(int column, int row)
        {
            float x = column + .55f * patches.GetRandomFraction(column, row, seed: 1);
            float z = row + .55f * patches.GetRandomFraction(column, row, seed: 2);
            return new Vector2(x, z) * patches.CellSize;
        }
    }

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

    static void DrawGroundBetweenPieces(MeshBuilder mesh, Paint paint)
    {
        mesh.Paint = paint;
        mesh.AddFlatRectangle(0, 0, Side, Side, y: -.03f);
    }

    /// <summary>Draws rows of rectangular tiles, bricks or boards.</summary>
    /// <param name="getColour">Returns the colour of the piece in a column and row.</param>
    static void DrawCourses(MeshBuilder mesh, Pattern pattern, Courses courses, Colour jointColour, Func<int, int, Colour> getColour)
    {
        const float EdgeRadius = .03f;
        float width = Side / courses.Columns;
        float depth = Side / courses.Rows;
        for (int row = 0; row < courses.Rows; row++)
        {
            for (int column = -1; column < courses.Columns; column++)
            {
                mesh.Paint = getColour(column, row).WithGloss(pattern.Gloss);
                using (mesh.PushTransform((column + .5f + row * courses.Shift % 1) * width, 0, (row + .5f) * depth))
                    mesh.AddBoxTop(width - courses.Joint, depth - courses.Joint, EdgeRadius);
            }
        }
        mesh.Paint = jointColour.WithGloss(.1f);
        mesh.AddFlatRectangle(0, 0, Side, Side, y: -EdgeRadius / 3);
    }

    /// <summary>Arrangement of rectangular tiles, bricks or boards in rows.</summary>
    /// <param name="Joint">Width of the joints between the pieces.</param>
    /// <param name="Shift">Offset of each row relative to the previous row, as a fraction of a piece's width.</param>
    readonly record struct Courses(int Columns, int Rows, float Joint, float Shift = 0);
}
