namespace Toybox.Toys.Scenery;

/// <summary>Ground patterns of rectangular tiles, boards or bricks that are laid in courses (rows).</summary>
static class CoursePatterns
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

    /// <summary>Draws masonry: courses of bricks or slabs, each in a random blend of the pattern's two colours.</summary>
    /// <param name="variation">Maximum proportion of the second colour in the blend, from 0 to 1.</param>
    static void DrawMasonry(MeshBuilder mesh, Pattern pattern, Courses courses, Colour mortar, float variation)
    {
        PatternGrid grid = new(courses.Columns);
        DrawCourses(mesh, pattern, courses, mortar,
            (column, row) => pattern.FirstColour.Mix(pattern.SecondColour, variation * grid.GetRandomFraction(column, 0, seed: row)));
    }

    /// <summary>Draws courses (rows) of rectangular tiles, bricks or boards.</summary>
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

    /// <summary>Layout of rectangular tiles, bricks or boards in courses (rows).</summary>
    /// <param name="Joint">Width of the joints between the pieces.</param>
    /// <param name="Shift">Offset of each row relative to the previous row, as a fraction of a piece's width.</param>
    readonly record struct Courses(int Columns, int Rows, float Joint, float Shift = 0);
}
