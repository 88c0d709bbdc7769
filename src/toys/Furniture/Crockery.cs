namespace Toybox.Toys.Furniture;

/// <summary>Draws crockery, cutlery and cooking utensils.</summary>
static class Crockery
{
    internal static readonly Colour WoodColour = Palette.Straw.Mix(Palette.Carrot, .35f);

    public static void DrawPlate(MeshBuilder mesh, Colour colour, Colour rim, float radius = .85f)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 36, edgeRadius: .035f,
            new(0, 0), new(radius * .6f, 0), new(radius, .13f), new(radius, .18f), new(radius * .62f, .08f), new(0, .08f));
        mesh.SetPaint(rim).AddRevolved(segments: 36, Outline.SmoothOpen(
            new(radius * .98f, .165f), new(radius * .9f, .185f), new(radius * .82f, .145f), new(radius * .8f, .12f)));
    }

    public static void DrawBowl(MeshBuilder mesh, Colour colour, Colour inside, float radius = .55f)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, scale: radius);
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .05f, new(0, 0), new(.5f, 0), new(.52f, .08f), new(.88f, .4f),
            new(1, .82f), new(.93f, .86f));
        mesh.SetPaint(inside)
            .AddRevolved(segments: 30, edgeRadius: .05f, new(.94f, .86f), new(.88f, .82f), new(.76f, .42f), new(.4f, .2f), new(0, .18f));
    }

    /// <summary>Draws a mug filled with a drink.</summary>
    public static void DrawMug(MeshBuilder mesh, Colour colour, Colour drink, Colour? dots = null)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .05f,
            new(0, 0), new(.3f, 0), new(.33f, .05f), new(.34f, .68f), new(.28f, .68f), new(.27f, .56f));
        mesh.SetPaint(drink.WithGloss(.7f)).AddRevolved(new(0, .55f, 0), segments: 20, edgeRadius: .01f, new(.29f, 0), new(0, .01f));
        mesh.SetPaint(colour).AddTube(radius: .06f, segments: 8, new(.3f, .54f, 0), new(.52f, .54f, 0), new(.6f, .35f, 0),
            new(.5f, .17f, 0), new(.3f, .17f, 0));
        if (dots is not { } tint || mesh.Level == DetailLevel.Far) return;
        mesh.Paint = tint;
        foreach (var (i, direction) in Angle.Directions(7).Index())
            mesh.AddDot((direction * .335f).AtHeight(i % 2 == 0 ? .22f : .46f), outward: direction.AtHeight(0), radius: .075f);
    }

    public static void DrawTeacup(MeshBuilder mesh, Colour colour, Colour drink)
    {
        Vector2[] saucer = [new(0, 0), new(.3f, 0), new(.54f, .09f), new(.52f, .13f), new(.3f, .06f), new(0, .06f)];
        Vector2[] cup = [new(0, 0), new(.17f, 0), new(.18f, .05f), new(.35f, .22f), new(.4f, .45f), new(.34f, .45f), new(.32f, .36f)];
        Vector3[] handle = [new(.36f, .37f, 0), new(.55f, .38f, 0), new(.55f, .2f, 0), new(.3f, .17f, 0)];
        mesh.SetPaint(colour.Mix(Palette.Milk, .6f)).AddRevolved(segments: 28, edgeRadius: .03f, saucer);
        using var _ = mesh.PushTransform(0, .06f, 0);
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .04f, cup);
        mesh.SetPaint(drink.WithGloss(.7f)).AddRevolved(new(0, .35f, 0), segments: 18, edgeRadius: .01f, new(.34f, 0), new(0, .01f));
        mesh.SetPaint(colour).AddTube(radius: .045f, segments: 7, handle);
    }

    public static void DrawTeapot(MeshBuilder mesh, Colour colour, Colour trim)
    {
        var belly = mesh.CreateSmoothProfile(
            new(0, 0), new(.36f, 0), new(.42f, .04f), new(.66f, .3f), new(.7f, .55f), new(.58f, .85f), new(.36f, 1), new(0, 1));
        Vector3[] spout = [new(-.55f, .4f, 0), new(-.85f, .5f, 0), new(-.95f, .8f, 0), new(-1.12f, .95f, 0)];
        Vector3[] handle = [new(.58f, .76f, 0), new(.98f, .8f, 0), new(1.02f, .45f, 0), new(.64f, .3f, 0)];
        Vector2[] lid = [new(0, 0), new(.38f, 0), new(.34f, .08f), new(.1f, .16f), new(0, .16f)];
        Vector3 knob = new(0, 1.2f, 0);
        mesh.SetPaint(colour).AddRevolved(segments: 30, belly);
        mesh.AddTube(segments: 9, t => .15f - .06f * t, spout);
        mesh.SetPaint(trim).AddTube(radius: .075f, segments: 8, handle);
        mesh.AddRevolved(new(0, .97f, 0), segments: 22, edgeRadius: .04f, lid);
        mesh.AddSphere(knob, radius: .11f, detail: 4);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = trim;
        foreach (var direction in Angle.Directions(6, startAngle: 30))
            mesh.AddDot((direction * .685f).AtHeight(.52f), outward: direction.AtHeight(0), radius: .1f);
    }

    public static void DrawJug(MeshBuilder mesh, Colour colour)
    {
        Vector2[] outside =
        [
            new(0, 0), new(.33f, 0), new(.37f, .03f), new(.43f, .2f), new(.44f, .38f), new(.39f, .62f), new(.36f, .78f), new(.4f, .98f),
        ];
        Vector2[] inside = [new(.37f, 1.02f), new(.33f, .98f), new(.29f, .76f), new(0, .68f)];
        Vector3[] handle = [new(.36f, .9f, 0), new(.68f, .88f, 0), new(.68f, .42f, 0), new(.4f, .28f, 0)];
        Vector3 lip = new(-.36f, .94f, 0);
        mesh.SetPaint(colour).AddRevolved(segments: 28, mesh.CreateSmoothProfile([.. outside, .. inside]));
        using (mesh.PushTransform(lip, roll: 25)) mesh.AddSphere(default, new Vector3(.17f, .07f, .14f), detail: 4);
        mesh.AddTube(radius: .065f, segments: 8, handle);
    }

    public static void DrawPot(MeshBuilder mesh, Colour colour)
    {
        Vector2[] wall =
            [new(0, 0), new(.6f, 0), new(.62f, .06f), new(.62f, .66f), new(.66f, .7f), new(.56f, .7f), new(.55f, .2f), new(0, .16f)];
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .06f, wall);
        DrawSoup(mesh);
        mesh.SetPaint(Palette.Night);
        mesh.ForBothSides(.62f, DrawHandle);

        void DrawHandle(float x) => mesh.AddTube(radius: .07f, segments: 8,
            new(x, .55f, -.18f), new(x * 1.32f, .57f, -.14f), new(x * 1.32f, .57f, .14f), new(x, .55f, .18f));
    }

    static void DrawSoup(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Poppy, .3f).WithGloss(.6f))
            .AddRevolved(new(0, .44f, 0), segments: 24, edgeRadius: .01f, new(.56f, 0), new(0, .02f));
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Palette.Lime).AddSphere(new(.2f, .46f, -.15f), new Vector3(.13f, .07f, .13f), detail: 3);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-.22f, .46f, .05f), new Vector3(.12f, .07f, .12f), detail: 3);
    }

    public static void DrawPotLid(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .2f)).AddRevolved(segments: 30, edgeRadius: .04f,
            new(0, 0), new(.64f, 0), new(.62f, .07f), new(.2f, .2f), new(0, .2f));
        mesh.SetPaint(Palette.Night)
            .AddRevolved(new(0, .18f, 0), segments: 14, edgeRadius: .04f, new(0, 0), new(.07f, 0), new(.13f, .13f), new(0, .16f));
    }

    public static void DrawPan(MeshBuilder mesh, Colour colour, Colour handle)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 32, edgeRadius: .05f,
            new(0, 0), new(.6f, 0), new(.74f, .22f), new(.68f, .22f), new(.56f, .08f), new(0, .08f));
        mesh.SetPaint(handle).AddTube(segments: 9, t => .07f + .03f * t, new(.7f, .17f, 0), new(1.1f, .22f, 0), new(1.65f, .26f, 0));
    }

    public static void DrawGlass(MeshBuilder mesh, float radius = .27f, float height = .72f) =>
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 22, edgeRadius: .03f, new(0, 0), new(radius * .82f, 0), new(radius, height),
            new(radius * .9f, height), new(radius * .74f, .08f), new(0, .08f));

    // Cutlery. Each piece is one unit long and lies with its handle towards the camera.

    /// <summary>Draws a spoon. Each piece of cutlery is one unit long and lies with its handle towards the camera.</summary>
    public static void DrawSpoon(MeshBuilder mesh, Colour colour)
    {
        DrawHandle(mesh, colour);
        using (mesh.PushTransform(new Vector3(0, .06f, .38f), pitch: -4))
        {
            mesh.SetPaint(Kitchens.Steel).AddSphere(default, new Vector3(.15f, .05f, .21f), detail: 6);
            mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .3f)).AddSphere(new(0, .028f, .01f), new Vector3(.11f, .03f, .165f), detail: 5);
        }
    }

    public static void DrawFork(MeshBuilder mesh, Colour colour)
    {
        DrawHandle(mesh, colour);
        mesh.SetPaint(Kitchens.Steel).AddBox(0, .06f, .26f, new(.3f, .06f, .14f), edgeRadius: .03f);
        for (int i = -1; i < 2; i++) mesh.AddTube(radius: .036f, segments: 6, new(i * .11f, .06f, .28f), new(i * .11f, .07f, .54f));
    }

    public static void DrawKnife(MeshBuilder mesh, Colour colour)
    {
        DrawHandle(mesh, colour);
        var blade = mesh.RoundedOutline(.07f, new(-.08f, -.26f), new(.08f, -.26f), new(.1f, .14f), new(0, .27f), new(-.08f, .2f));
        mesh.SetPaint(Kitchens.Steel).AddFlatPlate(new(0, .06f, .34f), blade, thickness: .06f, edgeRadius: .025f);
    }

    static void DrawHandle(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 12, t => .085f - .03f * t,
            new(0, .085f, -.5f), new(0, .075f, -.3f), new(0, .07f, -.1f), new(0, .06f, .05f));
        mesh.SetPaint(Kitchens.Steel).AddTube(radius: .04f, segments: 7, new(0, .06f, 0), new(0, .06f, .24f));
    }

    // Cooking utensils. They stand upright on their handles.

    /// <summary>Draws a wooden spoon. Cooking utensils stand upright on their handles.</summary>
    public static void DrawWoodenSpoon(MeshBuilder mesh)
    {
        mesh.SetPaint(WoodColour.WithGloss(.4f)).AddTube(radius: .06f, segments: 8, new(0, .06f, 0), new(0, 1.05f, 0));
        mesh.AddSphere(new(0, 1.2f, 0), new Vector3(.17f, .25f, .08f), detail: 6);
        mesh.SetPaint(WoodColour.Mix(Palette.Cocoa, .25f).WithGloss(.3f))
            .AddSphere(new(0, 1.21f, -.045f), new Vector3(.12f, .19f, .05f), detail: 5);
    }

    public static void DrawSpatula(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 8, t => .08f - .03f * t, new(0, .08f, 0), new(0, .55f, 0));
        mesh.SetPaint(Kitchens.Steel).AddTube(radius: .035f, segments: 6, new(0, .5f, 0), new(0, .95f, 0));
        var blade = mesh.RoundedOutline(.07f, new(-.2f, .9f), new(.2f, .9f), new(.27f, 1.4f), new(-.27f, 1.4f));
        Outline[] slots = mesh.Level == DetailLevel.Far ? [] : [CreateSlot(x: -.13f), CreateSlot(x: 0), CreateSlot(x: .13f)];
        mesh.AddExtruded(blade, thickness: .05f, edgeRadius: .018f, slots);

        Outline CreateSlot(float x) => Symbols.CreateRectangle(mesh, width: .06f, height: .28f, cornerRadius: .03f, bottom: 1.02f).At(x, 0);
    }

    public static void DrawWhisk(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 8, t => .09f - .03f * t, new(0, .09f, 0), new(0, .55f, 0));
        using (mesh.PushTransform(0, .55f, 0)) DrawWhiskLoops(mesh, height: .72f, radius: .2f);
    }

    /// <summary>Draws the wire loops of a whisk, pointing upwards.</summary>
    public static void DrawWhiskLoops(MeshBuilder mesh, float height, float radius)
    {
        mesh.SetPaint(Kitchens.Steel).AddTube(radius: .05f, segments: 7, default, new(0, height * .2f, 0));
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 60))
                mesh.AddTube(radius: .022f, segments: 5,
                    new(-.03f, height * .15f, 0), new(-radius * .8f, height * .5f, 0), new(-radius * .85f, height * .8f, 0),
                    new(0, height, 0), new(radius * .85f, height * .8f, 0), new(radius * .8f, height * .5f, 0),
                    new(.03f, height * .15f, 0));
    }

    /// <summary>Draws a rolling pin that lies along the x axis.</summary>
    public static void DrawRollingPin(MeshBuilder mesh, Colour grips)
    {
        using var _ = mesh.PushTransform(new Vector3(-1, .2f, 0), roll: -90);
        mesh.SetPaint(WoodColour.WithGloss(.45f))
            .AddRevolved(segments: 24, edgeRadius: .07f, new(0, .35f), new(.2f, .35f), new(.2f, 1.65f), new(0, 1.65f));
        Vector2[] grip = [new(0, 0), new(.09f, .02f), new(.12f, .1f), new(.08f, .28f), new(.06f, .36f)];
        var oppositeGrip = grip.Reverse().Select(static point => point with { Y = 2 - point.Y });
        mesh.SetPaint(grips).AddRevolved(segments: 16, Outline.SmoothOpen(grip));
        mesh.AddRevolved(segments: 16, Outline.SmoothOpen([.. oppositeGrip]));
    }

    public static void DrawChoppingBoard(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, .07f, 0), pitch: 90))
        {
            var boardWithGrip = mesh.RoundedOutline(.2f, new(-.95f, -.6f), new(.85f, -.6f), new(.85f, -.2f), new(1.25f, -.16f),
                new(1.25f, .16f), new(.85f, .2f), new(.85f, .6f), new(-.95f, .6f));
            mesh.SetPaint(WoodColour.WithGloss(.35f)).AddExtruded(boardWithGrip, thickness: .14f, edgeRadius: .05f,
                Outline.Circle(new(1.06f, 0), radius: .08f, mesh.GetStepCount(12, min: 6)));
        }
        mesh.SetPaint(WoodColour.Mix(Palette.Cocoa, .2f).WithGloss(.3f));
        if (mesh.Level != DetailLevel.Far)
            foreach (float z in stackalloc[] { -.3f, 0, .3f })
                mesh.AddBox(-.05f, .142f, z, new(1.5f, .01f, .03f), edgeRadius: .004f, steps: 1);
    }

    public static void DrawTray(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(2.3f, .1f, 1.5f), edgeRadius: .04f);
        foreach (float z in stackalloc[] { -.72f, .72f }) mesh.AddStandingBox(0, 0, z, new(2.3f, .24f, .12f), edgeRadius: .05f);
        mesh.ForBothSides(1.1f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90))
            {
                var side = mesh.RoundedOutline(.1f,
                    new(-.76f, 0), new(.76f, 0), new(.76f, .2f), new(.4f, .42f), new(-.4f, .42f), new(-.76f, .2f));
                var grip = mesh.RoundedOutline(.05f, new(-.26f, .2f), new(.26f, .2f), new(.26f, .31f), new(-.26f, .31f));
                mesh.AddExtruded(side, thickness: .12f, edgeRadius: .05f, grip);
            }
        });
    }

    public static void DrawBakingTray(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .3f)).AddStandingBox(new(1.9f, .08f, 1.4f), edgeRadius: .03f);
        foreach (float z in stackalloc[] { -.68f, .68f }) mesh.AddStandingBox(0, 0, z, new(1.9f, .17f, .08f), edgeRadius: .035f);
        mesh.ForBothSides(.93f, x => mesh.AddStandingBox(x, 0, 0, new(.08f, .17f, 1.4f), edgeRadius: .035f));
    }

    public static void DrawCakeStand(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .05f,
            new(0, 0), new(.5f, 0), new(.44f, .1f), new(.12f, .22f), new(.1f, .5f), new(.3f, .62f), new(0, .62f));
        using (mesh.PushTransform(0, .6f, 0))
            mesh.AddRevolved(segments: 36, edgeRadius: .04f, new(0, 0), new(1, 0), new(1.02f, .12f), new(.96f, .12f),
                new(.94f, .06f), new(0, .06f));
        mesh.Paint = colour.Mix(Palette.Milk, .5f);
        if (mesh.Level != DetailLevel.Far)
            foreach (var direction in Angle.Directions(18))
                mesh.AddSphere((direction * .99f).AtHeight(.62f), radius: .08f, detail: 2);
    }

    public static void DrawJar(MeshBuilder mesh, Colour inside, Colour lid)
    {
        mesh.SetPaint(inside.WithGloss(.8f))
            .AddRevolved(segments: 24, edgeRadius: .1f, new(0, .03f), new(.38f, .03f), new(.38f, .62f), new(0, .62f));
        mesh.SetPaint(Palette.Milk).AddBox(0, .32f, -.37f, new(.4f, .28f, .06f), edgeRadius: .025f);
        mesh.SetPaint(inside)
            .AddExtruded(new Vector3(0, .32f, -.41f), Symbols.CreateHeart(mesh, radius: .1f), thickness: .03f, edgeRadius: .01f);
        mesh.SetPaint(lid)
            .AddCylinder(new(0, .58f, 0), radius: .37f, height: .17f, edgeRadius: .04f, segments: 24);
    }

    public static void DrawOvenGlove(MeshBuilder mesh, Colour colour)
    {
        var glove = mesh.RoundedOutline(.22f,
            new(-.35f, 0), new(.35f, 0), new(.4f, .5f), new(.68f, .56f), new(.76f, .78f), new(.42f, .98f), new(.42f, 1.25f),
            new(.2f, 1.5f), new(-.2f, 1.5f), new(-.42f, 1.25f));
        mesh.SetPaint(colour.WithGloss(.1f)).AddExtruded(glove, thickness: .34f, edgeRadius: .15f);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddBox(0, .1f, 0, new(.8f, .22f, .4f), edgeRadius: .09f);
        mesh.AddExtruded(new Vector3(0, .9f, -.17f), Symbols.CreateHeart(mesh, radius: .2f), thickness: .06f, edgeRadius: .02f);
    }

    public static void DrawColander(MeshBuilder mesh, Colour colour)
    {
        DrawBowl(mesh, colour, colour.Mix(Palette.Night, .1f), radius: .68f);
        mesh.SetPaint(colour);
        mesh.ForBothSides(.66f,
            x => mesh.AddTube(radius: .05f, segments: 7, new(x, .5f, -.15f), new(x * 1.25f, .53f, 0), new(x, .5f, .15f)));
        if (mesh.Level != DetailLevel.Near) return;
        mesh.SetPaint(Palette.Night);
        foreach (var (i, direction) in Angle.Directions(24).Index())
        {
            var (radius, y) = i % 2 == 0 ? (.625f, .37f) : (.53f, .22f);
            mesh.AddDot((direction * radius).AtHeight(y), outward: direction.AtHeight(-.8f), radius: .035f, detail: 2);
        }
    }
}
