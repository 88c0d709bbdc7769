using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>Models of the kitchen counter and its objects. Sizes are in scene units.</summary>
static class KitchenToys
{
    /// <summary>Z coordinate of the front edge of the kitchen counter.</summary>
    public const float FrontZ = -2.6f;

    /// <summary>Z coordinate of the back edge of the kitchen counter.</summary>
    public const float BackZ = 1.15f;

    /// <summary>Height of the kitchen counter's front, in units.</summary>
    public const float FrontHeight = 2.6f;

    public static readonly Colour Lemon = new(0xFBD44E);
    public static readonly Colour Mint = new(0x93DCC4);
    public static readonly Colour Wood = new(0xF1CFA0);

    public static readonly Model Counter = Model.Create(static mesh =>
    {
        const float Depth = BackZ - FrontZ;
        float centreZ = (FrontZ + BackZ) / 2;
        mesh.Paint = Wood.WithGloss(.35f);
        mesh.AddStandingBox(0, -.2f, centreZ, new(26, .2f, Depth + .16f), edgeRadius: .07f);
        mesh.Paint = Lemon.Mix(Milk, .25f).WithGloss(.25f);
        mesh.AddStandingBox(0, -FrontHeight, centreZ, new(25.8f, FrontHeight - .2f, Depth - .1f), edgeRadius: .04f);
    });

    /// <summary>Creates the model of a drawer that slides out of the kitchen counter towards the viewer.</summary>
    /// <param name="drawBadge">Draws the decoration on the front of the drawer.</param>
    /// <param name="drawContent">Draws the objects in the drawer.</param>
    public static Model CreateDrawer(float width, Colour colour, Action<MeshBuilder> drawBadge, Action<MeshBuilder> drawContent)
    {
        const float Height = .86f;
        return Model.Create(mesh =>
        {
            // Front.
            mesh.Paint = colour.WithGloss(.4f);
            mesh.AddBox(0, Height / 2, 0, new(width, Height, .14f), edgeRadius: .07f);
            // Bottom and side walls.
            mesh.Paint = Milk.WithGloss(.3f);
            mesh.AddStandingBox(0, .08f, .66f, new(width - .24f, .08f, 1.2f), edgeRadius: .03f);
            mesh.ForBothSides(width / 2 - .14f, x => mesh.AddStandingBox(x, .08f, .66f, new(.07f, .5f, 1.2f), edgeRadius: .03f));
            // Handle.
            mesh.Paint = Milk.WithGloss(.6f);
            mesh.AddBox(0, Height - .17f, -.12f, new(.62f, .11f, .13f), edgeRadius: .05f);
            using (mesh.PushTransform(0, .34f, -.09f)) drawBadge(mesh);
            using (mesh.PushTransform(0, .2f, .5f)) drawContent(mesh);
        });
    }

