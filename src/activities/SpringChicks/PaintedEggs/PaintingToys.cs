namespace Mobbi.SpringToLife;

/// <summary>3D models of the egg cup and the stickers, and textures of the coloured eggshells.</summary>
static class PaintingToys
{
    public static readonly Toy Cup = CreateToy("Egg cup", DrawCup);
    public static readonly Toy Bow = CreateToy("Bow", DrawBow);
    public static readonly Toy Dots = CreateToy("Ring of dots", DrawDots);
    public static readonly Toy Target = CreateToy("Coloured circle", DrawTarget);
    public static readonly Toy Eyes = CreateToy("Crazy eyes", DrawEyes);
    public static readonly Toy Heart = CreateToy("Heart", static mesh => mesh.AddModel(ParticleArt.Heart, Palette.Poppy));
    public static readonly Toy Line = CreateToy("Zigzag", DrawZigzag);
    public static readonly Toy Flower = CreateToy("Flower", DrawFlower);
    public static readonly Toy Stars = CreateToy("Stars", DrawStars);
    public static readonly Toy Mouth = CreateToy("Mouth", DrawMouth);
    public static readonly Toy Hat = CreateToy("Hat", DrawHat);

    /// <summary>Creates the texture of one eggshell half. Upper and lower halves of different colours fit together.</summary>
    public static Texture CreateShell(Colour colour, Colour trim, bool isTop)
    {
        var shell = Model.Create(isTop ? DrawUpperHalf : DrawLowerHalf);
        var portrait = new Portrait
        {
            Width = 600,
            Height = 684,
            Yaw = 0,
            Pitch = 0,
            Crop = (default, 2.06f),
            Margin = 0,
            Customise = sceneObject => sceneObject.AddRenderer(shell),
        };
        return portrait.CreateTexture();

        // The rim is higher at the back, because it would otherwise be visible through the gaps between the teeth.
        void DrawUpperHalf(MeshBuilder mesh) =>
            EggToys.DrawHalfShell(mesh, colour, trim, isTop: true, backRimHeight: 2 * EggToys.ToothHeight);

        // The texture includes a whole egg, so that there is no visible gap between the halves.
        void DrawLowerHalf(MeshBuilder mesh)
        {
            using (mesh.PushTransform(Vector3.Zero, scale: .985f)) EggToys.AddWholeEgg(mesh, colour);
            EggToys.DrawHalfShell(mesh, colour, trim, isTop: false);
        }
    }

    static Toy CreateToy(string name, Action<MeshBuilder> draw) => new()
    {
        Name = name,
        Model = Model.Create(draw),
        CollisionShapes = [],
    };

    static void DrawCup(MeshBuilder mesh)
    {
        Vector2[] cup =
        [
            new(0, 0), new(.62f, 0), new(.56f, .12f), new(.24f, .26f), new(.24f, .46f),
            new(.72f, .8f), new(.86f, 1.22f), new(.76f, 1.22f), new(0, .8f),
        ];
        Vector2[] stripe = [new(.8f, 0), new(.89f, 0), new(.9f, .1f), new(.8f, .1f)];
        mesh.SetPaint(Palette.Milk.WithGloss(.7f)).AddRevolved(segments: 30, edgeRadius: .06f, cup);
        mesh.SetPaint(Palette.Lagoon.WithGloss(.6f)).AddRevolved(new(0, 1.13f, 0), segments: 30, edgeRadius: .04f, stripe);
    }

    static void DrawBow(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(.6f);
        mesh.ForBothSides(1, side =>
        {
            Vector4[] loop = [new(side * .55f, .22f, 0, .4f), new(side * .95f, .42f, 0, .45f), new(side * .95f, -.02f, 0, .42f)];
            Vector3[] ribbon = [new(side * .1f, 0, 0), new(side * .32f, -.5f, 0), new(side * .72f, -.95f, 0)];
            mesh.AddMetaballs(loop, blendDistance: .2f, detail: 8);
            mesh.AddTube(8, static t => .12f + .09f * t, ribbon);
        });
        mesh.Paint = Palette.Carrot.WithGloss(.5f);
        mesh.AddSphere(new(0, .15f, -.2f), new Vector3(.27f, .3f, .27f), detail: 7);
    }

    static void DrawDots(MeshBuilder mesh)
    {
        foreach (var (i, direction) in Angle.Directions(8).Index())
        {
            mesh.Paint = (i % 2 == 0 ? Palette.Lagoon : Palette.Milk).WithGloss(.5f);
            mesh.AddSphere(new(direction, 0), new Vector3(.3f, .3f, .14f), detail: 6);
        }

        mesh.Paint = Palette.Lagoon.WithGloss(.5f);
        mesh.AddSphere(default, new Vector3(.36f, .36f, .16f), detail: 6);
    }

