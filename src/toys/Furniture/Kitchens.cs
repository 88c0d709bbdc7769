using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Furniture;

/// <summary>
/// Models of kitchen furniture and appliances. Those that stand on the floor are three pegs wide, so that they fit side by side.
/// </summary>
static class Kitchens
{
    public const float Width = 3 * Grid.PegSpacing;
    public const float Height = 1.9f;
    public const float Depth = 1.8f;

    internal static readonly Paint Steel = Palette.Milk.Mix(Palette.Night, .16f);
    internal static readonly Paint Water = Palette.Sky.Mix(Palette.Milk, .25f);
    internal static readonly Paint Dark = Palette.Night.Mix(Palette.Cocoa, .2f).WithGloss(.2f);

    // Joints of the parts of appliances.
    const Joint OvenDoor = Joint.Lid;
    const Joint FridgeDoor = Joint.DoorRight;
    const Joint FreezerDoor = Joint.DoorLeft;
    const Joint Turntable = Joint.Rotor;
    const Joint Toast = Joint.Stick;
    const Joint MixerHead = Joint.Lid;
    const Joint MixerBowl = Joint.Scoop;
    const Joint Whisk = Joint.Rotor;
    const Joint HotTap = Joint.HandLeft;
    const Joint ColdTap = Joint.HandRight;
    const Joint RunningWater = Joint.Scoop;


    // Lowers the toast, and makes it jump out of the toaster after two seconds.
    static readonly Clip toasting = Clip.Loop("Toaster", seconds: 3, (pose, t) =>
    {
        float height = Curves.InterpolateKeys(t, (0, 0), (.3f, -.38f), (2, -.38f), (2.12f, .75f), (2.4f, -.05f), (2.5f, .06f), (2.6f, 0));
        pose.Move(Toast, y: height);
    });

    /// <summary>Draws the body of a cupboard with an open front, with or without a worktop.</summary>
    public static void DrawCabinet(MeshBuilder mesh, float width, Colour colour, Colour top, bool worktop = true)
    {
        mesh.Paint = colour;
        mesh.ForBothSides(width / 2 - .09f, x => mesh.AddStandingBox(x, 0, 0, new(.18f, Height - .16f, Depth), edgeRadius: .06f));
        mesh.AddStandingBox(0, .2f, Depth / 2 - .08f, new(width - .2f, Height - .4f, .12f), edgeRadius: .03f, steps: 1);
        mesh.AddStandingBox(0, 0, 0, new(width - .1f, .3f, Depth - .1f), edgeRadius: .05f);
        mesh.AddStandingBox(0, Height - .3f, 0, new(width - .1f, .16f, Depth - .06f), edgeRadius: .04f);
        if (worktop) mesh.SetPaint(top).AddStandingBox(0, Height - .18f, -.04f, new(width, .18f, Depth + .1f), edgeRadius: .08f);
    }

    static void DrawKnobs(MeshBuilder mesh, int count, float y, Colour colour)
    {
        for (int i = 0; i < count; i++)
            using (mesh.PushTransform((i - (count - 1) / 2f) * .42f, y, -Depth / 2 + .02f))
            {
                mesh.SetPaint(colour).AddUprightDisc(radius: .13f, thickness: .16f, edgeRadius: .05f, segments: 16);
                if (mesh.Level == DetailLevel.Near)
                    mesh.SetPaint(Palette.Milk).AddBox(0, .05f, -.16f, new(.04f, .12f, .03f), edgeRadius: .01f, steps: 1);
            }
    }

    // Centres and radii of the cooker's hobs.
    static readonly (float X, float Z, float Radius)[] hobs =
        [(-.55f, -.42f, .36f), (.55f, -.42f, .42f), (-.55f, .4f, .42f), (.55f, .4f, .36f)];

