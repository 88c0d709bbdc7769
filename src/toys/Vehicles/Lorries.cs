using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Models of lorries, which have a cab at the front and a different load bed for each purpose.</summary>
static class Lorries
{
    const float Front = 3.6f;
    const float Width = 2.6f;
    const float FrontAxle = Front - 1.2f;
    const float RearAxle = -2.35f;

    const float LoadBack = -3.7f;
    const float LoadFront = Front - CabLength - .1f;
    const float LoadCentre = (LoadBack + LoadFront) / 2;
    const float LoadLength = LoadFront - LoadBack;

    /// <summary>Creates a flatbed lorry with pegs for bricks on its bed.</summary>
    public static Toy CreateLorry(Colour cab, Colour bed)
    {
        const float BedHeight = 1.45f;
        var model = CreateTruck(cab, Palette.Milk, mesh =>
        {
            mesh.Paint = bed;
            using (mesh.PushTransform(new Vector3(LoadCentre, BedHeight, 0), yaw: 90)) mesh.AddPlate(width: 3, depth: 6);
            mesh.Paint = cab;
            mesh.AddStandingBox(LoadFront - .12f, BedHeight, 0, new(.2f, 1.5f, 2.4f), edgeRadius: .08f, steps: 1);
        });
        Vector3 bedCentre = new(0, BedHeight + Grid.PlateHeight, LoadCentre);
        return CreateToy("Lorry", model, [.. Pegs.CreateGrid(width: 3, depth: 6, bedCentre, Joint.Body)]);
    }

    /// <summary>Creates a fire engine with a movable ladder. A figure can stand in the basket at the end of the ladder.</summary>
    public static Toy CreateFireEngine(Colour colour)
    {
        var trim = Palette.Milk;
        var model = CreateTruck(colour, trim, mesh =>
        {
            DrawFireEngineBody(mesh, colour, trim);
            DrawLocker(mesh, back: LoadBack + .35f);
            DrawLocker(mesh, back: LoadBack + 2.55f);
            mesh.Paint = Palette.Honey;
            mesh.DrawOnBothSides(-.45f, 1.08f, Width + .02f, DrawHoseReel);
            mesh.AddBeacon(2.1f, CabHeight + .24f, -.7f, Palette.Ocean);
            mesh.AddBeacon(2.1f, CabHeight + .24f, .7f, Palette.Ocean);
            mesh.AddTailLamps(LoadBack, 1.2f, sideOffset: 1);
        });
        AddLadder(model, new(0, 2.9f, -2.5f), trim, colour);
        Socket basket = new(SocketKind.Stand, new(0, .15f, 0), ParentJoint: Joint.Scoop, CustomName: "Basket");
        return CreateToy("Fire engine", model, [basket], WorkControllers.CreateWorking(WorkClips.LadderRaising, idle: RideClips.Chugging));
    }

    static void DrawFireEngineBody(MeshBuilder mesh, Colour colour, Colour trim)
    {
        const float Top = 2.75f;
        var outline = mesh.CreateBodyOutline(cornerRadius: .18f, UndersideHeight, archRadius: .9f, [RearAxle],
            new(LoadBack, Top), new(LoadFront, Top));
        mesh.Paint = colour;
        mesh.AddExtruded(outline, Width, edgeRadius: .14f);
        mesh.Paint = trim;
        mesh.AddSidePanels(Width + .06f, thickness: .1f, edgeRadius: .04f,
            CreatePanel(mesh, LoadBack + .1f, LoadFront - .05f, bottom: 1.5f, top: 1.72f));
        mesh.AddStandingBox(LoadCentre, Top, 0, new(LoadLength, .16f, Width + .06f), edgeRadius: .07f, steps: 1);
    }

    /// <summary>Draws a locker with a roller shutter on each side of the fire engine.</summary>
    static void DrawLocker(MeshBuilder mesh, float back)
    {
        const float LockerWidth = 1.9f;
        mesh.Paint = MetalColour;
        mesh.AddSidePanels(Width + .08f, thickness: .1f, edgeRadius: .04f,
            CreatePanel(mesh, back, back + LockerWidth, bottom: 1.82f, top: 2.62f));
        if (mesh.Level != DetailLevel.Near) return;
        mesh.Paint = MetalColour.Mix(Palette.Night, .2f);
        foreach (float y in stackalloc[] { 2.02f, 2.22f, 2.42f })
            foreach (float side in stackalloc[] { -1f, 1f })
                mesh.AddBox(back + LockerWidth / 2, y, side * (Width / 2 + .05f), new(1.7f, .03f, .03f), edgeRadius: .01f, steps: 1);
    }

