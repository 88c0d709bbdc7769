using Slice = Mobbi.MarketFair.Vegetable.Slice;

namespace Mobbi.MarketFair;

/// <summary>Definitions of all vegetables and fruit in the harvest fair activity.</summary>
static class Harvest
{
    static readonly Colour green = Palette.Leaf.Mix(Palette.Lime, .25f);

    public static readonly Vegetable Lemon = new("Lemon", SliceCount: 2, SliceHeight: 1.75f, FaceSliceIndex: 1)
    {
        SkinColour = Palette.Honey.Mix(Palette.Carrot, .06f),
        FleshColour = Palette.Milk.Mix(Palette.Honey, .12f),
        Outline = [.42f, .92f, 1.2f, 1.36f, 1.4f, 1.37f, 1.26f, 1.02f, .42f],
        DrawDetails = static (mesh, slice) => AddSegments(mesh, slice, Palette.Honey, count: 8),
        Greens = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Cocoa).AddTube(radius: .08f, segments: 7, new(0, -.1f, 0), new(.03f, .35f, 0));
            mesh.SetPaint(green);
            AddLeaf(mesh, size: .9f, roll: -24);
            AddLeaf(mesh, size: .6f, roll: 52);
        }),
    };

    public static readonly Vegetable Tomato = new("Tomato", SliceCount: 2, SliceHeight: 1.6f, FaceSliceIndex: 1)
    {
        SkinColour = Palette.Poppy,
        FleshColour = Palette.Poppy.Mix(Palette.Carrot, .35f),
        Outline = [.98f, 1.42f, 1.62f, 1.7f, 1.72f, 1.68f, 1.56f, 1.3f, .7f],
        DrawDetails = static (mesh, slice) => AddSegments(mesh, slice, Palette.Poppy.Mix(Palette.Milk, .18f), count: 5),
        Greens = Model.Create(static mesh =>
        {
            mesh.SetPaint(green).AddTube(radius: .09f, segments: 7, new(0, 0, 0), new(.06f, .55f, 0));
            foreach (var direction in Angle.Directions(5, startAngle: 20))
            {
                Vector3 middle = new(direction.X * .45f, .12f, direction.Y * .45f);
                Vector3 tip = new(direction.X * .9f, -.08f, direction.Y * .9f);
                mesh.AddTube(7, static t => .13f - .07f * t, new(0, .1f, 0), middle, tip);
            }
        }),
    };

    public static readonly Vegetable Radish = new("Radish", SliceCount: 3, SliceHeight: 1.4f, FaceSliceIndex: 1)
    {
        // The radish uses the music of the onion.
        SoundName = "onion",
        SkinColour = Palette.Berry.Mix(Palette.Poppy, .45f).Mix(Palette.Blossom, .25f),
        FleshColour = Palette.Milk,
        LowestSliceColour = Palette.Milk,
        Outline = [.22f, .5f, .92f, 1.2f, 1.38f, 1.42f, 1.36f, 1.12f, .6f],
        Greens = Model.Create(static mesh => AddBlades(mesh, count: 6, length: 1.5f, width: .2f)),
    };

    public static readonly Vegetable Strawberry = new("Strawberry", SliceCount: 3, SliceHeight: 1.35f, FaceSliceIndex: 1)
    {
        SkinColour = Palette.Poppy.Mix(Palette.Berry, .15f),
        FleshColour = Palette.Blossom.Mix(Palette.Milk, .35f),
        Outline = [.42f, .78f, 1.04f, 1.24f, 1.38f, 1.46f, 1.46f, 1.3f, .8f],
        DrawDetails = static (mesh, slice) =>
        {
            if (mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .35f));
            foreach (var (height, direction) in GetSeedPositions(9, slice))
                mesh.AddSphere(slice.GetSurfacePoint(height, direction), new Vector3(.05f, .09f, .05f), detail: 2);
        },
        Greens = Model.Create(static mesh =>
        {
            mesh.SetPaint(green).AddTube(radius: .08f, segments: 7, default, new(.08f, .6f, 0));
            for (int i = 0; i < 7; i++)
                using (mesh.PushTransform(default, yaw: i * 360 / 7f, roll: -12))
                    mesh.AddSphere(new(.55f, .2f, 0), new Vector3(.6f, .1f, .28f), detail: 4);
        }),
    };

    public static readonly Vegetable Watermelon = new("Watermelon", SliceCount: 3, SliceHeight: 1.3f, FaceSliceIndex: 1)
    {
        SkinColour = Palette.Leaf.Mix(Palette.Lime, .35f),
        FleshColour = Palette.Poppy.Mix(Palette.Blossom, .2f),
        Outline = [.8f, 1.3f, 1.58f, 1.72f, 1.76f, 1.72f, 1.58f, 1.28f, .7f],
        DrawDetails = static (mesh, slice) =>
        {
            AddMelonStripes(mesh, slice);
            if (!slice.IsTop) AddMelonSeeds(mesh, slice);
        },
        Greens = Model.Create(static mesh =>
        {
            // A curled stalk.
            Vector3[] stalk = [default, new(.05f, .45f, 0), new(.5f, .7f, 0), new(.62f, .4f, .1f), new(.3f, .38f, .1f)];
            mesh.SetPaint(green).AddTube(7, static t => .1f - .05f * t, stalk);
        }),
    };

    public static readonly Vegetable Broccoli = new("Broccoli", SliceCount: 3, SliceHeight: 1.3f, FaceSliceIndex: 1)
    {
        SkinColour = Palette.Lime.Mix(Palette.Milk, .2f),
        FleshColour = Palette.Lime.Mix(Palette.Milk, .55f),
        Outline = [1.02f, .96f, .95f, .98f, 1.02f, 1.06f, 1.14f, 1.26f, 1.36f],
        Greens = Model.Create(static mesh =>
        {
            var florets = Sdf.PointsOnSphere(mesh.Level == DetailLevel.Far ? 9 : 17, minHeight: -.25f)
                .Select(static direction => new Vector4(direction.X * 1.12f, direction.Y * .75f + .35f, direction.Z * 1.12f, .5f));
            mesh.SetPaint(Palette.Leaf.Mix(Palette.Pine, .25f).WithGloss(.2f));
            mesh.AddMetaballs([new(0, .25f, 0, 1.2f), .. florets], blendDistance: .08f, mesh.GetStepCount(10, min: 6));
        }),
    };

    public static readonly Vegetable Carrot = new("Carrot", SliceCount: 5, SliceHeight: 1.02f, FaceSliceIndex: 3)
    {
        SkinColour = Palette.Carrot,
        FleshColour = Palette.Carrot.Mix(Palette.Honey, .5f),
        Outline = [.4f, .56f, .68f, .8f, .9f, .98f, 1.04f, 1.06f, .72f],
        DrawDetails = static (mesh, slice) =>
        {
            mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .25f));
            AddGroove(height: .3f, angle: 15);
            AddGroove(height: .7f, angle: 130);
            AddGroove(height: .5f, angle: 170);

            void AddGroove(float height, float angle)
            {
                var points = Angle.DirectionsBetween(angle, angle + 45, steps: 4)
                    .Select(direction => slice.GetSurfacePoint(height, direction));
                mesh.AddTube(radius: .035f, segments: 4, [.. points]);
            }
        },
        Greens = Model.Create(static mesh => AddBlades(mesh, count: 7, length: 1.7f, width: .14f)),
    };

    public static readonly Vegetable Pineapple = new("Pineapple", SliceCount: 5, SliceHeight: 1, FaceSliceIndex: 3)
    {
        SkinColour = Palette.Honey.Mix(Palette.Carrot, .35f),
        FleshColour = Palette.Honey.Mix(Palette.Milk, .3f),
        Outline = [.92f, 1.12f, 1.24f, 1.3f, 1.32f, 1.3f, 1.24f, 1.1f, .8f],
        DrawDetails = static (mesh, slice) =>
        {
            if (mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .3f));
            foreach (var (height, direction) in GetSeedPositions(11, slice))
            {
                float angle = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
                using var _ = mesh.PushTransform(slice.GetSurfacePoint(height, direction), yaw: -angle, roll: 45);
                mesh.AddBox(new(.1f, .16f, .16f), edgeRadius: .04f, steps: 1);
            }
        },
        Greens = Model.Create(AddPineappleLeaves),
    };

    public static IReadOnlyList<Vegetable> All { get; } = [Lemon, Carrot, Watermelon, Radish, Tomato, Strawberry, Pineapple, Broccoli];

    // Adds the segments on the cut surface of a citrus fruit or tomato to the mesh.
    static void AddSegments(MeshBuilder mesh, Slice slice, Colour juice, int count)
    {
        if (slice.IsTop) return;
        mesh.SetPaint(juice.WithGloss(.8f));
        Vector3 radii = new(slice.TopRadius * 1.1f / count, .05f, slice.TopRadius * .3f);
        foreach (var (i, direction) in Angle.Directions(count).Index())
        {
            var centre = slice.GetSurfacePoint(1, direction) * new Vector3(.52f, 1, .52f);
            using var _ = mesh.PushTransform(centre, yaw: -i * 360f / count - 90);
            mesh.AddSphere(default, radii, detail: 4);
        }
    }

    static void AddLeaf(MeshBuilder mesh, float size, float roll)
    {
        using var _ = mesh.PushTransform(new Vector3(.02f, .3f, 0), roll: roll);
        mesh.AddSphere(new(0, size * .75f, 0), new Vector3(.3f, size * .75f, .08f), detail: 5);
    }

    // Adds the geometry of the dark stripes of a watermelon, which leave out the area of the face.
    static void AddMelonStripes(MeshBuilder mesh, Slice slice)
    {
        mesh.SetPaint(Palette.Pine.Mix(Palette.Leaf, .25f));
        foreach (var direction in Angle.DirectionsBetween(127, 413, steps: 7))
        {
            var points = Enumerable.Range(0, 6).Select(i => slice.GetSurfacePoint(i / 5f, direction) * new Vector3(.965f, 1, .965f));
            mesh.AddTube(7, static t => .1f + .06f * MathF.Sin(t * 9), [.. points]);
        }
    }

    static void AddMelonSeeds(MeshBuilder mesh, Slice slice)
    {
        mesh.SetPaint(Palette.Night);
        foreach (var direction in Angle.Directions(8, startAngle: 10))
        {
            var position = slice.GetSurfacePoint(1, direction) * new Vector3(.62f, 1.01f, .62f);
            mesh.AddSphere(position, new Vector3(.07f, .03f, .07f), detail: 2);
        }
    }

    static void AddPineappleLeaves(MeshBuilder mesh)
    {
        for (int i = 0; i < 11; i++)
        {
            mesh.SetPaint((i % 2 == 0 ? Palette.Leaf : green).WithGloss(.5f));
            // The outer leaves lean further than the inner ones.
            int roll = i switch { < 5 => -44, < 9 => -22, _ => -6 };
            using var leaf = mesh.PushTransform(default, yaw: i * 80, roll: roll);
            using var width = mesh.PushScale(z: 1.9f);
            mesh.AddTube(segments: 7, static t => .27f * (1 - t * .85f), default, new(.06f, .85f, 0), new(.36f, 1.7f, 0));
        }
    }

    // Returns positions for seeds in two staggered rows around a slice, leaving out the area of the face. Each height is a fraction of the
    // slice's height.
    static IEnumerable<(float Height, Vector2 Direction)> GetSeedPositions(int count, Slice slice)
    {
        for (int row = 0; row < 2; row++)
            foreach (var direction in Angle.Directions(count, startAngle: 90 + row * 180f / count))
                if (!slice.HasFace || direction.Y < .45f) yield return (.29f + .46f * row, direction);
    }

    // Adds a tuft of long leaves to the mesh.
    static void AddBlades(MeshBuilder mesh, int count, float length, float width)
    {
        for (int i = 0; i < count; i++)
        {
            mesh.SetPaint(Palette.Leaf.Mix(Palette.Lime, .15f + i % 3 * .2f).WithGloss(.4f));
            // The first leaf is almost upright.
            int roll = i == 0 ? 4 : -12 - i % 3 * 11;
            using var leaf = mesh.PushTransform(new Vector3(0, -.1f, 0), yaw: i * 137, roll: roll);
            using var scale = mesh.PushScale(z: 1.7f);
            mesh.AddTube(segments: 8, t => .05f + width * MathF.Pow(MathF.Sin(t * 2.9f), 2), default, new(0, length * .5f, 0),
                new(.12f, length, 0));
        }
    }
}
