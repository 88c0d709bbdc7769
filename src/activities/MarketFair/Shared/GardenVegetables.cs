namespace Mobbi.MarketFair;

/// <summary>Vegetables for the harvest fair: tomato, radish, broccoli and carrot.</summary>
static class GardenVegetables
{
    static readonly Colour green = Palette.Leaf.Mix(Palette.Lime, .25f);

    /// <summary>Tomato with a green stalk, made of two slices.</summary>
    public static readonly Vegetable Tomato = new("Tomato", SliceCount: 2, SliceHeight: 1.6f, FaceSliceIndex: 1)
    {
        SkinColour = Palette.Poppy,
        FleshColour = Palette.Poppy.Mix(Palette.Carrot, .35f),
        Outline = [.98f, 1.42f, 1.62f, 1.7f, 1.72f, 1.68f, 1.56f, 1.3f, .7f],
        DrawDetails = static (mesh, slice) => HarvestDetails.AddSegments(mesh, slice, Palette.Poppy.Mix(Palette.Milk, .18f), count: 5),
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

    /// <summary>Radish with long leaves, made of three slices.</summary>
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

    /// <summary>Broccoli with a crown of florets, made of three slices.</summary>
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

    /// <summary>Carrot with grooves and long leaves, made of five slices.</summary>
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