    static void DrawHoseReel(MeshBuilder mesh)
    {
        var rim = Outline.Circle(default, radius: .36f, mesh.GetStepCount(20, min: 10));
        var hub = Outline.Circle(default, radius: .16f, mesh.GetStepCount(14, min: 8));
        mesh.AddExtruded(rim, thickness: .2f, edgeRadius: .08f, hub);
    }

    /// <summary>Adds a rotating, extendable ladder with a basket to a fire engine.</summary>
    static void AddLadder(RiggedModel model, Vector3 foot, Colour railColour, Colour trimColour)
    {
        const float RestAngle = 7;
        model.AddMovingPart(Joint.Turret, foot, DrawTurntable);
        model.AddMovingPart(Joint.Boom, new(0, .95f, -.1f), mesh => DrawLadder(mesh, length: 5, width: 1, railColour),
            Joint.Turret, angles: new(-RestAngle, 0, 0));
        model.AddMovingPart(Joint.Stick, new(0, .2f, 0), mesh => DrawLadder(mesh, length: 4.7f, width: .72f, Palette.Honey), Joint.Boom);
        // Compensates the angle of the ladder, so that the basket is level.
        model.AddMovingPart(Joint.Scoop, new(0, .05f, 4.75f), DrawBasket, Joint.Stick, angles: new(RestAngle, 0, 0));

        void DrawTurntable(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour;
            mesh.AddRevolved(segments: 24, edgeRadius: .06f, new(1.05f, 0), new(1.05f, .22f), new(0, .22f));
            mesh.Paint = trimColour.Mix(Palette.Night, .1f);
            foreach (float x in stackalloc[] { -.62f, .62f }) mesh.AddStandingBox(x, .2f, -.1f, new(.24f, .95f, .9f), edgeRadius: .1f);
        }

        void DrawBasket(MeshBuilder mesh)
        {
            mesh.Paint = trimColour;
            mesh.AddStandingBox(new(1.7f, .14f, 1.2f), edgeRadius: .06f, steps: 1);
            foreach (float side in stackalloc[] { -1f, 1f })
            {
                mesh.AddStandingBox(side * .8f, 0, 0, new(.14f, .75f, 1.2f), edgeRadius: .06f, steps: 1);
                mesh.AddStandingBox(0, 0, side * .55f, new(1.7f, .75f, .14f), edgeRadius: .06f, steps: 1);
            }
        }
    }

    /// <summary>Draws a ladder that lies on the ground along the z axis.</summary>
    internal static void DrawLadder(MeshBuilder mesh, float length, float width, Colour colour)
    {
        mesh.Paint = colour;
        foreach (float x in stackalloc[] { -width / 2, width / 2 })
            mesh.AddBox(x, .1f, length / 2, new(.14f, .2f, length), edgeRadius: .06f, steps: 1);
        if (mesh.Level == DetailLevel.Far) return;
        int rungs = (int)(length / .5f);
        for (int i = 0; i < rungs; i++) mesh.AddBox(0, .1f, (i + .5f) * length / rungs, new(width, .1f, .1f), edgeRadius: .04f, steps: 1);
    }

