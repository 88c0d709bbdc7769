namespace Toybox.Toys.Scenery;

/// <summary>Adds rows of deciduous trees or firs to a <see cref="Skyline"/>.</summary>
static class SkylineForests
{
    /// <summary>Z coordinate of the trees, which stand in front of the hills of their row.</summary>
    const float TreeZ = -.6f;

    public static void DrawTrees(SkylineRow row)
    {
        if (!row.IsFarthest) row.Scatter(row.IsNearest ? 9 : 12, (x, variation) => DrawTree(row, x, variation));
        row.DrawHills(height: .8f + 1.7f * row.Number, waveHeight: .3f + .35f * row.Number);
    }

    public static void DrawFirs(SkylineRow row)
    {
        if (!row.IsFarthest) row.Scatter(14 + 6 * row.Number, (x, variation) => DrawFir(row, x, variation));
        row.DrawHills(height: .6f + 1.9f * row.Number, waveHeight: .3f + .4f * row.Number);
    }

    static void DrawTree(SkylineRow row, float x, float variation)
    {
        var mesh = row.Mesh;
        using var _ = mesh.PushTransform(new Vector3(x, row.Number * 1.3f, TreeZ), scale: .75f + .5f * variation);
        DrawCrown(mesh.SetPaint(GetLeafPaint(row, variation, Palette.Honey, maxTint: .25f)), detail: row.IsNearest ? 8 : 6);
        DrawTrunk(mesh.SetPaint(Palette.Cocoa.Mix(row.Colour, .35f).WithGloss(.1f)));
    }

    static void DrawCrown(MeshBuilder mesh, int detail) =>
        mesh.AddMetaballs([new(0, 3, 0, 1.25f), new(-.9f, 2.3f, 0, .9f), new(.9f, 2.35f, 0, .95f)], blendDistance: .3f, detail);

    static void DrawTrunk(MeshBuilder mesh) => mesh.AddRevolved(segments: 12, edgeRadius: 0, new(.26f, -1), new(.18f, 2));

    static void DrawFir(SkylineRow row, float x, float variation)
    {
        var mesh = row.Mesh;
        using var _ = mesh.PushTransform(new Vector3(x, row.Number * 1.2f, TreeZ), scale: .65f + .6f * variation);
        mesh.Paint = GetLeafPaint(row, variation, Palette.Milk, maxTint: .12f);
        mesh.AddRevolved(segments: 18, edgeRadius: 0,
            new(0, .3f), new(1.3f, .4f), new(.55f, 1.7f), new(1, 1.7f), new(.35f, 2.9f), new(.68f, 2.9f), new(0, 4.3f));
    }

    /// <summary>Returns the paint of a tree: the colour of its row, blended with a varying amount of the tint.</summary>
    static Paint GetLeafPaint(SkylineRow row, float variation, Colour tint, float maxTint) =>
        row.Colour.Mix(tint, SkylineRow.DeriveVariation(variation, factor: 5, maxTint)).WithGloss(.15f);
}
