namespace Toybox.Toys.Scenery;

/// <summary>Plants of far lands: jungle, desert, snow and sea.</summary>
public static class WildPlants
{
    /// <summary>A fir under snow.</summary>
    public static void SnowFir(this MeshBuilder builder, Colour needles, int rings = 4)
    {
        builder.Paint = Palette.Cocoa.Shine(.5f);
        builder.Revolve(14, .1f, new(.4f, 0), new(.3f, .45f), new(.25f, 1.2f), new(0, 1.2f));
        float height = .8f;
        for (int i = 0; i < rings; i++)
        {
            float size = 1.5f - i * (1.05f / rings), thick = .95f - i * .06f;
            builder.Paint = needles.Mix(Palette.Milk, .04f * i).Shine(.5f);
            using (builder.At(0, height, 0)) builder.Revolve(24, .3f, new(0, 0), new(size, 0), new(size * .62f, thick), new(0, thick));
            // Snow lies on each ring and hangs over its edge in places.
            builder.Paint = Snow;
            using (builder.At(0, height + thick * .5f, 0))
                builder.Revolve(24, .16f, new(size * .7f, 0), new(size * .9f, -.05f), new(size * .62f, thick * .56f), new(0, thick * .58f));
            height += thick - .04f;
        }
        builder.Paint = Snow;
        builder.Ball(new(0, height + .1f, 0), .3f, 5);
    }

    internal static readonly Paint Snow = Palette.Milk.Mix(Palette.Sky, .08f).Shine(.35f);

    /// <summary>Leaves that hang like umbrellas from a tall bent trunk, with lianas between them.</summary>
    public static void JungleTree(this MeshBuilder builder, Colour leaves, Colour blossom)
    {
        builder.Paint = Palette.Cocoa.Mix(Palette.Pine, .2f).Shine(.4f);
        builder.Tube(12, t => .62f - .28f * MathF.Sin(t * 2.2f), new(-.1f, -.05f, 0), new(.15f, 1.8f, 0), new(-.1f, 3.8f, 0),
            new(.2f, 5.6f, 0));
        foreach (var way in Angle.Directions(5, from: 20))
            builder.Tube(8, t => .26f - .16f * t, new(way.X * .2f, .75f, way.Y * .2f), new(way.X * .75f, .22f, way.Y * .75f),
                new(way.X * 1.15f, .02f, way.Y * 1.15f));
        builder.Tube(8, t => .2f - .08f * t, new(0, 3.6f, 0), new(-1, 4.5f, -.1f), new(-1.6f, 4.9f, -.1f));
        foreach (var (x, y, z, size, shade) in new[] { (.2f, 5.6f, 0f, 2.3f, 0f), (-1.7f, 4.85f, -.2f, 1.35f, .25f),
            (1.55f, 4.75f, -.3f, 1.15f, .4f) })
        {
            builder.Paint = leaves.Mix(Palette.Lime, shade).Shine(.55f);
            builder.Blob([new(x, y, z, size * .52f),
                .. Angle.Directions(6, from: x * 50).Select(way =>
                    new Vector4(x + way.X * size * .55f, y - .05f * size, z + way.Y * size * .5f, size * .4f))], .2f, 10, y - size * .22f);
        }
        builder.Paint = blossom;
        foreach (var (x, y, z) in new[] { (-.6f, 5.75f, -1.85f), (.9f, 6, -1.75f), (.15f, 6.6f, -1.2f), (-2.1f, 4.95f, -1.2f),
            (1.75f, 4.85f, -1.2f) }) builder.Ball(new(x, y, z), .2f, 4);
        if (builder.Level == DetailLevel.Far) return;
        Liana(builder, new(-1.2f, 4.5f, -.5f), 2.6f, 0);
        Liana(builder, new(1.3f, 4.45f, -.6f), 2.1f, 1);
    }

