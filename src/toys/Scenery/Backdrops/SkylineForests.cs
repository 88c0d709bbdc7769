namespace Toybox.Toys.Scenery;

/// <summary>Adds rows of deciduous trees or firs to a <see cref="Skyline"/>.</summary>
static class SkylineForests
{
    public static void DrawTrees(SkylineRow row)
    {
        var mesh = row.Mesh;
        if (!row.IsFarthest) row.Scatter(row.IsNearest ? 9 : 12, DrawTree);
        row.DrawHills(height: .8f + 1.7f * row.Number, waveHeight: .3f + .35f * row.Number);

        void DrawTree(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, row.Number * 1.3f, -.6f), scale: .75f + .5f * variation);
            mesh.Paint = row.Colour.Mix(Palette.Honey, DeriveVariation(variation, factor: 5, max: .25f)).WithGloss(.15f);
            mesh.AddMetaballs([new(0, 3, 0, 1.25f), new(-.9f, 2.3f, 0, .9f), new(.9f, 2.35f, 0, .95f)], blendDistance: .3f,
                detail: row.IsNearest ? 8 : 6);
            mesh.Paint = Palette.Cocoa.Mix(row.Colour, .35f).WithGloss(.1f);
            mesh.AddRevolved(segments: 12, edgeRadius: 0, new(.26f, -1), new(.18f, 2));
        }
    }

    public static void DrawFirs(SkylineRow row)
    {
        var mesh = row.Mesh;
        if (!row.IsFarthest) row.Scatter(14 + 6 * row.Number, DrawFir);
        row.DrawHills(height: .6f + 1.9f * row.Number, waveHeight: .3f + .4f * row.Number);

        void DrawFir(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, row.Number * 1.2f, -.6f), scale: .65f + .6f * variation);
            mesh.Paint = row.Colour.Mix(Palette.Milk, DeriveVariation(variation, factor: 5, max: .12f)).WithGloss(.15f);
            mesh.AddRevolved(segments: 18, edgeRadius: 0,
                new(0, .3f), new(1.3f, .4f), new(.55f, 1.7f), new(1, 1.7f), new(.35f, 2.9f), new(.68f, 2.9f), new(0, 4.3f));
        }
    }

    // Derives another random number, from 0 to max, from an object's random number. It varies faster, so that the two seem independent.
    public static float DeriveVariation(float variation, int factor, float max) => variation * factor % max;
}
