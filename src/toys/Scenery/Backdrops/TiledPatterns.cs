using static Toybox.Toys.Scenery.PatternShapes;

namespace Toybox.Toys.Scenery;

/// <summary>Draws patterns that consist of separate pieces with joints between them, such as tiles, bricks and cobbles.</summary>
static class TiledPatterns
{
    const float Side = Pattern.RepeatLength;

    public static void DrawTiles(MeshBuilder mesh, Pattern pattern)
    {
        const int TilesPerSide = 6;
        const float AccentProbability = .12f;
        Courses courses = new(Columns: TilesPerSide, Rows: TilesPerSide, Joint: .07f);
        DrawCourses(mesh, pattern, courses, pattern.FirstColour.Mix(Palette.Milk, .6f), GetTileColour);

        Colour GetTileColour(int column, int row)
        {
            if (GetRandomFraction(column, row, TilesPerSide) < AccentProbability) return pattern.SecondColour;
            return pattern.FirstColour.Mix(Palette.Milk, .14f * GetRandomFraction(column, row, TilesPerSide, seed: 1));
        }
    }

    public static void DrawChecks(MeshBuilder mesh, Pattern pattern) =>
        DrawCourses(mesh, pattern, new(Columns: 4, Rows: 4, Joint: 0), pattern.FirstColour.Mix(pattern.SecondColour, .5f),
            (column, row) => (column + row) % 2 == 0 ? pattern.FirstColour : pattern.SecondColour);

    public static void DrawBoards(MeshBuilder mesh, Pattern pattern) =>
        DrawCourses(mesh, pattern, new(Columns: 1, Rows: 8, Joint: .05f, Shift: .375f), pattern.FirstColour.Mix(Palette.Cocoa, .4f),
            (_, row) => pattern.FirstColour.Mix(pattern.SecondColour, GetRandomFraction(0, row, 8)));

    public static void DrawBricks(MeshBuilder mesh, Pattern pattern) =>
        DrawCourses(mesh, pattern, new(Columns: 4, Rows: 8, Joint: .09f, Shift: .5f), pattern.SecondColour,
            (column, row) => pattern.FirstColour.Mix(pattern.SecondColour, .35f * GetRandomFraction(column, 0, 4, seed: row)));

    public static void DrawSlabs(MeshBuilder mesh, Pattern pattern) =>
        DrawCourses(mesh, pattern, new(Columns: 3, Rows: 4, Joint: .05f, Shift: .5f), pattern.FirstColour.Mix(Palette.Night, .16f),
            (column, row) => pattern.FirstColour.Mix(pattern.SecondColour, GetRandomFraction(column, 0, 3, seed: row)));

    public static void DrawPatchwork(MeshBuilder mesh, Pattern pattern)
    {
        const int PatchesPerSide = 4;
        const int ShadeCount = 4;
        const float PatchScale = .95f;
        for (int row = -1; row <= PatchesPerSide; row++)
        {
            for (int column = -1; column <= PatchesPerSide; column++) AddPatch(column, row);
        }
        DrawGroundBetweenPieces(mesh, pattern.FirstColour.Mix(Palette.Pine, .35f).WithGloss(0));

        void AddPatch(int column, int row)
        {
            Vector2[] corners =
                [GetCorner(column, row), GetCorner(column + 1, row), GetCorner(column + 1, row + 1), GetCorner(column, row + 1)];
            var centre = (corners[0] + corners[2]) / 2;
            int shade = (int)(GetRandomFraction(column, row, PatchesPerSide) * ShadeCount);
            mesh.Paint = pattern.FirstColour.Mix(pattern.SecondColour, shade / (ShadeCount - 1f)).WithGloss(pattern.Gloss);
            mesh.AddMotif(centre, corners.Select(corner => (corner - centre) * PatchScale), y: 0);
        }

        static Vector2 GetCorner(int column, int row)
        {
            float x = column + .55f * GetRandomFraction(column, row, PatchesPerSide, seed: 1);
            float z = row + .55f * GetRandomFraction(column, row, PatchesPerSide, seed: 2);
            return new Vector2(x, z) * Side / PatchesPerSide;
        }
    }

    public static void DrawCobbles(MeshBuilder mesh, Pattern pattern)
    {
        const int StonesPerSide = 6;
        const float StoneSize = Side / StonesPerSide;
        for (int row = 0; row < StonesPerSide; row++)
        {
            for (int column = -1; column < StonesPerSide; column++)
            {
                mesh.Paint = pattern.FirstColour.Mix(pattern.SecondColour, GetRandomFraction(column, row, StonesPerSide))
                    .WithGloss(pattern.Gloss);
                AddStone(column, row);
            }
        }
        DrawGroundBetweenPieces(mesh, pattern.FirstColour.Mix(Palette.Night, .24f).WithGloss(pattern.Gloss));

        void AddStone(int column, int row)
        {
            Vector3 centre = new((column + .5f + row % 2 * .5f) * StoneSize, 0, (row + .5f) * StoneSize);
            uint top = mesh.AddVertex(centre, Vector3.UnitY);
            uint[] rim = [.. Angle.Directions(12, startAngle: 15).Select(AddRimVertex)];
            for (int i = 0; i < rim.Length; i++) mesh.AddTriangle(top, rim[i], rim[(i + 1) % rim.Length]);

            uint AddRimVertex(Vector2 direction, int i)
            {
                var edge = GetRimOffset(direction, irregularity: GetRandomFraction(column, row, StonesPerSide, i / 2));
                return mesh.AddVertex(centre + new Vector3(edge.X, -.02f, edge.Y), new(direction.X * .42f, 1, direction.Y * .42f));
            }
        }

        // The outline of a cobblestone is between a circle and a square, and slightly different for each stone.
        static Vector2 GetRimOffset(Vector2 direction, float irregularity)
        {
            float irregularRadius = .5f - .035f * irregularity;
            float roundedSquare = MathF.Sqrt(MathF.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y)));
            return direction * StoneSize * irregularRadius / roundedSquare;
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