    /// <summary>A vine that hangs down from the builder's place.</summary>
    public static void Liana(this MeshBuilder builder, Vector3 from, float length, int kind = 0)
    {
        builder.Paint = Palette.Leaf.Mix(Palette.Pine, .4f).Shine(.4f);
        Vector3 At(float t) => from + new Vector3(.12f * MathF.Sin(t * 7 + kind), -length * t, .05f * MathF.Cos(t * 5));
        builder.Tube(.06f, 6, [.. Enumerable.Range(0, 6).Select(i => At(i / 5f))]);
        builder.Paint = Palette.Lime.Mix(Palette.Leaf, .35f).Shine(.5f);
        int leaves = (int)(length * 2.2f);
        for (int i = 1; i <= leaves; i++)
            using (builder.At(At(i / (float)leaves), yaw: i * 140, roll: -35))
                builder.Ball(new(.17f, 0, 0), new Vector3(.19f, .05f, .1f), 3);
    }

    /// <summary>Large leaves around a middle.</summary>
    public static void BroadLeaf(this MeshBuilder builder, Colour leaves, int count = 6, float high = 1.6f)
    {
        for (int i = 0; i < count; i++)
        {
            builder.Paint = leaves.Mix(Palette.Lime, i % 2 * .35f).Shine(.55f);
            float reach = .75f + i % 3 * .16f;
            using (builder.At(Vector3.Zero, yaw: i * 360f / count + i % 2 * 9))
            using (builder.Stretched(z: 3.4f))
                builder.Tube(8, t => .025f + .085f * MathF.Sin(MathF.PI * MathF.Pow(t, 2.2f)), new(0, 0, 0),
                    new(reach * .3f, high * .55f, 0), new(reach * .95f, high * .95f, 0), new(reach * 1.7f, high * .8f, 0),
                    new(reach * 2.1f, high * .35f, 0));
        }
    }

    /// <summary>A trunk with arms that bend up, as wide as a hug.</summary>
    public static void Cactus(this MeshBuilder builder, Colour skin, Colour blossom, int arms = 2)
    {
        builder.Paint = skin.Shine(.6f);
        void Ribbed(float radius, params ReadOnlySpan<Vector3> line) => builder.Tube(radius, 14, line);
        Ribbed(.52f, new(0, -.05f, 0), new(0, 3, 0));
        if (arms > 0) Ribbed(.3f, new(0, 1.35f, 0), new(.85f, 1.35f, 0), new(1.12f, 1.7f, 0), new(1.12f, 2.5f, 0));
        if (arms > 1) Ribbed(.27f, new(0, 1.9f, 0), new(-.8f, 1.9f, 0), new(-1.05f, 2.2f, 0), new(-1.05f, 2.75f, 0));
        if (builder.Level == DetailLevel.Near)
        {
            builder.Paint = skin.Mix(Palette.Milk, .4f).Shine(.5f);
            foreach (var way in Angle.Directions(8, from: 22))
                for (int i = 0; i < 5; i++) builder.Ball(new(way.X * .52f, .45f + i * .55f + way.X * .1f, way.Y * .52f), .05f, 2);
        }
        builder.Paint = blossom;
        foreach (var way in Angle.Directions(5)) builder.Ball(new(way.X * .2f, 3.56f, way.Y * .2f), new Vector3(.17f, .12f, .17f), 4);
        builder.Paint = Palette.Honey;
        builder.Ball(new(0, 3.64f, 0), .12f, 4);
    }

    /// <summary>A round cactus for small places.</summary>
    public static void BallCactus(this MeshBuilder builder, Colour skin, Colour blossom)
    {
        builder.Paint = skin.Shine(.6f);
        using (builder.Stretched(y: 1.25f))
            builder.Blob([.. Angle.Directions(9).Select(way => new Vector4(.26f * way.X, .36f, .26f * way.Y, .4f))], .03f, 12, Garden.Foot);
        builder.Paint = blossom;
        foreach (var way in Angle.Directions(5)) builder.Ball(new(way.X * .17f, .95f, way.Y * .17f), new Vector3(.15f, .1f, .15f), 4);
        builder.Paint = Palette.Honey;
        builder.Ball(new(0, 1.02f, 0), .1f, 4);
    }

