namespace Mobbi.TrainSetGo;

/// <summary>The land along the rails, one stretch after the other.</summary>
static class Land
{
    public static void AddLand(this Scene scene)
    {
        for (int i = -1; i <= Line.Stretches; i++)
        {
            var stretch = scene.Add($"Stretch {i}", new(i * Line.Stretch, 0, 0)).Transform;
            float from = i * Line.Stretch;
            scene.Paint("Grass", grass, default, parent: stretch);
            scene.Paint("Track", Model.Of(b => LayTrack(b, from)), default, parent: stretch);
        }
    }

    static void LayTrack(MeshBuilder builder, float from)
    {
        builder.Paint = Palette.Cocoa.Mix(Palette.Carrot, .15f).Shine(.3f);
        for (float x = .5f; x < Line.Stretch; x++)
            using (builder.At(x, .05f, Line.DepthAt(from + x))) builder.Box(new(.4f, .16f, 2.6f), .06f);
        builder.Paint = Palette.Night.Mix(Palette.Milk, .45f).Shine(1);
        foreach (float side in stackalloc[] { -Tracks.Gauge, Tracks.Gauge })
            builder.Tube(.1f, 6, [.. Enumerable.Range(0, 37).Select(i => new Vector3(i * 2, .16f, Line.DepthAt(from + i * 2) + side))]);
    }

    static readonly Model grass = Model.Of(b =>
    {
        b.Paint = Backdrops.Grass(.5f).Shine(.1f);
        using (b.At(Line.Stretch / 2, -.2f, 20)) b.Box(new(Line.Stretch, .2f, 80), .01f);
    });
}
