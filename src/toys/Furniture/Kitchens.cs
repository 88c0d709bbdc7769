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
        var model = Bodywork.CreateStandingRig(mesh => DrawCookerBody(mesh, colour));
        model.AddMovingPart(OvenDoor, new(0, .3f, -Depth / 2 + .04f), mesh => DrawOvenDoor(mesh, colour));
        return new()
        {
            Name = "Cooker",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(OvenDoor, x: -86 * open)),
            Sockets =
            [
                Socket.Hold("Oven", new(0, .75f, 0)),
                .. hobs.Select((hob, i) => Socket.Hold($"Hob {i + 1}", new(hob.X, Height + .06f, hob.Z))),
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
        var door = mesh.CreateRoundedRectangle(.12f, left: -1.06f, bottom: 0, right: 1.06f, top: 1.06f);
        var window = mesh.CreateRoundedRectangle(.14f, left: -.74f, bottom: .22f, right: .74f, top: .74f);
        mesh.SetPaint(colour).AddExtruded(door, thickness: .2f, edgeRadius: .07f, window);
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .35f).WithGlow(.9f))
            .AddBox(0, .5f, .02f, new(1.56f, .64f, .08f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Palette.Milk)
            .AddTube(radius: .06f, segments: 8, new(-.7f, .9f, -.1f), new(-.66f, .9f, -.24f), new(.66f, .9f, -.24f), new(.7f, .9f, -.1f));
    }

    /// <summary>Creates a sink. While the toy is open, water runs from the tap.</summary>
    public static Toy CreateSink(Colour colour, Colour doors)
    {
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            DrawCabinet(mesh, Width, colour, Palette.Milk, worktop: false);
            mesh.SetPaint(doors);
            mesh.ForBothSides(.58f, x => mesh.AddStandingBox(x, .24f, -Depth / 2, new(1.08f, 1.32f, .14f), edgeRadius: .06f));
            mesh.SetPaint(Palette.Honey);
            mesh.ForBothSides(.16f, x => mesh.AddSphere(new(x, 1.15f, -Depth / 2 - .12f), radius: .09f, detail: 4));
            DrawSinkTop(mesh);
        });
        model.AddWaterTap(new(0, Height, .68f), height: .95f, reach: .62f);
        return new()
        {
            Name = "Sink",
            RiggedModel = model,
            Controller = WaterTaps.CreateController(),
            Sockets = [Socket.Hold("Basin", new(0, Height - .5f, -.1f))],
        };
    }

    /// <summary>Draws a kitchen worktop with a built-in sink.</summary>
    static void DrawSinkTop(MeshBuilder mesh)
    {
        const float HalfWidth = .82f, HalfDepth = .52f, BasinDepth = .6f, BasinZ = -.14f;
        const float TopHalfWidth = Width / 2, TopHalfDepth = Depth / 2 + .05f;
        using (mesh.PushTransform(new Vector3(0, Height - .09f, -.04f), pitch: 90))
        {
            var board = mesh.CreateRoundedRectangle(.08f, -TopHalfWidth, -TopHalfDepth, TopHalfWidth, TopHalfDepth);
            var opening = mesh.CreateRoundedRectangle(.22f, -HalfWidth, -HalfDepth - .1f, HalfWidth, HalfDepth - .1f);
            mesh.SetPaint(Palette.Straw.Mix(Palette.Milk, .35f)).AddExtruded(board, thickness: .18f, edgeRadius: .07f, opening);
        }
        using var _ = mesh.PushTransform(0, Height - BasinDepth, BasinZ);
        mesh.SetPaint(Steel);
        mesh.ForBothSides(HalfWidth, x =>
            mesh.AddStandingBox(x, 0, 0, new(.08f, BasinDepth, 2 * HalfDepth + .06f), edgeRadius: .03f, steps: 1));
        foreach (float z in stackalloc[] { -HalfDepth, HalfDepth })
            mesh.AddStandingBox(0, 0, z, new(2 * HalfWidth + .06f, BasinDepth, .08f), edgeRadius: .03f, steps: 1);
        mesh.AddStandingBox(0, -.04f, 0, new(2 * HalfWidth, .08f, 2 * HalfDepth), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Dark).AddRevolved(new(0, .03f, 0), segments: 16, edgeRadius: .01f, new(.12f, 0), new(.1f, .02f), new(0, .02f));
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
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            drawCabinet(mesh);
            if (mesh.Level != DetailLevel.Far) DrawJars(mesh);
        });
        Vector3 hinge = new(Width / 2 - .02f, doorBottom, -depth / 2 - .02f);
        model.AddLimbPair(Joint.DoorRight, Joint.Body, hinge, rightDoor, leftModel: rightDoor.Mirrored());
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f,
                (pose, open) => pose.RotatePair(Joint.DoorRight, y: -110 * open)),
            Sockets = [Socket.Hold("Inside", new(0, floorHeight, 0)), Socket.Hold("Top", new(0, height, 0))],
        };
    }

    static void DrawJars(MeshBuilder mesh)
    {
        foreach (var (x, colour) in new[] { (-.7f, Palette.Poppy), (-.2f, Palette.Honey), (.6f, Palette.Sky) })
            mesh.SetPaint(colour).AddCylinder(new(x, .28f, 0), radius: .2f, height: .42f, edgeRadius: .05f, segments: 14);
    }

    static void DrawCabinetFront(MeshBuilder mesh, float width, float height, Colour colour)
    {
        using var _ = mesh.PushTransform(-width / 2, 0, 0);
        mesh.SetPaint(colour).AddStandingBox(new(width - .02f, height, .14f), edgeRadius: .06f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .25f))
            .AddStandingBox(0, .18f, -.06f, new(width - .42f, height - .36f, .08f), edgeRadius: .035f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-width / 2 + .14f, height * .55f, -.14f), radius: .09f, detail: 4);
    }
}