    /// <summary>Long blades that sway in the water.</summary>
    public static void SeaGrass(this MeshBuilder builder, Colour colour, int blades = 7, float high = 2.6f)
    {
        for (int i = 0; i < blades; i++)
        {
            float x = (i - (blades - 1) / 2f) * .2f, tall = high * (.6f + .4f * MathF.Sin(i * 2.1f + 1) * .5f + .2f),
                bend = .2f + .08f * MathF.Sin(i * 1.7f);
            builder.Paint = colour.Mix(Palette.Lime, i % 3 * .22f).Shine(.5f);
            using (builder.Stretched(z: .45f))
                builder.Tube(7, t => .05f + .1f * MathF.Sin(.6f + 2.3f * t), new(x, -.05f, i % 2 * .5f),
                    new(x + bend, tall * .33f, i % 2 * .5f), new(x - bend, tall * .66f, i % 2 * .5f),
                    new(x + bend * 1.6f, tall, i % 2 * .5f));
        }
    }

    /// <summary>Branches with round ends that fork once or twice.</summary>
    public static void BranchCoral(this MeshBuilder builder, Colour colour)
    {
        builder.Paint = colour.Shine(.6f);
        void Branch(Vector3 from, float lean, float turn, float length, float thick, int forks)
        {
            var way = Vector3.Transform(Vector3.UnitY, Angle.Euler(0, turn, lean));
            var end = from + way * length;
            builder.Tube(builder.Level == DetailLevel.Near ? 9 : 7, t => thick * (1 - .15f * t), from,
                Vector3.Lerp(from, end, .5f) + new Vector3(0, .05f, 0), end);
            if (forks == 0) return;
            Branch(Vector3.Lerp(from, end, .78f), lean - 34, turn + 20, length * .72f, thick * .8f, forks - 1);
            Branch(Vector3.Lerp(from, end, .88f), lean + 30, turn - 25, length * .75f, thick * .8f, forks - 1);
        }
        Branch(new(0, .1f, 0), 4, 0, 1, .24f, 2);
        Branch(new(.2f, .08f, 0), -38, 10, .8f, .2f, 1);
        Branch(new(-.2f, .08f, 0), 42, -10, .75f, .2f, 1);
    }

    /// <summary>Organ pipes: round tubes of many heights.</summary>
    public static void TubeCoral(this MeshBuilder builder, Colour colour)
    {
        foreach (var (x, z, high, size) in new[] { (0f, .15f, 1.7f, .34f), (-.55f, 0f, 1.25f, .3f), (.55f, -.05f, 1.05f, .3f),
            (-.2f, -.45f, .8f, .26f), (.35f, -.5f, .6f, .24f) })
            using (builder.At(x, 0, z))
            {
                builder.Paint = colour.Mix(Palette.Milk, (1.7f - high) * .2f).Shine(.6f);
                builder.Revolve(16, .08f, new(size * .8f, 0), new(size, high), new(size * .66f, high), new(size * .6f, high - .25f),
                    new(0, high - .3f));
            }
    }

    /// <summary>A round cushion with a maze on it.</summary>
    public static void BrainCoral(this MeshBuilder builder, Colour colour)
    {
        builder.Paint = colour.Shine(.5f);
        using (builder.At(0, .15f, 0))
        using (builder.Stretched(z: .9f)) builder.Revolve(30, Outline.Arc(new(1, .85f), builder.Steps(12, 6), .42f, 1));
        if (builder.Level == DetailLevel.Far) return;
        builder.Paint = colour.Mix(Palette.Milk, .35f).Shine(.5f);
        for (int i = 0; i < 5; i++)
        {
            float y = .25f + i * .16f, size = MathF.Sqrt(MathF.Max(1 - MathF.Pow((y - .15f) / .85f, 2), 0));
            builder.Tube(.055f, 5, [.. Enumerable.Range(0, 17).Select(k =>
            {
                float turn = k * MathF.Tau / 16, wave = y + .05f * MathF.Sin(turn * 5 + i * 2);
                float at = MathF.Sqrt(MathF.Max(1 - MathF.Pow((wave - .15f) / .85f, 2), 0));
                return new Vector3(MathF.Cos(turn) * at, wave, MathF.Sin(turn) * at * .9f);
            })]);
        }
    }

