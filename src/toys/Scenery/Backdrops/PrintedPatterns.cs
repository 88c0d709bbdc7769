namespace Toybox.Toys.Scenery;

/// <summary>Draws the patterns of wallpapers and printed fabrics.</summary>
static class PrintedPatterns
{
    const float Side = Pattern.RepeatLength;
    const int StripeCount = 6;

    public static void DrawPlain(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.FirstPaint;
        mesh.AddFlatRectangle(0, 0, Side, Side);
    }

    public static void DrawStripes(MeshBuilder mesh, Pattern pattern)
    {
        for (int i = 0; i < StripeCount; i++)
        {
            mesh.Paint = pattern.GetStripePaint(i);
            mesh.AddFlatRectangle(i * Side / StripeCount, 0, Side / StripeCount, Side);
        }
    }

    public static void DrawGingham(MeshBuilder mesh, Pattern pattern)
    {
        for (int x = 0; x < Side; x++)
            for (int z = 0; z < Side; z++)
            {
                mesh.Paint = pattern.MixPaints((x % 2 + z % 2) * .47f);
                mesh.AddFlatRectangle(x, z, width: 1, depth: 1);
            }
    }

    public static void DrawDots(MeshBuilder mesh, Pattern pattern) =>
        DrawStaggered(mesh, pattern, _ => Angle.Directions(14).Select(direction => direction * .27f));

    public static void DrawStars(MeshBuilder mesh, Pattern pattern) =>
        DrawStaggered(mesh, pattern, CreateStar);

    /// <summary>Returns the outline of a five-pointed star. The variation from 0 to 1 changes its size and rotation.</summary>
    static IEnumerable<Vector2> CreateStar(float variation)
    {
        float radius = .24f + .22f * variation;
        return Angle.Directions(10, startAngle: 60 + 60 * variation)
            .Select((direction, i) => direction * (i % 2 == 0 ? 1 : .5f) * radius);
    }

    public static void DrawWaves(MeshBuilder mesh, Pattern pattern)
    {
        const int Steps = 32, WavesPerSide = 3;
        const float WaveHeight = .22f;
        for (int band = -1; band < StripeCount; band++)
        {
            mesh.Paint = pattern.GetStripePaint(band);
            for (int i = 0; i < Steps; i++)
                mesh.AddQuad(AddCorner(i, band), AddCorner(i + 1, band), AddCorner(i + 1, band + 1), AddCorner(i, band + 1));
        }

        uint AddCorner(int step, int edge)
        {
            float x = step * Side / Steps;
            float z = edge * Side / StripeCount + WaveHeight + WaveHeight * MathF.Sin(step * WavesPerSide * MathF.Tau / Steps);
            return mesh.AddVertex(new(x, 0, z), Vector3.UnitY);
        }
    }

    public static void DrawFolds(MeshBuilder mesh, Pattern pattern)
    {
        const int StepsPerFold = 4;
        float[] creases = [0, 1.5f, 2.6f, 4.1f, 5.4f, 6.5f, Side];
        for (int i = 0; i < creases.Length - 1; i++)
        {
            mesh.Paint = pattern.GetStripePaint(i);
            for (int step = 0; step < StepsPerFold; step++)
                mesh.AddQuad(AddCorner(i, step, 0), AddCorner(i, step + 1, 0), AddCorner(i, step + 1, Side), AddCorner(i, step, Side));
        }

        // Adds a vertex of a cloth fold, between two creases.
        uint AddCorner(int crease, int step, float z)
        {
            float x = float.Lerp(creases[crease], creases[crease + 1], (float)step / StepsPerFold);
            return mesh.AddVertex(new(x, 0, z), GetFoldNormal(step));
        }

        // The normals lean more and more towards the creases, so that the cloth looks rounded.
        static Vector3 GetFoldNormal(int step)
        {
            int stepsFromMiddle = step - StepsPerFold / 2;
            return new(.11f * stepsFromMiddle * (1 + Math.Abs(stepsFromMiddle)), 1, 0);
        }
    }

    /// <summary>Draws the motifs of a printed pattern in staggered rows.</summary>
    /// <param name="outline">Returns the outline of a motif. The argument is a random number from 0 to 1.</param>
    static void DrawStaggered(MeshBuilder mesh, Pattern pattern, Func<float, IEnumerable<Vector2>> outline)
    {
        const int Rows = 4, Columns = 3;
        mesh.Paint = pattern.SecondPaint;
        PatternGrid grid = new(Rows);
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
            {
                Vector2 centre = new((column + .25f + row % 2 * .5f) * Side / Columns, (row + .5f) * Side / Rows);
                mesh.AddMotif(centre, outline(grid.GetRandomFraction(column, row)));
            }
        DrawPlain(mesh, pattern);
    }
}
