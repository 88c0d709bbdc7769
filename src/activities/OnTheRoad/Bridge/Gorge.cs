namespace Mobbi.OnTheRoad;

/// <summary>Models of the gorge, shown as a cross-section through the rock.</summary>
static class Gorge
{
    /// <summary>Colours of the rock layers, from bottom to top.</summary>
    static readonly Colour[] layers = [new(0x8A90A4), new(0x9DA4B4), new(0xB2B7C2), new(0xC9CBD0)];

    /// <summary>Returns the rock of a bank, with grass behind the road.</summary>
    /// <param name="from">X coordinate of the left end.</param>
    /// <param name="to">X coordinate of the right end.</param>
    /// <param name="depth">Size of the road along the z axis.</param>
    public static Model CreateBank(float from, float to, float height, float depth) => BackdropParts.CreateModel(mesh =>
    {
        float width = to - from;
        float middle = (from + to) / 2;
        float front = -depth / 2;
        mesh.Paint = layers[1];
        using (mesh.PushTransform(middle, -2, 6)) mesh.AddStandingBox(new(width, height + 1.9f, 2 * (6 - front) - .1f), .2f);
        // Each layer is slightly in front of the one above it.
        for (int i = layers.Length - 1; i >= 0; i--)
        {
            mesh.Paint = layers[i];
            float top = height - .16f - (layers.Length - 1 - i) * height / layers.Length;
            using (mesh.PushTransform(0, 0, front - .02f - .07f * (layers.Length - 1 - i)))
                mesh.AddExtruded(CreateLayerOutline(from, to, top, i), .3f, .06f);
        }
        mesh.Paint = Palette.Leaf.Mix(Palette.Milk, .35f);
        using (mesh.PushTransform(middle, height - .3f, depth / 2 + 6)) mesh.AddStandingBox(new(width + .1f, .36f, 12), .12f);
    });

    /// <summary>Returns the model of a road with a dashed line between its two lanes. The road surface is at y = 0.</summary>
    public static Model CreateRoad(float from, float to, float depth) => BackdropParts.CreateModel(mesh =>
    {
        float width = to - from;
        float middle = (from + to) / 2;
        mesh.Paint = new Colour(0x5D6378);
        using (mesh.PushTransform(middle, -.34f, 0)) mesh.AddStandingBox(new(width, .34f, depth + .1f), .08f);
        mesh.Paint = Palette.Milk;
        foreach (float z in (float[])[-depth / 2 + .14f, depth / 2 - .14f]) Line(middle, width - .1f, z, .09f);
        mesh.Paint = Palette.Honey;
        for (float x = MathF.Ceiling(from / 1.6f) * 1.6f; x < to - .4f; x += 1.6f)
        {
            if (x > from + .4f) Line(x, .8f, 0, .1f);
        }

        void Line(float x, float length, float z, float thickness)
        {
            using (mesh.PushTransform(x, .005f, z)) mesh.AddBox(new(length, .02f, thickness), .01f, steps: 1);
        }
    });

    /// <summary>Model of a dark burrow in the rock, in which an animal lives.</summary>
    public static Model Burrow { get; } = BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = new Colour(0x5A5468);
        using (mesh.PushTransform(0, .72f, .1f)) mesh.AddExtruded(Outline.SmoothClosed([.. Angle.Directions(40).Select(static direction =>
            new Vector2(direction.X * 1.25f, direction.Y * .95f))]), .08f, .02f);
    });

    /// <summary>Model of the fossil of a snail.</summary>
    public static Toy Ammonite { get; } = new()
    {
        Name = "Ammonite",
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = new Colour(0xC99A6B);
            Vector3[] line = [.. Enumerable.Range(0, 30)
                .Select(static i => new Vector3(Angle.Direction(i * 28) * (.1f + .026f * i), 0) + new Vector3(0, .8f, 0))];
            mesh.AddTube(9, static progress => .07f + .16f * progress, line);
        }),
    };

    // Returns the outline of a rock layer with a wavy upper edge.
    static Outline CreateLayerOutline(float from, float to, float top, int seed)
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
