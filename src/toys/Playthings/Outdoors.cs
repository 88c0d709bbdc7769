using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Models for the garden, the playground and the beach.</summary>
static class Outdoors
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .3f);

    static readonly Paint soil = Palette.Cocoa.WithGloss(.08f);

    /// <summary>Draws a climbing frame with a net and a pole to slide down.</summary>
    public static void DrawClimbingFrame(MeshBuilder mesh, Colour colour, Colour secondColour, Colour thirdColour)
    {
        const float HalfWidth = 1.9f, Height = 3.4f;
        DrawPosts();
        DrawRungs();
        DrawPole();
        DrawClimbingNet();

        void DrawPosts()
        {
            foreach (float z in stackalloc[] { -1.1f, 1.1f })
            {
                mesh.SetPaint(colour)
                    .ForBothSides(HalfWidth, x => mesh.AddTube(radius: .11f, segments: 10, new(x, .11f, z), new(x, Height, z)));
                mesh.AddTube(radius: .11f, segments: 10, new(0, .11f, z), new(0, Height, z));
                mesh.SetPaint(secondColour).AddTube(radius: .09f, segments: 9, new(-HalfWidth, Height, z), new(HalfWidth, Height, z));
                mesh.AddTube(radius: .09f, segments: 9, new(-HalfWidth, Height * .5f, z), new(HalfWidth, Height * .5f, z));
            }
        }

        void DrawRungs()
        {
            mesh.SetPaint(thirdColour);
            for (int i = 0; i < 7; i++)
                mesh.AddTube(radius: .07f, segments: 8, new(-HalfWidth + i * .6f + .1f, Height, -1.1f),
                    new(-HalfWidth + i * .6f + .1f, Height, 1.1f));
            for (int i = 0; i < 5; i++)
                mesh.AddTube(radius: .07f, segments: 8, new(-HalfWidth, .55f + i * .58f, -1.1f), new(-HalfWidth, .55f + i * .58f, 1.1f));
        }

        void DrawPole()
        {
            mesh.SetPaint(Palette.Honey).AddTube(radius: .07f, segments: 8,
                new(HalfWidth + .75f, .07f, 0), new(HalfWidth + .75f, Height - .1f, 0), new(HalfWidth + .45f, Height + .15f, 0),
                new(HalfWidth, Height, 0));
        }

        void DrawClimbingNet()
        {
            mesh.SetPaint(Palette.Milk);
            if (mesh.Level == DetailLevel.Far) return;
            for (int i = 0; i < 5; i++) DrawRope(x: .2f + i * .38f);
            for (int i = 0; i < 4; i++) DrawRung(y: .35f + i * .4f, z: -1.5f + i * .11f);
        }

        void DrawRope(float x) => mesh.AddTube(radius: .035f, segments: 5, new(x, .1f, -1.55f), new(x, Height * .5f, -1.12f));

        void DrawRung(float y, float z) => mesh.AddTube(radius: .035f, segments: 5, new(.05f, y, z), new(1.85f, y, z));
    }

    /// <summary>Creates a trampoline whose mat moves while "IsWorking" is true.</summary>
    public static Toy CreateTrampoline(Colour rim, Colour legs)
    {
        const Joint Mat = Joint.Turret;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawTrampolineFrame(mesh, rim, legs)));
        model.AddBone(Mat, Joint.Body, new(0, .84f, 0));
        model.AddPart(Mat, Model.Create(DrawTrampolineMat));
        return new()
        {
            Name = "Trampoline", RiggedModel = model, Sockets = [new(SocketKind.Stand, new(0, .03f, 0), new(0, 180, 0), Mat)],
            Controller = WorkControllers.CreateWorking(Loop("Trampoline", seconds: 1, Move(Mat, y: Beat(-.3f)))),
        };
    }

    static void DrawTrampolineFrame(MeshBuilder mesh, Colour rim, Colour legs)
    {
        mesh.SetPaint(legs);
        foreach (var direction in Angle.Directions(6, startAngle: 30))
            mesh.AddTube(radius: .07f, segments: 8,
                direction.AtRadius(1.75f, .07f), direction.AtRadius(1.6f, .78f));
        using (mesh.PushTransform(0, .84f, 0))
        using (mesh.PushScale(y: .55f))
            mesh.SetPaint(rim.WithGloss(.3f)).AddFlatRing(radius: 1.72f, thickness: .22f, segments: 36);
    }

    static void DrawTrampolineMat(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.15f)).AddRevolved(segments: 34, edgeRadius: .01f, new(0, -.03f), new(1.6f, 0), new(0, .03f));
        using (mesh.PushTransform(new Vector3(0, .035f, 0), pitch: 90))
            mesh.SetPaint(Palette.Honey.WithGloss(.2f))
                .AddExtruded(Symbols.CreateStar(mesh, radius: .6f), thickness: .02f, edgeRadius: .006f);
    }

    /// <summary>Draws an inflatable paddling pool.</summary>
    public static void DrawPaddlingPool(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        foreach (var (y, ringColour) in new[] { (.26f, colour), (.62f, secondColour) })
            using (mesh.PushTransform(0, y, 0)) mesh.SetPaint(ringColour).AddFlatRing(radius: 1.75f, thickness: .25f, segments: 40);
        mesh.SetPaint(Palette.Sky.WithGloss(.6f))
            .AddCylinder(radius: 1.7f, height: .06f, edgeRadius: .01f, segments: 34);
        mesh.SetPaint(Palette.Milk);
        foreach (var direction in Angle.Directions(8, startAngle: 22))
            mesh.AddDot(direction.AtRadius(2, .28f), new(direction.X, 0, direction.Y), radius: .13f, detail: 3);
    }

    public static void DrawDeckChair(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        DrawDeckChairFrame(mesh);
        DrawDeckChairCloth(mesh, colour, secondColour);
    }

    static void DrawDeckChairFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(wood.WithGloss(.4f));
        mesh.ForBothSides(.82f, x =>
        {
            mesh.AddTube(radius: .06f, segments: 8, new(x, .06f, -1.05f), new(x, 2.3f, 1.25f));
            mesh.AddTube(radius: .06f, segments: 8, new(x * .9f, .06f, 1.05f), new(x * .9f, 1.15f, -.85f));
        });
        mesh.AddTube(radius: .06f, segments: 8, new(-.82f, 2.28f, 1.23f), new(.82f, 2.28f, 1.23f));
        mesh.AddTube(radius: .06f, segments: 8, new(-.74f, 1.12f, -.82f), new(.74f, 1.12f, -.82f));
    }

    static void DrawDeckChairCloth(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        // The cloth of the deckchair hangs from bar to bar.
        Vector3[] line = [new(0, 1.13f, -.85f), new(0, .82f, -.45f), new(0, .66f, .05f), new(0, .95f, .5f), new(0, 1.6f, .85f),
            new(0, 2.28f, 1.2f)];
        int steps = mesh.Level == DetailLevel.Far ? 3 : 7;
        for (int i = 0; i < steps; i++)
        {
            float x = (i - (steps - 1) / 2f) * 1.4f / steps;
            mesh.Paint = (i % 2 == 0 ? colour : secondColour).WithGloss(.1f);
            using (mesh.PushTransform(x, 0, 0))
            using (mesh.PushScale(x: 1.4f / steps / .07f)) mesh.AddTube(radius: .036f, segments: 4, line);
        }
    }

    /// <summary>Creates a hammock between two posts that swings while "IsWorking" is true.</summary>
    public static Toy CreateHammock(Colour colour, Colour secondColour)
    {
        const float HalfWidth = 2.6f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawFrame));
        model.AddBone(Joint.Turret, Joint.Body, new(0, 2.1f, 0));
        model.AddPart(Joint.Turret, Model.Create(mesh => DrawHammockCloth(mesh, colour, secondColour)));
        return new()
        {
            Name = "Hammock", RiggedModel = model, Sockets = [new(SocketKind.Seat, new(0, -1.2f, -.05f), new(0, 180, 0), Joint.Turret)],
            Controller = WorkControllers.CreateWorking(Loop("Hammock", seconds: 3, Rotate(Joint.Turret, x: Swing(16)))),
        };

        static void DrawFrame(MeshBuilder mesh)
        {
            mesh.SetPaint(wood.WithGloss(.4f)).ForBothSides(HalfWidth, x =>
            {
                mesh.AddTube(radius: .11f, segments: 10, new(x * .72f, .11f, 0), new(x * 1.04f, 2.2f, 0));
                mesh.AddTube(radius: .1f, segments: 9, new(x * .6f, .1f, -.75f), new(x * .6f, .1f, .75f));
            });
            mesh.AddTube(radius: .1f, segments: 9, new(-HalfWidth * .72f, .12f, 0), new(HalfWidth * .72f, .12f, 0));
        }
    }

    static void DrawHammockCloth(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const float HalfWidth = 1.9f, EndY = -.55f;
        for (int i = 0; i < 7; i++)
        {
            float z = (i - 3) * .22f;
            mesh.SetPaint((i % 2 == 0 ? colour : secondColour).WithGloss(.1f));
            using (mesh.PushScale(z: 2)) mesh.AddTube(radius: .06f, segments: 6, GetSaggingStrip(z));
            mesh.SetPaint(Palette.Milk).ForBothSides(HalfWidth,
                x => mesh.AddTube(radius: .02f, segments: 4, new(x, EndY, z * .72f), new(x * 1.38f, .02f, 0)));
        }

        // The middle of the cloth sags more than its edges.
        static Vector3[] GetSaggingStrip(float z)
        {
            float sideY = -1.12f + MathF.Abs(z) * .25f;
            float middleY = -1.3f + MathF.Abs(z) * .3f;
            return
            [
                new(-HalfWidth, EndY, z * .36f), new(-1, sideY, z * .5f), new(0, middleY, z * .5f), new(1, sideY, z * .5f),
                new(HalfWidth, EndY, z * .36f),
            ];
        }
    }

    public static void DrawRubberRing(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        for (int i = 0; i < 8; i++)
            using (mesh.PushTransform(0, .27f, 0))
                mesh.SetPaint(i % 2 == 0 ? colour : secondColour).AddTube(radius: .27f, segments: 14,
                    [.. Angle.DirectionsBetween(i * 45, i * 45 + 45, steps: 4)
                        .Select(direction => direction.AtRadius(.78f))]);
    }

    public static void DrawAirBed(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        for (int i = 0; i < 6; i++)
            mesh.SetPaint(i % 2 == 0 ? colour : secondColour)
                .AddBox((i - 2.5f) * .44f + .2f, .2f, 0, new(.48f, .36f, 1.7f), edgeRadius: .17f, steps: 3);
        mesh.SetPaint(colour).AddBox(-1.45f, .26f, 0, new(.75f, .46f, 1.7f), edgeRadius: .21f, steps: 3);
        mesh.SetPaint(Palette.Milk)
            .AddCylinder(new(-1.45f, .46f, .6f), radius: .07f, height: .09f, edgeRadius: .02f, segments: 12);
    }

    public static void DrawSurfboard(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        var board = Outline.SmoothClosed(
            [.. Angle.Directions(mesh.GetStepCount(34, min: 16), startAngle: 90)
                .Select(direction => new Vector2(direction.X * .52f * (1 - .22f * direction.Y), 1.65f + direction.Y * 1.62f))]);
        mesh.SetPaint(colour).AddExtruded(board, thickness: .14f, edgeRadius: .06f);
        mesh.SetPaint(secondColour).AddBox(0, 1.65f, -.065f, new(.1f, 2.9f, .03f), edgeRadius: .012f, steps: 1);
        mesh.AddExtruded(new(0, 2.2f, -.08f), Garden.CreatePetals(mesh, 5, inner: .12f, outer: .28f), thickness: .04f, edgeRadius: .015f);
        using (mesh.PushTransform(new Vector3(0, .35f, .14f), yaw: 90))
            mesh.SetPaint(Palette.Night).AddExtruded(mesh.RoundedOutline(.04f, new(-.08f, -.16f), new(-.08f, .16f), new(.2f, -.14f)),
                thickness: .05f, edgeRadius: .02f);
    }

    /// <summary>Draws a fishing rod with a small fish on its line.</summary>
    public static void DrawFishingRod(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTaperedTube(startRadius: .07f, endRadius: .025f, segments: 10,
            new(.6f, .08f, 0), new(.2f, 1.2f, 0), new(-.2f, 2.1f, 0), new(-.6f, 2.6f, 0));
        mesh.SetPaint(Palette.Night).AddTube(radius: .085f, segments: 9, new(.62f, .09f, 0), new(.48f, .5f, 0));
        using (mesh.PushTransform(.42f, .62f, -.12f))
            mesh.SetPaint(Palette.Honey).AddUprightDisc(radius: .13f, thickness: .14f, edgeRadius: .04f, segments: 18);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .012f, segments: 4, new(-.6f, 2.6f, 0), new(-.64f, 1.6f, 0), new(-.62f, .85f, 0));
        mesh.SetPaint(Palette.Poppy).AddSphere(new(-.63f, 1.3f, 0), radius: .09f, detail: 4);
        DrawHookedFish(mesh);
    }

    static void DrawHookedFish(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Sky).AddSphere(new(-.62f, .62f, 0), new Vector3(.13f, .22f, .09f), detail: 5);
        mesh.AddExtruded(new(-.62f, .38f, 0),
                mesh.RoundedOutline(.04f, new(-.14f, -.12f), new(0, .08f), new(.14f, -.12f), new(0, -.05f)),
                thickness: .06f, edgeRadius: .02f);
        mesh.SetPaint(Palette.Night).AddSphere(new(-.58f, .7f, -.08f), radius: .022f, detail: 2);
    }

    public static void DrawButterflyNet(MeshBuilder mesh, Colour rim, Colour net)
    {
        mesh.SetPaint(wood.WithGloss(.4f)).AddTube(radius: .05f, segments: 8, new(0, .05f, 0), new(0, 1.6f, 0));
        mesh.SetPaint(rim);
        using (mesh.PushTransform(0, 2, 0)) mesh.AddUprightRing(radius: .42f, thickness: .045f, segments: 26);
        using (mesh.PushTransform(new Vector3(0, 2, .02f), pitch: 90))
            mesh.SetPaint(net.Mix(Palette.Milk, .35f).WithGloss(.05f)).AddRevolved(segments: 24, mesh.CreateSmoothProfile(
                new(.4f, 0), new(.38f, .25f), new(.27f, .6f), new(.12f, .85f), new(0, .9f)));
    }

    /// <summary>Creates a campfire with stones, logs and flickering flames.</summary>
    public static Toy CreateCampfire()
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawStonesAndLogs));
        model.AddBone(Joint.Rotor, Joint.Body, new(0, .38f, 0));
        model.AddPart(Joint.Rotor, Model.Create(mesh =>
        {
            HomeDecor.DrawFlames(mesh, size: .95f);
            if (mesh.Level == DetailLevel.Near)
                using (mesh.PushTransform(Vector3.Zero, yaw: 90)) HomeDecor.DrawFlames(mesh, size: .8f);
        }));
        return new() { Name = "Campfire", RiggedModel = model, IdleClip = HomeDecor.Flickering, Lamps = [(new(0, .95f, -.9f), 2.4f)] };
    }

    static void DrawStonesAndLogs(MeshBuilder mesh)
    {
        foreach (var (i, direction) in Angle.Directions(9).Index())
            mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .28f + i % 3 * .06f).WithGloss(.25f))
                .AddSphere(direction.AtRadius(.95f, .13f), new Vector3(.27f, .2f, .24f), detail: 4);
        for (int i = 0; i < 5; i++)
        {
            var direction = Angle.Direction(i * 72 + 10);
            mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, i % 2 * .2f).WithGloss(.3f)).AddTube(radius: .12f, segments: 8,
                direction.AtRadius(.72f, .14f), direction.AtRadius(.05f, .72f));
            mesh.SetPaint(Palette.Straw.WithGloss(.2f))
                .AddSphere(direction.AtRadius(.76f, .13f), radius: .1f, detail: 3);
        }
    }

    /// <summary>Draws a lantern with a handle.</summary>
    public static void DrawLantern(MeshBuilder mesh, Colour metal)
    {
        mesh.AddLantern(metal);
        mesh.SetPaint(metal).AddTube(radius: .03f, segments: 6,
            new(-.26f, .5f, 0), new(-.3f, .95f, 0), new(-.2f, 1.13f, 0), new(0, 1.2f, 0), new(.2f, 1.13f, 0), new(.3f, .95f, 0),
            new(.26f, .5f, 0));
        foreach (var direction in Angle.Directions(4, startAngle: 45))
            mesh.AddTube(radius: .025f, segments: 5, direction.AtRadius(.21f, .06f),
                direction.AtRadius(.21f, .58f));
    }

    public static void DrawRucksack(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.SetPaint(colour.WithGloss(.2f)).AddStandingBox(0, .02f, 0, new(1.1f, 1.35f, .7f), edgeRadius: .3f, steps: 4);
        mesh.SetPaint(trim.WithGloss(.2f)).AddStandingBox(0, .12f, -.3f, new(.82f, .55f, .34f), edgeRadius: .15f, steps: 3);
        using (mesh.PushTransform(new Vector3(0, 1.08f, -.12f), pitch: 8))
            mesh.AddBox(new(1.08f, .42f, .78f), edgeRadius: .18f, steps: 3);
        mesh.SetPaint(Palette.Honey).AddBox(0, .88f, -.5f, new(.13f, .2f, .06f), edgeRadius: .025f);
        mesh.AddBox(0, .5f, -.49f, new(.5f, .05f, .05f), edgeRadius: .02f, steps: 1);
        DrawRucksackStraps(mesh, trim);
        DrawRolledMat(mesh);
    }

    static void DrawRucksackStraps(MeshBuilder mesh, Colour trim)
    {
        mesh.SetPaint(trim.Mix(Palette.Night, .2f).WithGloss(.2f)).ForBothSides(.34f, x => mesh.AddTube(radius: .075f, segments: 7,
            new(x, 1.2f, .28f), new(x * 1.15f, .95f, .55f), new(x * 1.15f, .5f, .55f), new(x, .2f, .3f)));
        mesh.AddTube(radius: .05f, segments: 7, new(-.14f, 1.3f, .2f), new(-.1f, 1.5f, .2f), new(.1f, 1.5f, .2f), new(.14f, 1.3f, .2f));
    }

    static void DrawRolledMat(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(-.62f, 1.52f, .05f), roll: -90))
            mesh.SetPaint(Palette.Lime.WithGloss(.1f))
                .AddCylinder(radius: .19f, height: 1.24f, edgeRadius: .08f, segments: 20);
    }

    /// <summary>Draws a thick sleeping bag with a pillow.</summary>
    public static void DrawSleepingBag(MeshBuilder mesh, Colour colour, Colour lining)
    {
        mesh.SetPaint(colour.WithGloss(.2f)).AddStandingBox(.45f, 0, 0, new(2.7f, .95f, 1.8f), edgeRadius: .4f, steps: 4);
        mesh.SetPaint(colour.Mix(Palette.Milk, .2f).WithGloss(.2f));
        for (int i = 0; i < 4; i++) mesh.AddStandingBox(-.4f + i * .55f, -.01f, 0, new(.1f, .98f, 1.84f), edgeRadius: .05f);
        mesh.SetPaint(lining.WithGloss(.1f)).AddStandingBox(-1.35f, 0, 0, new(1.3f, .3f, 1.75f), edgeRadius: .14f, steps: 3);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddBox(-1.4f, .38f, 0, new(.95f, .3f, 1.4f), edgeRadius: .14f, steps: 3);
        mesh.SetPaint(lining.WithGloss(.1f)).AddStandingBox(-.85f, 0, 0, new(.3f, .98f, 1.86f), edgeRadius: .14f, steps: 3);
    }

    public static void DrawBinoculars(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(.24f, x =>
        {
            using var _ = mesh.PushTransform(new Vector3(x, .24f, .38f), pitch: -90);
            mesh.SetPaint(colour).AddRevolved(segments: 22, edgeRadius: .03f,
                new(0, 0), new(.15f, 0), new(.16f, .3f), new(.23f, .5f), new(.23f, .8f), new(0, .78f));
            mesh.SetPaint(Palette.Night)
                .AddCylinder(new(0, -.05f, 0), radius: .17f, height: .12f, edgeRadius: .02f, segments: 20);
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .3f))
                .AddRevolved(new(0, .78f, 0), segments: 18, edgeRadius: .01f, new(0, 0), new(.19f, 0), new(0, .04f));
        });
        mesh.SetPaint(colour.Mix(Palette.Night, .3f)).AddBox(0, .28f, .05f, new(.3f, .16f, .32f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(0, .38f, .05f))
            mesh.AddCylinder(radius: .07f, height: .08f, edgeRadius: .02f, segments: 14);
    }

    public static void DrawDivingMask(MeshBuilder mesh, Colour colour)
    {
        DrawMask(mesh, colour);
        DrawSnorkel(mesh, colour);
    }

    static void DrawMask(MeshBuilder mesh, Colour colour)
    {
        var frame = mesh.RoundedOutline(.2f,
            new(-.55f, .1f), new(-.14f, .06f), new(0, .22f), new(.14f, .06f), new(.57f, .08f), new(.64f, .66f), new(-.64f, .66f));
        var opening = mesh.RoundedOutline(.14f,
            new(-.44f, .2f), new(-.17f, .18f), new(-.04f, .34f), new(.04f, .34f),
            new(.17f, .18f), new(.44f, .2f), new(.46f, .51f), new(-.46f, .51f));
        mesh.SetPaint(colour).AddExtruded(frame, thickness: .26f, edgeRadius: .045f, opening);
        DrawMaskGlass(mesh);
        DrawMaskStrap(mesh);
    }

    static void DrawMaskGlass(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .4f)).AddBox(0, .36f, .02f, new(1, .4f, .06f), edgeRadius: .02f, steps: 1);

    static void DrawMaskStrap(MeshBuilder mesh) => mesh.SetPaint(Palette.Night).AddTube(radius: .05f, segments: 7,
        new(-.58f, .4f, 0), new(-.5f, .4f, .45f), new(0, .4f, .7f), new(.5f, .4f, .45f), new(.58f, .4f, 0));

    static void DrawSnorkel(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .25f))
            .AddTube(radius: .07f, segments: 9, new(.3f, .1f, -.2f), new(.6f, .08f, -.12f), new(.74f, .3f, 0), new(.74f, 1.15f, .05f));
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .08f, segments: 9, new(.74f, 1.02f, .045f), new(.74f, 1.18f, .05f));
    }

    public static void DrawFlippers(MeshBuilder mesh, Colour colour) => mesh.ForBothSides(.36f, x =>
    {
        using var _ = mesh.PushTransform(new Vector3(x, .09f, 0), pitch: 90, yaw: x * 14);
        mesh.SetPaint(colour).AddExtruded(
            mesh.RoundedOutline(.09f,
                new(-.15f, .5f), new(-.32f, -.62f), new(-.1f, -.56f), new(0, -.68f), new(.1f, -.56f), new(.32f, -.62f),
                new(.15f, .5f)),
            thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(colour.Mix(Palette.Night, .25f));
        foreach (float offsetX in stackalloc[] { -.13f, 0, .13f })
            using (mesh.PushTransform(new Vector3(offsetX, -.15f, -.06f), roll: offsetX * 45))
                mesh.AddBox(new(.04f, .72f, .06f), edgeRadius: .02f, steps: 1);
        mesh.AddSphere(new(0, .45f, -.06f), new Vector3(.17f, .3f, .16f), detail: 5);
    });

    public static void DrawAnchor(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(radius: .09f, segments: 10, new(0, .12f, 0), new(0, 1.45f, 0));
        using (mesh.PushTransform(0, 1.62f, 0)) mesh.AddUprightRing(radius: .17f, thickness: .06f, segments: 18);
        mesh.AddTube(radius: .075f, segments: 9, new(-.4f, 1.25f, 0), new(.4f, 1.25f, 0));
        mesh.AddTube(radius: .09f, segments: 10,
            [.. Angle.DirectionsBetween(-165, -15, steps: 8)
                .Select(direction => new Vector3(direction.X * .68f, .78f + direction.Y * .68f, 0))]);
        mesh.ForBothSides(1, side =>
        {
            using (mesh.PushTransform(new Vector3(side * .69f, .68f, 0), roll: side * 18))
                mesh.AddExtruded(mesh.RoundedOutline(.04f, new(-.18f, -.05f), new(.18f, -.05f), new(0, .28f)), thickness: .16f,
                    edgeRadius: .06f);
        });
    }

    /// <summary>Draws a seashell.</summary>
    /// <param name="kind">Snail shell, or long, pointed shell.</param>
    public static void DrawShell(MeshBuilder mesh, Colour colour, ShellKind kind)
    {
        if (kind == ShellKind.Snail) DrawSnailShell(mesh, colour);
        else DrawPointedShell(mesh, colour);
    }

    static void DrawSnailShell(MeshBuilder mesh, Colour colour)
    {
        const int PointCount = 22;
        const int DegreesPerPoint = 42;
        const int StartAngle = 30;
        Vector3[] spiral = [.. Enumerable.Range(0, PointCount).Select(GetSpiralPoint)];
        mesh.SetPaint(colour).AddTube(segments: 12, t => .05f + .24f * t * t + .05f * t, spiral);

        // The spiral starts in the middle of the shell and gets wider towards its opening.
        static Vector3 GetSpiralPoint(int i)
        {
            float progress = i / (PointCount - 1f);
            var direction = Angle.Direction(i * DegreesPerPoint + StartAngle);
            return new(direction.X * .42f * progress, .34f + direction.Y * .34f * progress, -.16f + .18f * progress);
        }
    }

    static void DrawPointedShell(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(-.6f, .24f, 0), roll: -78);
        for (int i = 0; i < 7; i++)
            mesh.SetPaint(colour.Mix(Palette.Milk, i % 2 * .4f))
                .AddSphere(new(0, .1f + i * .16f - i * i * .006f, 0), new Vector3(.27f - i * .034f, .14f, .27f - i * .034f), detail: 5);
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Milk, .3f)).AddSphere(new(-.08f, -.02f, -.06f), new Vector3(.18f, .1f, .18f), detail: 4);
    }

    public static void DrawBarbecue(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(HandTools.Steel);
        foreach (var direction in Angle.Directions(3, startAngle: 90))
            mesh.AddTube(radius: .05f, segments: 7, direction.AtRadius(.62f, .05f),
                direction.AtRadius(.34f, 1.1f));
        mesh.SetPaint(colour).AddRevolved(new(0, .95f, 0), segments: 32, mesh.CreateSmoothProfile(
            new(0, 0), new(.4f, .05f), new(.68f, .25f), new(.78f, .5f), new(.7f, .48f), new(.4f, .3f), new(0, .3f)));
        mesh.SetPaint(Palette.Poppy.WithGlow(.9f, coloured: true)).AddRevolved(new(0, 1.28f, 0), segments: 22, edgeRadius: .03f,
            new(0, 0), new(.6f, 0), new(.5f, .06f), new(0, .07f));
        DrawGrill(mesh);
        using (mesh.PushTransform(new Vector3(-.15f, 1.44f, -.1f), scale: .24f, yaw: 30))
            Food.Meals.DrawSausage(mesh);
        using (mesh.PushTransform(new Vector3(.12f, 1.44f, .22f), scale: .24f, yaw: 24)) Food.Meals.DrawSausage(mesh);
    }

    static void DrawGrill(MeshBuilder mesh)
    {
        const float SquaredMaxHalfLength = .52f, SquaredSpacing = .048f;
        mesh.SetPaint(HandTools.Steel);
        for (int i = -3; i < 4; i++)
        {
            // The squared length of the bars decreases evenly with the square of their distance from the middle.
            float halfLength = MathF.Sqrt(SquaredMaxHalfLength - i * i * SquaredSpacing);
            mesh.AddTube(radius: .02f, segments: 4, new(i * .2f, 1.46f, -halfLength), new(i * .2f, 1.46f, halfLength));
        }
    }

    /// <summary>Draws a picnic table with two benches.</summary>
    public static void DrawPicnicTable(MeshBuilder mesh, Colour top)
    {
        const float PlankSpacing = .37f;
        mesh.SetPaint(top.WithGloss(.4f));
        DrawTableTop();
        DrawBenches();
        mesh.SetPaint(top.Mix(Palette.Cocoa, .3f).WithGloss(.4f)).ForBothSides(1.35f, DrawTrestle);

        void DrawTableTop()
        {
            for (int i = -2; i <= 2; i++) mesh.AddBox(0, 1.55f, i * PlankSpacing, new(3.9f, .16f, .34f), edgeRadius: .06f);
        }

        void DrawBenches()
        {
            foreach (float z in stackalloc[] { -1.55f, 1.55f })
                foreach (float plank in stackalloc[] { -.5f, .5f })
                    mesh.AddBox(0, .78f, z + plank * PlankSpacing, new(3.9f, .14f, .34f), edgeRadius: .06f);
        }

        void DrawTrestle(float x)
        {
            mesh.AddTube(radius: .1f, segments: 8, new(x, .1f, -1.25f), new(x, 1.45f, -.45f));
            mesh.AddTube(radius: .1f, segments: 8, new(x, .1f, 1.25f), new(x, 1.45f, .45f));
            mesh.AddBox(x, .65f, 0, new(.18f, .16f, 3.6f), edgeRadius: .06f);
            mesh.AddBox(x, 1.42f, 0, new(.18f, .14f, 1.8f), edgeRadius: .05f);
        }
    }

    // Bird houses and garden ornaments

    public static void DrawBirdHouse(MeshBuilder mesh, Colour walls, Colour roof)
    {
        mesh.SetPaint(wood.WithGloss(.4f)).AddTube(radius: .08f, segments: 8, new(0, .08f, 0), new(0, 1.5f, 0));
        using var _ = mesh.PushTransform(0, 1.45f, 0);
        mesh.SetPaint(walls).AddExtruded(
            mesh.RoundedOutline(.05f, new(-.5f, 0), new(.5f, 0), new(.5f, .8f), new(0, 1.25f), new(-.5f, .8f)),
            thickness: .85f, edgeRadius: .08f);
        mesh.SetPaint(Palette.Night).AddDot(new(0, .62f, -.42f), -Vector3.UnitZ, radius: .2f, detail: 5);
        mesh.SetPaint(wood.WithGloss(.4f)).AddTube(radius: .035f, segments: 6, new(0, .3f, -.35f), new(0, .3f, -.68f));
        mesh.SetPaint(roof);
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(side * .36f, 1.07f, -.04f), roll: side * -42))
                mesh.AddBox(new(.98f, .12f, 1.15f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new(0, .95f, -.44f), Symbols.CreateHeart(mesh, radius: .1f), thickness: .05f, edgeRadius: .015f);
    }

    public static void DrawBirdTable(MeshBuilder mesh, Colour roof)
    {
        mesh.SetPaint(wood.WithGloss(.4f)).AddTube(radius: .08f, segments: 8, new(0, .08f, 0), new(0, 1.6f, 0));
        mesh.ForBothSides(.45f, x => mesh.AddTube(radius: .06f, segments: 7, new(x, .06f, x), new(0, .6f, 0)));
        mesh.ForBothSides(.45f, x => mesh.AddTube(radius: .06f, segments: 7, new(x, .06f, -x), new(0, .6f, 0)));
        using (mesh.PushTransform(0, 1.58f, 0)) Storage.DrawOpenBox(mesh, width: 1.5f, height: .2f, depth: 1.1f, thickness: .1f);
        foreach (float z in stackalloc[] { -.42f, .42f })
            mesh.SetPaint(wood.WithGloss(.4f))
                .ForBothSides(.6f, x => mesh.AddTube(radius: .045f, segments: 6, new(x, 1.65f, z), new(x, 2.35f, z)));
        DrawBirdTableRoof(mesh, roof);
        DrawSeeds(mesh);
    }

    static void DrawBirdTableRoof(MeshBuilder mesh, Colour roof)
    {
        mesh.SetPaint(roof);
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(side * .42f, 2.55f, 0), roll: side * -30))
                mesh.AddBox(new(1.05f, .11f, 1.35f), edgeRadius: .045f);
    }

    static void DrawSeeds(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        var random = new Random(3);
        for (int i = 0; i < 14; i++)
            mesh.AddSphere(new(random.NextSingle() * 1.1f - .55f, 1.73f, random.NextSingle() * .7f - .35f), radius: .05f, detail: 2);
    }

    /// <summary>Draws a bird's nest with three eggs.</summary>
    public static void DrawNest(MeshBuilder mesh, Colour eggs)
    {
        DrawTwigs(mesh);
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.1f)).AddRevolved(segments: 24, mesh.CreateSmoothProfile(
            new(0, .02f), new(.35f, .02f), new(.56f, .2f), new(.5f, .34f), new(.3f, .16f), new(0, .12f)));
        DrawEggs(mesh, eggs);
    }

    static void DrawTwigs(MeshBuilder mesh)
    {
        for (int i = 0; i < 26; i++)
        {
            int layer = i % 4;
            int shade = i % 5;
            float angle = i * 137.5f;
            float height = .1f + layer * .085f;
            float radius = .52f + layer * .04f;
            Vector3[] twig = [.. Angle.DirectionsBetween(angle, angle + 75, steps: 4).Select(GetTwigPoint)];
            mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .2f + shade * .12f).WithGloss(.1f);
            mesh.AddTube(radius: .05f, segments: 5, twig);

            Vector3 GetTwigPoint(Vector2 direction, int pointIndex)
            {
                bool isBentUp = pointIndex % 2 == 1;
                return new(direction.X * radius, height + (isBentUp ? .04f : 0), direction.Y * radius);
            }
        }
    }

    static void DrawEggs(MeshBuilder mesh, Colour eggs)
    {
        foreach (var (i, direction) in Angle.Directions(3, startAngle: 30).Index())
            using (mesh.PushTransform(direction.AtRadius(.18f, .16f),
                roll: direction.X * -22, pitch: direction.Y * 22, scale: .2f))
                Food.Meals.DrawEgg(mesh, eggs.Mix(Palette.Milk, i * .15f));
    }

    /// <summary>Creates a pinwheel that turns in the wind.</summary>
    public static Toy CreatePinwheel(Colour colour, Colour secondColour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body,
            Model.Create(mesh => mesh.SetPaint(Palette.Milk).AddTube(radius: .045f, segments: 7, new(0, .05f, 0), new(0, 1.5f, 0))));
        model.AddBone(Joint.Rotor, Joint.Body, new(0, 1.45f, -.1f));
        model.AddPart(Joint.Rotor, Model.Create(mesh => DrawSails(mesh, colour, secondColour)));
        return new()
        {
            Name = "Pinwheel", RiggedModel = model,
            IdleClip = Loop("Pinwheel", seconds: 3, Rotate(Joint.Rotor, z: Spin(turns: -2))),
        };
    }

    static void DrawSails(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        var sail = mesh.RoundedOutline(.05f, new(0, 0), new(.32f, .2f), new(.3f, .58f), new(0, .64f));
        for (int i = 0; i < 6; i++)
        {
            mesh.SetPaint((i % 2 == 0 ? colour : secondColour).WithGloss(.4f));
            using (mesh.PushTransform(Vector3.Zero, roll: i * 60))
            using (mesh.PushTransform(new Vector3(0, 0, -.02f), yaw: 16))
                mesh.AddExtruded(sail, thickness: .05f, edgeRadius: .02f);
        }
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.07f), radius: .1f, detail: 4);
    }

    /// <summary>Draws a garden gnome.</summary>
    public static void DrawGnome(MeshBuilder mesh, Colour coat, Colour hat)
    {
        DrawGnomeClothes(mesh, coat);
        DrawGnomeHeadAndHands(mesh);
        mesh.SetPaint(hat).AddRevolved(new(0, 1.2f, 0), segments: 24, edgeRadius: .05f,
            new(.2f, 0), new(.36f, -.02f), new(.34f, .1f), new(.05f, .95f), new(0, .96f));
    }

    static void DrawGnomeClothes(MeshBuilder mesh, Colour coat)
    {
        Vector3 shoe = new(.18f, .13f, .26f);
        var coatProfile =
            mesh.CreateSmoothProfile(new(0, .1f), new(.42f, .12f), new(.46f, .3f), new(.4f, .65f), new(.22f, .9f), new(0, .92f));
        Vector2[] belt = [new(.35f, 0), new(.475f, 0), new(.47f, .1f), new(.35f, .1f)];
        Vector3 buckle = new(.14f, .13f, .06f);
        mesh.SetPaint(Palette.Cocoa).ForBothSides(.2f, x => mesh.AddSphere(new(x, .12f, -.1f), shoe, detail: 4));
        mesh.SetPaint(coat).AddRevolved(segments: 26, coatProfile);
        mesh.SetPaint(Palette.Night).AddRevolved(new(0, .38f, 0), segments: 26, edgeRadius: .02f, belt);
        mesh.SetPaint(Palette.Honey).AddBox(0, .43f, -.46f, buckle, edgeRadius: .025f);
        mesh.SetPaint(coat).ForBothSides(.42f, DrawSleeve);

        void DrawSleeve(float x) => mesh.AddTube(radius: .1f, segments: 8, new(x * .85f, .78f, 0), new(x * 1.2f, .52f, -.12f));
    }

    static void DrawGnomeHeadAndHands(MeshBuilder mesh)
    {
        var skin = Palette.Straw.Mix(Palette.Carrot, .3f).WithGloss(.3f);
        mesh.SetPaint(skin).ForBothSides(.52f, x => mesh.AddSphere(new(x, .46f, -.16f), radius: .1f, detail: 4));
        mesh.AddSphere(new(0, 1.08f, 0), radius: .3f, detail: 7);
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddMetaballs(
            [new(0, .92f, -.18f, .22f), new(-.16f, 1, -.14f, .16f), new(.16f, 1, -.14f, .16f), new(0, .7f, -.26f, .12f),
                new(0, .56f, -.3f, .05f)],
            blendDistance: .1f, detail: 8);
        mesh.SetPaint(skin).AddSphere(new(0, 1.09f, -.33f), radius: .085f, detail: 4);
        mesh.SetPaint(Palette.Night)
            .ForBothSides(.12f, x => mesh.AddSphere(new(x, 1.18f, -.27f), new Vector3(.035f, .045f, .03f), detail: 3));
    }

    // Plants

    public static void DrawFlowerPot(MeshBuilder mesh, Colour pot)
    {
        mesh.SetPaint(pot).AddRevolved(segments: 26, edgeRadius: .05f,
            new(0, 0), new(.36f, 0), new(.48f, .62f), new(.55f, .64f), new(.55f, .82f), new(.44f, .82f), new(.42f, .7f));
        mesh.SetPaint(soil).AddRevolved(new(0, .68f, 0), segments: 22, edgeRadius: .02f, new(.46f, 0), new(.2f, .06f), new(0, .07f));
    }

    /// <summary>Draws a seedling.</summary>
    /// <param name="stage">Stage of growth, from 0 for a seed on a heap of soil to 3 for a plant with a bud.</param>
    public static void DrawSeedling(MeshBuilder mesh, int stage, Colour bud)
    {
        mesh.SetPaint(soil).AddSphere(new(0, .01f, 0), new Vector3(.36f, .13f, .36f), detail: 6);
        if (stage < 1)
        {
            mesh.SetPaint(Palette.Straw).AddSphere(new(.05f, .14f, -.05f), new Vector3(.06f, .045f, .05f), detail: 3);
            return;
        }
        float height = .12f + stage * .24f;
        mesh.SetPaint(Palette.Lime.Mix(Palette.Leaf, .3f))
            .AddTube(radius: .04f, segments: 7, new(0, .08f, 0), new(.03f, height * .6f, 0), new(0, height, 0));
        for (int i = 0; i < stage; i++)
            mesh.ForBothSides(1, side =>
            {
                using (mesh.PushTransform(new Vector3(0, height - i * .22f, 0), roll: side * (34 - i * 6), yaw: i * 70))
                    mesh.AddSphere(new(side * (.16f + i * .03f), 0, 0), new Vector3(.18f + i * .03f, .04f, .1f), detail: 4);
            });
        if (stage > 2)
            mesh.SetPaint(bud).AddRevolved(new(0, height - .02f, 0), segments: 16, mesh.CreateSmoothProfile(
                new(0, 0), new(.1f, .04f), new(.12f, .14f), new(.05f, .28f), new(0, .3f)));
    }

    public static void DrawSeedPacket(MeshBuilder mesh, Colour flower)
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Milk, .4f).WithGloss(.15f))
            .AddExtruded(mesh.CreateRoundedRectangle(.04f, -.42f, 0, .42f, 1.1f), thickness: .14f,
                edgeRadius: .05f);
        mesh.SetPaint(Palette.Leaf.WithGloss(.15f)).AddBox(0, 1.02f, 0, new(.86f, .2f, .16f), edgeRadius: .05f);
        using (mesh.PushTransform(new Vector3(0, .12f, -.08f), scale: .62f))
            mesh.AddFlower(flower, Palette.Honey, height: .75f);
        mesh.SetPaint(Palette.Cocoa);
        foreach (var (x, z) in new[] { (.55f, -.25f), (.68f, -.1f), (.6f, -.42f) })
            mesh.AddSphere(new(x, .035f, z), new Vector3(.05f, .035f, .035f), detail: 2);
    }

    static void DrawStem(MeshBuilder mesh, float height, int leaves = 2)
    {
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .05f, segments: 7, new(0, 0, 0), new(.03f, height * .5f, 0), new(0, height, 0));
        for (int i = 0; i < leaves; i++)
        {
            float side = i % 2 * 2 - 1;
            using (mesh.PushTransform(new Vector3(0, height * (.25f + i * .2f), 0), roll: side * 30, yaw: i * 40))
                mesh.AddSphere(new(side * .2f, 0, 0), new Vector3(.22f, .05f, .1f), detail: 4);
        }
    }

    public static void DrawDaisy(MeshBuilder mesh, Colour petals)
    {
        DrawStem(mesh, height: .95f);
        using var _ = mesh.PushTransform(new Vector3(0, 1, -.05f), pitch: 24);
        mesh.SetPaint(petals);
        for (int i = 0; i < 11; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 360f / 11))
                mesh.AddSphere(new(0, .3f, 0), new Vector3(.085f, .19f, .04f), detail: 4);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.04f), new Vector3(.17f, .17f, .1f), detail: 5);
    }

    public static void DrawRose(MeshBuilder mesh, Colour petals)
    {
        DrawStem(mesh, height: 1);
        mesh.SetPaint(Palette.Leaf);
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(direction.AtRadius(.14f, .97f), new Vector3(.13f, .04f, .13f), detail: 3);
        for (int ring = 0; ring < 3; ring++)
            foreach (var direction in Angle.Directions(5 - ring, startAngle: ring * 40))
            {
                mesh.Paint = petals.Mix(Palette.Night, ring * .06f).WithGloss(.4f);
                float radius = .2f - ring * .07f;
                using (mesh.PushTransform(direction.AtRadius(radius, 1.16f + ring * .05f),
                    yaw: -float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X))))
                using (mesh.PushTransform(Vector3.Zero, roll: -16 + ring * 8))
                    mesh.AddSphere(default, new Vector3(.075f, .2f, .19f - ring * .03f), detail: 5);
            }
        mesh.SetPaint(petals.Mix(Palette.Night, .12f).WithGloss(.4f)).AddSphere(new(0, 1.22f, 0), new Vector3(.09f, .17f, .09f), detail: 4);
    }

    public static void DrawDaffodil(MeshBuilder mesh)
    {
        DrawStem(mesh, height: 1, leaves: 0);
        mesh.SetPaint(Palette.Leaf);
        DrawLongLeaves(mesh, radius: .075f, bend: new(1.5f, .5f), tip: new(2.8f, .85f));
        using var _ = mesh.PushTransform(new Vector3(0, 1.05f, -.06f), pitch: 16);
        mesh.SetPaint(Palette.Honey);
        for (int i = 0; i < 6; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 60))
                mesh.AddSphere(new(0, .24f, 0), new Vector3(.14f, .2f, .05f), detail: 4);
        using (mesh.PushTransform(Vector3.Zero, pitch: -90))
            mesh.SetPaint(Palette.Carrot).AddRevolved(segments: 18, edgeRadius: .02f,
                new(.08f, 0), new(.13f, .2f), new(.19f, .27f), new(.13f, .26f), new(.06f, .08f), new(0, .08f));
    }

    /// <summary>Draws a pair of long leaves, one on each side of a stem.</summary>
    /// <param name="bend">Point at which the leaves bend. Its x is a multiple of the distance of the leaves from the stem.</param>
    /// <param name="tip">Tip of the leaves, in the same units.</param>
    static void DrawLongLeaves(MeshBuilder mesh, float radius, Vector2 bend, Vector2 tip) => mesh.ForBothSides(.12f, x =>
    {
        using (mesh.PushScale(z: .5f))
            mesh.AddTube(segments: 7, t => radius * (1 - t * .7f), new(x * .5f, 0, 0), new(x * bend.X, bend.Y, 0),
                new(x * tip.X, tip.Y, 0));
    });

    public static void DrawLavender(MeshBuilder mesh, Colour petals)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = (i - 2) * .13f;
            Vector3 stemTop = new(x * 1.5f, .75f + i % 3 * .16f, i % 2 * .1f);
            mesh.SetPaint(Palette.Leaf.Mix(Palette.Lime, .2f)).AddTube(radius: .025f, segments: 5, new(x * .4f, 0, 0), stemTop);
            DrawLavenderBlossoms(mesh, petals, stemTop, lean: x);
        }
        mesh.SetPaint(Palette.Leaf).ForBothSides(.2f, x =>
        {
            using (mesh.PushTransform(new Vector3(0, .1f, 0), roll: x * 180))
                mesh.AddSphere(new(x, .05f, 0), new Vector3(.2f, .045f, .06f), detail: 3);
        });
    }

    /// <summary>Draws a spike of blossoms that get smaller and paler towards the top.</summary>
    /// <param name="lean">How far the spike leans to the right.</param>
    static void DrawLavenderBlossoms(MeshBuilder mesh, Colour petals, Vector3 foot, float lean)
    {
        for (int i = 0; i < 5; i++)
        {
            float radius = .085f - i * .01f;
            Vector3 position = new(foot.X + lean * i * .06f, foot.Y + i * .09f, foot.Z);
            mesh.SetPaint(petals.Mix(Palette.Milk, i * .07f)).AddSphere(position, new Vector3(radius, .065f, radius), detail: 3);
        }
    }

    public static void DrawBluebell(MeshBuilder mesh, Colour petals)
    {
        mesh.SetPaint(Palette.Leaf)
            .AddTube(radius: .045f, segments: 7, new(0, 0, 0), new(.02f, .7f, 0), new(-.08f, 1.15f, 0), new(-.38f, 1.25f, 0));
        DrawLongLeaves(mesh, radius: .07f, bend: new(1.6f, .4f), tip: new(3, .62f));
        (float X, float Y, float Z)[] bells = [(-.4f, 1.24f, 0), (-.2f, 1.2f, -.12f), (.06f, 1, -.1f), (-.16f, .84f, .02f)];
        foreach (var (x, y, z) in bells)
        {
            mesh.SetPaint(Palette.Leaf).AddTube(radius: .02f, segments: 4, new(MathF.Max(x, -.1f), y + .02f, 0), new(x, y, z));
            mesh.SetPaint(petals).AddRevolved(new(x, y - .27f, z), segments: 16, mesh.CreateSmoothProfile(
                new(.08f, .04f), new(.15f, 0), new(.12f, .08f), new(.1f, .2f), new(.04f, .27f), new(0, .28f)));
        }
    }
}
