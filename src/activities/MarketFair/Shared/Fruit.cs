using Slice = Mobbi.MarketFair.Vegetable.Slice;

namespace Mobbi.MarketFair;

/// <summary>Fruit for the harvest fair: lemon, strawberry, watermelon and pineapple.</summary>
static class Fruit
{
    static readonly Colour green = Palette.Leaf.Mix(Palette.Lime, .25f);

    /// <summary>Lemon with two leaves, made of two slices.</summary>
    public static readonly Vegetable Lemon = new("Lemon", SliceCount: 2, SliceHeight: 1.75f, FaceSliceIndex: 1)
    {
        SkinColour = Palette.Honey.Mix(Palette.Carrot, .06f),
        FleshColour = Palette.Milk.Mix(Palette.Honey, .12f),
        Outline = [.42f, .92f, 1.2f, 1.36f, 1.4f, 1.37f, 1.26f, 1.02f, .42f],
        DrawDetails = static (mesh, slice) => HarvestDetails.AddSegments(mesh, slice, Palette.Honey, count: 8),
        Greens = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Cocoa).AddTube(radius: .08f, segments: 7, new(0, -.1f, 0), new(.03f, .35f, 0));
            mesh.SetPaint(green);
            AddLeaf(mesh, size: .9f, roll: -24);
            AddLeaf(mesh, size: .6f, roll: 52);
        }),
    };

    static void AddLeaf(MeshBuilder mesh, float size, float roll)
    {
        using var _ = mesh.PushTransform(new Vector3(.02f, .3f, 0), roll: roll);
        mesh.AddSphere(new(0, size * .75f, 0), new Vector3(.3f, size * .75f, .08f), detail: 5);
    }

    /// <summary>Strawberry with seeds, made of three slices.</summary>
    public static readonly Vegetable Strawberry = new("Strawberry", SliceCount: 3, SliceHeight: 1.35f, FaceSliceIndex: 1)
    {
        SkinColour = Palette.Poppy.Mix(Palette.Berry, .15f),
        FleshColour = Palette.Blossom.Mix(Palette.Milk, .35f),
        Outline = [.42f, .78f, 1.04f, 1.24f, 1.38f, 1.46f, 1.46f, 1.3f, .8f],
        DrawDetails = static (mesh, slice) =>
        {
            if (mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .35f));
            foreach (var (height, direction) in HarvestDetails.GetSeedPositions(9, slice))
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

    /// <summary>Striped watermelon with seeds, made of three slices.</summary>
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

    /// <summary>Pineapple with a tuft of leaves, made of five slices.</summary>
    public static readonly Vegetable Pineapple = new("Pineapple", SliceCount: 5, SliceHeight: 1, FaceSliceIndex: 3)
    {
        SkinColour = Palette.Honey.Mix(Palette.Carrot, .35f),
        FleshColour = Palette.Honey.Mix(Palette.Milk, .3f),
        Outline = [.92f, 1.12f, 1.24f, 1.3f, 1.32f, 1.3f, 1.24f, 1.1f, .8f],
        DrawDetails = static (mesh, slice) =>
        {
            if (mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .3f));
            foreach (var (height, direction) in HarvestDetails.GetSeedPositions(11, slice))
            {
                float angle = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
                using var _ = mesh.PushTransform(slice.GetSurfacePoint(height, direction), yaw: -angle, roll: 45);
                mesh.AddBox(new(.1f, .16f, .16f), edgeRadius: .04f, steps: 1);
            }
        },
        Greens = Model.Create(AddPineappleLeaves),
    };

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
}
