namespace Mobbi.FoodFun;

/// <summary>Models of the kitchen in the baking game.</summary>
static class BakingModels
{
    public const float ShelfHeight = 2.3f;

    /// <summary>Position of the hinge of the mixer head, relative to the mixer.</summary>
    public static readonly Vector3 MixerHinge = new(3.3f, 5.2f, 0);

    /// <summary>Position of the hinge of the oven door, relative to the oven.</summary>
    public static readonly Vector3 OvenHinge = new(0, .55f, -2.25f);

    /// <summary>Position of the light that blinks while the oven bakes, relative to the oven.</summary>
    public static readonly Vector3 YellowLight = new(1, 5.4f, -2.3f);

    /// <summary>Position of the light that shows that the cake is done, relative to the oven.</summary>
    public static readonly Vector3 CoralLight = new(2, 5.4f, -2.3f);

    /// <summary>Colour of the kitchen machines and their trimmings.</summary>
    public static readonly Colour Coral = new(0xFF7868);

    static readonly Colour shell = new(0xF0C090);
    static readonly Colour wood = new(0xE8B878);
    static readonly Colour steel = new(0xD8E0EC);

    public static readonly Toy Bowl = CreateProp("Bowl", static mesh =>
    {
        const float DotDistance = 2.13f;
        mesh.AddOpenBowl(MixingBowl.Radius, MixingBowl.Height, Palette.Ocean.Mix(Palette.Sky, .35f));
        foreach (var direction in Angle.Directions(14, startAngle: 13))
        {
            Vector3 position = new(direction.X * DotDistance, 1.38f, direction.Y * DotDistance);
            mesh.AddDot(position, new(direction.X, -.38f, direction.Y), radius: .2f);
        }
    });

