namespace Mobbi.MarketFair;

/// <summary>The eight vegetables of the fair, three of which are fruit and do not mind.</summary>
static class Harvest
{
    const float Peg = .3f, PegHigh = .16f;

    static readonly Colour green = Palette.Leaf.Mix(Palette.Lime, .25f), pith = Palette.Milk.Mix(Palette.Honey, .12f);

    public static readonly Vegetable
        Lemon = Grown("Lemon", "lemon", high: 1.75f, face: 1, Palette.Honey.Mix(Palette.Carrot, .06f), pith,
            [.42f, .92f, 1.2f, 1.36f, 1.4f, 1.37f, 1.26f, 1.02f, .42f], (b, on, rim, _) => Segments(b, on(1, default).Y, rim, Palette.Honey, 8),
            b => Leaves(b, [(24, .9f), (-52, .6f)], wide: .3f)),
        Tomato = Grown("Tomato", "tomato", high: 1.6f, face: 1, Palette.Poppy, Palette.Poppy.Mix(Palette.Carrot, .35f),
            [.98f, 1.42f, 1.62f, 1.7f, 1.72f, 1.68f, 1.56f, 1.3f, .7f], (b, on, rim, _) => Segments(b, on(1, default).Y, rim, Palette.Poppy.Mix(Palette.Milk, .18f), 5),
            b =>
            {
                b.In(green);
                foreach (var way in Angle.Around(5, from: 20))
                    b.Tube(7, static t => .13f - .07f * t, new(0, .1f, 0), new(way.X * .45f, .12f, way.Y * .45f), new(way.X * .9f, -.08f, way.Y * .9f));
                b.Tube(.09f, 7, new(0, 0, 0), new(.06f, .55f, 0));
            }),
        Radish = Grown("Radish", "onion", high: 1.4f, face: 1, Palette.Berry.Mix(Palette.Poppy, .45f).Mix(Palette.Blossom, .25f), Palette.Milk,
            [.22f, .5f, .92f, 1.2f, 1.38f, 1.42f, 1.36f, 1.12f, .6f], static (_, _, _, _) => { },
            b => Blades(b, 6, 1.5f, .2f), tip: Palette.Milk),
        Strawberry = Grown("Strawberry", "strawberry", high: 1.35f, face: 1, Palette.Poppy.Mix(Palette.Berry, .15f), Palette.Blossom.Mix(Palette.Milk, .35f),
            [.42f, .78f, 1.04f, 1.24f, 1.38f, 1.46f, 1.46f, 1.3f, .8f], static (b, on, _, hasFace) =>
            {
                b.In(Palette.Honey.Mix(Palette.Milk, .35f));
                if (b.Level != Level.Far)
                    for (int row = 0; row < 2; row++)
                        foreach (var way in Angle.Around(9, from: 90 + 20 * row + 20))
                            if (!hasFace || way.Y < .3f) b.Ball(on(.35f + .5f * row, way), new Vector3(.05f, .09f, .05f), 2);
            }, b =>
            {
                b.In(green);
                foreach (var way in Angle.Around(7))
                    using (b.At(default, yaw: float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)), roll: -12)) b.Ball(new(.55f, .2f, 0), new Vector3(.6f, .1f, .28f), 4);
                b.Tube(.08f, 7, default, new(.08f, .6f, 0));
            }),
        Watermelon = Grown("Watermelon", "watermelon", high: 1.3f, face: 1, Palette.Leaf.Mix(Palette.Lime, .35f), Palette.Poppy.Mix(Palette.Blossom, .2f),
            [.8f, 1.3f, 1.58f, 1.72f, 1.76f, 1.72f, 1.58f, 1.28f, .7f], (b, on, rim, _) =>
            {
                b.In(Palette.Pine.Mix(Palette.Leaf, .25f));
                foreach (var way in Angle.Fan(127, 413, 7))
                    b.Tube(7, static t => .1f + .06f * MathF.Sin(t * 9), [.. Enumerable.Range(0, 6).Select(i => on(i / 5f, way) * new Vector3(.965f, 1, .965f))]);
                b.In(Palette.Night);
                if (rim > 0) foreach (var way in Angle.Around(8, from: 10)) b.Ball(new(way.X * rim * .62f, 1.32f, way.Y * rim * .62f), new Vector3(.07f, .03f, .07f), 2);
            }, b => b.In(green).Tube(7, static t => .1f - .05f * t, default, new(.05f, .45f, 0), new(.5f, .7f, 0), new(.62f, .4f, .1f), new(.3f, .38f, .1f))),
        Broccoli = Grown("Broccoli", "broccoli", high: 1.3f, face: 1, Palette.Lime.Mix(Palette.Milk, .2f), Palette.Lime.Mix(Palette.Milk, .55f),
            [1.02f, .96f, .95f, .98f, 1.02f, 1.06f, 1.14f, 1.26f, 1.36f], static (_, _, _, _) => { }, b =>
            {
                var crown = Form.Spread(b.Level == Level.Far ? 9 : 17, -.25f).Select(static way => way * new Vector3(1.12f, .75f, 1.12f)).ToArray();
                b.In(Palette.Leaf.Mix(Palette.Pine, .25f).Shine(.2f));
                b.Blob([new(0, .25f, 0, 1.2f), .. crown.Select(static at => new Vector4(at + new Vector3(0, .35f, 0), .5f))], .08f, b.Level == Level.Near ? 10 : 6);
            }),
        Carrot = Grown("Carrot", "carrot", high: 1.02f, face: 3, Palette.Carrot, Palette.Carrot.Mix(Palette.Honey, .5f),
            [.4f, .56f, .68f, .8f, .9f, .98f, 1.04f, 1.06f, .72f], static (b, on, _, hasFace) =>
            {
                b.In(Palette.Carrot.Mix(Palette.Cocoa, .25f));
                foreach (var (share, turn) in new[] { (.3f, 15), (.7f, 130), (.5f, 170) })
                    b.Tube(.035f, 4, [.. Angle.Fan(turn, turn + 45, 4).Select(way => on(share, way))]);
            }, b => Blades(b, 7, 1.7f, .14f), pieces: 5),
        Pineapple = Grown("Pineapple", "pineapple", high: 1, face: 3, Palette.Honey.Mix(Palette.Carrot, .35f), Palette.Honey.Mix(Palette.Milk, .3f),
            [.92f, 1.12f, 1.24f, 1.3f, 1.32f, 1.3f, 1.24f, 1.1f, .8f], static (b, on, _, hasFace) =>
            {
                b.In(Palette.Carrot.Mix(Palette.Cocoa, .3f));
                if (b.Level == Level.Far) return;
                for (int row = 0; row < 2; row++)
                    foreach (var way in Angle.Around(11, from: 90 + row * 16.4f))
                        if (!hasFace || way.Y < .6f)
                            using (b.At(on(.27f + row * .46f, way), yaw: -float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)), roll: 45)) b.Box(new(.1f, .16f, .16f), .04f, 1);
            }, b =>
            {
                for (int i = 0; i < 11; i++)
                {
                    b.Paint = (i % 2 == 0 ? Palette.Leaf : green).Shine(.5f);
                    using (b.At(default, yaw: i * 80, roll: i < 5 ? -44 : i < 9 ? -22 : -6))
                    using (b.Stretched(z: 1.9f)) b.Tube(7, static t => .27f * (1 - t * .85f), default, new(.06f, .85f, 0), new(.36f, 1.7f, 0));
                }
            }, pieces: 5);

    public static IReadOnlyList<Vegetable> All { get; } = [Lemon, Carrot, Watermelon, Radish, Tomato, Strawberry, Pineapple, Broccoli];

    /// <param name="skin">Its radius at nine heights, from the foot to the top.</param>
    /// <param name="adorn">Draws on one slice: it gets where the skin is at a share of its height, the radius of the cut above, if there
    /// is one, and whether the slice has the face.</param>
    /// <param name="tip">Another colour for the lowest slice.</param>
    static Vegetable Grown(string name, string song, float high, int face, Colour colour, Colour flesh, float[] skin,
        Action<MeshBuilder, Func<float, Vector2, Vector3>, float, bool> adorn, Action<MeshBuilder> greens, int pieces = 0, Colour? tip = null)
    {
        int count = pieces > 0 ? pieces : name is "Lemon" or "Tomato" ? 2 : 3;
        return new(name, song, count, face, high)
        {
            Radii = [.. Enumerable.Range(0, count).Select(slice => Enumerable.Range(0, 6).Max(i => Radius((slice + i / 5f) / count)))],
            Greens = Model.Of(greens),
            Slices = [.. Enumerable.Range(0, count).Select(slice => Model.Of(b =>
            {
                int steps = b.Steps(7, 3);
                float rim = slice < count - 1 ? Radius((slice + 1f) / count) : 0;
                b.In((slice == 0 && tip is { } other ? other : colour).Shine(.55f)).Turn(b.Steps(36, 14), .05f, [new(0, 0),
                    .. Enumerable.Range(0, steps + 1).Select(i => new Vector2(Radius((slice + i / (float)steps) / count), high * i / steps)), new(0, high)]);
                if (slice > 0) Cut(-.01f, Radius((float)slice / count));
                if (slice < count - 1)
                {
                    Cut(high - .02f, rim);
                    b.In(flesh.Mix(Palette.Milk, .25f)).Turn(new(0, high, 0), 16, .05f, new(0, 0), new(Peg, 0), new(Peg, PegHigh), new(0, PegHigh));
                }
                adorn(b, (share, way) => new Vector3(way.X, 0, way.Y) * Radius((slice + share) / count) + new Vector3(0, high * share, 0), rim, slice == face);

                void Cut(float y, float radius) =>
                    b.In(flesh).Turn(new(0, y, 0), b.Steps(30, 12), .01f, new(0, 0), new(radius * .9f, 0), new(radius * .9f, .03f), new(0, .03f));
            }))],
        };

        float Radius(float share)
        {
            float at = Math.Clamp(share, 0, 1) * (skin.Length - 1);
            int low = Math.Min((int)at, skin.Length - 2);
            return float.Lerp(skin[low], skin[low + 1], at - low);
        }
    }

    // What one sees in a cut of citrus and tomato.
    static void Segments(MeshBuilder b, float y, float rim, Colour juice, int count)
    {
        if (rim == 0) return;
        b.In(juice.Shine(.8f));
        foreach (var (i, way) in Angle.Around(count).Index())
            using (b.At(new Vector3(way.X * rim * .52f, y, way.Y * rim * .52f), yaw: -i * 360f / count - 90)) b.Ball(default, new Vector3(rim * 1.1f / count, .05f, rim * .3f), 4);
    }

    static void Leaves(MeshBuilder b, ReadOnlySpan<(float Lean, float Long)> leaves, float wide)
    {
        b.In(Palette.Cocoa).Tube(.08f, 7, new(0, -.1f, 0), new(.03f, .35f, 0));
        b.In(green);
        foreach (var (lean, size) in leaves)
            using (b.At(new Vector3(.02f, .3f, 0), roll: -lean)) b.Ball(new(0, size * .75f, 0), new Vector3(wide, size * .75f, .08f), 5);
    }

    // A tuft of long ones.
    static void Blades(MeshBuilder b, int count, float size, float wide)
    {
        for (int i = 0; i < count; i++)
        {
            b.Paint = Palette.Leaf.Mix(Palette.Lime, .15f + i % 3 * .2f).Shine(.4f);
            using (b.At(new Vector3(0, -.1f, 0), yaw: i * 137, roll: i == 0 ? 4 : -12 - i % 3 * 11))
            using (b.Stretched(z: 1.7f)) b.Tube(8, t => .05f + wide * MathF.Pow(MathF.Sin(t * 2.9f), 2), default, new(0, size * .5f, 0), new(.12f, size, 0));
        }
    }
}
