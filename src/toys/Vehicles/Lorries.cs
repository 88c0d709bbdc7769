using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Models of lorries, which have a cab at the front and a different load bed for each purpose.</summary>
static class Lorries
{
    const float Front = 3.6f;
    const float Width = 2.6f;
    const float LoadBack = -3.7f;
    const float LoadFront = Front - CabLength - .1f;
    const float RearAxle = -2.35f;
    const float FrontAxle = Front - 1.2f;

    public static Toy CreateLorry(Colour cab, Colour bed)
    {
        const float BedHeight = 1.45f;
        var model = CreateTruck(cab, Palette.Milk, mesh =>
        {
            mesh.Paint = bed;
            using (mesh.PushTransform(new Vector3((LoadBack + LoadFront) / 2, BedHeight, 0), yaw: 90)) mesh.AddPlate(width: 3, depth: 6);
            mesh.Paint = cab;
            mesh.AddStandingBox(LoadFront - .12f, BedHeight, 0, new(.2f, 1.5f, 2.4f), edgeRadius: .08f, steps: 1);
        });
        Vector3 bedCentre = new(0, BedHeight + Grid.PlateHeight, (LoadBack + LoadFront) / 2);
        return CreateToy("Lorry", model, [.. Pegs.CreateGrid(width: 3, depth: 6, bedCentre, Joint.Body)]);
    }

    public static Toy CreateFireEngine(Colour colour)
    {
        var trim = Palette.Milk;
        var model = CreateTruck(colour, trim, mesh =>
        {
            DrawBody(mesh);
            DrawLockers(mesh);
            DrawHoseReels(mesh);
            mesh.AddBeacon(2.1f, CabHeight + .24f, -.7f, Palette.Ocean);
            mesh.AddBeacon(2.1f, CabHeight + .24f, .7f, Palette.Ocean);
            mesh.AddTailLamps(LoadBack, 1.2f, sideOffset: 1);
        });
        AddLadder(model, new(0, 2.9f, -2.5f), trim, colour);
        return CreateToy("Fire engine", model, [new(SocketKind.Stand, new(0, .15f, 0), ParentJoint: Joint.Scoop, CustomName: "Basket")],
            WorkControllers.CreateWorking(RideClips.Chugging, WorkClips.LadderRaising));

        void DrawBody(MeshBuilder mesh)
        {
            const float LoadTop = 2.75f;
            var outline = mesh.CreateBodyOutline(cornerRadius: .18f, UndersideHeight, archRadius: .9f, [RearAxle], new(LoadBack, LoadTop),
                new(LoadFront, LoadTop));
            mesh.Paint = colour;
            mesh.AddExtruded(outline, Width, edgeRadius: .14f);
            mesh.Paint = trim;
            mesh.AddSidePanels(Width + .06f, thickness: .1f, edgeRadius: .04f,
                CreateRectangle(mesh, LoadBack + .1f, LoadFront - .05f, 1.5f, 1.72f));
            mesh.AddStandingBox((LoadBack + LoadFront) / 2, LoadTop, 0, new(LoadFront - LoadBack, .16f, Width + .06f),
                edgeRadius: .07f, steps: 1);
        }
    }

    static void DrawLockers(MeshBuilder mesh)
    {
        const float LockerSpacing = 2.2f, LockerWidth = 1.9f;
        for (int i = 0; i < 2; i++)
        {
            float back = LoadBack + .35f + i * LockerSpacing;
            mesh.Paint = MetalColour;
            mesh.AddSidePanels(Width + .08f, thickness: .1f, edgeRadius: .04f,
                CreateRectangle(mesh, back, back + LockerWidth, 1.82f, 2.62f));
            if (mesh.Level == DetailLevel.Near) DrawSlats(mesh, centre: back + .95f);
        }
    }

    static void DrawSlats(MeshBuilder mesh, float centre)
    {
        mesh.Paint = MetalColour.Mix(Palette.Night, .2f);
        for (int slat = 0; slat < 3; slat++)
            foreach (float side in stackalloc[] { -1f, 1f })
                mesh.AddBox(centre, 2.02f + slat * .2f, side * (Width / 2 + .05f), new(1.7f, .03f, .03f), edgeRadius: .01f, steps: 1);
    }

