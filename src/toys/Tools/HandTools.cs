using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Tools;

/// <summary>Models of hand tools. Tools with a handle stand upright on it.</summary>
static class HandTools
{
    internal static readonly Paint Steel = Palette.Milk.Mix(Palette.Night, .24f);

    static void Handle(MeshBuilder mesh, Colour colour, float height, float thickness = .1f)
    {
        mesh.SetPaint(colour).AddRevolved(16, mesh.CreateSmoothProfile(new(0, 0), new(thickness * .8f, .01f), new(thickness * 1.15f, .1f),
            new(thickness * .85f, height * .4f), new(thickness * .95f, height * .8f), new(thickness * .7f, height)));
        mesh.SetPaint(Palette.Milk.Mix(colour, .15f)).AddRevolved(new(0, height * .12f, 0), 16, .01f, new(thickness * .9f, 0),
            new(thickness * 1.17f, 0),
            new(thickness * 1.12f, .04f), new(thickness * .9f, .04f));
    }

    public static void DrawHammer(MeshBuilder mesh, Colour handle)
    {
        Handle(mesh, handle, .95f);
        using (mesh.PushTransform(new Vector3(-.36f, 1.02f, 0), roll: -90))
            mesh.SetPaint(Steel).AddRevolved(20, .045f, new(0, 0), new(.17f, 0), new(.17f, .16f), new(.11f, .22f), new(.11f, .52f),
                new(0, .52f));
        mesh.AddBox(.02f, 1.02f, 0, new(.24f, .26f, .24f), .07f);
        foreach (float z in stackalloc[] { -.07f, .07f })
            mesh.AddTube(8, t => .065f - .03f * t, new(.1f, 1.03f, z * .6f), new(.3f, 1.06f, z), new(.44f, .93f, z * 1.3f));
    }

    public static void DrawSpanner(MeshBuilder mesh, Colour colour)
    {
        Outline Ring(float y, float radius) => Outline.Circle(new(0, y), radius, mesh.GetStepCount(24, 12));
        mesh.Paint = colour;
        using (mesh.PushTransform(0, .02f, 0))
        {
            mesh.AddExtruded(Ring(.24f, .24f), .14f, .05f, Outline.Circle(new(0, .24f), .12f, 6));
            mesh.AddExtruded(mesh.RoundedOutline(.05f, new(-.11f, .35f), new(.11f, .35f), new(.11f, .9f), new(-.11f, .9f)), .13f, .05f);
            mesh.AddExtruded(mesh.RoundedOutline(.07f, new(-.12f, .82f), new(.12f, .82f), new(.29f, 1), new(.31f, 1.2f),
                new(.15f, 1.35f), new(.14f, 1.1f), new(-.14f, 1.1f), new(-.15f, 1.35f), new(-.31f, 1.2f), new(-.29f, 1)), .14f, .05f);
        }
    }

    public static void DrawScrewdriver(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(18, mesh.CreateSmoothProfile(new(0, 0), new(.12f, .02f),
            new(.16f, .14f), new(.13f, .3f), new(.155f, .42f), new(.1f, .54f), new(.07f, .58f)));
        mesh.SetPaint(Palette.Milk);
        foreach (var direction in Angle.Directions(5))
            if (mesh.Level != DetailLevel.Far) mesh.AddBox(direction.X * .145f, .2f, direction.Y * .145f,
                new(.035f, .22f, .035f), .015f, 1);
        mesh.SetPaint(Steel).AddTube(.045f, 8, new(0, .5f, 0), new(0, 1.05f, 0));
        mesh.AddBox(0, 1.1f, 0, new(.13f, .12f, .05f), .02f, 1);
    }