    /// <summary>Model of the batter in the bowl: a low mound with a spiral, which makes its rotation visible.</summary>
    public static readonly Model Batter = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.5f));
        mesh.AddRevolved(32, Outline.Arc(new(2.12f, .34f), mesh.GetStepCount(6, min: 3), fromDegrees: 90));
        var spiral = Angle.DirectionsBetween(0, 760, steps: 22)
            .Select(static (direction, i) => new Vector3(direction.X * i * .075f, .33f - i * i * .00027f, direction.Y * i * .075f));
        mesh.AddTube(radius: .11f, segments: 6, [.. spiral]);
    });

    /// <summary>Model of the mixer without its head. The bowl stands at x = 0, on a foot that is 0.4 units high.</summary>
    public static readonly Model MixerStand = Model.Create(static mesh =>
    {
        mesh.SetPaint(Coral);
        mesh.AddStandingBox(1.1f, 0, 0, new(6.4f, .4f, 3.6f), edgeRadius: .19f, steps: 3);
        mesh.AddStandingBox(MixerHinge.X, .2f, 0, new(1.6f, 5.2f, 2), edgeRadius: .7f, steps: 5);
        DrawMixerButton(mesh);
    });

    static void DrawMixerButton(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(MixerHinge.X, 2.9f, -.95f);
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .62f, thickness: .14f);
        mesh.SetPaint(Palette.Honey).AddUprightDisc(radius: .46f, thickness: .3f, edgeRadius: .12f);
    }

    public static readonly Model MixerHead = Model.Create(static mesh =>
    {
        mesh.SetPaint(Coral).AddBox(-1.9f, .35f, 0, new(5.9f, 2, 2.2f), edgeRadius: .95f, steps: 6);
        mesh.SetPaint(steel).AddBox(-1.5f, .35f, 0, new(.35f, 2.1f, 2.3f), edgeRadius: .16f);
        DrawWhiskSocket(mesh);
        DrawMixerFace(mesh);
    });

    static void DrawWhiskSocket(MeshBuilder mesh) =>
        mesh.AddRevolved(new(-MixerHinge.X, -1, 0), segments: 16, edgeRadius: .08f, new(0, 0), new(.45f, 0), new(.55f, .5f), new(0, .5f));

    static void DrawMixerFace(MeshBuilder mesh)
    {
        mesh.ForBothSides(.45f, x =>
        {
            mesh.SetPaint(Palette.Night).AddSphere(new(x - 3.2f, .6f, -1.05f), new Vector3(.16f, .22f, .1f), detail: 4);
            mesh.SetPaint(Palette.Milk).AddSphere(new(x - 3.25f, .68f, -1.13f), radius: .055f, detail: 2);
        });
        mesh.SetPaint(Palette.Night).AddSmile(new(-3.2f, .25f, -1.1f), halfWidth: .3f, thickness: .055f);
    }

    public static readonly Toy Oven = CreateProp("Oven", static mesh =>
    {
        DrawOvenBody(mesh);
        DrawOvenControls(mesh);
    });

    static void DrawOvenBody(MeshBuilder mesh)
    {
        var body = Symbols.CreateRectangle(mesh, width: 6.4f, height: 6.3f, cornerRadius: .7f);
        var opening = Symbols.CreateRectangle(mesh, width: 5.1f, height: 3.7f, cornerRadius: .4f, bottom: .7f);
        mesh.SetPaint(Palette.Plum.Mix(Palette.Sky, .35f)).AddExtruded(body, thickness: 4.4f, edgeRadius: .3f, opening);
        mesh.SetPaint(new Colour(0x704060).WithGloss(.2f)).AddStandingBox(0, .5f, 2, new(5.4f, 4.1f, .3f), edgeRadius: .05f, steps: 1);
    }

    /// <summary>Adds the panel above the oven door, with its two lights and the marks around the dial.</summary>
    static void DrawOvenControls(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddBox(0, 5.4f, -2.2f, new(5.6f, 1.25f, .2f), edgeRadius: .09f);
        DrawLightSocket(YellowLight, Palette.Honey);
        DrawLightSocket(CoralLight, Coral);
        mesh.SetPaint(Palette.Night);
        foreach (var direction in Angle.DirectionsBetween(90, 242, steps: 4))
            mesh.AddSphere(new(direction.X * .56f - 1.6f, direction.Y * .52f + 5.35f, -2.31f), radius: .05f, detail: 2);

        void DrawLightSocket(Vector3 position, Colour colour)
        {
            using var _ = mesh.PushTransform(position);
            mesh.SetPaint(colour.Mix(Palette.Night, .4f)).AddUprightDisc(radius: .34f, thickness: .1f);
        }
    }

    public static readonly Model OvenDoor = Model.Create(static mesh =>
    {
        var frame = Symbols.CreateRectangle(mesh, width: 5.6f, height: 4.05f, cornerRadius: .45f);
        var window = Symbols.CreateRectangle(mesh, width: 4.5f, height: 2.8f, cornerRadius: .6f, bottom: .5f);
        mesh.SetPaint(Palette.Milk).AddExtruded(frame, thickness: .26f, edgeRadius: .1f, window);
        mesh.SetPaint(Palette.Honey);
        mesh.AddTube(radius: .15f, segments: 8, new(-1.7f, 3.68f, -.1f), new(-1.5f, 3.68f, -.42f), new(1.5f, 3.68f, -.42f),
            new(1.7f, 3.68f, -.1f));
    });

    public static readonly Model Dial = Model.Create(static mesh =>
    {
        mesh.SetPaint(Coral).AddUprightDisc(radius: .44f, thickness: .16f);
        mesh.SetPaint(Palette.Milk).AddBox(0, .1f, -.22f, new(.16f, .62f, .2f), edgeRadius: .07f);
    });

    public static readonly Model Light =
        Model.Create(static mesh => mesh.SetPaint(Paint.Tinted.Unlit()).AddUprightDisc(radius: .36f, thickness: .2f, edgeRadius: .1f));

    public static readonly Model HeatWaves = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Milk, .4f).Unlit());
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++) DrawHeatWave(mesh, row, column);
    });

    static void DrawHeatWave(MeshBuilder mesh, int row, int column)
    {
        var zigzag = Enumerable.Range(0, 6)
            .Select(i => new Vector3((column - 1) * 1.5f + (i % 2 - .5f) * .3f, 5.6f - row * 2.5f - i * .3f, 2.6f));
        mesh.AddTube(radius: .08f, segments: 6, [.. zigzag]);
    }

    /// <summary>Model of the rack of ingredients, with three shelves. Each shelf has room for two ingredients.</summary>
    public static readonly Model Rack = Model.Create(static mesh =>
    {
        const float RackHeight = 3 * ShelfHeight;
        mesh.SetPaint(wood.WithGloss(.3f));
        mesh.ForBothSides(2.15f, x => mesh.AddStandingBox(x, 0, 0, new(.24f, RackHeight + .25f, 1.7f), edgeRadius: .1f));
        for (int board = 0; board <= 3; board++) mesh.AddStandingBox(0, board * ShelfHeight, 0, new(4.5f, .22f, 1.8f), edgeRadius: .1f);
        mesh.SetPaint(Palette.Sky.WithGloss(.1f).WithGlow(.25f, coloured: true));
        mesh.AddStandingBox(0, 0, .8f, new(4.3f, RackHeight, .1f), edgeRadius: .04f, steps: 1);
    });

    public static readonly Model Mat = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: 90, scale: 1.6f)) mesh.AddDoily(Palette.Milk);
    });

    public static readonly Model Wheel = Model.Create(static mesh =>
    {
        DrawWheelRim(mesh);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f))
            .AddExtruded(Outline.Circle(default, radius: 1.95f, segments: 48), thickness: .12f, edgeRadius: .04f);
        DrawWheelHub(mesh);
        foreach (var direction in Angle.Directions(5, startAngle: 90)) DrawCakePlace(mesh, direction);
    });

    static void DrawWheelRim(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, .1f);
        mesh.SetPaint(Coral)
            .AddExtruded(FoodModels.CreateScallopedCircle(mesh, radius: 2.1f, 20, depth: .06f), thickness: .14f, edgeRadius: .06f);
    }

    static void DrawWheelHub(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, -.08f);
        mesh.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(mesh, radius: .38f), thickness: .12f, edgeRadius: .05f);
    }

    static void DrawCakePlace(MeshBuilder mesh, Vector2 direction)
    {
        using var _ = mesh.PushTransform(new Vector3(direction * 1.22f, -.07f), scale: 1.38f);
        mesh.AddDoily(Palette.Sky.Mix(Palette.Milk, .45f));
    }

    public static readonly Model WheelStand = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Lagoon).AddStandingBox(0, 0, 0, new(6.4f, .4f, 2), edgeRadius: .19f, steps: 3);
        mesh.ForBothSides(2.5f, x => mesh.AddTube(radius: .28f, segments: 10, new(x, .2f, -.3f), new(0, 4.7f, .5f)));
    });

    public static readonly Model Card = Model.Create(static mesh =>
    {
        const float BorderSize = 1.55f, PaperSize = 1.37f;
        var border = Symbols.CreateRectangle(mesh, BorderSize, BorderSize, cornerRadius: .3f, bottom: -BorderSize / 2);
        var paper = Symbols.CreateRectangle(mesh, PaperSize, PaperSize, cornerRadius: .22f, bottom: -PaperSize / 2);
        mesh.SetPaint(Coral).AddExtruded(border, thickness: .08f, edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddExtruded(paper, thickness: .12f, edgeRadius: .03f);
    });

    public static readonly Toy Flour = CreateBag("Flour", Palette.Straw, Palette.Milk, labelColour: Palette.Carrot,
        static (mesh, size) => Garden.CreatePetals(mesh, 6, size * .4f, size));
    public static readonly Toy Sugar = CreateBag("Sugar", Palette.Blossom, Palette.Milk, labelColour: Palette.Carrot,
        static (mesh, size) => Symbols.CreateStar(mesh, size));
    public static readonly Toy Cocoa = CreateBag("Cocoa", Palette.Carrot, Palette.Cocoa, labelColour: Palette.Cocoa, Symbols.CreateHeart);

    public static readonly Toy Butter = CreateProp("Butter", static mesh =>
    {
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .35f).WithGloss(.5f))
            .AddStandingBox(.15f, 0, 0, new(1.3f, .85f, .8f), edgeRadius: .12f);
        using (mesh.PushTransform(new Vector3(-.72f, 0, 0), roll: -14)) mesh.AddStandingBox(new(.2f, .85f, .8f), edgeRadius: .08f);
    });

    public static readonly Model Yolk =
        Model.Create(static mesh => mesh.SetPaint(Palette.Carrot.Mix(Palette.Honey, .5f)).AddSphere(default, radius: .42f));

    /// <summary>Model of the right half of an eggshell. Its origin is the tip of the egg, from which it hangs.</summary>
    public static readonly Model HalfShell = ShapeMesher.Build(CreateHalfShell(), shell.WithGloss(.4f), cellSize: .05f);

    static Shape CreateHalfShell()
    {
        var egg = Sdf.Ellipsoid(.58f, .76f, .58f).Tapered(-.3f, 1.04f, .76f, .8f);
        return egg.IntersectedWith(.01f, Sdf.HalfSpace(-Vector3.UnitX, height: .02f)).At(0, -.7f, 0);
    }

    /// <summary>Creates an ingredient in a paper bag, with a symbol on its front.</summary>
    /// <param name="createSymbol">Creates the outline of the symbol from its size.</param>
    static Toy CreateBag(string name, Colour paper, Colour inside, Colour labelColour, Func<MeshBuilder, float, Outline> createSymbol) =>
        CreateProp(name, mesh => DrawBag(mesh, paper, inside, labelColour, createSymbol));

    static void DrawBag(MeshBuilder mesh, Colour paper, Colour inside, Colour labelColour, Func<MeshBuilder, float, Outline> createSymbol)
    {
        mesh.SetPaint(paper.WithGloss(.1f)).AddBox(new(1.25f, 1.45f, .8f), edgeRadius: .2f);
        mesh.SetPaint(paper.Mix(Palette.Milk, .5f).WithGloss(.1f)).AddBox(0, .62f, 0, new(1.36f, .3f, .9f), edgeRadius: .13f);
        mesh.SetPaint(inside.WithGloss(0)).AddSphere(new(0, .74f, 0), new Vector3(.52f, .24f, .33f), detail: 4);
        using (mesh.PushTransform(0, -.1f, -.4f)) mesh.AddSymbolPlate(.4f, Palette.Milk, labelColour, createSymbol);
    }

    /// <summary>Creates a cake of two layers with three pieces of fruit on top.</summary>
    public static Toy CreateCake(string name, Colour icing, Colour trim, Toy fruit, float fruitSize) => CreateProp(name, mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: 1.2f, height: .08f, edgeRadius: .035f, segments: 36);
        using var _ = mesh.PushTransform(0, .08f, 0);
        mesh.AddModel(Toy.Cake(icing, trim, layers: 2, candles: 0).Model!);
        foreach (var (i, direction) in Angle.Directions(3, startAngle: 30).Index())
            using (mesh.PushTransform(new Vector3(direction.X * .36f, 1.1f, direction.Y * .36f), yaw: i * 25 - 25, scale: fruitSize))
                mesh.AddModel(fruit.Model!);
    });

    /// <summary>Creates the model of a splatter of batter in the shape of a star.</summary>
    /// <param name="arms">Number of points of the star.</param>
    public static Model CreateSplatter(int arms) => Model.Create(mesh =>
    {
        using var _ = mesh.PushScale(z: .25f);
        mesh.SetPaint(Paint.Tinted).AddSphere(default, radius: .46f);
        foreach (var (i, direction) in Angle.Directions(arms, startAngle: arms * 20).Index())
        {
            float armLength = .5f + .09f * (i * 3 % 4);
            mesh.AddTube(9, static t => .2f - .36f * t + .3f * t * t, new(direction * .25f, 0), new(direction * (armLength * .7f), 0),
                new(direction * armLength, 0));
            if (i % 3 == 0) mesh.AddSphere(new(direction * (armLength + .3f), 0), radius: .08f, detail: 3);
        }
    });

    static Toy CreateProp(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Create(draw), CollisionShapes = [] };
}
