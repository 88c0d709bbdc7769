using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Models of soft toys, dolls and other toys for small children.</summary>
static class Nursery
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .25f);

    public static void DrawTeddy(MeshBuilder mesh, Colour fur, Colour bow)
    {
        DrawTeddyBody(mesh, fur);
        DrawTeddyPatches(mesh, fur);
        DrawTeddyFace(mesh);
        DrawTeddyBow(mesh, bow);
    }

    static void DrawTeddyBody(MeshBuilder mesh, Colour fur)
    {
        mesh.SetPaint(fur.WithGloss(.12f));
        DrawTeddyTrunk(mesh);
        DrawTeddyHead(mesh);
        DrawTeddyLimbs(mesh);
    }

    static void DrawTeddyTrunk(MeshBuilder mesh) => mesh.AddSphere(new(0, .62f, 0), new Vector3(.44f, .5f, .4f), detail: 8);

    static void DrawTeddyHead(MeshBuilder mesh)
    {
        mesh.AddSphere(new(0, 1.32f, -.03f), new Vector3(.42f, .38f, .38f), detail: 8);
        mesh.ForBothSides(.33f, earX => mesh.AddSphere(new(earX, 1.62f, 0), radius: .16f, detail: 5));
    }

    static void DrawTeddyLimbs(MeshBuilder mesh)
    {
        mesh.ForBothSides(.48f, armX =>
        {
            using (mesh.PushTransform(new Vector3(armX, .8f, -.12f), roll: armX * 70, pitch: -20))
                mesh.AddSphere(default, new Vector3(.15f, .3f, .15f), detail: 6);
        });
        mesh.ForBothSides(.27f, legX => mesh.AddSphere(new(legX, .2f, -.38f), new Vector3(.2f, .2f, .26f), detail: 6));
    }

    static void DrawTeddyPatches(MeshBuilder mesh, Colour fur)
    {
        mesh.SetPaint(fur.Mix(Palette.Milk, .6f).WithGloss(.1f)).AddSphere(new(0, 1.22f, -.33f), new Vector3(.2f, .16f, .14f), detail: 5);
        mesh.AddSphere(new(0, .6f, -.2f), new Vector3(.28f, .32f, .24f), detail: 6);
        mesh.ForBothSides(.33f, x => mesh.AddSphere(new(x, 1.63f, -.1f), new Vector3(.09f, .09f, .07f), detail: 4));
        mesh.ForBothSides(.27f, x => mesh.AddSphere(new(x, .2f, -.6f), new Vector3(.12f, .12f, .06f), detail: 4));
    }

    static void DrawTeddyFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night)
            .ForBothSides(.15f, x => mesh.AddSphere(new(x, 1.4f, -.36f), new Vector3(.045f, .055f, .03f), detail: 3));
        mesh.AddSphere(new(0, 1.28f, -.47f), new Vector3(.06f, .045f, .03f), detail: 3);
        mesh.AddSmile(new(0, 1.21f, -.465f), halfWidth: .055f, thickness: .012f);
    }

    static void DrawTeddyBow(MeshBuilder mesh, Colour bow)
    {
        mesh.SetPaint(bow.WithGloss(.2f))
            .ForBothSides(.14f, x => mesh.AddSphere(new(x, .99f, -.38f), new Vector3(.13f, .1f, .06f), detail: 4));
        mesh.AddSphere(new(0, .99f, -.42f), radius: .055f, detail: 3);
    }

    /// <summary>Draws a soft toy rabbit with long ears.</summary>
    public static void DrawRabbit(MeshBuilder mesh, Colour fur)
    {
        DrawRabbitBody(mesh, fur);
        DrawRabbitBellyAndFace(mesh);
    }

    static void DrawRabbitBody(MeshBuilder mesh, Colour fur)
    {
        Vector3 trunk = new(0, .55f, 0);
        Vector3 head = new(0, 1.2f, -.02f);
        mesh.SetPaint(fur.WithGloss(.1f)).AddSphere(trunk, new Vector3(.38f, .48f, .34f), detail: 7);
        mesh.AddSphere(head, new Vector3(.37f, .34f, .34f), detail: 8);
        DrawRabbitEars(mesh);
        DrawRabbitLimbs(mesh);
    }

    static void DrawRabbitEars(MeshBuilder mesh)
    {
        Vector3[] uprightEar = [new(-.14f, 1.45f, 0), new(-.2f, 1.85f, .03f), new(-.16f, 2.2f, 0)];
        Vector3[] bentEar = [new(.14f, 1.45f, 0), new(.24f, 1.82f, 0), new(.52f, 1.86f, -.08f), new(.6f, 1.6f, -.12f)];
        mesh.AddTube(radius: .12f, segments: 9, uprightEar);
        mesh.AddTube(radius: .12f, segments: 9, bentEar);
    }

    static void DrawRabbitLimbs(MeshBuilder mesh)
    {
        mesh.ForBothSides(.36f, armX => mesh.AddTube(radius: .1f, segments: 8, new(armX * .8f, .82f, -.05f), new(armX * 1.35f, .5f, -.2f)));
        mesh.ForBothSides(.22f, legX => mesh.AddSphere(new(legX, .16f, -.34f), new Vector3(.16f, .16f, .26f), detail: 5));
    }

    static void DrawRabbitBellyAndFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(0, .52f, -.17f), new Vector3(.24f, .3f, .2f), detail: 5);
        mesh.AddSphere(new(0, 1.12f, -.3f), new Vector3(.15f, .11f, .09f), detail: 4);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(0, 1.18f, -.385f), new Vector3(.045f, .035f, .025f), detail: 3);
        mesh.SetPaint(Palette.Night)
            .ForBothSides(.14f, x => mesh.AddSphere(new(x, 1.28f, -.32f), new Vector3(.04f, .05f, .025f), detail: 3));
    }

    /// <summary>Draws a rag doll with woollen plaits.</summary>
    public static void DrawDoll(MeshBuilder mesh, Colour dress, Colour hair)
    {
        var skin = Palette.Straw.Mix(Palette.Carrot, .28f).WithGloss(.12f);
        mesh.Paint = skin;
        DrawDollLegs(mesh);
        DrawDollArms(mesh);
        DrawDollShoes(mesh);
        DrawDollDress(mesh, dress);
        mesh.SetPaint(skin).AddSphere(new(0, 1.42f, 0), radius: .36f, detail: 8);
        DrawDollHair(mesh, hair);
        DrawDollFace(mesh);
    }

    static void DrawDollLegs(MeshBuilder mesh) =>
        mesh.ForBothSides(.17f, x => mesh.AddTube(radius: .09f, segments: 8, new(x, .55f, 0), new(x * 1.15f, .14f, -.12f)));

    static void DrawDollArms(MeshBuilder mesh) =>
        mesh.ForBothSides(.3f, x => mesh.AddTube(radius: .085f, segments: 8, new(x * .8f, .98f, 0), new(x * 1.7f, .68f, -.06f)));

    static void DrawDollShoes(MeshBuilder mesh) => mesh.SetPaint(Palette.Poppy.WithGloss(.2f))
        .ForBothSides(.2f, x => mesh.AddSphere(new(x, .1f, -.16f), new Vector3(.11f, .1f, .15f), detail: 4));

    static void DrawDollDress(MeshBuilder mesh, Colour dress)
    {
        mesh.SetPaint(dress.WithGloss(.12f)).AddRevolved(new(0, .42f, 0), segments: 24, mesh.CreateSmoothProfile(
            new(0, .02f), new(.42f, 0), new(.4f, .1f), new(.26f, .42f), new(.2f, .68f), new(0, .72f)));
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddRevolved(new(0, .42f, 0), segments: 24, edgeRadius: .02f,
            new(.3f, 0), new(.435f, 0), new(.425f, .07f), new(.3f, .07f));
    }

    static void DrawDollHair(MeshBuilder mesh, Colour hair)
    {
        mesh.SetPaint(hair.WithGloss(.1f)).AddSphere(new(0, 1.5f, .05f), new Vector3(.38f, .34f, .36f), detail: 7);
        mesh.ForBothSides(.36f, x =>
        {
            for (int i = 0; i < 4; i++)
                mesh.AddSphere(new(x + x * i * .1f, 1.36f - i * .15f, -.02f), .105f - i * .008f, detail: 4);
        });
        mesh.SetPaint(Palette.Honey).ForBothSides(.47f, x => mesh.AddSphere(new(x, .82f, -.02f), radius: .07f, detail: 3));
    }

    static void DrawDollFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night)
            .ForBothSides(.13f, x => mesh.AddSphere(new(x, 1.42f, -.34f), new Vector3(.04f, .05f, .025f), detail: 3));
        mesh.SetPaint(Palette.Blossom)
            .ForBothSides(.21f, x => mesh.AddSphere(new(x, 1.32f, -.285f), new Vector3(.06f, .045f, .03f), detail: 3));
        mesh.SetPaint(Palette.Poppy);
        mesh.AddSmile(new(0, 1.3f, -.345f), halfWidth: .08f, thickness: .014f);
    }

    /// <summary>Creates a rocking horse that rocks while "IsWorking" is true. It faces along the z axis.</summary>
    public static Toy CreateRockingHorse(Colour coat, Colour mane, Colour saddle)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Bodywork.CreateSideViewModel(mesh => DrawRockingHorse(mesh, coat, mane, saddle)));
        return new()
        {
            Name = "Rocking horse", RiggedModel = model, Sockets = [new(SocketKind.Seat, new(0, 1.82f, -.08f), ParentJoint: Joint.Body)],
            Controller = WorkControllers.CreateWorking(Loop("Rocking horse", seconds: 1.6f,
                Rotate(Joint.Body, x: Swing(13)),
                Move(Joint.Body, z: Swing(.12f)))),
        };
    }

    static void DrawRockingHorse(MeshBuilder mesh, Colour coat, Colour mane, Colour saddle)
    {
        DrawRockersAndLegs(mesh, coat, saddle);
        DrawHorseBody(mesh, coat);
        DrawManeAndTail(mesh, mane);
        DrawSaddle(mesh, saddle);
    }

    static void DrawRockersAndLegs(MeshBuilder mesh, Colour coat, Colour saddle)
    {
        foreach (float z in stackalloc[] { -.42f, .42f })
        {
            mesh.SetPaint(saddle).AddTube(radius: .09f, segments: 9,
                [.. Angle.DirectionsBetween(-128, -52, steps: 8)
                    .Select(direction => new Vector3(direction.X * 2.1f, 2.2f + direction.Y * 2.1f, z))]);
            mesh.SetPaint(coat.WithGloss(.4f)).AddTaperedTube(startRadius: .13f, endRadius: .11f, segments: 9,
                new(-.55f, 1.2f, z * .6f), new(-.85f, .3f, z));
            mesh.AddTaperedTube(startRadius: .13f, endRadius: .11f, segments: 9, new(.5f, 1.2f, z * .6f), new(.85f, .3f, z));
        }
    }

    static void DrawHorseBody(MeshBuilder mesh, Colour coat)
    {
        mesh.SetPaint(coat.WithGloss(.4f))
            .AddMetaballs([new(-.45f, 1.4f, 0, .42f), new(0, 1.36f, 0, .38f), new(.45f, 1.42f, 0, .4f)], blendDistance: .3f, detail: 9);
        mesh.AddTaperedTube(startRadius: .32f, endRadius: .22f, segments: 14, new(.55f, 1.5f, 0), new(.85f, 2, 0), new(1, 2.3f, 0));
        mesh.AddTaperedTube(startRadius: .24f, endRadius: .19f, segments: 14, new(.95f, 2.35f, 0), new(1.4f, 2.12f, 0));
        foreach (float z in stackalloc[] { -.12f, .12f })
            mesh.AddSphere(new(.88f, 2.6f, z), new Vector3(.08f, .16f, .07f), detail: 4);
        mesh.SetPaint(Palette.Milk).AddSphere(new(1.5f, 2.08f, 0), new Vector3(.14f, .17f, .18f), detail: 5);
        mesh.SetPaint(Palette.Night);
        foreach (float z in stackalloc[] { -.2f, .2f })
            mesh.AddSphere(new(1.1f, 2.38f, z), new Vector3(.05f, .06f, .035f), detail: 3);
    }

    static void DrawManeAndTail(MeshBuilder mesh, Colour mane)
    {
        mesh.SetPaint(mane.WithGloss(.2f));
        for (int i = 0; i < 6; i++)
            mesh.AddSphere(new(.95f - i * .1f, 2.55f - i * .2f, 0), new Vector3(.15f, .17f, .12f), detail: 4);
        mesh.AddTaperedTube(startRadius: .14f, endRadius: .09f, segments: 9, new(-.8f, 1.5f, 0), new(-1.15f, 1.45f, 0), new(-1.3f, 1, 0));
    }

    static void DrawSaddle(MeshBuilder mesh, Colour saddle)
    {
        mesh.SetPaint(saddle.WithGloss(.3f)).AddSphere(new(-.05f, 1.7f, 0), new Vector3(.42f, .13f, .4f), detail: 6);
        mesh.AddTube(radius: .055f, segments: 8, new(.72f, 2.12f, -.45f), new(.72f, 2.12f, .45f));
    }

    /// <summary>Creates a jack-in-the-box that jumps out when the lid opens.</summary>
    public static Toy CreateJackInTheBox(Colour box, Colour hat)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawDecoratedBox(mesh, box)));
        model.AddBone(Joint.Lid, Joint.Body, new(0, 1.1f, .56f));
        model.AddPart(Joint.Lid, Model.Create(mesh => mesh.SetPaint(box.Mix(Palette.Milk, .2f))
            .AddBox(0, .06f, -.56f, new(1.26f, .15f, 1.26f), edgeRadius: .06f)));
        model.AddBone(Joint.Neck, Joint.Body, new(0, .15f, 0), scale: new(1, .12f, 1));
        model.AddPart(Joint.Neck, Model.Create(DrawSpring));
        model.AddBone(Joint.Head, Joint.Body, new(0, .42f, 0), scale: new(.72f));
        model.AddPart(Joint.Head, Model.Create(mesh => DrawJack(mesh, hat)));
        return new()
        {
            Name = "Jack-in-the-box", RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .9f, (pose, open) =>
            {
                pose.Rotate(Joint.Lid, x: 118 * MathF.Min(open * 2, 1.04f));
                float up = MathF.Max(open, 0);
                pose.Scale(Joint.Neck, 1, 1 + 7.3f * up, 1);
                pose.Move(Joint.Head, y: 1.02f * up);
                float headScale = 1 + .39f * up;
                pose.Scale(Joint.Head, headScale, headScale, headScale);
            }),
        };
    }

    static void DrawSpring(MeshBuilder mesh)
    {
        mesh.SetPaint(HandTools.Steel).AddTube(radius: .045f, segments: 6, [.. Enumerable.Range(0, 41).Select(GetSpringPoint)]);

        static Vector3 GetSpringPoint(int i)
        {
            const float Radius = .24f;
            float angle = i * .95f;
            return new(Radius * MathF.Cos(angle), i * .031f, Radius * MathF.Sin(angle));
        }
    }

    static void DrawDecoratedBox(MeshBuilder mesh, Colour box)
    {
        Storage.DrawOpenBox(mesh.SetPaint(box), width: 1.2f, height: 1.1f, depth: 1.2f, thickness: .1f);
        using (mesh.PushTransform(0, .55f, -.61f)) Games.DrawSymbol(mesh, CardMotif.Star, size: .36f);
        using (mesh.PushTransform(new Vector3(.61f, .55f, 0), yaw: -90)) Games.DrawSymbol(mesh, CardMotif.Flower, size: .34f);
        using (mesh.PushTransform(new Vector3(-.61f, .55f, 0), yaw: 90)) Games.DrawSymbol(mesh, CardMotif.Heart, size: .34f);
    }

    static void DrawJack(MeshBuilder mesh, Colour hat)
    {
        DrawCollar();
        DrawFace();
        DrawHair();
        DrawHat();

        void DrawCollar() => mesh.SetPaint(Palette.Milk)
            .AddRevolved(segments: 22, edgeRadius: .04f, new(0, -.05f), new(.5f, -.02f), new(.38f, .1f), new(0, .1f));

        void DrawFace()
        {
            mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .3f).WithGloss(.3f)).AddSphere(new(0, .45f, 0), radius: .42f, detail: 8);
            mesh.SetPaint(Palette.Poppy).AddSphere(new(0, .45f, -.43f), radius: .1f, detail: 4);
            mesh.SetPaint(Palette.Night)
                .ForBothSides(.15f, x => mesh.AddSphere(new(x, .56f, -.37f), new Vector3(.045f, .065f, .03f), detail: 3));
            mesh.AddSmile(new(0, .31f, -.385f), halfWidth: .13f, thickness: .022f);
        }

        void DrawHair() => mesh.SetPaint(Palette.Carrot).ForBothSides(.4f, x => mesh.AddMetaballs(
            [new(x, .5f, .02f, .15f), new(x * 1.1f, .64f, 0, .12f), new(x * 1.1f, .36f, 0, .12f)], blendDistance: .06f, detail: 5));

        void DrawHat()
        {
            mesh.SetPaint(hat)
                .AddRevolved(new(0, .75f, 0), segments: 22, edgeRadius: .03f, new(0, 0), new(.35f, 0), new(.04f, .6f), new(0, .62f));
            mesh.SetPaint(Palette.Honey).AddSphere(new(0, 1.4f, 0), radius: .1f, detail: 4);
        }
    }

    /// <summary>Creates a toy duck on wheels that is pulled along the z axis.</summary>
    public static Toy CreatePullDuck(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Bodywork.CreateSideViewModel(mesh => DrawPullDuck(mesh, colour)));
        model.AddAxles(sideOffset: .44f, radius: .24f, thickness: .16f, Palette.Honey, .5f, -.5f);
        return new() { Name = "Pull duck", RiggedModel = model, IdleClip = RideClips.Still };
    }

    static void DrawPullDuck(MeshBuilder mesh, Colour colour)
    {
        DrawPullCart(mesh);
        mesh.SetPaint(colour)
            .AddMetaballs([new(-.15f, .78f, 0, .42f), new(.2f, .78f, 0, .36f), new(-.6f, .98f, 0, .15f)], blendDistance: .2f, detail: 9);
        mesh.AddTube(radius: .2f, segments: 12, new(.35f, .9f, 0), new(.42f, 1.3f, 0));
        mesh.AddSphere(new(.45f, 1.42f, 0), radius: .28f, detail: 7);
        DrawWings();
        mesh.SetPaint(Palette.Carrot).AddSphere(new(.76f, 1.36f, 0), new Vector3(.16f, .06f, .14f), detail: 4);
        DrawEyes();

        void DrawWings() => mesh.ForBothSides(.4f, z => mesh.AddSphere(new(-.1f, .84f, z), new Vector3(.32f, .17f, .09f), detail: 5));

        void DrawEyes() => mesh.SetPaint(Palette.Night)
            .ForBothSides(.17f, z => mesh.AddSphere(new(.64f, 1.5f, z), new Vector3(.045f, .055f, .04f), detail: 3));
    }

    static void DrawPullCart(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddStandingBox(0, .24f, 0, new(1.7f, .16f, .72f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .025f, segments: 5, new(.84f, .32f, 0), new(1.2f, .2f, 0), new(1.6f, .3f, 0));
        mesh.SetPaint(Palette.Honey).AddSphere(new(1.64f, .32f, 0), radius: .09f, detail: 4);
    }

    /// <summary>Draws a furnished doll's house that is open at the front.</summary>
    public static void DrawDollsHouse(MeshBuilder mesh, Colour walls, Colour roof)
    {
        const float HalfWidth = 1.4f, Depth = 1.1f;
        DrawWallsAndFloors();
        DrawRoof();
        DrawBed();
        DrawBath();
        DrawTableAndChairs();
        DrawSofa();
        mesh.SetPaint(Palette.Blossom)
            .AddExtruded(new(0, 2.75f, .42f), Symbols.CreateHeart(mesh, radius: .25f), thickness: .1f, edgeRadius: .03f);

        void DrawWallsAndFloors()
        {
            mesh.SetPaint(walls);
            mesh.ForBothSides(HalfWidth, x => mesh.AddStandingBox(x, 0, 0, new(.14f, 2.4f, Depth), edgeRadius: .05f));
            mesh.AddStandingBox(0, 0, Depth / 2 - .06f, new(2 * HalfWidth, 2.4f, .12f), edgeRadius: .04f);
            mesh.SetPaint(wood.WithGloss(.4f));
            foreach (float y in stackalloc[] { 0f, 1.15f, 2.3f })
                mesh.AddStandingBox(0, y, 0, new(2 * HalfWidth + .05f, .12f, Depth + .04f), edgeRadius: .045f);
            mesh.SetPaint(walls.Mix(Palette.Milk, .4f))
                .AddStandingBox(.1f, .1f, .05f, new(.1f, 1.1f, Depth - .15f), edgeRadius: .03f, steps: 1);
            mesh.AddStandingBox(-.25f, 1.25f, .05f, new(.1f, 1.1f, Depth - .15f), edgeRadius: .03f, steps: 1);
        }

        void DrawRoof()
        {
            mesh.SetPaint(roof);
            foreach (float side in stackalloc[] { -1f, 1f })
                using (mesh.PushTransform(new Vector3(side * .78f, 2.93f, 0), roll: side * -37))
                    mesh.AddBox(new(2.05f, .16f, Depth + .25f), edgeRadius: .07f);
            mesh.SetPaint(walls).AddExtruded(new(0, 0, Depth / 2 - .08f),
                mesh.RoundedOutline(.03f, new(-1.25f, 2.38f), new(1.25f, 2.38f), new(0, 3.4f)), thickness: .1f, edgeRadius: .03f);
            mesh.SetPaint(Palette.Poppy).AddStandingBox(.85f, 2.9f, .2f, new(.26f, .75f, .26f), edgeRadius: .05f);
        }

        void DrawBed()
        {
            mesh.SetPaint(Palette.Sky).AddStandingBox(-.82f, 1.27f, 0, new(.85f, .24f, .5f), edgeRadius: .07f);
            mesh.SetPaint(Palette.Milk).AddStandingBox(-1.1f, 1.42f, 0, new(.25f, .16f, .42f), edgeRadius: .06f);
        }

        void DrawBath()
        {
            mesh.SetPaint(Palette.Milk).AddStandingBox(.5f, 1.27f, 0, new(.8f, .3f, .45f), edgeRadius: .12f);
            mesh.SetPaint(Palette.Sky).AddStandingBox(.5f, 1.5f, 0, new(.62f, .08f, .3f), edgeRadius: .03f, steps: 1);
        }

        void DrawTableAndChairs()
        {
            mesh.SetPaint(Palette.Honey).AddRevolved(new(-.7f, .12f, 0), segments: 18, edgeRadius: .03f,
                new(0, 0), new(.07f, 0), new(.07f, .35f), new(.36f, .37f), new(.36f, .44f), new(0, .44f));
            mesh.SetPaint(Palette.Poppy)
                .ForBothSides(.42f, x => mesh.AddStandingBox(-.7f + x * 1.1f, .12f, -.1f, new(.2f, .26f, .2f), edgeRadius: .05f));
        }

        void DrawSofa()
        {
            mesh.SetPaint(Palette.Leaf).AddStandingBox(.85f, .12f, .1f, new(.75f, .3f, .4f), edgeRadius: .1f);
            mesh.AddStandingBox(.85f, .12f, .3f, new(.75f, .55f, .16f), edgeRadius: .07f);
        }
    }

    // Width of the doll's pram, relative to its length.
    const float PramWidthScale = .68f;

    /// <summary>Creates a doll's pram with a folding hood. It rolls along the z axis.</summary>
    public static Toy CreatePram(Colour colour, Colour wheels)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Bodywork.CreateSideViewModel(mesh => DrawPramBody(mesh, colour)));
        model.AddBone(Joint.Lid, Joint.Body, new(0, 1.24f, .18f));
        model.AddPart(Joint.Lid, Bodywork.CreateSideViewModel(mesh => DrawPramHood(mesh, colour)));
        model.AddAxles(sideOffset: .46f, radius: .3f, thickness: .1f, wheels, .5f, -.5f);
        return new()
        {
            Name = "Doll's pram", RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(0, 1.1f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .6f, (pose, open) => pose.Rotate(Joint.Lid, x: 80 * open)),
        };
    }

    static void DrawPramBody(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        using (mesh.PushScale(z: PramWidthScale))
            mesh.AddRevolved(new(0, .62f, 0), segments: 28, mesh.CreateSmoothProfile(
                new(0, 0), new(.5f, .05f), new(.82f, .35f), new(.88f, .65f), new(.78f, .66f), new(.6f, .3f), new(0, .2f)));
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(.1f, 1.16f, 0), new Vector3(.6f, .13f, .42f), detail: 6);
        DrawPramFrame(mesh);
    }

    static void DrawPramFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(HandTools.Steel);
        foreach (float z in stackalloc[] { -.38f, .38f })
            mesh.AddTube(radius: .04f, segments: 7, new(-.72f, 1.05f, z), new(-1.2f, 1.5f, z), new(-1.32f, 1.52f, z));
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .06f, segments: 8, new(-1.32f, 1.52f, -.42f), new(-1.32f, 1.52f, .42f));
        mesh.SetPaint(HandTools.Steel);
        foreach (float x in stackalloc[] { -.5f, .5f })
        {
            mesh.AddTube(radius: .035f, segments: 6, new(x, .3f, -.44f), new(x, .3f, .44f));
            foreach (float z in stackalloc[] { -.3f, .3f })
                mesh.AddTube(radius: .035f, segments: 6, new(x, .3f, z), new(x * .6f, .78f, z));
        }
    }

    static void DrawPramHood(MeshBuilder mesh, Colour colour)
    {
        const int SegmentCount = 4;
        const float SegmentSweep = 28;
        using (mesh.PushScale(z: PramWidthScale))
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
        {
            for (int i = 0; i < SegmentCount; i++)
            {
                mesh.Paint = colour.Mix(Palette.Milk, i % 2 * .3f);
                DrawHoodSegment(mesh, i * SegmentSweep - 6, SegmentSweep);
            }
        }
    }

    // Draws a segment of a pram's hood: the part of a sphere between two semicircles that meet at the sides.
    static void DrawHoodSegment(MeshBuilder mesh, float startAngle, float sweep)
    {
        int columns = mesh.GetStepCount(12, min: 5);
        int rows = mesh.GetStepCount(3, min: 1);
        const float Radius = .84f;
        foreach (float radius in stackalloc[] { Radius, Radius - .05f })
        {
            uint[]? previousRow = null;
            for (int i = 0; i <= rows; i++)
            {
                float angle = startAngle + sweep * i / rows;
                var row = Angle.DirectionsBetween(0, 180, columns).Select(direction =>
                {
                    var position = new Vector3(Angle.Direction(angle).X * direction.Y, direction.X,
                        -Angle.Direction(angle).Y * direction.Y);
                    return mesh.AddVertex(position * radius, radius == Radius ? position : -position);
                }).ToArray();
                if (previousRow is not null)
                    for (int k = 0; k < columns; k++)
                        mesh.AddQuad(previousRow[k], previousRow[k + 1], row[k + 1], row[k]);
                previousRow = row;
            }
        }
    }
}
