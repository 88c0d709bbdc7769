using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>3D models that are rendered to textures for the hand-washing game.</summary>
static class HandwashingToys
{
    public static readonly Toy Tap = CreateToy("Tap", static mesh =>
    {
        DrawSpout(mesh);
        mesh.SetPaint(Steel.Mix(Palette.Night, .15f)).DrawAt(new(0, 0, -.7f), DrawNozzle);
        const float HalfWidth = .95f;
        mesh.SetPaint(Steel).AddTube(radius: .2f, segments: 12, new(-HalfWidth, 1.1f, .3f), new(HalfWidth, 1.1f, .3f));
    });

    /// <summary>3D model of a water tap's cross-shaped handle, with a drop symbol on its hub.</summary>
    public static readonly Toy TapHandle = CreateToy("Handle", static mesh =>
    {
        mesh.Paint = Palette.Ocean;
        foreach (var direction in Angle.Directions(4, startAngle: 45)) DrawGrip(mesh, direction);
        mesh.AddUprightDisc(radius: .46f, thickness: .32f, edgeRadius: .1f);
        mesh.SetPaint(Palette.Milk).DrawAt(new(0, -.08f, -.33f), static mesh =>
            mesh.AddExtruded(Symbols.CreateDrop(mesh, radius: .17f), thickness: .08f, edgeRadius: .03f));
    });

    /// <summary>3D model of an upside-down soap bottle. The origin is at the nozzle.</summary>
    public static readonly Toy SoapBottle = CreateToy("Bottle", static mesh =>
    {
        Vector2[] nozzle = [new(0, 0), new(.1f, 0), new(.16f, .22f), new(.36f, .26f), new(.36f, .5f), new(0, .5f)];
        var body = mesh.CreateSmoothProfile(new(0, .45f), new(.4f, .5f), new(.74f, .85f), new(.78f, 1.5f), new(.62f, 1.9f), new(0, 2));
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 24, edgeRadius: .04f, nozzle);
        mesh.SetPaint(new Colour(0xFF7FB0)).AddRevolved(segments: 32, body);
        DrawBubblesOnLabel(mesh);
    });

    /// <summary>3D model of a folded towel with two stripes and a heart.</summary>
    public static readonly Toy FoldedTowel = CreateToy("Towel", static mesh =>
    {
        const float Width = 1.7f;
        mesh.SetPaint(Palette.Honey.WithGloss(.1f)).AddStandingBox(.1f, 0, .2f, new(Width, 1.8f, .22f), edgeRadius: .1f, steps: 3);
        mesh.SetPaint(Palette.Carrot.WithGloss(.1f)).AddStandingBox(0, .2f, 0, new(Width, 1.7f, .3f), edgeRadius: .14f, steps: 3);
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        DrawStripe(mesh, y: .42f);
        DrawStripe(mesh, y: .66f);
        mesh.DrawAt(new(0, 1.3f, -.16f), static mesh =>
            mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .32f), thickness: .08f, edgeRadius: .035f));

        static void DrawStripe(MeshBuilder mesh, float y) =>
            mesh.AddStandingBox(0, y, -.01f, new(Width + .01f, .12f, .31f), edgeRadius: .05f);
    });

    static readonly Toy openHand = CreateHand(spread: 9, curl: 0);
    static readonly Toy relaxedHand = CreateHand(spread: 5, curl: .25f);
    static readonly Toy shruggingHand = CreateHand(spread: 19, curl: 0);
    static readonly Toy washingHand = CreateHand(spread: 7, curl: .6f);

    /// <summary>3D models of the hand poses, in the order of <see cref="HandsController.handVariants"/>.</summary>
    public static readonly Toy[] HandPoses = [openHand, relaxedHand, shruggingHand, washingHand];

    /// <summary>Renders the front view of a toy to a texture.</summary>
    /// <param name="heightToWidth">Ratio of the texture's height to its width.</param>
    public static Texture CreateTexture(Toy toy, Vector2 centre, float height, int pixels, int heightToWidth = 1)
    {
        Portrait portrait = new(toy)
        {
            Width = pixels,
            Height = pixels * heightToWidth,
            Yaw = 0,
            Pitch = 0,
            Crop = (centre, height),
            Lighting = LightingPresets.RoomByDay,
        };
        return portrait.CreateTexture();
    }

    static void DrawSpout(MeshBuilder mesh)
    {
        Vector3[] bend = [new(0, 1.1f, .4f), new(0, 1.15f, -.2f), new(0, .85f, -.65f), new(0, .3f, -.7f)];
        mesh.SetPaint(Steel).DrawAt(new(0, 1.1f, .5f), static mesh =>
            mesh.AddUprightDisc(radius: .62f, thickness: .25f, edgeRadius: .08f));
        mesh.AddTube(16, t => .3f + .04f * t, Splines.CreateCatmullRomCurve(bend, 4));
    }

    static void DrawNozzle(MeshBuilder mesh) =>
        mesh.AddRevolved(segments: 24, edgeRadius: .06f, new(0, 0), new(.4f, 0), new(.4f, .3f), new(0, .3f));

    static void DrawGrip(MeshBuilder mesh, Vector2 direction)
    {
        mesh.AddTube(radius: .2f, segments: 10, default, new(direction * .7f, 0));
        mesh.AddSphere(new(direction * .74f, 0), radius: .3f);
    }

    static void DrawBubblesOnLabel(MeshBuilder mesh)
    {
        const float LabelZ = -.76f;
        mesh.Paint = Palette.Milk;
        foreach (var (x, y, radius) in new[] { (-.14f, 1.15f, .26f), (.25f, 1.42f, .17f), (.28f, 1, .11f) })
            mesh.AddDot(new(x, y, LabelZ), outward: new(x, 0, -1), radius, detail: 5);
    }

    /// <summary>Creates the 3D model of a right hand with a long sleeve and its fingers pointing up. The origin is at the palm.</summary>
    static Toy CreateHand(float spread, float curl) => CreateToy("Hand", mesh =>
    {
        BigHand.Draw(mesh, Skin.Peach, spread, curl);
        DrawSleeve(mesh);
    });

    static Toy CreateToy(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Create(draw), CollisionShapes = [] };

    static void DrawSleeve(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.15f);
        using (mesh.PushTransform(.09f, -1.02f, .05f)) mesh.AddFlatRing(radius: .42f, thickness: .13f);
        mesh.Paint = Palette.Ocean.WithGloss(.15f);
        mesh.AddTube(20, t => .47f + .1f * t, new(.14f, -1.4f, .05f), new(.45f, -3.4f, .05f));
    }
}
