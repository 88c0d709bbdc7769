namespace Mobbi.OnTheRoad;

/// <summary>Rock that has been cut open, with a road on top: one can see who lives in it.</summary>
static class Gorge
{
    static readonly Colour[] layers = [new(0x8A90A4), new(0x9DA4B4), new(0xB2B7C2), new(0xC9CBD0)];

    /// <param name="from">The x of its ends; the gap is beside one of them.</param>
    /// <param name="deep">Of the road; behind it there is grass.</param>
    public static Model Bank(float from, float to, float high, float deep) => BackdropParts.Draw(b =>
    {
        float wide = to - from, middle = (from + to) / 2, front = -deep / 2;
        b.Paint = layers[1];
        using (b.At(middle, -2, 6)) b.Block(new(wide, high + 1.9f, 2 * (6 - front) - .1f), .2f);
        // From the uppermost layer down, each a little nearer.
        for (int i = layers.Length - 1; i >= 0; i--)
        {
            b.Paint = layers[i];
            float top = high - .16f - (layers.Length - 1 - i) * high / layers.Length;
            using (b.At(0, 0, front - .02f - .07f * (layers.Length - 1 - i))) b.Extrude(Layer(from, to, top, i), .3f, .06f);
        }
        b.Paint = Palette.Leaf.Mix(Palette.Milk, .35f);
        using (b.At(middle, high - .3f, deep / 2 + 6)) b.Block(new(wide + .1f, .36f, 12), .12f);
    });

    /// <summary>A stretch of road with a dashed line between its two lanes. Its surface is at the height of its object.</summary>
    public static Model Road(float from, float to, float deep) => BackdropParts.Draw(b =>
    {
        float wide = to - from, middle = (from + to) / 2;
        b.Paint = new Colour(0x5D6378);
        using (b.At(middle, -.34f, 0)) b.Block(new(wide, .34f, deep + .1f), .08f);
        b.Paint = Palette.Milk;
        foreach (float z in (float[])[-deep / 2 + .14f, deep / 2 - .14f]) Line(middle, wide - .1f, z, .09f);
        b.Paint = Palette.Honey;
        for (float x = MathF.Ceiling(from / 1.6f) * 1.6f; x < to - .4f; x += 1.6f) if (x > from + .4f) Line(x, .8f, 0, .1f);

        void Line(float x, float length, float z, float thick)
        {
            using (b.At(x, .005f, z)) b.Box(new(length, .02f, thick), .01f, 1);
        }
    });

    /// <summary>A hole in the rock, for somebody to live in.</summary>
    public static Model Burrow { get; } = BackdropParts.Draw(static b =>
    {
        b.Paint = new Colour(0x5A5468);
        using (b.At(0, .72f, .1f)) b.Extrude(Outline.Curve([.. Angle.Directions(40).Select(static way =>
            new Vector2(way.X * 1.25f, way.Y * .95f))]), .08f, .02f);
    });

    /// <summary>A snail of stone, which was here long before the road.</summary>
    public static Toy Ammonite { get; } = new()
    {
        Name = "Ammonite",
        Model = Model.Of(static b =>
        {
            b.Paint = new Colour(0xC99A6B);
            Vector3[] line = [.. Enumerable.Range(0, 30).Select(static i =>
                new Vector3(Angle.Direction(i * 28) * (.1f + .026f * i), 0) + new Vector3(0, .8f, 0))];
            b.Tube(9, static share => .07f + .16f * share, line);
        }),
    };

    static Outline Layer(float from, float to, float top, int seed)
    {
        int steps = (int)(to - from) * 2;
        return Outline.Curve(
        [
            .. Enumerable.Range(0, steps + 1).Select(i => from + (to - from) * i / steps)
                .Select(x => new Vector2(x, top + .12f * MathF.Sin(x * 1.3f + seed * 2) + .07f * MathF.Sin(x * 2.9f + seed))).Reverse(),
            new(from, -2), new(to, -2),
        ]);
    }
}
