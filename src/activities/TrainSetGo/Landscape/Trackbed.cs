namespace Mobbi.TrainSetGo;

/// <summary>Rails on sleepers on ballast, wherever the line bends.</summary>
static class Trackbed
{
    static readonly Paint ballast = Palette.Straw.Mix(Palette.Night, .2f).Shine(.1f),
        wood = Palette.Cocoa.Mix(Palette.Carrot, .15f).Shine(.3f),
        steel = Palette.Night.Mix(Palette.Milk, .5f).Shine(1);

    // Cross sections from front to back: across and up.
    static readonly Vector2[] bed = [new(-1.85f, -.02f), new(-1.65f, .05f), new(-1.4f, .06f), new(1.4f, .06f), new(1.65f, .05f),
        new(1.85f, -.02f)],
        rail = [new(-.1f, .1f), new(-.1f, Tracks.Height - .05f), new(0, Tracks.Height), new(.1f, Tracks.Height - .05f), new(.1f, .1f)];

    /// <summary>The part around a place, so wide.</summary>
    public static void Draw(MeshBuilder builder, float middle, int wide)
    {
        builder.Paint = ballast;
        Sweep(builder, bed, 0, middle, wide);
        builder.Paint = steel;
        Sweep(builder, rail, -Tracks.Gauge, middle, wide);
        Sweep(builder, rail, Tracks.Gauge, middle, wide);
        builder.Paint = wood;
        for (float x = .5f - wide / 2f; x < wide / 2f; x++)
            using (builder.At(x, .06f, Railway.DepthAt(middle + x), YawAt(middle + x)))
                builder.Box(new(.42f, .16f, 2.6f), .05f, 1);
    }

    /// <summary>How something that lies along x has to be turned to lie along the rails there.</summary>
    public static float YawAt(float x) => -float.RadiansToDegrees(MathF.Atan(SlopeAt(x)));

    static float SlopeAt(float x) => Railway.DepthAt(x + .5f) - Railway.DepthAt(x - .5f);

    static void Sweep(MeshBuilder builder, Vector2[] section, float aside, float middle, int wide)
    {
        uint[]? before = null;
        for (float x = -wide / 2f; x <= wide / 2f; x += 2)
        {
            Vector3 place = new(x, 0, Railway.DepthAt(middle + x)), across = Vector3.Normalize(new(-SlopeAt(middle + x), 0, 1));
            uint[] ring = [.. section.Select((point, i) =>
            {
                var along = section[Math.Min(i + 1, section.Length - 1)] - section[Math.Max(i - 1, 0)];
                return builder.Add(place + across * (aside + point.X) + Vector3.UnitY * point.Y,
                    Vector3.UnitY * along.X - across * along.Y);
            })];
            for (int i = 1; before is not null && i < ring.Length; i++) builder.Quad(before[i - 1], before[i], ring[i], ring[i - 1]);
            before = ring;
        }
    }
}
