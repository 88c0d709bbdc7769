namespace Mobbi.OnTheRoad;

/// <summary>Rock that has been cut open, with a road on top: one can see who lives in it.</summary>
static class Gorge
{
    static readonly Colour[] layers = [new(0x8A90A4), new(0x9DA4B4), new(0xB2B7C2), new(0xC9CBD0)];

    /// <param name="from">The x of its ends; the gap is beside one of them.</param>
    /// <param name="depth">Of the road; behind it there is grass.</param>
    public static Model Bank(float from, float to, float height, float depth) => BackdropParts.Draw(mesh =>
    {
        float width = to - from;
        float middle = (from + to) / 2;
        float front = -depth / 2;
        mesh.Paint = layers[1];
        using (mesh.At(middle, -2, 6)) mesh.AddBlock(new(width, height + 1.9f, 2 * (6 - front) - .1f), .2f);
        // From the uppermost layer down, each a little nearer.
        for (int i = layers.Length - 1; i >= 0; i--)
        {
            mesh.Paint = layers[i];
            float top = height - .16f - (layers.Length - 1 - i) * height / layers.Length;
            using (mesh.At(0, 0, front - .02f - .07f * (layers.Length - 1 - i))) mesh.Extrude(Layer(from, to, top, i), .3f, .06f);
        }
        mesh.Paint = Palette.Leaf.Mix(Palette.Milk, .35f);
        using (mesh.At(middle, height - .3f, depth / 2 + 6)) mesh.AddBlock(new(width + .1f, .36f, 12), .12f);
    });

    /// <summary>A stretch of road with a dashed line between its two lanes. Its surface is at the height of its object.</summary>
    public static Model Road(float from, float to, float depth) => BackdropParts.Draw(mesh =>
    {
        float width = to - from;
        float middle = (from + to) / 2;
        mesh.Paint = new Colour(0x5D6378);
        using (mesh.At(middle, -.34f, 0)) mesh.AddBlock(new(width, .34f, depth + .1f), .08f);
        mesh.Paint = Palette.Milk;
        foreach (float z in (float[])[-depth / 2 + .14f, depth / 2 - .14f]) Line(middle, width - .1f, z, .09f);
        mesh.Paint = Palette.Honey;
        for (float x = MathF.Ceiling(from / 1.6f) * 1.6f; x < to - .4f; x += 1.6f) if (x > from + .4f) Line(x, .8f, 0, .1f);

        void Line(float x, float length, float z, float thickness)
        {
            using (mesh.At(x, .005f, z)) mesh.AddBox(new(length, .02f, thickness), .01f, 1);
        }
    });

    /// <summary>A hole in the rock, for somebody to live in.</summary>
    public static Model Burrow { get; } = BackdropParts.Draw(static mesh =>
    {
        mesh.Paint = new Colour(0x5A5468);
        using (mesh.At(0, .72f, .1f)) mesh.Extrude(Outline.SmoothClosed([.. Angle.Directions(40).Select(static direction =>
            new Vector2(direction.X * 1.25f, direction.Y * .95f))]), .08f, .02f);
    });

    /// <summary>A snail of stone, which was here long before the road.</summary>
    public static Toy Ammonite { get; } = new()
    {
        Name = "Ammonite",
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = new Colour(0xC99A6B);
            Vector3[] line = [.. Enumerable.Range(0, 30).Select(static i =>
                new Vector3(Angle.Direction(i * 28) * (.1f + .026f * i), 0) + new Vector3(0, .8f, 0))];
            mesh.AddTube(9, static progress => .07f + .16f * progress, line);
        }),
    };

    static Outline Layer(float from, float to, float top, int seed)
    {
        int steps = (int)(to - from) * 2;
        return Outline.SmoothClosed(
        [
            .. Enumerable.Range(0, steps + 1).Select(i => from + (to - from) * i / steps)
                .Select(x => new Vector2(x, top + .12f * MathF.Sin(x * 1.3f + seed * 2) + .07f * MathF.Sin(x * 2.9f + seed))).Reverse(),
            new(from, -2), new(to, -2),
        ]);
    }
}