    /// <summary>Draws a saw with its teeth toward the ground.</summary>
    public static void DrawSaw(MeshBuilder mesh, Colour handle)
    {
        const int Teeth = 9;
        var edge = new List<Vector2> { new(-.55f, .62f), new(-.55f, .12f) };
        for (int i = 0; i < Teeth; i++) edge.AddRange([new(-.5f + i * .155f, .12f), new(-.42f + i * .155f, .02f)]);
        edge.AddRange([new(.92f, .13f), new(.92f, .4f)]);
        mesh.SetPaint(Steel).AddExtruded(Outline.RoundedClosed(.012f, mesh.GetStepCount(1, 0), [.. edge]), .06f, .02f);
        mesh.SetPaint(handle).AddExtruded(mesh.RoundedOutline(.14f, new(-1.02f, .02f), new(-.5f, .08f), new(-.42f, .62f), new(-.62f, .74f),
            new(-1.1f, .66f)),
            .18f, .07f, mesh.RoundedOutline(.09f, new(-.88f, .2f), new(-.64f, .22f), new(-.62f, .52f), new(-.9f, .5f)));
    }

    /// <summary>Creates a drill with a bit that rotates while "IsWorking" is true.</summary>
    public static Toy CreateDrill(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Night).AddStandingBox(.12f, 0, 0, new(.42f, .2f, .34f), .06f);
            mesh.SetPaint(colour).AddTube(10, t => .14f - .01f * t, new(.13f, .22f, 0), new(.08f, .6f, 0));
            using (mesh.PushTransform(new Vector3(.42f, .78f, 0), roll: 90))
                mesh.AddRevolved(24, .07f, new(0, 0), new(.22f, 0), new(.25f, .3f), new(.24f, .62f), new(.15f, .72f), new(0, .72f));
            mesh.SetPaint(Palette.Night).AddBox(-.07f, .52f, 0, new(.08f, .16f, .1f), .03f);
            foreach (float x in stackalloc[] { .25f, .35f }) mesh.AddBox(x, .78f, 0, new(.035f, .3f, .49f), .015f, 1);
        }));
        model.AddBone(Joint.Rotor, Joint.Body, new(-.3f, .78f, 0));
        model.AddPart(Joint.Rotor, Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(Vector3.Zero, roll: 90);
            mesh.SetPaint(Palette.Night).AddRevolved(16, .03f, new(0, -.02f), new(.13f, -.02f), new(.09f, .16f), new(0, .16f));
            mesh.SetPaint(Steel).AddRevolved(12, .02f, new(0, .1f), new(.045f, .1f), new(.045f, .45f), new(0, .55f));
            mesh.SetPaint(Palette.Milk).AddTube(.018f, 4, [.. Enumerable.Range(0, 13)
                .Select(i => new Vector3(.045f * MathF.Cos(i * .9f), .16f + i * .025f, .045f * MathF.Sin(i * .9f)))]);
        }));
        return new()
        {
            Name = "Drill", RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(.1f, .42f, 0), ParentJoint: Joint.Body, CustomName: "Grip")],
            Controller = WorkControllers.CreateWorking(RideClips.Parked, Clip.Loop("Drill", 1, (pose, t) =>
                { pose.Rotate(Joint.Rotor, x: 1440 * t % 360); pose.Squash(Joint.Body, .01f * Curves.SineWave(t, 9)); })),
        };
    }

    public static void DrawPliers(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(1, side =>
        {
            mesh.SetPaint(colour).AddTube(9, t => .07f - .012f * t, new(side * .2f, .07f, 0), new(side * .26f, .35f, 0),
                new(side * .06f, .72f, 0));
            using (mesh.PushTransform(0, .78f, 0))
                mesh.SetPaint(Steel).AddExtruded(mesh.RoundedOutline(.04f, new(side * -.02f, -.1f), new(side * .13f, -.02f),
                    new(side * .15f, .14f), new(side * .07f, .42f), new(side * .015f, .42f), new(side * .02f, .1f)), .13f, .04f);
        });
        using (mesh.PushTransform(0, .77f, .09f)) mesh.SetPaint(Steel).AddUprightDisc(.12f, .18f, .03f, 16);
    }

    public static void DrawPaintbrush(MeshBuilder mesh, Colour paint, Colour handle)
    {
        mesh.SetPaint(handle).AddRevolved(16,
            mesh.CreateSmoothProfile(new(0, 0), new(.07f, .02f), new(.09f, .16f), new(.065f, .4f), new(.11f, .58f), new(.1f, .62f)));
        mesh.SetPaint(Steel).AddBox(0, .72f, 0, new(.44f, .24f, .16f), .04f);
        mesh.SetPaint(Palette.Straw.WithGloss(.1f)).AddBox(0, .92f, 0, new(.4f, .22f, .13f), .03f);
        mesh.SetPaint(paint.WithGloss(.8f)).AddExtruded(mesh.RoundedOutline(.07f, new(-.205f, .92f), new(-.07f, .97f), new(.06f, .9f),
            new(.205f, .96f),
            new(.18f, 1.18f), new(0, 1.25f), new(-.18f, 1.18f)), .16f, .07f);
    }

    public static void DrawPaintRoller(MeshBuilder mesh, Colour paint, Colour handle)
    {
        Handle(mesh, handle, .42f, .09f);
        mesh.SetPaint(Steel).AddTube(.03f, 6, new(0, .38f, 0), new(0, .66f, 0), new(.42f, .7f, 0), new(.42f, .98f, 0), new(.3f, .98f, 0));
        using (mesh.PushTransform(new Vector3(.33f, .98f, 0), roll: 90))
        {
            mesh.SetPaint(paint.WithGloss(.25f)).AddRevolved(22, .05f, new(0, 0), new(.17f, 0), new(.17f, .68f), new(0, .68f));
            mesh.SetPaint(Palette.Milk).AddRevolved(new(0, .66f, 0), 14, .01f, new(0, 0), new(.08f, 0), new(.08f, .05f), new(0, .05f));
        }
    }

    /// <summary>Draws an open paint pot with paint that has run down its side.</summary>
    public static void DrawPaintPot(MeshBuilder mesh, Colour paint)
    {
        mesh.SetPaint(Steel).AddRevolved(28, .04f, new(0, 0), new(.45f, 0), new(.45f, .78f), new(.49f, .8f), new(.49f, .86f),
            new(.4f, .86f),
            new(.39f, .7f));
        mesh.SetPaint(paint.WithGloss(.9f)).AddRevolved(new(0, .74f, 0), 24, .01f, new(.42f, 0), new(0, .02f));
        mesh.AddRevolved(new(0, .3f, 0), 28, .02f, new(.42f, 0), new(.462f, 0), new(.462f, .24f), new(.42f, .24f));
        foreach (var (angle, length) in new[] { (-95f, .34f), (-78f, .2f), (-60f, .28f), (-112f, .16f) })
        {
            var direction = Angle.Direction(angle);
            mesh.AddTube(.055f, 7, new(direction.X * .44f, .87f, direction.Y * .44f), new(direction.X * .5f, .8f, direction.Y * .5f),
                new(direction.X * .475f, .8f - length, direction.Y * .475f));
        }
        mesh.SetPaint(Palette.Milk).AddTube(.028f, 6, new(-.47f, .74f, 0), new(-.44f, 1.1f, .14f), new(0, 1.3f, .2f), new(.44f, 1.1f, .14f),
            new(.47f, .74f, 0));
    }

    public static void DrawLadder(MeshBuilder mesh, int rungs, Colour colour)
    {
        float height = rungs * .62f + .3f;
        mesh.SetPaint(colour);
        mesh.ForBothSides(.62f, x => mesh.AddStandingBox(x, 0, 0, new(.2f, height, .24f), .07f));
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < rungs; i++) mesh.AddTube(.085f, 8, new(-.6f, .42f + i * .62f, 0), new(.6f, .42f + i * .62f, 0));
    }

    public static void DrawStepLadder(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.ForBothSides(.72f, x =>
        {
            mesh.AddTube(.1f, 9, new(x, .1f, -.85f), new(x * .82f, 2.5f, -.05f));
            mesh.AddTube(.08f, 9, new(x, .08f, .9f), new(x * .82f, 2.42f, .12f));
        });
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 3; i++) mesh.AddBox(0, .55f + i * .62f, -.68f + i * .205f, new(1.28f - i * .08f, .12f, .4f), .05f);
        mesh.SetPaint(Palette.Honey).AddBox(0, 2.5f, .02f, new(1.42f, .15f, .75f), .07f);
    }

    /// <summary>Draws a torch that lies on the ground and shines to the left.</summary>
    public static void DrawTorch(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(.5f, .24f, 0), roll: 90);
        mesh.SetPaint(colour).AddRevolved(22, .04f, new(0, 0), new(.13f, 0), new(.13f, .6f), new(.24f, .78f), new(.24f, .98f),
            new(0, .95f));
        mesh.SetPaint(Palette.Night).AddRevolved(new(0, .04f, 0), 22, .02f, new(.1f, 0), new(.145f, 0), new(.145f, .1f), new(.1f, .1f));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(1)).AddRevolved(new(0, .94f, 0), 20, .02f, new(.2f, 0), new(.16f, .06f),
            new(0, .08f));
        mesh.SetPaint(Palette.Honey).AddBox(0, .38f, -.13f, new(.08f, .14f, .06f), .025f);
    }

    /// <summary>Draws a coil of rope with a loose end.</summary>
    public static void DrawRope(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.15f);
        for (int i = 0; i < 4; i++)
            using (mesh.PushTransform(i % 2 * .04f, .09f + i * .15f, 0)) mesh.AddFlatRing(.55f - i % 2 * .03f, .09f, 24);
        mesh.AddTube(.09f, 9, new(.45f, .54f, -.3f), new(.62f, .3f, -.55f), new(.85f, .09f, -.6f), new(1.15f, .09f, -.45f));
        mesh.SetPaint(colour.Mix(Palette.Cocoa, .35f).WithGloss(.15f)).AddTube(.1f, 8, new(1.08f, .1f, -.48f), new(1.2f, .1f, -.42f));
    }

    public static Toy CreateToolBox(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            Storage.OpenBox(mesh.SetPaint(colour), 1.9f, .75f, .95f, .12f);
            mesh.SetPaint(Palette.Honey).ForBothSides(.5f, x => mesh.AddBox(x, .66f, -.5f, new(.16f, .26f, .08f), .03f));
            using (mesh.PushTransform(new Vector3(.2f, .3f, .1f), roll: 76, scale: .72f)) DrawHammer(mesh, Palette.Honey);
            using (mesh.PushTransform(new Vector3(.65f, .45f, -.15f), roll: 80, scale: .7f)) DrawScrewdriver(mesh, Palette.Ocean);
            using (mesh.PushTransform(new Vector3(-.1f, .45f, .15f), roll: -74, scale: .6f)) DrawSpanner(mesh, Palette.Lagoon);
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .76f, .44f));
        model.AddPart(Joint.Lid, Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(0, 0, -.44f);
            mesh.SetPaint(colour.Mix(Palette.Milk, .12f)).AddStandingBox(new(1.96f, .28f, 1.02f), .12f, 3);
            mesh.SetPaint(Palette.Night).AddTube(.06f, 8, new(-.4f, .26f, 0), new(-.34f, .5f, 0), new(.34f, .5f, 0), new(.4f, .26f, 0));
        }));
        return new()
        {
            Name = "Tool box", RiggedModel = model, Controller = WorkControllers.CreateOpening(RideClips.Parked, .7f, (pose, open) =>
                pose.Rotate(Joint.Lid, x: 106 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .15f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, .5f, -.44f), ParentJoint: Joint.Lid, CustomName: "Grip")],
        };
    }

    /// <summary>Draws a workbench with a vice, and with tools on the wall behind it.</summary>
    public static void DrawWorkbench(MeshBuilder mesh, Colour wood, Colour trim)
    {
        mesh.Paint = wood.WithGloss(.4f);
        foreach (float z in stackalloc[] { -.7f, .7f }) mesh.ForBothSides(1.7f,
            x => mesh.AddStandingBox(x, 0, z, new(.3f, 1.5f, .3f), .08f));
        mesh.AddStandingBox(0, .4f, 0, new(3.4f, .14f, 1.5f), .05f);
        mesh.AddStandingBox(0, 1.42f, 0, new(3.9f, .26f, 1.9f), .1f);
        mesh.SetPaint(trim).AddStandingBox(0, 1.6f, .86f, new(3.8f, 1.5f, .14f), .06f);
        using (mesh.PushTransform(new Vector3(-1.05f, 2.2f, .72f), scale: .8f)) DrawSaw(mesh, Palette.Honey);
        using (mesh.PushTransform(new Vector3(.35f, 1.95f, .72f), scale: .8f)) DrawHammer(mesh, Palette.Poppy);
        using (mesh.PushTransform(new Vector3(1.05f, 1.95f, .72f), scale: .75f)) DrawSpanner(mesh, Palette.Ocean);
        mesh.SetPaint(Steel).AddStandingBox(-1.45f, 1.66f, -.75f, new(.5f, .3f, .3f), .07f);
        mesh.AddStandingBox(-1.45f, 1.66f, -1.15f, new(.5f, .3f, .18f), .06f);
        mesh.AddTube(.05f, 7, new(-1.45f, 1.78f, -.8f), new(-1.45f, 1.78f, -1.5f));
        mesh.AddTube(.035f, 6, new(-1.65f, 1.78f, -1.48f), new(-1.25f, 1.78f, -1.48f));
        mesh.SetPaint(Palette.Straw.Mix(Palette.Milk, .2f).WithGloss(.3f)).AddStandingBox(.7f, 1.68f, -.3f, new(1.3f, .14f, .34f), .04f);
    }

    public static void DrawScrew(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(18, .02f, new(0, 0), new(.03f, .04f), new(.11f, .22f), new(.11f, .62f), new(0, .62f));
        mesh.AddTube(.035f, 6, [.. Enumerable.Range(0, 26).Select(i => new Vector3(.115f * MathF.Cos(i * .9f), .2f + i * .016f,
            .115f * MathF.Sin(i * .9f)) * new Vector3(i < 4 ? .8f : 1, 1, i < 4 ? .8f : 1))]);
        mesh.AddRevolved(new(0, .62f, 0), 20, .04f, new(0, 0), new(.12f, 0), new(.26f, .08f), new(.24f, .17f), new(0, .2f));
        mesh.SetPaint(colour.Mix(Palette.Night, .5f)).AddBox(0, .81f, 0, new(.3f, .035f, .06f), .012f, 1);
    }

    public static void DrawNut(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .12f, 0), pitch: 90);
        mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.05f,
            [.. Angle.Directions(6, from: 30).Select(direction => direction * .36f)]), .24f, .05f,
            Outline.Circle(default, .14f, mesh.GetStepCount(20, 10)));
    }

    /// <summary>Draws an upright gear. Its teeth mesh with gears of any size.</summary>
    public static void DrawGear(MeshBuilder mesh, int teeth, Colour colour)
    {
        float radius = teeth * .1f;
        var rim = new List<Vector2>();
        for (int i = 0; i < teeth; i++)
            foreach (var (at, reach) in new[] { (-.3f, -.09f), (-.18f, .09f), (.18f, .09f), (.3f, -.09f) })
                rim.Add(Angle.Direction((i + at) * 360f / teeth) * (radius + reach));
        int holes = teeth > 9 ? 5 : 0;
        mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.04f, [.. rim]), .28f, .06f,
            [.. Enumerable.Range(0, mesh.Level == DetailLevel.Far ? 0 : holes)
            .Select(i => Outline.Circle(Angle.Direction(i * 72) * radius * .58f, radius * .19f, mesh.GetStepCount(16, 8))),
            Outline.Circle(default, .11f, mesh.GetStepCount(16, 8))]);
        mesh.SetPaint(colour.Mix(Palette.Milk, .35f));
        using (mesh.PushTransform(0, 0, .17f))
            mesh.AddExtruded(Outline.Circle(default, .22f, mesh.GetStepCount(18, 10)), .01f, .004f,
                Outline.Circle(default, .11f, mesh.GetStepCount(16, 8)));
    }

    public static void DrawMagnet(MeshBuilder mesh, Colour colour)
    {
        Vector2[] Bow(float inner, float outer) =>
            [.. Angle.DirectionsBetween(0, 180, mesh.GetStepCount(16, 8)).Select(direction => direction * outer),
            .. Angle.DirectionsBetween(180, 0, mesh.GetStepCount(16, 8)).Select(direction => direction * inner)];
        using (mesh.PushTransform(0, .5f, 0))
            mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.03f,
                [new(.5f, -.2f), .. Bow(.24f, .5f).Take(mesh.GetStepCount(16, 8) + 1),
                new(-.5f, -.2f), new(-.24f, -.2f), .. Bow(.24f, .5f).Skip(mesh.GetStepCount(16, 8) + 1), new(.24f, -.2f)]), .28f, .06f);
        mesh.ForBothSides(.37f, x => mesh.SetPaint(Steel).AddStandingBox(x, 0, 0, new(.27f, .32f, .29f), .05f));
    }

    public static void DrawMagnifyingGlass(MeshBuilder mesh, Colour rim)
    {
        Handle(mesh, rim, .55f, .085f);
        using var _ = mesh.PushTransform(0, .95f, 0);
        mesh.SetPaint(rim.Mix(Palette.Milk, .2f)).AddUprightRing(.4f, .07f, 28);
    }

    public static void DrawLens(MeshBuilder mesh) => mesh.AddSphere(new(0, .95f, 0), new Vector3(.38f, .38f, .07f), 8);

    public static void DrawTapeMeasure(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.22f, new(-.36f, 0), new(.36f, 0), new(.36f, .45f), new(.1f, .7f),
            new(-.36f, .62f)), .34f,
            .1f);
        using (mesh.PushTransform(0, .34f, -.17f)) mesh.SetPaint(Palette.Milk).AddUprightDisc(.19f, .05f, .02f, 20);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .3f)).AddBox(-.82f, .06f, 0, new(1, .035f, .2f), .012f, 1);
        mesh.SetPaint(Palette.Night);
        if (mesh.Level != DetailLevel.Far)
            for (int i = 0; i < 8; i++) mesh.AddBox(-.48f - i * .11f, .082f, -.04f, new(.02f, .012f, i % 4 == 0 ? .16f : .08f), .005f, 1);
        mesh.SetPaint(Steel).AddBox(-1.32f, .1f, 0, new(.05f, .14f, .22f), .02f, 1);
    }

    public static void DrawBattery(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Night).AddRevolved(26, .06f, new(0, 0), new(.3f, 0), new(.3f, .6f), new(0, .6f));
        mesh.SetPaint(colour).AddRevolved(new(0, .56f, 0), 26, .06f, new(0, 0), new(.305f, 0), new(.3f, .32f), new(0, .32f));
        mesh.SetPaint(Steel).AddRevolved(new(0, .86f, 0), 16, .03f, new(0, 0), new(.12f, 0), new(.12f, .1f), new(0, .1f));
        using (mesh.PushTransform(0, .32f, -.3f))
            mesh.SetPaint(Palette.Honey).AddExtruded(mesh.RoundedOutline(.015f, new(-.13f, -.02f),
                new(.01f, -.02f), new(-.05f, -.2f), new(.14f, .05f), new(0, .05f), new(.07f, .22f)), .05f, .015f);
    }
}
