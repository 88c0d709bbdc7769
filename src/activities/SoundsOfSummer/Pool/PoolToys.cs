namespace Mobbi.SoundsOfSummer;

/// <summary>Models of the pool party. Sizes are in world units.</summary>
static class PoolToys
{
    /// <summary>Height of the DJ's desk, in units.</summary>
    public const float DeskHeight = 1.05f;
    /// <summary>Distance of each record from the centre of the DJ's desk, in units.</summary>
    public const float RecordOffset = .72f;

    static readonly Colour desk = new(0x5B3FA8);
    static readonly Colour trim = new(0xFF7FC2);
    static readonly Colour wall = new(0xFFE9D2);

    /// <summary>Model of a DJ's desk with two turntables, and a speaker on each side.</summary>
    public static readonly Model DjDesk = Model.Create(static mesh =>
    {
        DrawTable();
        DrawEqualiser();
        DrawTurntables();
        mesh.ForBothSides(2.02f, DrawSpeaker);

        void DrawTable()
        {
            mesh.Paint = desk.WithGloss(.5f);
            mesh.AddStandingBox(0, 0, 0, new(2.9f, DeskHeight - .12f, 1.1f), edgeRadius: .16f);
            mesh.Paint = trim.WithGloss(.5f);
            mesh.AddStandingBox(0, DeskHeight - .16f, 0, new(3.05f, .16f, 1.22f), edgeRadius: .07f);
        }

        // The equaliser consists of glowing bars on the front of the desk.
        void DrawEqualiser()
        {
            mesh.Paint = Palette.Honey.WithGlow(.9f);
            for (int i = 0; i < 9; i++)
            {
                float height = .18f + .22f * MathF.Abs(MathF.Sin(i * 1.9f));
                mesh.AddStandingBox((i - 4) * .27f, .2f, -.57f, new(.17f, height, .08f), edgeRadius: .03f);
            }
        }

        void DrawTurntables()
        {
            mesh.Paint = Palette.Night.WithGloss(.4f);
            mesh.ForBothSides(RecordOffset, x => mesh.AddRevolved(new(x, DeskHeight - .02f, -.02f), segments: 32, edgeRadius: .02f,
                new(0, 0), new(.53f, 0), new(.53f, .05f), new(0, .05f)));
            // Controls between the turntables.
            mesh.Paint = Palette.Milk.WithGloss(.5f);
            foreach (float z in stackalloc[] { -.28f, .05f }) mesh.AddBox(0, DeskHeight + .03f, z, new(.2f, .07f, .12f), edgeRadius: .03f);
        }

        void DrawSpeaker(float x)
        {
            mesh.Paint = Palette.Plum.Mix(Palette.Night, .35f).WithGloss(.3f);
            mesh.AddStandingBox(x, 0, .05f, new(.86f, 1.75f, .8f), edgeRadius: .12f);
            using (mesh.PushTransform(x, .55f, -.36f)) DrawSpeakerCone(radius: .31f);
            using (mesh.PushTransform(x, 1.25f, -.36f)) DrawSpeakerCone(radius: .22f);
        }

        void DrawSpeakerCone(float radius)
        {
            mesh.Paint = trim.WithGloss(.4f);
            mesh.AddUprightDisc(radius, thickness: .1f);
            mesh.Paint = Palette.Night;
            using (mesh.PushTransform(0, 0, -.06f)) mesh.AddUprightDisc(radius * .72f, thickness: .08f);
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(0, 0, -.1f), radius * .25f, detail: 5);
        }
    });

    /// <summary>Model of a striped canopy on two posts above the DJ. Objects that hang from it are behind its front edge.</summary>
    public static readonly Model Canopy = Model.Create(static mesh =>
    {
        const int StripeCount = 9;
        const float StripeWidth = .62f;
        const float Height = 5.08f;
        const float FrontZ = -1.1f;
        mesh.Paint = Palette.Milk.WithGloss(.4f);
        mesh.ForBothSides(StripeCount * StripeWidth / 2 - .2f,
            x => mesh.AddTube(radius: .09f, segments: 10, new(x, 0, .9f), new(x, Height + .3f, .9f)));
        for (int i = 0; i < StripeCount; i++)
        {
            float x = (i - StripeCount / 2) * StripeWidth;
            mesh.Paint = (i % 2 == 0 ? trim : Palette.Milk).WithGloss(.2f);
            using (mesh.PushTransform(new Vector3(x, Height, FrontZ), pitch: -24))
                mesh.AddBox(0, 1.2f, 0, new(StripeWidth, 2.4f, .1f), edgeRadius: .03f);
            // Scalloped front edge.
            mesh.AddSphere(new(x, Height + .02f, FrontZ), new Vector3(StripeWidth / 2, .26f, .07f), detail: 8);
        }
    });

    /// <summary>Model of a record on the DJ's desk.</summary>
    public static readonly Model Record = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Night.Mix(Palette.Plum, .2f).WithGloss(1);
        mesh.AddRevolved(segments: 36, edgeRadius: .01f, new(0, 0), new(.47f, 0), new(.47f, .035f), new(0, .035f));
        // Label with a mark that makes the rotation visible.
        mesh.Paint = Palette.Poppy;
        mesh.AddRevolved(new(0, .03f, 0), segments: 24, edgeRadius: .01f, new(0, 0), new(.18f, 0), new(.18f, .02f), new(0, .02f));
        mesh.Paint = Palette.Honey;
        mesh.AddBox(.1f, .055f, 0, new(.13f, .02f, .05f), edgeRadius: .008f, steps: 1);
    });

    /// <summary>Creates the model of the pool's left and back edge. The water is at ground level.</summary>
    public static Model CreatePoolEdge(float width, float depth) => Model.Create(mesh =>
    {
        mesh.Paint = wall.WithGloss(.35f);
        mesh.AddBox(0, .05f, depth / 2, new(.5f, .2f, depth + .5f), edgeRadius: .09f);
        mesh.AddBox(width / 2, .05f, depth, new(width, .2f, .5f), edgeRadius: .09f);
    });

    /// <summary>Creates the model of the pool's illuminated floor.</summary>
    public static Model CreatePoolFloor(float width, float depth) => Model.Create(mesh =>
    {
        mesh.Paint = new Colour(0x35C7F2).WithGlow(.55f);
        mesh.AddBox(width / 2, -.02f, depth / 2, new(width, .08f, depth), edgeRadius: .01f, steps: 1);
    });

    /// <summary>Creates the model of a flower's ring of petals around the y-axis.</summary>
    public static Model CreatePetals(Colour colour, float radius, int count, float height) => Model.Create(mesh =>
    {
        mesh.Paint = colour.WithGloss(.4f);
        foreach (var direction in Angle.Directions(count))
        {
            Vector3 centre = new(direction.X * radius * .62f, height, direction.Y * radius * .62f);
            float radiusX = radius * (.2f + .26f * MathF.Abs(direction.X));
            float radiusZ = radius * (.2f + .26f * MathF.Abs(direction.Y));
            mesh.AddSphere(centre, new Vector3(radiusX, .07f, radiusZ), detail: 7);
        }
    });

    public static readonly Model FlowerPot = Model.Create(static mesh =>
    {
        mesh.Paint = new Colour(0xE8744F).WithGloss(.3f);
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(0, 0), new(.36f, 0), new(.5f, .62f), new(.56f, .62f), new(.56f, .78f),
            new(.4f, .78f), new(0, .7f));
        // Stem and leaves.
        mesh.Paint = Palette.Leaf.WithGloss(.3f);
        mesh.AddTube(radius: .08f, segments: 8, new(0, .7f, 0), new(.06f, 1.2f, 0), new(0, 1.7f, .05f));
        mesh.ForBothSides(.3f, x => mesh.AddSphere(new(x, 1.05f, 0), new Vector3(.32f, .09f, .16f), detail: 6));
    });

    /// <summary>Model of the centre of a spinning flower, without its petals.</summary>
    public static readonly Model FlowerCentre = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Honey.WithGloss(.5f);
        mesh.AddSphere(new(0, .14f, 0), new Vector3(.2f, .13f, .2f), detail: 7);
    });

    /// <summary>Model of the stand and the cage of an electric fan, without its blades.</summary>
    public static readonly Model FanStand = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(0, 0), new(.42f, 0), new(.38f, .12f), new(0, .16f));
        mesh.AddTube(radius: .06f, segments: 8, new(0, .1f, 0), new(0, FanHeight, .1f));
        mesh.Paint = trim.WithGloss(.5f);
        using (mesh.PushTransform(0, FanHeight, .06f)) mesh.AddUprightRing(radius: .66f, thickness: .08f, segments: 32);
    });

    /// <summary>Height of the electric fan's axis above the ground, in units.</summary>
    public const float FanHeight = 1.7f;

    public static readonly Model FanBlades = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Lagoon.WithGloss(.5f);
        foreach (var direction in Angle.Directions(3))
        {
            Vector3 radii = new(.12f + .2f * MathF.Abs(direction.X), .12f + .2f * MathF.Abs(direction.Y), .05f);
            mesh.AddSphere(new(direction * .32f, 0), radii, detail: 7);
        }
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(default, radius: .12f, detail: 6);
    });

    /// <summary>Model of a cooler with ice, without its drawer. The drawer opens towards the viewer.</summary>
    public static readonly Model Cooler = Model.Create(static mesh =>
    {
        // Side walls, back wall and bottom.
        mesh.Paint = Palette.Lagoon.WithGloss(.5f);
        mesh.ForBothSides(.6f, x => mesh.AddStandingBox(x, 0, 0, new(.14f, .95f, .9f), edgeRadius: .05f));
        mesh.AddStandingBox(0, 0, .4f, new(1.3f, .95f, .12f), edgeRadius: .05f);
        mesh.AddStandingBox(0, 0, 0, new(1.3f, .16f, .9f), edgeRadius: .05f);
        // Lid.
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        mesh.AddStandingBox(0, .85f, 0, new(1.42f, .16f, 1), edgeRadius: .07f);
    });

    public static readonly Model CoolerDrawer = Model.Create(static mesh =>
    {
        // Front and bottom.
        mesh.Paint = Palette.Sky.WithGloss(.5f);
        mesh.AddStandingBox(0, .2f, -.38f, new(1.04f, .6f, .12f), edgeRadius: .05f);
        mesh.AddStandingBox(0, .2f, 0, new(1.02f, .08f, .7f), edgeRadius: .03f);
        // Handle.
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddBox(0, .56f, -.48f, new(.42f, .1f, .1f), edgeRadius: .04f);
        // Ice cubes.
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .25f).WithGloss(.9f);
        foreach (var (x, z) in new[] { (-.3f, -.1f), (0f, .08f), (.28f, -.12f) })
            using (mesh.PushTransform(x, .42f, z, yaw: 30 * x)) mesh.AddBox(new(.24f), edgeRadius: .05f);
    });
}