    static void DrawHoseReels(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.DrawOnBothSides(-.45f, 1.08f, Width + .02f, mesh =>
            mesh.AddExtruded(Outline.Circle(default, radius: .36f, mesh.GetStepCount(20, min: 10)), thickness: .2f, edgeRadius: .08f,
            Outline.Circle(default, radius: .16f, mesh.GetStepCount(14, min: 8))));
    }

    public static Toy CreateRubbishLorry(Colour colour, Colour bin)
    {
        var model = CreateTruck(bin, Palette.Milk, mesh =>
        {
            mesh.Paint = colour;
            mesh.AddExtruded(mesh.CreateBodyOutline(cornerRadius: .5f, UndersideHeight + .3f, archRadius: .75f, [RearAxle],
                new(LoadBack + .9f, 3.9f), new(LoadFront, 3.9f)), Width, edgeRadius: .24f);
            mesh.Paint = colour.Mix(Palette.Milk, .25f);
            for (int i = 0; i < 3; i++)
                mesh.AddSidePanels(Width + .12f, thickness: .14f, edgeRadius: .05f,
                    CreateRectangle(mesh, -2.3f + i * 1.15f, -2.1f + i * 1.15f, 1.9f, 3.7f));
            mesh.DrawOnBothSides(-.65f, 2.8f, Width + .06f, mesh =>
            {
                mesh.Paint = Palette.Milk;
                mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .2f, outer: .42f), thickness: .12f, edgeRadius: .05f);
            });
            mesh.AddBeacon(LoadFront - .5f, 3.88f, 0, Palette.Carrot);
        });
        // The hatch at the back of the lorry opens upwards.
        model.AddBone(Joint.Lid, Joint.Body, new(0, 3.7f, LoadBack + 1));
        model.AddPart(Joint.Lid, CreateSideViewModel(mesh =>
        {
            mesh.Paint = bin;
            mesh.AddSideProfile(Width - .1f, cornerRadius: .35f, edgeRadius: .2f,
                new(.1f, -2.6f), new(-1, -2.6f), new(-1.15f, -1.7f), new(-.45f, .15f), new(.1f, .15f));
            mesh.Paint = DarkColour;
            mesh.AddBox(-1.02f, -1.5f, 0, new(.2f, .9f, Width - .8f), edgeRadius: .08f, steps: 1);
            mesh.AddTailLamps(-1.1f, -2.2f, sideOffset: 1);
        }));
        return CreateToy("Rubbish lorry", model, [new(SocketKind.Hold, new(0, 1.3f, LoadBack - .6f), CustomName: "Bin")],
            WorkControllers.CreateOpenable(RideClips.Chugging, seconds: 1.1f, (pose, open) => pose.Rotate(Joint.Lid, x: 62 * open)));
    }

    public static Toy CreateDumper(Colour colour, Colour bed)
    {
        var model = CreateTruck(colour, colour, mesh => mesh.AddBeacon(1.8f, CabHeight + .24f, 0, Palette.Carrot), radius: .95f);
        model.AddBone(Joint.Lid, Joint.Body, new(0, 1.45f, LoadBack + .7f));
        model.AddPart(Joint.Lid, CreateSideViewModel(DrawBed));
        return CreateToy("Dumper", model, [new(SocketKind.Hold, new(0, .32f, 1.7f), ParentJoint: Joint.Lid, CustomName: "Load")],
            WorkControllers.CreateOpenable(RideClips.Chugging, seconds: 1.6f, (pose, open) => pose.Rotate(Joint.Lid, x: -44 * open)));

        void DrawBed(MeshBuilder mesh)
        {
            const float Length = LoadFront - LoadBack - .7f;
            mesh.Paint = bed;
            DrawSides();
            DrawFloor();
            DrawMudguards();
            DrawFrontWall();
            mesh.Paint = bed.Mix(Palette.Night, .14f);
            DrawRibs();

            void DrawSides() => mesh.AddSidePanels(Width + .5f, thickness: .26f, edgeRadius: .1f,
                mesh.RoundedOutline(.22f, new(-.4f, 0), new(Length - .1f, 0), new(Length + .05f, 1.9f), new(-1.1f, 1.5f)));

            void DrawFloor() => mesh.AddStandingBox(Length / 2 - .3f, 0, 0, new(Length + .4f, .3f, Width + .1f), edgeRadius: .1f);

            // The wheels are higher than the floor.
            void DrawMudguards()
            {
                foreach (float z in stackalloc[] { -1.14f, 1.14f })
                    mesh.AddStandingBox(RearAxle - LoadBack - .7f, .27f, z, new(1.6f, .55f, .75f), edgeRadius: .1f);
            }

            void DrawFrontWall()
            {
                using (mesh.PushTransform(new Vector3(Length - .05f, .95f, 0), roll: -3))
                    mesh.AddBox(new(.26f, 1.9f, Width + .1f), edgeRadius: .1f);
                mesh.AddSideProfile(Width + .5f, cornerRadius: .12f, edgeRadius: .1f,
                    new(Length - .1f, 1.7f), new(Length + .1f, 1.7f), new(Length + .1f, 2.05f), new(Length - .1f, 2.05f));
            }

            void DrawRibs()
            {
                for (int i = 0; i < 3; i++)
                    mesh.AddSidePanels(Width + .66f, thickness: .14f, edgeRadius: .05f,
                        CreateRectangle(mesh, .25f + i * 1.25f, .5f + i * 1.25f, .12f, 1.5f));
            }
        }
    }

    static Toy CreateToy(string name, RiggedModel model, Socket[] sockets, AnimatorController? controller = null) =>
        new()
        {
            Name = name,
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Controller = controller,
            Sockets = [CreateDriverSocket(Front), .. sockets],
        };

    static RiggedModel CreateTruck(Colour cabColour, Colour roofColour, Action<MeshBuilder> drawLoad, float radius = .76f)
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Paint = DarkColour;
            mesh.AddStandingBox((LoadBack + LoadFront) / 2, .95f, 0, new(LoadFront - LoadBack + .2f, .5f, 1.3f), edgeRadius: .1f, steps: 1);
            mesh.AddCab(Front, cabColour, roofColour, Palette.Milk);
            drawLoad(mesh);
        });
        model.AddAxles(sideOffset: 1.14f, radius, thickness: .56f, Palette.Honey, FrontAxle, RearAxle);
        return model;
    }

    static Outline CreateRectangle(MeshBuilder mesh, float from, float to, float bottom, float top) =>
        mesh.CreateRoundedRectangle(.08f, from, bottom, to, top);

    static void AddLadder(RiggedModel model, Vector3 foot, Colour railColour, Colour trimColour)
    {
        model.AddBone(Joint.Turret, Joint.Body, foot);
        model.AddPart(Joint.Turret, Model.Create(mesh =>
        {
            mesh.Paint = DarkColour;
            mesh.AddRevolved(segments: 24, edgeRadius: .06f, new(1.05f, 0), new(1.05f, .22f), new(0, .22f));
            mesh.Paint = trimColour.Mix(Palette.Night, .1f);
            foreach (float x in stackalloc[] { -.62f, .62f })
                mesh.AddStandingBox(x, .2f, -.1f, new(.24f, .95f, .9f), edgeRadius: .1f);
        }));
        model.AddBone(Joint.Boom, Joint.Turret, new(0, .95f, -.1f), eulerAngles: new(-7, 0, 0));
        model.AddPart(Joint.Boom, Model.Create(mesh => DrawLadder(mesh, length: 5, width: 1, railColour)));
        model.AddBone(Joint.Stick, Joint.Boom, new(0, .2f, 0));
        model.AddPart(Joint.Stick, Model.Create(mesh => DrawLadder(mesh, length: 4.7f, width: .72f, Palette.Honey)));
        // The basket at the end of the ladder has the inverse rotation of the boom, so that it stays level.
        model.AddBone(Joint.Scoop, Joint.Stick, new(0, .05f, 4.75f), eulerAngles: new(7, 0, 0));
        model.AddPart(Joint.Scoop, Model.Create(DrawBasket));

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
}