    /// <summary>Creates a cooker with an oven door that opens downwards. Four pots fit on top.</summary>
    public static Toy CreateCooker(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawCookerBody(mesh, colour)));
        model.AddBone(OvenDoor, Joint.Body, new(0, .3f, -Depth / 2 + .04f));
        model.AddPart(OvenDoor, Model.Create(mesh => DrawOvenDoor(mesh, colour)));
        return new()
        {
            Name = "Cooker", RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(OvenDoor, x: -86 * open)),
            Sockets =
            [
                new(SocketKind.Hold, new(0, .75f, 0), ParentJoint: Joint.Body, CustomName: "Oven"),
                .. hobs.Select((hob, i) =>
                    new Socket(SocketKind.Hold, new(hob.X, Height + .06f, hob.Z), ParentJoint: Joint.Body, CustomName: $"Hob {i + 1}")),
            ],
        };
    }

    static void DrawCookerBody(MeshBuilder mesh, Colour colour)
    {
        DrawCabinet(mesh, Width, colour, Palette.Night);
        mesh.SetPaint(colour).AddStandingBox(0, Height - .52f, -Depth / 2 + .08f, new(Width, .4f, .2f), edgeRadius: .07f);
        DrawKnobs(mesh, 5, Height - .3f, Palette.Honey);
        mesh.SetPaint(colour).AddStandingBox(0, Height - .1f, Depth / 2 - .02f, new(Width, .55f, .14f), edgeRadius: .06f);
        DrawHobs(mesh);
        DrawOvenInterior(mesh);
    }

    static void DrawHobs(MeshBuilder mesh)
    {
        foreach (var (x, z, radius) in hobs)
            using (mesh.PushTransform(x, Height, z))
            {
                mesh.SetPaint(Steel).AddFlatRing(radius, thickness: .05f, segments: 20);
                mesh.SetPaint(Palette.Poppy.WithGlow(.8f, coloured: true)).AddRevolved(segments: 16, Outline.SmoothOpen(
                    new(radius * .6f, 0), new(radius * .5f, .03f), new(0, .035f)));
            }
    }

    static void DrawOvenInterior(MeshBuilder mesh)
    {
        mesh.SetPaint(Dark).AddStandingBox(0, .28f, Depth / 2 - .2f, new(Width - .36f, 1.1f, .08f), edgeRadius: .02f, steps: 1);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Steel);
        for (int i = 0; i < 7; i++)
            mesh.AddTube(radius: .03f, segments: 5, new((i - 3) * .3f, .72f, -.75f), new((i - 3) * .3f, .72f, .7f));
    }

    static void DrawOvenDoor(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddExtruded(
            mesh.RoundedOutline(.12f, new(-1.06f, 0), new(1.06f, 0), new(1.06f, 1.06f), new(-1.06f, 1.06f)),
            thickness: .2f, edgeRadius: .07f,
            mesh.RoundedOutline(.14f, new(-.74f, .22f), new(.74f, .22f), new(.74f, .74f), new(-.74f, .74f)));
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .35f).WithGlow(.9f))
            .AddBox(0, .5f, .02f, new(1.56f, .64f, .08f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Palette.Milk)
            .AddTube(radius: .06f, segments: 8, new(-.7f, .9f, -.1f), new(-.66f, .9f, -.24f), new(.66f, .9f, -.24f), new(.7f, .9f, -.1f));
    }

    /// <summary>Creates a fridge with a freezer compartment at the top. Both doors open.</summary>
    public static Toy CreateFridge(Colour colour)
    {
        const float FridgeWidth = 2.5f;
        const float FridgeHeight = 4.5f;
        const float FridgeDepth = 1.9f;
        const float FreezerBottom = 3.2f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBody));
        AddDoor(FridgeDoor, .22f, FreezerBottom - .03f);
        AddDoor(FreezerDoor, FreezerBottom + .03f, FridgeHeight - .04f);
        return new()
        {
            Name = "Fridge", RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) =>
            {
                pose.Rotate(FridgeDoor, y: -108 * open);
                pose.Rotate(FreezerDoor, y: -70 * open);
            }),
            Sockets = [CreateShelf("Low shelf", .35f), CreateShelf("Middle shelf", 1.24f), CreateShelf("High shelf", 2.19f),
                CreateShelf("Top", FridgeHeight)],
        };

        static Socket CreateShelf(string name, float height) =>
            new(SocketKind.Hold, new(0, height, 0), ParentJoint: Joint.Body, CustomName: name);

        void AddDoor(Joint joint, float bottom, float top)
        {
            model.AddBone(joint, Joint.Body, new(FridgeWidth / 2 - .06f, bottom, -FridgeDepth / 2 - .02f));
            model.AddPart(joint, Model.Create(mesh =>
            {
                using var _ = mesh.PushTransform(.06f - FridgeWidth / 2, 0, 0);
                DrawDoor(mesh, height: top - bottom);
                if (joint == FridgeDoor) DrawHeart(mesh);
            }));
        }

        void DrawDoor(MeshBuilder mesh, float height)
        {
            mesh.SetPaint(colour.Mix(Palette.Milk, .1f)).AddStandingBox(new(FridgeWidth - .04f, height, .36f), edgeRadius: .16f, steps: 4);
            DrawHandle(mesh, x: -FridgeWidth / 2 + .32f, height);
        }

        static void DrawHandle(MeshBuilder mesh, float x, float doorHeight) =>
            mesh.SetPaint(Palette.Milk).AddTube(radius: .07f, segments: 8, new(x, doorHeight * .3f, -.14f),
                new(x, doorHeight * .34f, -.32f), new(x, doorHeight * .66f, -.32f), new(x, doorHeight * .7f, -.14f));

        static void DrawHeart(MeshBuilder mesh)
        {
            using (mesh.PushTransform(.35f, 1.9f, -.2f))
                mesh.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateHeart(mesh, radius: .2f), thickness: .08f, edgeRadius: .03f);
        }

        void DrawBody(MeshBuilder mesh)
        {
            mesh.SetPaint(colour);
            mesh.ForBothSides(FridgeWidth / 2 - .1f,
                x => mesh.AddStandingBox(x, .1f, 0, new(.22f, FridgeHeight - .15f, FridgeDepth), edgeRadius: .1f));
            mesh.AddStandingBox(0, .1f, FridgeDepth / 2 - .1f, new(FridgeWidth - .2f, FridgeHeight - .2f, .18f), edgeRadius: .05f);
            foreach (float y in stackalloc[] { .1f, FreezerBottom - .05f, FridgeHeight - .3f })
                mesh.AddStandingBox(0, y, 0, new(FridgeWidth - .04f, .24f, FridgeDepth), edgeRadius: .1f);
            mesh.SetPaint(Palette.Milk).AddStandingBox(0, .3f, FridgeDepth / 2 - .26f, new(FridgeWidth - .4f, FreezerBottom - .3f, .06f),
                edgeRadius: .02f, steps: 1);
            mesh.ForBothSides(FridgeWidth / 2 - .3f,
                x => mesh.SetPaint(Dark).AddStandingBox(x, 0, -.6f, new(.3f, .14f, .3f), edgeRadius: .05f, steps: 1));
            if (mesh.Level == DetailLevel.Far) return;
            DrawShelves(mesh);
            DrawFood(mesh);
        }

        void DrawShelves(MeshBuilder mesh)
        {
            mesh.SetPaint(Steel);
            foreach (float y in stackalloc[] { 1.2f, 2.15f })
                mesh.AddBox(0, y, .05f, new(FridgeWidth - .4f, .07f, FridgeDepth - .45f), edgeRadius: .03f, steps: 1);
        }

        void DrawFood(MeshBuilder mesh)
        {
            // Draw a milk bottle, a melon, cheese, juice and apples.
            mesh.SetPaint(Palette.Milk).AddRevolved(new(-.65f, 1.24f, -.1f), segments: 14, edgeRadius: .05f,
                new(0, 0), new(.2f, 0), new(.2f, .45f), new(.1f, .62f), new(0, .62f));
            mesh.SetPaint(Palette.Leaf).AddSphere(new(.25f, 1.55f, 0), radius: .32f, detail: 5);
            mesh.SetPaint(Palette.Honey).AddStandingBox(-.45f, 2.19f, 0, new(.6f, .35f, .5f), edgeRadius: .07f);
            mesh.SetPaint(Palette.Carrot)
                .AddRevolved(new(.4f, 2.19f, 0), segments: 14, edgeRadius: .05f, new(0, 0), new(.18f, 0), new(.18f, .52f), new(0, .52f));
            mesh.SetPaint(Palette.Poppy);
            for (int i = 0; i < 4; i++) mesh.AddSphere(new(-.6f + i * .4f, .52f, i % 2 * .2f - .2f), radius: .2f, detail: 4);
        }
    }

    /// <summary>Creates a sink. While the toy is open, water runs from the tap.</summary>
    public static Toy CreateSink(Colour colour, Colour doors)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawCabinet(mesh, Width, colour, Palette.Milk, worktop: false);
            mesh.SetPaint(doors);
            mesh.ForBothSides(.58f, x => mesh.AddStandingBox(x, .24f, -Depth / 2, new(1.08f, 1.32f, .14f), edgeRadius: .06f));
            mesh.SetPaint(Palette.Honey);
            mesh.ForBothSides(.16f, x => mesh.AddSphere(new(x, 1.15f, -Depth / 2 - .12f), radius: .09f, detail: 4));
            DrawWorktop(mesh, Width, .82f, .52f);
        }));
        AddTap(model, new(0, Height, .68f), height: .95f, .62f);
        return new()
        {
            Name = "Sink", RiggedModel = model, Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .5f, PoseTap),
            Sockets = [new(SocketKind.Hold, new(0, Height - .5f, -.1f), ParentJoint: Joint.Body, CustomName: "Basin")],
        };
    }

    // Draws the worktop of a sink with a sunken basin.
    static void DrawWorktop(MeshBuilder mesh, float width, float basinHalfWidth, float basinHalfDepth)
    {
        using (mesh.PushTransform(new Vector3(0, Height - .09f, -.04f), pitch: 90))
        {
            float x = width / 2;
            float z = Depth / 2 + .05f;
            var board = mesh.RoundedOutline(.08f, new(-x, -z), new(x, -z), new(x, z), new(-x, z));
            var opening = mesh.RoundedOutline(.22f,
                new(-basinHalfWidth, -basinHalfDepth - .1f), new(basinHalfWidth, -basinHalfDepth - .1f),
                new(basinHalfWidth, basinHalfDepth - .1f), new(-basinHalfWidth, basinHalfDepth - .1f));
            mesh.SetPaint(Palette.Straw.Mix(Palette.Milk, .35f)).AddExtruded(board, thickness: .18f, edgeRadius: .07f, opening);
        }
        mesh.SetPaint(Steel);
        mesh.ForBothSides(basinHalfWidth, x =>
            mesh.AddStandingBox(x, Height - .6f, -.14f, new(.08f, .6f, 2 * basinHalfDepth + .06f), edgeRadius: .03f, steps: 1));
        foreach (float z in stackalloc[] { -basinHalfDepth, basinHalfDepth })
            mesh.AddStandingBox(0, Height - .6f, z - .14f, new(2 * basinHalfWidth + .06f, .6f, .08f), edgeRadius: .03f, steps: 1);
        mesh.AddStandingBox(0, Height - .64f, -.14f, new(2 * basinHalfWidth, .08f, 2 * basinHalfDepth), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Dark)
            .AddRevolved(new(0, Height - .57f, -.14f), segments: 16, edgeRadius: .01f, new(.12f, 0), new(.1f, .02f), new(0, .02f));
    }

    /// <summary>Adds a water tap with two handles to the model of a sink or bath, together with the stream of water.</summary>
    /// <param name="reach">Distance from the foot of the tap to its outlet.</param>
    /// <param name="drop">Length of the stream of water.</param>
    public static void AddTap(RiggedModel model, Vector3 position, float height, float reach, float drop = .9f)
    {
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(position);
            mesh.SetPaint(Steel).AddRevolved(segments: 18, edgeRadius: .04f, new(0, 0), new(.19f, 0), new(.15f, .14f), new(0, .16f));
            mesh.AddTube(radius: .085f, segments: 10,
                new(0, .05f, 0), new(0, height * .7f, 0), new(0, height, -reach * .35f), new(0, height * .95f, -reach * .85f),
                new(0, height * .72f, -reach));
        }));
        foreach (var (joint, x, colour) in new[] { (HotTap, -.38f, Palette.Poppy), (ColdTap, .38f, Palette.Ocean) })
        {
            model.AddBone(joint, Joint.Body, position + new Vector3(x, 0, 0));
            model.AddPart(joint, Model.Create(mesh => DrawTapHandle(mesh, colour)));
        }
        model.AddBone(RunningWater, Joint.Body, position + new Vector3(0, height * .72f, -reach), scale: new(HiddenParts.Scale));
        model.AddPart(RunningWater, Model.Create(mesh => DrawRunningWater(mesh, drop)));
    }

    static void DrawRunningWater(MeshBuilder mesh, float length) =>
        mesh.SetPaint(Water).AddTube(segments: 9, t => .06f + .03f * t, new(0, -.02f, 0), new(0, -length * .6f, 0), new(0, -length, 0));

    static void DrawTapHandle(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Steel).AddRevolved(segments: 14, edgeRadius: .03f, new(0, 0), new(.11f, 0), new(.08f, .2f), new(0, .2f));
        mesh.SetPaint(colour).AddTube(radius: .055f, segments: 7, new(-.17f, .24f, 0), new(.17f, .24f, 0));
        mesh.AddTube(radius: .055f, segments: 7, new(0, .24f, -.17f), new(0, .24f, .17f));
        mesh.AddSphere(new(0, .27f, 0), new Vector3(.1f, .06f, .1f), detail: 3);
    }

    /// <summary>Turns the handles of a water tap and lets its water run.</summary>
    /// <param name="open">0 for closed, 1 for fully open.</param>
    public static void PoseTap(Pose pose, float open)
    {
        pose.Rotate(HotTap, y: 130 * open);
        pose.Rotate(ColdTap, y: -130 * open);
        pose.ScaleHiddenPart(RunningWater, MathF.Min(open * 3, 1), open);
    }

    /// <summary>Creates a two-door kitchen cupboard with a worktop.</summary>
    public static Toy CreateCupboard(Colour colour, Colour doors)
    {
        var doorModel = Model.Create(mesh => DrawCabinetFront(mesh, CupboardDoorWidth, Height - .45f, doors));
        return CreateCupboard("Kitchen cupboard", Height, Depth, DrawCabinetInColour, doorModel, doorBottom: .22f, floorHeight: .3f);

        void DrawCabinetInColour(MeshBuilder mesh) => DrawCabinet(mesh, Width, colour, Palette.Straw.Mix(Palette.Milk, .35f));
    }

    /// <summary>Creates a two-door kitchen cupboard that hangs on the wall.</summary>
    public static Toy CreateWallCupboard(Colour colour, Colour doors)
    {
        const float CupboardHeight = 1.9f;
        const float CupboardDepth = 1.1f;
        var doorModel = Model.Create(mesh => DrawCabinetFront(mesh, CupboardDoorWidth, CupboardHeight - .06f, doors));
        return CreateCupboard("Wall cupboard", CupboardHeight, CupboardDepth, DrawWallCabinet, doorModel,
            doorBottom: .03f, floorHeight: .18f);

        void DrawWallCabinet(MeshBuilder mesh)
        {
            mesh.SetPaint(colour);
            mesh.ForBothSides(Width / 2 - .09f,
                x => mesh.AddStandingBox(x, 0, 0, new(.18f, CupboardHeight, CupboardDepth), edgeRadius: .07f));
            foreach (float y in stackalloc[] { 0, .9f, CupboardHeight - .18f })
                mesh.AddStandingBox(0, y, 0, new(Width - .1f, .18f, CupboardDepth), edgeRadius: .07f);
            mesh.AddStandingBox(0, 0, CupboardDepth / 2 - .08f, new(Width - .2f, CupboardHeight, .12f), edgeRadius: .03f, steps: 1);
        }
    }

    const float CupboardDoorWidth = Width / 2 - .03f;

    /// <summary>Creates a cupboard with two doors, jars, and room for objects inside and on top.</summary>
    /// <param name="rightDoor">Model of the right door. The left door is its mirror image.</param>
    static Toy CreateCupboard(string name, float height, float depth, Action<MeshBuilder> drawCabinet, Model rightDoor, float doorBottom,
        float floorHeight)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            drawCabinet(mesh);
            if (mesh.Level != DetailLevel.Far) DrawJars(mesh);
        }));
        Vector3 hinge = new(Width / 2 - .02f, doorBottom, -depth / 2 - .02f);
        model.AddLimbPair(Joint.DoorRight, Joint.Body, hinge, rightDoor, leftModel: rightDoor.Mirrored());
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f,
                (pose, open) => pose.RotatePair(Joint.DoorRight, y: -110 * open)),
            Sockets =
            [
                new(SocketKind.Hold, new(0, floorHeight, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, height, 0), ParentJoint: Joint.Body, CustomName: "Top"),
            ],
        };
    }

    static void DrawJars(MeshBuilder mesh)
    {
        foreach (var (x, y, tint) in new[] { (-.7f, .28f, Palette.Poppy), (-.2f, .28f, Palette.Honey), (.6f, .28f, Palette.Sky) })
            mesh.SetPaint(tint)
                .AddRevolved(new(x, y, 0), segments: 14, edgeRadius: .05f, new(0, 0), new(.2f, 0), new(.2f, .42f), new(0, .42f));
    }

    static void DrawCabinetFront(MeshBuilder mesh, float width, float height, Colour colour)
    {
        using var _ = mesh.PushTransform(-width / 2, 0, 0);
        mesh.SetPaint(colour).AddStandingBox(new(width - .02f, height, .14f), edgeRadius: .06f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .25f))
            .AddStandingBox(0, .18f, -.06f, new(width - .42f, height - .36f, .08f), edgeRadius: .035f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-width / 2 + .14f, height * .55f, -.14f), radius: .09f, detail: 4);
    }

    /// <summary>Creates a microwave oven with a plate that rotates while the oven is on.</summary>
    public static Toy CreateMicrowave(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawMicrowaveBody(mesh, colour)));
        model.AddBone(Turntable, Joint.Body, new(-.12f, .17f, -.02f));
        model.AddPart(Turntable, Model.Create(DrawTurntable));
        model.AddBone(Joint.DoorRight, Joint.Body, new(.66f, .05f, -.56f));
        model.AddPart(Joint.DoorRight, Model.Create(mesh => DrawMicrowaveDoor(mesh, colour)));
        return new()
        {
            Name = "Microwave", RiggedModel = model,
            Controller = WorkControllers.CreateWorking(RideClips.Still,
                Clip.Loop("Microwave", seconds: 4, (pose, t) => pose.Rotate(Turntable, y: 90 * t))),
            Sockets =
            [
                new(SocketKind.Hold, new(-.12f, .23f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, 1.16f, 0), ParentJoint: Joint.Body, CustomName: "Top"),
            ],
        };
    }

    static void DrawMicrowaveBody(MeshBuilder mesh, Colour colour)
    {
        const float ControlPanelWidth = .5f, WallWidth = .16f;
        mesh.SetPaint(colour);
        mesh.ForBothSides(.95f,
            x => mesh.AddStandingBox(x, 0, 0, new(x > 0 ? ControlPanelWidth : WallWidth, 1.15f, 1.1f), edgeRadius: .07f));
        foreach (float y in stackalloc[] { 0, 1f }) mesh.AddStandingBox(0, y, 0, new(2.06f, .16f, 1.1f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .4f).WithGlow(.8f))
            .AddStandingBox(0, .05f, .48f, new(1.9f, 1.05f, .1f), edgeRadius: .02f, steps: 1);
        DrawMicrowaveDial(mesh, y: .82f, Palette.Poppy);
        DrawMicrowaveDial(mesh, y: .42f, Palette.Ocean);
    }

    static void DrawMicrowaveDial(MeshBuilder mesh, float y, Colour colour)
    {
        using (mesh.PushTransform(.95f, y, -.53f))
            mesh.SetPaint(colour).AddUprightDisc(radius: .13f, thickness: .1f, edgeRadius: .04f, segments: 16);
    }

    static void DrawTurntable(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 22, edgeRadius: .02f, new(0, 0), new(.46f, 0), new(.46f, .05f), new(0, .05f));
        mesh.SetPaint(Palette.Sky)
            .AddRevolved(segments: 16, edgeRadius: .04f, new(0, .05f), new(.2f, .05f), new(.32f, .28f), new(.26f, .28f), new(0, .22f));
    }

    static void DrawMicrowaveDoor(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(-.83f, 0, 0);
        var door = mesh.RoundedOutline(.1f, new(-.83f, 0), new(.83f, 0), new(.83f, 1.05f), new(-.83f, 1.05f));
        var window = mesh.RoundedOutline(.12f, new(-.56f, .22f), new(.62f, .22f), new(.62f, .83f), new(-.56f, .83f));
        mesh.SetPaint(colour.Mix(Palette.Milk, .2f)).AddExtruded(door, thickness: .12f, edgeRadius: .05f, window);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .045f, segments: 7, new(-.7f, .25f, -.1f), new(-.7f, .8f, -.1f));
    }

    /// <summary>Creates a toaster. Two slices of bread sink into it and pop up again.</summary>
    public static Toy CreateToaster(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawToasterBody(mesh, colour)));
        model.AddBone(Toast, Joint.Body, new(0, .55f, 0));
        model.AddPart(Toast, Model.Create(DrawToast));
        return new()
        {
            Name = "Toaster", RiggedModel = model,
            Controller = WorkControllers.CreateWorking(RideClips.Still, toasting),
        };
    }

    static void DrawToasterBody(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, .06f, 0, new(1.35f, .85f, .85f), edgeRadius: .2f, steps: 4);
        mesh.SetPaint(Dark);
        foreach (float z in stackalloc[] { -.18f, .18f }) mesh.AddBox(0, .91f, z, new(1, .04f, .2f), edgeRadius: .015f, steps: 1);
        mesh.AddStandingBox(0, 0, 0, new(1.15f, .1f, .7f), edgeRadius: .04f, steps: 1);
        using (mesh.PushTransform(.3f, .35f, -.42f))
            mesh.SetPaint(Palette.Honey).AddUprightDisc(radius: .12f, thickness: .08f, edgeRadius: .03f, segments: 16);
    }

    static void DrawToast(MeshBuilder mesh)
    {
        foreach (float z in stackalloc[] { -.18f, .18f })
            using (mesh.PushTransform(new Vector3(0, 0, z), scale: .42f))
                Breads.DrawSlice(mesh, Breads.Crust, Breads.Toasted);
        mesh.SetPaint(Palette.Milk).AddBox(-.72f, .12f, 0, new(.16f, .1f, .26f), edgeRadius: .04f);
    }

    /// <summary>Creates a mixer with a spinning whisk and a head that can be lifted. Its bowl is on <see cref="Joint.Scoop"/>.</summary>
    public static Toy CreateMixer(Colour colour, Colour bowl)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawMixerStand(mesh, colour)));
        model.AddBone(MixerBowl, Joint.Body, new(0, .2f, -.3f));
        model.AddPart(MixerBowl, Model.Create(mesh => DrawMixerBowl(mesh, bowl)));
        model.AddBone(MixerHead, Joint.Body, new(0, 1.48f, .62f));
        model.AddPart(MixerHead, Model.Create(mesh => DrawMixerHead(mesh, colour)));
        model.AddBone(Whisk, MixerHead, new(0, -.2f, -.92f));
        model.AddPart(Whisk, Model.Create(mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, roll: 180)) Crockery.DrawWhiskLoops(mesh, height: .62f, radius: .2f);
        }));
        var controller = WorkControllers.CreateWorking(RideClips.Still, Clip.Loop("Mixer", seconds: 1, (pose, t) =>
        {
            pose.Rotate(Whisk, y: 1080 * t % 360);
            pose.Squash(Joint.Body, .008f * Curves.SineWave(t, 8));
        }));
        return new()
        {
            Name = "Mixer", RiggedModel = model, Controller = WithOpening(controller, (pose, open) => pose.Rotate(MixerHead, x: 52 * open)),
        };
    }

    static void DrawMixerStand(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, 0, 0, new(1, .22f, 1.7f), edgeRadius: .1f, steps: 3);
        mesh.AddStandingBox(0, .1f, .6f, new(.62f, 1.35f, .5f), edgeRadius: .2f, steps: 4);
    }

    static void DrawMixerBowl(MeshBuilder mesh, Colour bowl)
    {
        mesh.SetPaint(bowl).AddRevolved(segments: 26, edgeRadius: .05f,
            new(0, 0), new(.3f, 0), new(.3f, .05f), new(.52f, .4f), new(.6f, .72f), new(.54f, .72f), new(.44f, .36f),
            new(0, .3f));
        mesh.SetPaint(Palette.Blossom.WithGloss(.4f))
            .AddRevolved(new(0, .5f, 0), segments: 20, edgeRadius: .03f, new(.5f, 0), new(.3f, .06f), new(0, .1f));
    }

    static void DrawMixerHead(MeshBuilder mesh, Colour colour)
    {
        using (mesh.PushTransform(0, .05f, -.6f)) mesh.SetPaint(colour).AddBox(new(.72f, .58f, 1.9f), edgeRadius: .28f, steps: 4);
        using (mesh.PushTransform(0, .05f, -1.55f))
            mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .16f, thickness: .06f, edgeRadius: .03f, segments: 16);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .05f, segments: 7, new(-.37f, .05f, -1.4f), new(-.37f, .05f, .1f));
        mesh.AddTube(radius: .05f, segments: 7, new(.37f, .05f, -1.4f), new(.37f, .05f, .1f));
    }

    /// <summary>Returns a copy of an appliance's controller with an animation for opening and closing.</summary>
    /// <param name="poseOpening">Poses the appliance. The argument is its opening, from 0 for closed to 1 for open.</param>
    public static AnimatorController WithOpening(AnimatorController controller, Action<Pose, float> poseOpening)
    {
        var openingController = WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, poseOpening);
        var openingStates = openingController.Layers[0].States.ToDictionary(state => state.Name);
        var layer = controller.Layers[0];
        return controller with { Layers = [layer with { States = [.. layer.States.Select(ReplaceClip)] }] };

        AnimatorState ReplaceClip(AnimatorState state)
        {
            bool isOpening = state.Name is "Open" or "Close" or "Opened";
            return isOpening ? state with { Clip = openingStates[state.Name].Clip } : state;
        }
    }
}
