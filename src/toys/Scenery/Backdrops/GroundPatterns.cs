using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>Ground patterns with an uneven surface, such as sand, snow and water.</summary>
static class GroundPatterns
{
    public static void DrawSand(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.SecondPaint;
        new PatternGrid(5).Scatter(seed: 0, (position, variation) =>
        {
            float pebbleRadius = .03f + .04f * variation;
            mesh.AddMotif(position, Angle.Directions(6).Select(direction => direction * pebbleRadius));
        });
        mesh.Paint = pattern.FirstPaint;
        mesh.AddRelief(columns: 12, rows: 28, GetDuneHeight);

        static float GetDuneHeight(float x, float z)
        {
            float ripple = .03f * Sin(7 * z + x + 1.3f * Sin(2 * x + z));
            float dune = .07f * Sin(x + 2 * z);
            return ripple + dune;
        }
    }

    public static void DrawScatteredBlades(MeshBuilder mesh, Pattern pattern)
    {
        new PatternGrid(12).Scatter(seed: 0, (position, variation) =>
        {
            // The random number determines the angle, and its multiple the colour, so that blades at similar angles differ in colour.
            float fading = variation * 7 % .6f;
            mesh.Paint = pattern.SecondColour.Mix(pattern.FirstColour, fading).WithGloss(pattern.Gloss);
            mesh.AddBlade(position, degrees: variation * 180, length: .5f, width: .09f);
        });
        DrawGentleRelief(mesh, pattern, height: .08f);
    }

    public static void DrawSnow(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.SecondColour.WithGlow(.8f, coloured: true);
        new PatternGrid(6).Scatter(seed: 0,
            (position, variation) => mesh.AddBlade(position, degrees: 0, length: .06f + .06f * variation, width: .1f));
        DrawGentleRelief(mesh, pattern, height: .13f);
    }

    public static void DrawWater(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.SecondPaint;
        new PatternGrid(6).Scatter(seed: 0,
            (position, variation) => mesh.AddBlade(position, degrees: 0, length: .5f + .8f * variation, width: .1f));
        mesh.Paint = pattern.FirstPaint;
        mesh.AddRelief(columns: 8, rows: 16, (x, z) => .04f * Sin(4 * z + 1.5f * Sin(2 * x)));
    }

    /// <summary>Adds slightly uneven ground to the mesh, as the base of a pattern.</summary>
    public static void DrawGentleRelief(MeshBuilder mesh, Pattern pattern, float height)
    {
        mesh.Paint = pattern.FirstPaint;
        mesh.AddRelief(columns: 10, rows: 10, (x, z) => height * (Sin(x + 2 * z + Sin(x)) + .6f * Sin(2 * x - z + 1)));
    }
}