    public static void DrawStar(MeshBuilder mesh)
    {
        mesh.Paint = Honey.WithGloss(.5f);
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .25f), thickness: .08f, edgeRadius: .03f);
    }

    public static void DrawCarrot(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: -58);
        mesh.Paint = Palette.Carrot.WithGloss(.4f);
        mesh.AddRevolved(segments: 16, edgeRadius: .03f, new(0, -.32f), new(.03f, -.3f), new(.12f, .1f), new(.08f, .18f), new(0, .2f));
        mesh.Paint = Leaf;
        for (int i = -1; i <= 1; i++) mesh.AddTube(radius: .03f, segments: 5, new(0, .17f, 0), new(.1f * i, .36f, 0));
    }

    /// <summary>Adds the illuminated window of an oven to the mesh.</summary>
    public static void DrawOvenWindow(MeshBuilder mesh)
    {
        mesh.Paint = Night.Mix(Cocoa, .4f);
        mesh.AddBox(0, -.02f, 0, new(1.36f, .46f, .06f), edgeRadius: .1f);
        mesh.Paint = Palette.Carrot.Mix(Honey, .4f).WithGlow(.5f);
        mesh.AddBox(0, -.02f, -.02f, new(1.2f, .32f, .05f), edgeRadius: .08f);
    }

    public static void DrawStars(MeshBuilder mesh)
    {
        mesh.Paint = Honey.WithGloss(.5f);
        for (int i = 0; i < 4; i++)
        {
            var position = new Vector3(-.75f + .5f * i, .12f, .1f * (i % 2));
            using (mesh.PushTransform(position, pitch: 60, roll: 30 * i))
                mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .22f), thickness: .1f, edgeRadius: .03f);
        }
    }

    public static void DrawVegetables(MeshBuilder mesh)
    {
        foreach (var (x, colour) in new[] { (-.62f, Poppy), (-.1f, Leaf), (.4f, Poppy), (.8f, Plum) })
        {
            mesh.Paint = colour.WithGloss(.4f);
            mesh.AddSphere(new(x, .16f, 0), new Vector3(.24f, .2f, .24f), detail: 5);
        }
    }

    public static void DrawBuns(MeshBuilder mesh)
    {
        for (int i = 0; i < 4; i++)
            using (mesh.PushTransform(-.72f + .48f * i, .12f, 0)) DrawBun(mesh);
    }

    /// <summary>Particle effect for the buns that fly out of the oven when it opens.</summary>
    public static ParticleEffect FlyingBuns { get; } = new("Buns", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = Model.Create(static mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, scale: 2)) DrawBun(mesh);
        });
        system.StartColourChoices = [RgbaColour.White];
        system.Bursts.Clear();
        system.Bursts.Add(new(0, 7));
        system.Size = (.6f, .8f);
    });

    static void DrawBun(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xE0A050).WithGloss(.3f);
        mesh.AddSphere(default, new Vector3(.21f, .17f, .24f), detail: 5);
        // Icing.
        mesh.Paint = Milk;
        mesh.AddSphere(new(0, .13f, 0), new Vector3(.1f, .05f, .11f), detail: 4);
    }

    /// <summary>Model of a round basin on the kitchen counter, with a water tap at the back.</summary>
    public static readonly Model Basin = Model.Create(static mesh =>
    {
        DrawBowl();
        DrawTap();
        DrawHandle(-.34f, Poppy);
        DrawHandle(.34f, Ocean);

        void DrawBowl()
        {
            mesh.Paint = Milk.WithGloss(.7f);
            mesh.AddRevolved(segments: 36, edgeRadius: .05f, new(0, 0), new(.5f, 0), new(.82f, .5f), new(.74f, .5f),
                new(.5f, .14f), new(0, .12f));
            // Water.
            mesh.Paint = Palette.Sky.WithGloss(.9f);
            mesh.AddRevolved(new(0, .34f, 0), segments: 30, edgeRadius: .02f, new(.63f, 0), new(.6f, .03f), new(0, .03f));
        }

        void DrawTap()
        {
            Vector3[] bends = [new(0, 0, 1), new(0, 1, 1), new(0, 1.42f, .78f), new(0, 1.42f, .3f), new(0, 1.16f, .14f)];
            mesh.Paint = new Colour(0xD7E1EA).WithGloss(.9f);
            mesh.AddTube(radius: .085f, segments: 10, Drawing.CreateCatmullRomCurve(bends, 5));
            mesh.AddRevolved(new(0, 0, 1), segments: 18, edgeRadius: .03f, new(0, 0), new(.2f, 0), new(.16f, .12f), new(0, .12f));
        }

        void DrawHandle(float x, Colour colour)
        {
            mesh.Paint = colour.WithGloss(.6f);
            mesh.AddSphere(new(x, .2f, .98f), radius: .13f, detail: 5);
        }
    });

    public static readonly Model Shelf = Model.Create(static mesh =>
    {
        mesh.Paint = Wood.WithGloss(.35f);
        mesh.AddStandingBox(0, -.14f, 0, new(3.3f, .14f, .9f), edgeRadius: .05f);
        // Brackets.
        mesh.Paint = Lemon.WithGloss(.3f);
        mesh.ForBothSides(1.25f, x => mesh.AddStandingBox(x, -.5f, .2f, new(.13f, .38f, .5f), edgeRadius: .05f));
    });
}
