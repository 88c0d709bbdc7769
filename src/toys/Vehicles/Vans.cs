using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Models of vans and buses, in which the driver and the load or passengers share one body.</summary>
static class Vans
{
    const float Front = 3.4f;
    const float Back = -3.4f;
    const float Width = 2.7f;
    const float WaistHeight = 1.72f;

    static readonly float[] axles = [-2.1f, Front - 1.2f];

    /// <summary>Distance of a passenger's socket in front of the centre of the seat.</summary>
    const float SeatOffset = .05f;

    public static Toy CreateAmbulance()
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(Back, Front, body: Palette.Milk, roof: Palette.Milk, wheels: axles,
                windows: [(1.25f, Front), (-2.95f, .05f)], Width, isOpenBehind: true);
            mesh.Paint = Palette.Poppy;
            mesh.AddSidePanels(Width + .05f, thickness: .1f, edgeRadius: .04f,
                CreateBand(mesh, from: Back + .1f, to: Front - .15f, bottom: 1.54f, top: 1.76f));
            mesh.DrawOnBothSides(x: .65f, y: 2.75f, Width + .06f, mesh =>
                mesh.AddSymbolPlate(.48f, Palette.Poppy, Palette.Milk, (mesh, radius) => Symbols.CreateHeart(mesh, radius * 1.05f)));
            DrawStretcher(mesh);
            DrawFinish(mesh, Palette.Poppy);
            mesh.AddBeacon(2.3f, CabHeight + .22f, -.75f, Palette.Ocean);
            mesh.AddBeacon(2.3f, CabHeight + .22f, .75f, Palette.Ocean);
        });
        AddRearDoors(model, Palette.Milk, Palette.Poppy);
        return CreateToy("Ambulance", model, Palette.Poppy,
            [Socket.Hold("Bed", new(0, 2.15f, -1.6f))]);
    }

    static void DrawStretcher(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Sky.WithGloss(.3f);
        mesh.AddStandingBox(-1.5f, 1.85f, 0, new(3.1f, .3f, 1.5f), edgeRadius: .12f);
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(-2.6f, 2.1f, 0, new(.7f, .25f, 1.2f), edgeRadius: .1f, steps: 1);
    }

    public static Toy CreateDeliveryVan(Colour colour, Colour trim)
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(Back, Front, colour, roof: trim, wheels: axles, windows: [(1.25f, Front)], Width, isOpenBehind: true);
            mesh.DrawOnBothSides(x: -.95f, y: 2.65f, Width + .04f, DrawParcel);
            DrawFinish(mesh, trim);
        });
        AddRearDoors(model, colour, trim);
        return CreateToy("Delivery van", model, trim,
            [Socket.Hold("Load", new(0, .85f, -1.6f))]);

        void DrawParcel(MeshBuilder mesh)
        {
            mesh.Paint = trim;
            mesh.AddExtruded(Symbols.CreateRectangle(mesh, width: 1.9f, height: 1.5f, cornerRadius: .16f, bottom: -.75f), thickness: .12f,
                edgeRadius: .05f);
            mesh.Paint = Palette.Carrot.Mix(Palette.Straw, .4f);
            mesh.AddStandingBox(0, -.5f, -.08f, new(1.2f, 1, .14f), edgeRadius: .06f, steps: 1);
            mesh.Paint = Palette.Poppy;
            mesh.AddBox(0, 0, -.14f, new(.2f, 1, .08f), edgeRadius: .03f, steps: 1);
            mesh.AddBox(0, .02f, -.14f, new(1.2f, .2f, .08f), edgeRadius: .03f, steps: 1);
        }
    }

    /// <summary>Creates a van that sells goods through a hatch on each side.</summary>
    /// <param name="drawSign">Draws the sign on the roof. See <see cref="ShopSigns"/>.</param>
    public static Toy CreateShopVan(string name, Colour colour, Colour stripe, Action<MeshBuilder> drawSign)
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(Back, Front, colour, roof: Palette.Milk, wheels: axles, windows: [(1.3f, Front), (-2.7f, .75f)], Width);
            mesh.Paint = stripe;
            mesh.AddSidePanels(Width + .05f, thickness: .1f, edgeRadius: .04f,
                CreateBand(mesh, from: Back + .1f, to: Front - .2f, bottom: 1.52f, top: 1.7f));
            mesh.DrawOnBothSides(x: -.97f, y: 0, Width, DrawCounterAndAwning);
            using (mesh.PushTransform(-.9f, CabHeight + .2f, 0)) drawSign(mesh);
            DrawFinish(mesh, stripe);
        });
        // The van's seller stands below floor level, so that their face is visible under the awning.
        Socket seller = new(SocketKind.Stand, new(0, .4f, -1), new(0, 90, 0), Joint.Body, CustomName: "Seller");
        return CreateToy(name, model, stripe, [seller]);

        void DrawCounterAndAwning(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddStandingBox(0, 1.88f, -.18f, new(3.7f, .16f, .6f), edgeRadius: .07f);
            using (mesh.PushTransform(0, CabHeight + .08f, .02f)) mesh.AddAwning(width: 3.9f, depth: .95f, stripeCount: 7, stripe);
        }
    }

    public static Toy CreateCamperVan(Colour lower, Colour upper)
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(Back, Front, upper, roof: null, wheels: axles,
                windows: [(1.3f, Front), (-.65f, .9f), (-2.9f, -1.05f)], Width);
            DrawLowerBody(mesh);
            DrawCurtains(mesh);
            mesh.DrawOnBothSides(x: Back + 3.6f, y: 1.15f, Width + .1f, DrawFlower);
            DrawFinish(mesh, Palette.Milk);
        });
        model.AddSideViewPart(Joint.Lid, new(0, CabHeight - .1f, Front - .6f), mesh =>
        {
            DrawPopUpRoof(mesh);
            DrawSurfboard(mesh);
        });
        Socket backSeat = CreateSeatSocket(.05f, DriverSeatHeight, name: "Back seat");
        Socket bed = Socket.Hold("Bed", new(0, 1.2f, -2));
        var controller =
            WorkControllers.CreateOpenable(RideClips.Chugging, seconds: .9f, (pose, open) => pose.Rotate(Joint.Lid, x: 13 * open));
        return CreateToy("Camper van", model, Palette.Milk, [backSeat, bed], controller);

        static void DrawFlower(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddExtruded(Garden.CreatePetals(mesh, count: 5, inner: .16f, outer: .34f), thickness: .1f, edgeRadius: .04f);
        }

        void DrawLowerBody(MeshBuilder mesh)
        {
            var side = mesh.CreateBodyOutline(cornerRadius: .15f, UndersideHeight - .03f, archRadius: .93f, axles,
                new(Back - .04f, WaistHeight), new(Front - .1f, WaistHeight));
            mesh.Paint = lower;
            mesh.AddExtruded(side, Width + .06f, edgeRadius: .1f);
            mesh.AddSideProfile(Width - .1f, cornerRadius: .15f, edgeRadius: .08f, new(Front - .25f, UndersideHeight),
                new(Front + .09f, UndersideHeight), new(Front + .09f, WaistHeight), new(Front - .25f, WaistHeight));
        }

        void DrawCurtains(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Blossom.WithGloss(.2f);
            foreach (float x in stackalloc[] { -2.72f, -1.25f, -.48f, .72f })
                foreach (float side in stackalloc[] { -1f, 1f })
                    mesh.AddBox(x, 2.75f, side * (Width / 2 - .25f), new(.34f, 1.5f, .08f), edgeRadius: .04f, steps: 1);
        }

        void DrawPopUpRoof(MeshBuilder mesh)
        {
            mesh.Paint = upper;
            mesh.AddSideProfile(Width + .1f, cornerRadius: .3f, edgeRadius: .2f,
                new(-6.3f, 0), new(.1f, 0), new(-.25f, .42f), new(-6.2f, .42f));
            mesh.Paint = lower;
            foreach (float z in stackalloc[] { -.55f, .55f })
                mesh.AddBox(-3.2f, .52f, z, new(4.4f, .12f, .14f), edgeRadius: .05f, steps: 1);
        }

        void DrawSurfboard(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Carrot;
            var surfboard = mesh.CreateOval(halfWidth: 1.9f, halfHeight: .48f, steps: 24, min: 10);
            mesh.AddFlatPlate(new(-3.2f, .64f, 0), surfboard, thickness: .14f, edgeRadius: .06f);
            mesh.Paint = Palette.Honey;
            mesh.AddBox(-3.2f, .7f, 0, new(3.4f, .06f, .12f), edgeRadius: .03f, steps: 1);
        }
    }

    /// <summary>Creates a school bus with a window at every seat.</summary>
    public static Toy CreateSchoolBus(Colour colour)
    {
        const float HalfLength = 4.9f;
        const float FrontAxle = HalfLength - 1.25f;
        const float RearAxle = -3.1f;
        float[] seatPositions = [1.35f, -.25f, -1.85f, -3.45f];
        (float From, float To)[] windows = [(HalfLength - 2.2f, HalfLength), (.65f, 2.4f), (-.95f, .4f), (-2.55f, -1.2f), (-4.4f, -2.8f)];
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(-HalfLength, HalfLength, colour, roof: colour, wheels: [RearAxle, FrontAxle], windows, Width);
            DrawStripes(mesh);
            foreach (float x in seatPositions) mesh.AddSeat(x - SeatOffset, DriverSeatHeight, Palette.Leaf);
            DrawSignBox(mesh);
            DrawBusControlsAndLamps(mesh, HalfLength, bumper: Palette.Night);
            DrawWarningLights(mesh);
        });
        model.AddAxles(sideOffset: 1.16f, radius: .76f, thickness: .56f, Palette.Milk, FrontAxle, RearAxle);
        return new()
        {
            Name = "School bus",
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Sockets = [CreateDriverSocket(HalfLength),
            .. seatPositions.Select((x, i) => CreateSeatSocket(x, DriverSeatHeight, $"Seat {i + 2}"))],
        };

        static void DrawSignBox(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddStandingBox(HalfLength - .9f, CabHeight + .2f, 0, new(.3f, .5f, 1.5f), edgeRadius: .12f);
        }

        static void DrawWarningLights(MeshBuilder mesh)
        {
            foreach (float z in stackalloc[] { -1f, 1f })
                mesh.AddBeacon(HalfLength - .95f, CabHeight + .2f, z, Palette.Poppy, size: .2f);
        }

        static void DrawStripes(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Night;
            foreach (float bottom in stackalloc[] { 1.62f, 1.3f })
                mesh.AddSidePanels(Width + .05f, thickness: .1f, edgeRadius: .04f,
                    CreateBand(mesh, -HalfLength + .1f, HalfLength - .2f, bottom, bottom + .13f));
        }
    }

    /// <summary>Creates a double-decker bus with an open upper deck.</summary>
    public static Toy CreateBus(Colour colour, Colour trim)
    {
        const float HalfLength = 4.2f;
        const float FrontAxle = HalfLength - 1.25f;
        const float RearAxle = -2.6f;
        const float DeckHeight = CabHeight + .1f;
        float[] lowerSeats = [.75f, -.9f, -2.6f];
        float[] upperSeats = [2.4f, .75f, -.9f, -2.6f];
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(-HalfLength, HalfLength, colour, roof: null, wheels: [RearAxle, FrontAxle],
                windows: [(HalfLength - 2.2f, HalfLength), (-.15f, 1.75f), (-1.85f, -.4f), (-3.7f, -2.1f)], Width);
            DrawUpperDeck(mesh);
            DrawStripes(mesh);
            foreach (float x in lowerSeats) mesh.AddSeat(x - SeatOffset, DriverSeatHeight, Palette.Ocean);
            foreach (float x in upperSeats) mesh.AddSeat(x - SeatOffset, DeckHeight + .45f, Palette.Honey);
            DrawBusControlsAndLamps(mesh, HalfLength, bumper: trim);
        });
        model.AddAxles(sideOffset: 1.16f, radius: .76f, thickness: .56f, Palette.Honey, FrontAxle, RearAxle);
        return new()
        {
            Name = "Bus",
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Sockets =
            [
                CreateDriverSocket(HalfLength), .. lowerSeats.Select((x, i) => CreateSeatSocket(x, DriverSeatHeight, $"Seat {i + 2}")),
                .. upperSeats.Select((x, i) => CreateSeatSocket(x, DeckHeight + .45f, $"Upper seat {i + 1}")),
            ],
        };

        void DrawUpperDeck(MeshBuilder mesh)
        {
            mesh.Paint = trim;
            mesh.AddStandingBox(-.1f, DeckHeight - .16f, 0, new(2 * HalfLength - .2f, .3f, Width + .1f), edgeRadius: .12f);
            mesh.Paint = colour;
            mesh.AddSidePanels(Width + .02f, thickness: .18f, edgeRadius: .08f, mesh.RoundedOutline(.22f, new(-HalfLength, DeckHeight),
                new(HalfLength - .55f, DeckHeight), new(HalfLength - .65f, DeckHeight + .95f), new(-HalfLength, DeckHeight + .95f)));
            mesh.AddStandingBox(HalfLength - .7f, DeckHeight, 0, new(.2f, 1.25f, Width), edgeRadius: .09f);
            mesh.AddStandingBox(-HalfLength + .1f, DeckHeight, 0, new(.2f, .95f, Width), edgeRadius: .09f, steps: 1);
        }

        void DrawStripes(MeshBuilder mesh)
        {
            mesh.Paint = trim;
            mesh.AddSidePanels(Width + .1f, thickness: .1f, edgeRadius: .04f,
                CreateBand(mesh, -HalfLength + .2f, HalfLength - .8f, DeckHeight + .4f, DeckHeight + .62f));
            mesh.AddSidePanels(Width + .06f, thickness: .1f, edgeRadius: .04f,
                CreateBand(mesh, -HalfLength + .1f, HalfLength - .2f, 1.54f, 1.72f));
        }
    }

    static void DrawBusControlsAndLamps(MeshBuilder mesh, float halfLength, Colour bumper)
    {
        mesh.AddControls(halfLength);
        mesh.AddFrontEnd(halfLength + .06f, height: 1.35f, sideOffset: .85f, bumper);
        mesh.AddTailLamps(-halfLength, 1.4f, sideOffset: 1);
    }

    static void DrawFinish(MeshBuilder mesh, Colour bumper)
    {
        mesh.AddControls(Front);
        mesh.AddFrontEnd(Front + .06f, height: 1.35f, sideOffset: .85f, bumper);
        mesh.AddTailLamps(Back, 1.4f, sideOffset: 1.05f);
        mesh.AddBumper(Back, .7f, Width - .3f, bumper);
    }

    static Toy CreateToy(string name, RiggedModel model, Colour rims, Socket[] sockets, AnimatorController? controller = null)
    {
        model.AddAxles(sideOffset: 1.16f, radius: .76f, thickness: .56f, rims, axles[1], axles[0]);
        return new()
        {
            Name = name,
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Controller = controller,
            Sockets = [CreateDriverSocket(Front), .. sockets],
        };
    }

    static void AddRearDoors(RiggedModel model, Colour colour, Colour trim)
    {
        var right = Model.Create(mesh =>
        {
            mesh.Paint = colour;
            mesh.AddStandingBox(-.62f, 0, 0, new(1.22f, 2.9f, .16f), edgeRadius: .07f);
            mesh.Paint = GlassPaint;
            mesh.AddStandingBox(-.62f, 1.45f, -.06f, new(.75f, .95f, .1f), edgeRadius: .04f, steps: 1);
            mesh.Paint = trim;
            mesh.AddBox(-1.05f, 1, -.1f, new(.1f, .4f, .12f), edgeRadius: .04f, steps: 1);
        });
        model.AddLimbPair(Joint.DoorRight, Joint.Body, new(Width / 2 - .08f, .85f, Back - .02f), right, leftModel: right.Mirrored());
    }

    static Outline CreateBand(MeshBuilder mesh, float from, float to, float bottom, float top) =>
        mesh.CreateRoundedRectangle(.05f, from, bottom, to, top);
}
