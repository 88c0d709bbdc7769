namespace Toybox.Toys.Scenery;

/// <summary>Adds rows of hills, snowy mountains or clouds to a <see cref="Skyline"/>.</summary>
static class SkylineHills
{
    public static void DrawHills(SkylineRow row) =>
        row.DrawHills(height: 1.5f + 1.4f * row.Number, waveHeight: .65f + .3f * row.Number);

    public static void DrawMountains(SkylineRow row)
    {
        var mesh = row.Mesh;
        if (!row.IsNearest) row.Scatter(5, DrawMountain);
        row.DrawHills(height: 1 + .5f * row.Number, waveHeight: .5f, row.IsNearest ? row.Colour.Mix(Palette.Milk, .5f) : row.Colour);

        void DrawMountain(float x, float variation)
        {
            float height = 2.6f + 2 * row.Number + 3 * variation;
            float halfWidth = height * .95f;
            var snowCap =
                Outline.SmoothOpen(new(halfWidth * .33f, height * .68f), new(halfWidth * .12f, height * .92f), new(0, height * .97f));
            var slope =
                Outline.SmoothOpen(new(halfWidth * 1.3f, -2), new(halfWidth * .7f, height * .3f), new(halfWidth * .3f, height * .7f));
            using var _ = mesh.PushTransform(x, 0, 0);
            using var flat = mesh.PushScale(z: .35f);
            mesh.Paint = SnowAndIce.SnowPaint;
            mesh.AddRevolved(segments: 24, snowCap);
            mesh.Paint = row.Colour.WithGloss(.1f);
            mesh.AddRevolved(segments: 24, slope);
        }
    }

    public static void DrawClouds(SkylineRow row)
    {
        var mesh = row.Mesh;
        row.Scatter(6, DrawCloud);
        row.DrawHills(height: row.Number * .9f - .8f, waveHeight: .2f);

        void DrawCloud(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, row.Number * .9f - 1, 0), scale: 1 + .6f * variation);
            using var flat = mesh.PushScale(1.45f, 1, .45f);
            mesh.Paint = row.Colour.WithGloss(0);
            mesh.AddMetaballs([new(0, .6f, 0, 1.6f), new(1.8f, 0, 0, 1.25f), new(-1.8f, -.1f, 0, 1.2f)], blendDistance: .35f, detail: 12);
        }
    }
}
