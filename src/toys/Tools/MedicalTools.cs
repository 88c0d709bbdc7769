using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Tools;

/// <summary>Models of medical equipment for doctors and vets, in a friendly, toy-like style.</summary>
static class MedicalTools
{
    static readonly Colour mint = Palette.Lagoon.Mix(Palette.Milk, .55f);

    public static void DrawStethoscope(MeshBuilder mesh, Colour colour)
    {
        DrawTubes();
        DrawEarpieces();
        using (mesh.PushTransform(new Vector3(.62f, .2f, -.22f), pitch: -35)) DrawChestPiece();

        void DrawTubes()
        {
            mesh.Paint = colour;
            mesh.AddTube(radius: .05f, segments: 8, new(-.32f, 1.5f, 0), new(-.42f, 1.1f, 0), new(-.2f, .8f, 0), new(0, .62f, 0));
            mesh.AddTube(radius: .05f, segments: 8, new(.32f, 1.5f, 0), new(.42f, 1.1f, 0), new(.2f, .8f, 0), new(0, .62f, 0));
            mesh.AddTube(radius: .06f, segments: 8, new(0, .66f, 0), new(0, .35f, 0), new(.22f, .14f, -.1f), new(.52f, .16f, -.2f));
        }

        void DrawEarpieces()
        {
            mesh.Paint = HandTools.Steel;
            mesh.ForBothSides(.32f,
                x => mesh.AddTube(radius: .035f, segments: 7, new(x, 1.46f, 0), new(x * .85f, 1.75f, 0), new(x * .4f, 1.86f, 0)));
            mesh.Paint = Palette.Night;
            mesh.ForBothSides(.1f, x => mesh.AddSphere(new(x, 1.87f, 0), radius: .075f, detail: 4));
        }

        void DrawChestPiece()
        {
            mesh.Paint = HandTools.Steel;
            mesh.AddRevolved(segments: 24, edgeRadius: .03f, new(0, -.05f), new(.2f, -.05f), new(.25f, .03f), new(.22f, .1f), new(0, .1f));
            mesh.Paint = Palette.Poppy;
            using (mesh.PushTransform(new Vector3(0, .11f, 0), pitch: 90))
                mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .12f), thickness: .03f, edgeRadius: .01f);
        }
    }

    public static void DrawThermometer(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(mesh.CreateRoundedRectangle(.13f, -.14f, .28f, .14f, 1.5f), thickness: .13f, edgeRadius: .05f);
        mesh.Paint = Palette.Poppy;
        mesh.AddSphere(new(0, .19f, 0), radius: .19f, detail: 6);
        mesh.AddTube(radius: .045f, segments: 7, new(0, .25f, -.06f), new(0, 1.05f, -.06f));
        if (mesh.Level != DetailLevel.Far) DrawScale();
        mesh.Paint = Palette.Milk;
        mesh.AddSphere(new(-.06f, .25f, -.16f), new Vector3(.04f, .05f, .03f), detail: 2);

        void DrawScale()
        {
            mesh.Paint = Palette.Night;
            for (int i = 0; i < 5; i++)
            {
                float width = i % 2 == 0 ? .07f : .045f;
                mesh.AddBox(.085f, .52f + i * .19f, -.065f, new(width, .02f, .02f), edgeRadius: .008f, steps: 1);
            }
        }
    }

    public static void DrawPlaster(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .06f, 0), pitch: 90);
        mesh.Paint = colour.WithGloss(.2f);
        mesh.AddExtruded(mesh.CreateRoundedRectangle(.28f, -.75f, -.28f, .75f, .28f), thickness: .1f, edgeRadius: .045f);
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        mesh.AddBox(0, 0, -.05f, new(.46f, .44f, .08f), edgeRadius: .03f);
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(new(0, 0, -.1f), Symbols.CreateHeart(mesh, radius: .13f), thickness: .04f, edgeRadius: .015f);
        if (mesh.Level != DetailLevel.Far) DrawHoles();

        void DrawHoles()
        {
            mesh.Paint = colour.Mix(Palette.Cocoa, .25f);
            foreach (float y in stackalloc[] { -.1f, .1f })
                mesh.ForBothSides(.5f, x =>
                {
                    mesh.AddSphere(new(x - .06f, y, -.05f), radius: .022f, detail: 2);
                    mesh.AddSphere(new(x + .06f, y, -.05f), radius: .022f, detail: 2);
                });
        }
    }

    /// <summary>Draws a roll of bandage whose free end is held by a plaster with a cross.</summary>
    public static void DrawBandage(MeshBuilder mesh)
    {
        const float Height = .42f;
        mesh.Paint = Palette.Milk.WithGloss(.08f);
        mesh.AddCylinder(radius: .4f, Height, edgeRadius: .05f, segments: 28);
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .12f).WithGloss(.05f);
        mesh.AddTube(radius: .018f, segments: 4, [.. Enumerable.Range(0, 26).Select(GetSpiralPoint)]);
        mesh.Paint = Palette.Milk.WithGloss(.08f);
        mesh.AddBox(-.55f, .21f, -.38f, new(1.1f, .4f, .05f), edgeRadius: .02f, steps: 1);
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(new(-.78f, .21f, -.42f), Symbols.CreatePlus(mesh, halfWidth: .12f, thickness: .08f), thickness: .04f,
            edgeRadius: .015f);

        static Vector3 GetSpiralPoint(int index)
        {
            var direction = Angle.Direction(index * 50);
            float radius = .04f + index * .0125f;
            return new(direction.X * radius, Height, direction.Y * radius);
        }
    }

    /// <summary>Draws a thick syringe with a smile, and with a ball instead of a needle.</summary>
    public static void DrawSyringe(MeshBuilder mesh, Colour juice)
    {
        DrawBarrel();
        DrawPlunger();
        DrawTip();
        DrawFace();

        void DrawBarrel()
        {
            mesh.Paint = juice.WithGloss(.9f);
            mesh.AddCylinder(new(0, .34f, 0), radius: .2f, height: .5f, edgeRadius: .06f, segments: 24);
            mesh.Paint = Palette.Milk;
            mesh.AddCylinder(new(0, .8f, 0), radius: .21f, height: .22f, edgeRadius: .04f, segments: 24);
            mesh.AddBox(0, 1.02f, 0, new(.62f, .09f, .26f), edgeRadius: .04f);
        }

        void DrawPlunger()
        {
            mesh.AddTube(radius: .06f, segments: 8, new(0, 1, 0), new(0, 1.36f, 0));
            mesh.AddCylinder(new(0, 1.34f, 0), radius: .19f, height: .09f, edgeRadius: .03f, segments: 20);
        }

        void DrawTip()
        {
            mesh.AddRevolved(new(0, .16f, 0), segments: 16, edgeRadius: .03f, new(0, 0), new(.07f, 0), new(.16f, .2f), new(0, .2f));
            mesh.Paint = Palette.Honey;
            mesh.AddSphere(new(0, .1f, 0), radius: .1f, detail: 4);
        }

        void DrawFace()
        {
            mesh.Paint = Palette.Night;
            mesh.ForBothSides(.075f, x => mesh.AddSphere(new(x, .66f, -.195f), new Vector3(.03f, .04f, .02f), detail: 3));
            mesh.AddSmile(new(0, .57f, -.2f), halfWidth: .07f, thickness: .015f);
        }
    }

    /// <summary>Draws a height chart that looks like a giraffe.</summary>
    public static void DrawHeightMeasure(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(.3f);
        mesh.AddStandingBox(0, 0, .1f, new(.85f, 3.9f, .16f), edgeRadius: .07f);
        mesh.Paint = Palette.Sky;
        mesh.AddStandingBox(0, 0, -.1f, new(1.2f, .14f, .9f), edgeRadius: .06f);
        DrawScale();
        DrawGiraffeHead();
        DrawSpots();
        DrawSlider();

        void DrawScale()
        {
            for (int i = 0; i < 12; i++)
            {
                bool isLong = i % 3 == 0;
                mesh.Paint = isLong ? Palette.Poppy : Palette.Cocoa;
                float x = -.26f + (isLong ? .04f : 0);
                mesh.AddBox(x, .5f + i * .24f, .01f, new(isLong ? .3f : .2f, .045f, .04f), edgeRadius: .015f, steps: 1);
            }
        }

        void DrawGiraffeHead()
        {
            mesh.Paint = Palette.Honey.Mix(Palette.Carrot, .2f).WithGloss(.3f);
            mesh.AddMetaballs([new(.05f, 4.1f, .05f, .42f), new(-.28f, 4, -.02f, .3f), new(-.45f, 3.95f, -.02f, .24f)],
                blendDistance: .2f, detail: 8);
            mesh.ForBothSides(.15f, DrawHorn);
            mesh.Paint = Palette.Night;
            mesh.AddSphere(new(-.05f, 4.2f, -.35f), radius: .06f, detail: 3);
            mesh.AddSphere(new(-.58f, 4, -.18f), radius: .03f, detail: 2);
        }

        void DrawHorn(float x)
        {
            float tipX = .17f + x * 1.3f;
            mesh.AddTube(radius: .045f, segments: 6, new(.15f + x, 4.4f, .05f), new(tipX, 4.72f, .05f));
            mesh.AddSphere(new(tipX, 4.75f, .05f), radius: .09f, detail: 3);
        }

        void DrawSpots()
        {
            mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .25f);
            foreach (var (x, y, radius) in new[] { (.25f, 1.15f, .14f), (.2f, 2.1f, .17f), (.28f, 2.9f, .13f), (.22f, 3.45f, .12f) })
                mesh.AddSphere(new(x, y, .02f), new Vector3(radius, radius * 1.15f, .025f), detail: 4);
        }

        void DrawSlider()
        {
            mesh.Paint = Palette.Lagoon;
            mesh.AddBox(0, 2.45f, -.28f, new(.7f, .09f, .85f), edgeRadius: .04f);
        }
    }

    /// <summary>Draws an eye chart with pictures instead of letters.</summary>
    public static void DrawEyeChart(MeshBuilder mesh)
    {
        DrawStand();
        using var _ = mesh.PushTransform(0, 1, 0);
        DrawBoard();
        DrawSign(0, 1.78f, radius: .3f, kind: 0);
        DrawSign(-.33f, 1.16f, radius: .2f, kind: 1);
        DrawSign(.33f, 1.16f, radius: .2f, kind: 3);
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = -1; i < 2; i++) DrawSign(i * .42f, .7f, radius: .14f, (i + 3) % 4);
        for (int i = 0; i < 4; i++) DrawSign((i - 1.5f) * .32f, .36f, radius: .09f, i);

        void DrawStand()
        {
            mesh.Paint = HandTools.Steel;
            mesh.AddTube(radius: .05f, segments: 7, new(0, .1f, .2f), new(0, 1.1f, .12f));
            mesh.Paint = mint;
            mesh.AddRevolved(new(0, 0, .2f), segments: 24, edgeRadius: .05f, new(0, 0), new(.55f, 0), new(.5f, .1f), new(0, .12f));
        }

        void DrawBoard()
        {
            mesh.Paint = mint;
            mesh.AddExtruded(mesh.CreateRoundedRectangle(.14f, -.85f, 0, .85f, 2.3f), thickness: .14f, edgeRadius: .05f);
            mesh.Paint = Palette.Milk.WithGloss(.2f);
            mesh.AddBox(0, 1.15f, -.05f, new(1.5f, 2.1f, .1f), edgeRadius: .04f);
        }

        void DrawSign(float x, float y, float radius, int kind)
        {
            var (colour, outline) = kind switch
            {
                0 => (Palette.Poppy, Symbols.CreateHeart(mesh, radius)),
                1 => (Palette.Ocean, Symbols.CreateStar(mesh, radius)),
                2 => (Palette.Carrot, Outline.Circle(default, radius * .85f, mesh.GetStepCount(20, min: 10))),
                _ => (Palette.Leaf, Garden.CreatePetals(mesh, 5, radius * .45f, radius)),
            };
            mesh.Paint = colour;
            mesh.AddExtruded(new(x, y, -.11f), outline, thickness: .05f, edgeRadius: .018f);
        }
    }

    /// <summary>Draws an X-ray screen that shows the bones of a hand.</summary>
    public static void DrawXRay(MeshBuilder mesh, Colour frame)
    {
        DrawFrame();
        mesh.Paint = Palette.Night.Mix(Palette.Ocean, .35f);
        mesh.AddBox(0, 2.15f, -.12f, new(2, 2.1f, .14f), edgeRadius: .06f);
        using (mesh.PushTransform(0, 2.1f, -.21f)) DrawHandBones(mesh);
        mesh.Paint = Palette.Lime.WithGlow(1, coloured: true);
        mesh.AddSphere(new(1, 1.05f, -.17f), radius: .07f, detail: 3);

        void DrawFrame()
        {
            mesh.Paint = frame;
            mesh.ForBothSides(1.05f, x =>
            {
                mesh.AddStandingBox(x, 0, 0, new(.24f, 3, .3f), edgeRadius: .1f);
                mesh.AddStandingBox(x, 0, 0, new(.34f, .16f, 1.2f), edgeRadius: .07f);
            });
            mesh.AddExtruded(mesh.CreateRoundedRectangle(.2f, -1.2f, .9f, 1.2f, 3.4f), thickness: .3f, edgeRadius: .1f);
        }
    }

    static void DrawHandBones(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .6f).WithGlow(.8f, coloured: true);
        DrawThumb();
        for (int i = 1; i < 5; i++) DrawFinger(i, length: .78f - MathF.Abs(i - 2.3f) * .06f, roll: (2 - i) * 17f, y: -.25f);
        DrawWrist();

        void DrawThumb() => DrawFinger(0, length: .5f, roll: 56, y: -.35f);

        void DrawFinger(int index, float length, float roll, float y)
        {
            using var _ = mesh.PushTransform(new Vector3((index - 2) * .09f, y, 0), roll: roll);
            foreach (var (start, end) in new[] { (.1f, .42f), (.5f, .74f), (.82f, 1f) })
                mesh.AddTube(radius: .05f, segments: 6, new(0, start * length * 1.2f, 0), new(0, end * length * 1.2f, 0));
        }

        void DrawWrist()
        {
            mesh.AddSphere(new(-.06f, -.36f, 0), new Vector3(.1f, .08f, .04f), detail: 4);
            mesh.AddSphere(new(.1f, -.36f, 0), new Vector3(.09f, .08f, .04f), detail: 4);
            mesh.ForBothSides(.08f, x => mesh.AddTube(radius: .055f, segments: 6, new(x, -.52f, 0), new(x, -.9f, 0)));
        }
    }

    /// <summary>Draws a medicine bottle with a spoon.</summary>
    public static void DrawMedicine(MeshBuilder mesh, Colour juice)
    {
        mesh.Paint = juice.WithGloss(.9f);
        mesh.AddRevolved(segments: 24, edgeRadius: .09f, new(0, 0), new(.3f, 0), new(.3f, .58f), new(.13f, .72f), new(0, .72f));
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(new(0, .7f, 0), segments: 20, edgeRadius: .03f, new(0, 0), new(.18f, 0), new(.17f, .2f), new(0, .2f));
        mesh.AddBox(0, .34f, -.28f, new(.34f, .3f, .08f), edgeRadius: .03f);
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(new(0, .34f, -.33f), Symbols.CreatePlus(mesh, halfWidth: .1f, thickness: .065f), thickness: .03f,
            edgeRadius: .01f);
        using (mesh.PushTransform(new Vector3(.62f, 0, -.1f), yaw: -20, scale: .75f)) Crockery.DrawSpoon(mesh, Palette.Sky);
    }

    /// <summary>Creates a doctor's bag with a lid that opens.</summary>
    /// <param name="sign">Colour of the cross on the front.</param>
    public static Toy CreateBag(Colour colour, Colour sign, string name)
    {
        const float HingeZ = .4f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = colour.WithGloss(.5f);
            Storage.DrawOpenBox(mesh, width: 1.6f, height: .82f, depth: .85f, thickness: .13f);
            using (mesh.PushTransform(0, .42f, -.43f)) DrawSign(mesh);
            DrawContents(mesh);
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .84f, HingeZ));
        model.AddPart(Joint.Lid, Model.Create(mesh =>
        {
            using (mesh.PushTransform(0, 0, -HingeZ)) DrawLid(mesh);
        }));
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 106 * open)),
            Sockets =
            [
                new(SocketKind.Hold, new(0, .15f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, .42f, -HingeZ), ParentJoint: Joint.Lid, CustomName: "Grip"),
            ],
        };

        void DrawSign(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddUprightDisc(radius: .27f, thickness: .05f, edgeRadius: .02f, segments: 24);
            mesh.Paint = sign;
            mesh.AddExtruded(new(0, 0, -.06f), Symbols.CreatePlus(mesh, halfWidth: .17f, thickness: .11f), thickness: .04f,
                edgeRadius: .015f);
        }

        static void DrawContents(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk.WithGloss(.1f);
            mesh.AddCylinder(new(-.4f, .15f, 0), radius: .25f, height: .5f, edgeRadius: .04f, segments: 18);
            mesh.Paint = Palette.Poppy;
            mesh.AddCylinder(new(.1f, .15f, .1f), radius: .15f, height: .55f, edgeRadius: .05f, segments: 14);
            mesh.Paint = Palette.Honey;
            mesh.AddCylinder(new(.48f, .15f, -.05f), radius: .17f, height: .48f, edgeRadius: .05f, segments: 14);
        }

        void DrawLid(MeshBuilder mesh)
        {
            mesh.Paint = colour.Mix(Palette.Milk, .12f).WithGloss(.5f);
            mesh.AddStandingBox(new(1.66f, .22f, .92f), edgeRadius: .1f, steps: 3);
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .05f, segments: 8, new(-.3f, .2f, 0), new(-.25f, .42f, 0), new(.25f, .42f, 0), new(.3f, .2f, 0));
            mesh.Paint = Palette.Honey;
            mesh.AddBox(0, .08f, -.46f, new(.2f, .18f, .08f), edgeRadius: .03f);
        }
    }

    public static void DrawClipboard(MeshBuilder mesh, Colour board)
    {
        mesh.Paint = board.WithGloss(.4f);
        mesh.AddExtruded(mesh.CreateRoundedRectangle(.1f, -.5f, 0, .5f, 1.4f), thickness: .1f, edgeRadius: .04f);
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        mesh.AddBox(0, .64f, -.045f, new(.84f, 1.14f, .05f), edgeRadius: .015f, steps: 1);
        mesh.Paint = HandTools.Steel;
        mesh.AddBox(0, 1.3f, -.08f, new(.42f, .16f, .1f), edgeRadius: .04f);
        if (mesh.Level != DetailLevel.Far) DrawCheckList();

        void DrawCheckList()
        {
            Colour[] dotColours = [Palette.Leaf, Palette.Leaf, Palette.Honey, Palette.Sky];
            for (int line = 0; line < dotColours.Length; line++)
            {
                float y = 1 - line * .25f;
                mesh.Paint = dotColours[line];
                mesh.AddSphere(new(-.27f, y, -.08f), new Vector3(.065f, .065f, .025f), detail: 3);
                mesh.Paint = Palette.Night.Mix(Palette.Milk, .4f);
                mesh.AddBox(.08f, y, -.075f, new(.42f, .05f, .02f), edgeRadius: .008f, steps: 1);
            }
        }
    }

    /// <summary>Draws an otoscope: an instrument with a lamp, for looking into ears.</summary>
    public static void DrawOtoscope(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 18,
            mesh.CreateSmoothProfile(new(0, 0), new(.1f, .02f), new(.12f, .12f), new(.09f, .4f), new(.1f, .65f)));
        mesh.AddSphere(new(0, .78f, 0), radius: .19f, detail: 6);
        mesh.Paint = Palette.Night;
        using (mesh.PushTransform(new Vector3(-.1f, .8f, 0), roll: 90))
            mesh.AddRevolved(segments: 16, edgeRadius: .02f, new(0, 0), new(.14f, 0), new(.05f, .32f), new(0, .32f));
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .4f).WithGlow(1);
        mesh.AddSphere(new(-.42f, .8f, 0), radius: .055f, detail: 3);
    }

    public static void DrawKneeHammer(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(segments: 14,
            mesh.CreateSmoothProfile(new(0, 0), new(.06f, .02f), new(.075f, .1f), new(.05f, .5f), new(.05f, .85f)));
        mesh.Paint = colour;
        using (mesh.PushTransform(new Vector3(0, .95f, 0), pitch: 90))
        {
            var head = mesh.RoundedOutline(.09f, new(-.28f, -.1f), new(.28f, -.1f), new(.1f, .17f), new(-.1f, .17f));
            mesh.AddExtruded(head, thickness: .2f, edgeRadius: .08f);
        }
    }

    /// <summary>Draws a round germ with a grumpy face.</summary>
    public static void DrawGerm(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.4f);
        mesh.AddMetaballs([new(0, .55f, 0, .42f), new(.16f, .42f, 0, .34f), new(-.16f, .42f, 0, .34f)], blendDistance: .2f,
            detail: 9, floor: 0);
        foreach (var (x, y) in new[] { (-.75f, .65f), (-.28f, .96f), (.28f, .96f), (.75f, .65f), (.98f, .05f), (-.98f, .05f) })
            DrawSpike(x, y);
        DrawEye(-.14f, radius: .15f);
        DrawEye(.17f, radius: .12f);
        mesh.AddTube(radius: .022f, segments: 5, new(-.13f, .34f, -.42f), new(-.04f, .385f, -.45f), new(.05f, .34f, -.45f),
            new(.14f, .39f, -.42f));

        void DrawSpike(float directionX, float directionY)
        {
            mesh.AddTube(radius: .045f, segments: 6, GetPoint(.36f), GetPoint(.56f));
            mesh.AddSphere(GetPoint(.58f), radius: .085f, detail: 4);

            Vector3 GetPoint(float distance) => new(directionX * distance, .5f + directionY * distance, 0);
        }

        void DrawEye(float x, float radius)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(x, .6f, -.32f), radius, detail: 5);
            mesh.Paint = Palette.Night;
            mesh.AddSphere(new(x * .85f, .59f, -.33f - radius * .72f), radius * .45f, detail: 4);
        }
    }

    /// <summary>Draws an examination couch.</summary>
    public static void DrawCouch(MeshBuilder mesh, Colour cloth)
    {
        DrawFrame();
        mesh.Paint = cloth.WithGloss(.35f);
        mesh.AddStandingBox(.55f, 1.06f, 0, new(2.9f, .34f, 1.7f), edgeRadius: .15f, steps: 3);
        using (mesh.PushTransform(new Vector3(-1.2f, 1.22f, 0), roll: -28))
            mesh.AddBox(-.35f, .02f, 0, new(1.2f, .32f, 1.7f), edgeRadius: .14f, steps: 3);
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        mesh.AddBox(.55f, 1.41f, 0, new(2.7f, .03f, .95f), edgeRadius: .01f, steps: 1);

        void DrawFrame()
        {
            mesh.Paint = HandTools.Steel;
            foreach (float z in stackalloc[] { -.6f, .6f })
                mesh.ForBothSides(1.7f, x => mesh.AddTube(radius: .07f, segments: 8, new(x, .07f, z), new(x * .94f, 1, z)));
            mesh.AddBox(0, 1, 0, new(3.9f, .14f, 1.5f), edgeRadius: .06f);
        }
    }

    /// <summary>Draws an oval wicker basket with a cushion. The upper rim is open at the front.</summary>
    public static void DrawPetBasket(MeshBuilder mesh, Colour wicker, Colour cushion)
    {
        const float DepthScale = .8f;
        const int RingCount = 3;
        for (int i = 0; i < RingCount; i++)
        {
            mesh.Paint = wicker.Mix(i % 2 == 0 ? Palette.Milk : Palette.Cocoa, .12f).WithGloss(.25f);
            using (mesh.PushTransform(0, .14f + i * .23f, .02f * i))
            using (mesh.PushScale(z: DepthScale))
                DrawRing(1.05f + i * .04f, isOpen: i == RingCount - 1);
        }
        mesh.Paint = cushion.WithGloss(.1f);
        using (mesh.PushScale(z: DepthScale))
            mesh.AddRevolved(segments: 30, edgeRadius: .14f, new(0, 0), new(.98f, 0), new(.98f, .3f), new(0, .38f));

        void DrawRing(float radius, bool isOpen)
        {
            var directions = isOpen ? Angle.DirectionsBetween(-58, 238, steps: 26) : Angle.DirectionsBetween(-90, 270, steps: 26);
            mesh.AddTube(radius: .14f, segments: 10,
                [.. directions.Select(direction => new Vector3(direction.X * radius, 0, direction.Y * radius))]);
        }
    }

    /// <summary>Creates a pet carrier with a door that opens.</summary>
    public static Toy CreateCarrier(Colour colour, Colour door)
    {
        const float HingeX = .62f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBody));
        model.AddBone(Joint.DoorRight, Joint.Body, new(HingeX, .15f, -.78f));
        model.AddPart(Joint.DoorRight, Model.Create(DrawDoor));
        return new()
        {
            Name = "Pet carrier",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.DoorRight, y: -110 * open)),
            Sockets =
            [
                new(SocketKind.Hold, new(0, .28f, .1f), new(0, 180, 0), Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, 1.55f, .1f), ParentJoint: Joint.Body, CustomName: "Grip"),
            ],
        };

        void DrawBody(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            DrawFront(mesh);
            mesh.ForBothSides(.78f, x => DrawSide(mesh, x));
            mesh.AddStandingBox(0, 0, .1f, new(1.6f, .16f, 1.6f), edgeRadius: .06f);
            mesh.AddStandingBox(0, 1.18f, .1f, new(1.6f, .16f, 1.75f), edgeRadius: .07f);
            mesh.AddStandingBox(0, .05f, .9f, new(1.6f, 1.2f, .12f), edgeRadius: .05f);
            mesh.Paint = door;
            mesh.AddTube(radius: .07f, segments: 8, new(0, 1.3f, -.35f), new(0, 1.55f, -.28f), new(0, 1.55f, .45f), new(0, 1.3f, .52f));
            mesh.Paint = Palette.Blossom.WithGloss(.1f);
            mesh.AddStandingBox(0, .14f, .1f, new(1.4f, .14f, 1.4f), edgeRadius: .06f);
        }

        static void DrawFront(MeshBuilder mesh)
        {
            var outline = mesh.CreateRoundedRectangle(.24f, -.85f, 0, .85f, 1.3f);
            var doorway = mesh.CreateRoundedRectangle(.18f, -.6f, .18f, .6f, 1.12f);
            using (mesh.PushTransform(0, 0, -.72f)) mesh.AddExtruded(outline, thickness: .16f, edgeRadius: .06f, doorway);
        }

        static void DrawSide(MeshBuilder mesh, float x)
        {
            var outline = mesh.CreateRoundedRectangle(.2f, -.85f, 0, .85f, 1.3f);
            int airHoleCount = mesh.Level == DetailLevel.Far ? 0 : 3;
            var airHoles = Enumerable.Range(0, airHoleCount)
                .Select(i => mesh.CreateRoundedRectangle(.05f, -.5f + i * .38f, .62f, -.26f + i * .38f, 1.04f));
            using (mesh.PushTransform(new Vector3(x, 0, .1f), yaw: 90))
                mesh.AddExtruded(outline, thickness: .14f, edgeRadius: .05f, [.. airHoles]);
        }

        void DrawDoor(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(-HingeX, 0, 0);
            mesh.Paint = door;
            foreach (float y in stackalloc[] { .05f, .5f, .95f }) mesh.AddTube(radius: .04f, segments: 7, new(-.58f, y, 0), new(.6f, y, 0));
            for (int i = -2; i <= 2; i++) mesh.AddTube(radius: .035f, segments: 6, new(i * .28f, .04f, 0), new(i * .28f, .96f, 0));
        }
    }

    /// <summary>Draws a cone collar, which stops a pet from licking its wounds.</summary>
    public static void DrawCollar(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.Mix(Palette.Milk, .5f).WithGloss(.8f);
        mesh.AddRevolved(segments: 30, edgeRadius: .02f, new(.3f, 0), new(.34f, 0), new(.78f, .62f), new(.74f, .62f), new(.3f, .04f));
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 28, edgeRadius: .03f, new(.29f, 0), new(.37f, 0), new(.37f, .12f), new(.29f, .12f));
    }

    public static void DrawPetBrush(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddSphere(new(0, .42f, 0), new Vector3(.42f, .13f, .27f), detail: 7);
        mesh.AddTube(radius: .05f, segments: 8, new(-.3f, .46f, 0), new(-.2f, .72f, 0), new(.2f, .72f, 0), new(.3f, .46f, 0));

        mesh.Paint = Palette.Milk;
        for (int column = 0; column < 6; column++)
            for (int row = 0; row < 3; row++)
            {
                Vector3 root = new((column - 2.5f) * .115f, .36f, (row - 1) * .14f);
                Vector3 tip = new((column - 2.5f) * .125f, .03f, (row - 1) * .16f);
                mesh.AddTube(radius: .028f, segments: 5, root, tip);
            }
    }
}