    /// <summary>Creates a rubbish lorry with a hatch at the back, which can be opened.</summary>
    public static Toy CreateRubbishLorry(Colour colour, Colour bin)
    {
        var model = CreateTruck(bin, Palette.Milk, mesh =>
        {
            DrawRubbishContainer(mesh, colour);
            mesh.DrawOnBothSides(-.65f, 2.8f, Width + .06f, DrawFlower);
            mesh.AddBeacon(LoadFront - .5f, 3.88f, 0, Palette.Carrot);
        });
        model.AddSideViewPart(Joint.Lid, new(0, 3.7f, LoadBack + 1), mesh => DrawHatch(mesh, bin));
        return CreateToy("Rubbish lorry", model, [Socket.Hold("Bin", new(0, 1.3f, LoadBack - .6f), joint: null)],
            WorkControllers.CreateOpenable(RideClips.Chugging, seconds: 1.1f, (pose, open) => pose.Rotate(Joint.Lid, x: 62 * open)));

        static void DrawFlower(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .2f, outer: .42f), thickness: .12f, edgeRadius: .05f);
        }
    }

    /// <summary>Draws the container of a rubbish lorry, with ribs on its sides.</summary>
    static void DrawRubbishContainer(MeshBuilder mesh, Colour colour)
    {
        const float Top = 3.9f;
        var outline = mesh.CreateBodyOutline(cornerRadius: .5f, UndersideHeight + .3f, archRadius: .75f, [RearAxle],
            new(LoadBack + .9f, Top), new(LoadFront, Top));
        mesh.Paint = colour;
        mesh.AddExtruded(outline, Width, edgeRadius: .24f);
        mesh.Paint = colour.Mix(Palette.Milk, .25f);
        foreach (float x in stackalloc[] { -2.3f, -1.15f, 0 })
            mesh.AddSidePanels(Width + .12f, thickness: .14f, edgeRadius: .05f, CreatePanel(mesh, x, x + .2f, bottom: 1.9f, top: 3.7f));
    }

    static void DrawHatch(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddSideProfile(Width - .1f, cornerRadius: .35f, edgeRadius: .2f,
            new(.1f, -2.6f), new(-1, -2.6f), new(-1.15f, -1.7f), new(-.45f, .15f), new(.1f, .15f));
        mesh.Paint = DarkColour;
        mesh.AddBox(-1.02f, -1.5f, 0, new(.2f, .9f, Width - .8f), edgeRadius: .08f, steps: 1);
        mesh.AddTailLamps(-1.1f, -2.2f, sideOffset: 1);
    }

    /// <summary>Creates a dumper truck with a tipping bed.</summary>
    public static Toy CreateDumper(Colour colour, Colour bed)
    {
        var model = CreateTruck(colour, colour, mesh => mesh.AddBeacon(1.8f, CabHeight + .24f, 0, Palette.Carrot), wheelRadius: .95f);
        model.AddSideViewPart(Joint.Lid, new(0, 1.45f, LoadBack + .7f), mesh => DrawDumperBed(mesh, bed));
        return CreateToy("Dumper", model, [Socket.Hold("Load", new(0, .32f, 1.7f), Joint.Lid)],
            WorkControllers.CreateOpenable(RideClips.Chugging, seconds: 1.6f, (pose, open) => pose.Rotate(Joint.Lid, x: -44 * open)));
    }

    /// <summary>Draws the tipping bed of a dumper truck. The origin is at its hinge.</summary>
    static void DrawDumperBed(MeshBuilder mesh, Colour colour)
    {
        const float Length = LoadLength - .7f;
        mesh.Paint = colour;
        mesh.AddSidePanels(Width + .5f, thickness: .26f, edgeRadius: .1f,
            mesh.RoundedOutline(.22f, new(-.4f, 0), new(Length - .1f, 0), new(Length + .05f, 1.9f), new(-1.1f, 1.5f)));
        mesh.AddStandingBox(Length / 2 - .3f, 0, 0, new(Length + .4f, .3f, Width + .1f), edgeRadius: .1f);
        // Add mudguards, because the wheels are higher than the floor of the bed.
        foreach (float z in stackalloc[] { -1.14f, 1.14f })
            mesh.AddStandingBox(RearAxle - LoadBack - .7f, .27f, z, new(1.6f, .55f, .75f), edgeRadius: .1f);
        using (mesh.PushTransform(new Vector3(Length - .05f, .95f, 0), roll: -3))
            mesh.AddBox(new(.26f, 1.9f, Width + .1f), edgeRadius: .1f);
        mesh.AddSideProfile(Width + .5f, cornerRadius: .12f, edgeRadius: .1f,
            new(Length - .1f, 1.7f), new(Length + .1f, 1.7f), new(Length + .1f, 2.05f), new(Length - .1f, 2.05f));
        mesh.Paint = colour.Mix(Palette.Night, .14f);
        foreach (float x in stackalloc[] { .25f, 1.5f, 2.75f })
            mesh.AddSidePanels(Width + .66f, thickness: .14f, edgeRadius: .05f, CreatePanel(mesh, x, x + .25f, bottom: .12f, top: 1.5f));
    }

    /// <summary>Creates the base model of a lorry, with its cab, chassis and wheels.</summary>
    /// <param name="drawLoad">Draws the part behind the cab.</param>
    static RiggedModel CreateTruck(Colour cab, Colour roof, Action<MeshBuilder> drawLoad, float wheelRadius = .76f)
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Paint = DarkColour;
            mesh.AddStandingBox(LoadCentre, .95f, 0, new(LoadLength + .2f, .5f, 1.3f), edgeRadius: .1f, steps: 1);
            mesh.AddCab(Front, cab, roof, Palette.Milk);
            drawLoad(mesh);
        });
        model.AddAxles(sideOffset: 1.14f, wheelRadius, thickness: .56f, Palette.Honey, FrontAxle, RearAxle);
        return model;
    }

    static Toy CreateToy(string name, RiggedModel model, Socket[] sockets, AnimatorController? controller = null) => new()
    {
        Name = name,
        RiggedModel = model,
        IdleClip = RideClips.Chugging,
        Controller = controller,
        Sockets = [CreateDriverSocket(Front), .. sockets],
    };

    static Outline CreatePanel(MeshBuilder mesh, float back, float front, float bottom, float top) =>
        mesh.CreateRoundedRectangle(.08f, back, bottom, front, top);
}