    /// <summary>A stalk under a hat with dots.</summary>
    public static void Mushroom(this MeshBuilder builder, Colour hat, Colour dots, float size = 1)
    {
        using var _ = builder.At(Vector3.Zero, scale: size);
        builder.Paint = Palette.Milk.Mix(Palette.Straw, .25f).Shine(.4f);
        builder.Revolve(18, .12f, new(0, 0), new(.36f, 0), new(.3f, .5f), new(.26f, .9f), new(0, .95f));
        builder.Paint = Palette.Straw.Shine(.3f);
        using (builder.At(0, .8f, 0)) builder.Revolve(24, Outline.Soft(new(.2f, .02f), new(.85f, 0), new(.88f, .08f)));
        builder.Paint = hat;
        using (builder.At(0, .82f, 0))
            builder.Revolve(26, Outline.Soft(new(.86f, -.02f), new(.95f, .1f), new(.88f, .35f), new(.66f, .6f), new(.36f, .76f),
                new(0, .82f)));
        builder.Paint = dots;
        foreach (var (turn, lean) in new[] { (0f, 0f), (-90f, 40f), (-18f, 44f), (54f, 42f), (126f, 43f), (198f, 44f), (-54f, 70f),
            (-126f, 70f), (18f, 70f), (90f, 70f), (162f, 70f) })
        {
            // Balls sunk into the hat, so that only a cap of each shows.
            Vector2 up = Angle.Direction(90 - lean), around = Angle.Direction(turn);
            var at = new Vector3(.93f * up.X * around.X, .8f * up.Y, .93f * up.X * around.Y);
            builder.Ball(at * .86f + new Vector3(0, .84f, 0), .2f, 5);
        }
    }

    /// <summary>A flower taller than a child, with a face of seeds.</summary>
    public static void Sunflower(this MeshBuilder builder, float high = 3)
    {
        builder.Paint = Palette.Leaf;
        builder.Tube(.1f, 8, new(0, 0, 0), new(.08f, high * .5f, 0), new(0, high, 0));
        foreach (var (y, side) in new[] { (.35f, 1f), (.55f, -1f) })
            using (builder.At(new Vector3(side * .35f, high * y, -.05f), roll: side * 24))
                builder.Ball(default, new Vector3(.42f, .08f, .22f), 5);
        using (builder.At(new Vector3(0, high + .15f, -.1f), pitch: 14))
        {
            builder.Paint = Palette.Honey;
            builder.Extrude(Garden.Petals(builder, 12, .55f, .95f), .18f, .08f);
            builder.Paint = Palette.Cocoa.Shine(.4f);
            builder.Ball(new(0, 0, -.1f), new Vector3(.5f, .5f, .18f), 7);
        }
    }

    public static void Tulip(this MeshBuilder builder, Colour petals)
    {
        builder.Paint = Palette.Leaf;
        builder.Tube(.06f, 6, new(0, 0, 0), new(0, .8f, 0));
        foreach (float side in stackalloc[] { -1f, 1f })
            using (builder.Stretched(z: 2))
                builder.Tube(6, t => .03f + .05f * MathF.Sin(t * MathF.PI), new(0, 0, 0), new(side * .2f, .35f, 0),
                    new(side * .3f, .75f, 0));
        builder.Paint = petals;
        foreach (var way in Angle.Directions(5)) builder.Ball(new(way.X * .1f, 1, way.Y * .1f), new Vector3(.17f, .27f, .17f), 5);
    }