    static void DrawTarget(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Ocean, Palette.Milk, Palette.Poppy, Palette.Honey];
        foreach (var (i, colour) in colours.Index())
        {
            using var layer = mesh.PushTransform(0, 0, -.06f * i);
            mesh.SetPaint(colour.WithGloss(.5f)).AddUprightDisc(1.15f - .29f * i, thickness: .16f);
        }
    }

    static void DrawEyes(MeshBuilder mesh)
    {
        DrawEye(mesh, x: -.62f, size: .62f, pupilY: .16f, highlightY: .26f);
        DrawEye(mesh, x: .62f, size: .54f, pupilY: -.16f, highlightY: -.06f);
    }

    static void DrawEye(MeshBuilder mesh, float x, float size, float pupilY, float highlightY)
    {
        float pupilX = x * .8f;
        mesh.Paint = Palette.Milk.WithGloss(.8f);
        mesh.AddSphere(new(x, 0, 0), new Vector3(size, size, .2f), detail: 9);
        mesh.Paint = Palette.Night.WithGloss(.9f);
        mesh.AddSphere(new(pupilX, pupilY, -.18f), new Vector3(.25f, .25f, .08f), detail: 6);
        mesh.Paint = Palette.Milk;
        mesh.AddSphere(new(pupilX - .08f, highlightY, -.26f), new Vector3(.08f, .08f, .03f), detail: 4);
    }

    static void DrawZigzag(MeshBuilder mesh)
    {
        Vector3[] line =
        [
            new(-1.5f, -.3f, 0), new(-.9f, .35f, 0), new(-.3f, -.3f, 0), new(.3f, .35f, 0), new(.9f, -.3f, 0), new(1.5f, .35f, 0),
        ];
        mesh.SetPaint(Palette.Plum.WithGloss(.5f)).AddTube(radius: .16f, segments: 8, line);
    }

    static void DrawFlower(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Blossom.WithGloss(.5f))
            .AddExtruded(Garden.CreatePetals(mesh, 6, inner: .55f, outer: 1.1f), thickness: .26f, edgeRadius: .12f);
        mesh.SetPaint(Palette.Honey.WithGloss(.5f)).AddSphere(new(0, 0, -.12f), new Vector3(.4f, .4f, .2f), detail: 7);
    }

    static void DrawStars(MeshBuilder mesh)
    {
        DrawStar(-.5f, -.2f, scale: 1.25f, Palette.Honey);
        DrawStar(.55f, .45f, scale: .9f, Palette.Carrot);
        DrawStar(.5f, -.6f, scale: .65f, Palette.Honey);

        void DrawStar(float x, float y, float scale, Colour colour)
        {
            using var star = mesh.PushTransform(new Vector3(x, y, 0), scale: scale, roll: x * 20);
            mesh.AddModel(ParticleArt.Star, colour);
        }
    }

    static void DrawMouth(MeshBuilder mesh)
    {
        var lowerLip = Angle.DirectionsBetween(180, 360, steps: 12).Select(static direction => direction * new Vector2(1, .95f));
        mesh.Paint = Palette.Night;
        mesh.AddExtruded(mesh.RoundedOutline(.12f, [.. lowerLip]), thickness: .14f, edgeRadius: .05f);

        Vector3 teeth = new(1.5f, .24f, .12f);
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddBox(0, -.12f, -.1f, teeth, edgeRadius: .07f);

        Vector4[] tongue = [new(-.12f, -.72f, -.12f, .3f), new(.14f, -.72f, -.12f, .3f), new(0, -.98f, -.16f, .26f)];
        mesh.Paint = Palette.Poppy.Mix(Palette.Blossom, .4f).WithGloss(.6f);
        mesh.AddMetaballs(tongue, blendDistance: .15f, detail: 7);
    }

    static void DrawHat(MeshBuilder mesh)
    {
        Vector2[] hat = [new(0, 0), new(1.35f, 0), new(1.35f, .13f), new(.82f, .2f), new(.76f, 1.15f), new(0, 1.2f)];
        Vector2[] ribbon = [new(.7f, 0), new(.87f, 0), new(.85f, .28f), new(.7f, .28f)];
        mesh.SetPaint(Palette.Ocean.WithGloss(.4f)).AddRevolved(segments: 30, edgeRadius: .08f, hat);
        mesh.SetPaint(Palette.Honey.WithGloss(.5f)).AddRevolved(new(0, .22f, 0), segments: 30, edgeRadius: .05f, ribbon);
        mesh.SetPaint(Palette.Poppy.WithGloss(.5f)).AddSphere(new(.45f, .5f, -.72f), new Vector3(.2f, .2f, .1f), detail: 5);
    }
}