    /// <summary>Canes with joints.</summary>
    public static void Bamboo(this MeshBuilder builder, Colour colour)
    {
        foreach (var (x, z, high) in new[] { (-.5f, .1f, 4.6f), (.05f, -.15f, 5.4f), (.55f, .15f, 3.9f) })
        {
            int parts = (int)(high / .9f);
            for (int i = 0; i < parts; i++)
            {
                builder.Paint = colour.Mix(Palette.Lime, .3f + i % 2 * .12f).Shine(.7f);
                using (builder.At(x, i * high / parts, z))
                    builder.Revolve(12, .05f, new(.19f, 0), new(.15f, .1f), new(.15f, high / parts - .08f), new(.19f, high / parts),
                        new(0, high / parts));
            }
            builder.Paint = Palette.Leaf.Mix(Palette.Lime, .3f).Shine(.5f);
            for (int i = 0; i < 5; i++)
                using (builder.At(new Vector3(x, high * (.62f + i * .085f), z), yaw: i * 140 + x * 90, roll: -28))
                    builder.Ball(new(.48f, 0, 0), new Vector3(.42f, .04f, .12f), 4);
        }
    }

    /// <summary>A tree without leaves, for winter and for owls.</summary>
    public static void BareTree(this MeshBuilder builder, Colour bark, bool snow)
    {
        builder.Paint = bark.Shine(.4f);
        builder.Tube(11, t => .42f - .22f * t, new(0, -.05f, 0), new(.08f, 1.4f, 0), new(-.05f, 2.8f, 0), new(.1f, 4.1f, 0));
        Vector3[][] boughs =
        [
            [new(0, 1.9f, 0), new(.8f, 2.7f, 0), new(1.35f, 3.6f, -.1f)], [new(0, 2.3f, 0), new(-.8f, 2.9f, .1f), new(-1.45f, 3.9f, 0)],
            [new(.7f, 2.6f, 0), new(1.4f, 2.75f, .1f), new(1.85f, 3.1f, .1f)],
            [new(-.85f, 3, 0), new(-1.5f, 3, -.1f), new(-1.95f, 3.25f, -.1f)],
            [new(0, 3.1f, 0), new(.45f, 3.7f, .2f), new(.6f, 4.5f, .2f)],
        ];
        foreach (var bough in boughs) builder.Tube(8, t => .19f - .1f * t, bough);
        if (!snow) return;
        builder.Paint = Snow;
        foreach (var bough in boughs)
            for (int i = 1; i < 3; i++) builder.Ball(bough[i] + new Vector3(0, .1f, 0), new Vector3(.26f, .14f, .2f), 4);
        builder.Ball(new(.1f, 4.15f, 0), new Vector3(.24f, .16f, .22f), 4);
    }

    /// <summary>A stump to sit on, with rings.</summary>
    public static void Stump(this MeshBuilder builder)
    {
        builder.Paint = Palette.Cocoa.Shine(.35f);
        builder.Revolve(20, .1f, new(.85f, 0), new(.66f, .3f), new(.62f, .82f), new(0, .82f));
        foreach (var way in Angle.Directions(4, from: 30))
            builder.Tube(8, t => .2f - .1f * t, new(way.X * .55f, .2f, way.Y * .55f), new(way.X * 1.05f, .04f, way.Y * 1.05f));
        for (int i = 0; i < 3; i++)
        {
            builder.Paint = Palette.Straw.Mix(Palette.Cocoa, i % 2 * .3f).Shine(.3f);
            float size = .55f - i * .17f;
            using (builder.At(0, .8f + i * .012f, 0))
                builder.Revolve(20, Outline.Soft(new(size, 0), new(size - .03f, .04f), new(0, .045f)));
        }
    }

    /// <summary>Lies along x.</summary>
    public static void Log(this MeshBuilder builder, float length = 3)
    {
        using var _ = builder.At(new Vector3(-length / 2, .5f, 0), roll: -90);
        builder.Paint = Palette.Cocoa.Shine(.35f);
        builder.Revolve(20, .09f, new(.38f, 0), new(.5f, 0), new(.5f, length), new(.38f, length));
        builder.Paint = Palette.Straw.Mix(Palette.Cocoa, .12f).Shine(.3f);
        builder.Revolve(20, .03f, new(0, -.01f), new(.42f, -.01f), new(.42f, length + .01f), new(0, length + .01f));
    }
}
