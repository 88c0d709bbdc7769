using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Vans and buses, in which the driver and the load or passengers share one body.</summary>
static class Vans
{
    const float Front = 3.4f;
    const float Back = -3.4f;
    const float Width = 2.7f;

    static readonly float[] axles = [-2.1f, Front - 1.2f];

    public static Toy Ambulance()
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Coach(Back, Front, Palette.Milk, Palette.Milk, axles, [(1.25f, Front), (-2.95f, .05f)], Width, isOpenBehind: true);
            mesh.Paint = Palette.Poppy;
            mesh.Sides(Width + .05f, .1f, .04f, Band(mesh, Back + .1f, Front - .15f, 1.54f, 1.76f));
            mesh.Signs(.65f, 2.75f, Width + .06f, b =>
                b.Disc(.48f, Palette.Poppy, Palette.Milk, (s, size) => Symbols.Heart(s, size * 1.05f)));
            // Draw a stretcher for a patient.
            mesh.Paint = Palette.Sky.Shine(.3f);
            using (mesh.At(-1.5f, 1.85f, 0)) mesh.AddBlock(new(3.1f, .3f, 1.5f), .12f);
            mesh.Paint = Palette.Milk;
            using (mesh.At(-2.6f, 2.1f, 0)) mesh.AddBlock(new(.7f, .25f, 1.2f), .1f, 1);
            Finish(mesh, Palette.Poppy);
            mesh.Beacon(2.3f, CabHeight + .22f, -.75f, Palette.Ocean);
            mesh.Beacon(2.3f, CabHeight + .22f, .75f, Palette.Ocean);
        });
        RearDoors(model, Palette.Milk, Palette.Poppy);
        return CreateToy("Ambulance", model, Palette.Poppy,
            [new(SocketKind.Hold, new(0, 2.15f, -1.6f), ParentJoint: Joint.Body, CustomName: "Bed")]);
    }

    public static Toy DeliveryVan(Colour colour, Colour trim)
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Coach(Back, Front, colour, trim, axles, [(1.25f, Front)], Width, isOpenBehind: true);
            mesh.Signs(-.95f, 2.65f, Width + .04f, b =>
            {
                b.Paint = trim;
                b.Extrude(Symbols.Box(b, 1.9f, 1.5f, .16f, -.75f), .12f, .05f);
                b.Paint = Palette.Carrot.Mix(Palette.Straw, .4f);
                using (b.At(0, -.5f, -.08f)) b.AddBlock(new(1.2f, 1, .14f), .06f, 1);
                b.Paint = Palette.Poppy;
                using (b.At(0, 0, -.14f)) b.AddBox(new(.2f, 1, .08f), .03f, 1);
                using (b.At(0, .02f, -.14f)) b.AddBox(new(1.2f, .2f, .08f), .03f, 1);
            });
            Finish(mesh, trim);
        });
        RearDoors(model, colour, trim);
        return CreateToy("Delivery van", model, trim,
            [new(SocketKind.Hold, new(0, .85f, -1.6f), ParentJoint: Joint.Body, CustomName: "Load")]);
    }

    /// <summary>Creates a van that sells goods through a hatch on each side.</summary>
    /// <param name="sign">Draws the sign on the roof. See <see cref="ShopSigns"/>.</param>
    public static Toy ShopVan(string name, Colour colour, Colour stripe, Action<MeshBuilder> sign)
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Coach(Back, Front, colour, Palette.Milk, axles, [(1.3f, Front), (-2.7f, .75f)], Width);
            mesh.Paint = stripe;
            mesh.Sides(Width + .05f, .1f, .04f, Band(mesh, Back + .1f, Front - .2f, 1.52f, 1.7f));
            mesh.Signs(-.97f, 0, Width, b =>
            {
                b.Paint = Palette.Milk;
                using (b.At(0, 1.88f, -.18f)) b.AddBlock(new(3.7f, .16f, .6f), .07f);
                using (b.At(0, CabHeight + .08f, .02f)) b.Awning(3.9f, .95f, 7, stripe);
            });
            using (mesh.At(-.9f, CabHeight + .2f, 0)) sign(mesh);
            Finish(mesh, stripe);
        });
        // The seller stands below floor level, so that their face is visible under the awning.
        Socket seller = new(SocketKind.Stand, new(0, .4f, -1), new(0, 90, 0), Joint.Body, "Seller");
        return CreateToy(name, model, stripe, [seller]);
    }

    public static Toy CamperVan(Colour lower, Colour upper)
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Coach(Back, Front, upper, null, axles, [(1.3f, Front), (-.65f, .9f), (-2.9f, -1.05f)], Width);
            mesh.Paint = lower;
            mesh.Extrude(mesh.BodyOutline(.15f, Low - .03f, .93f, axles, new(Back - .04f, 1.72f), new(Front - .1f, 1.72f)), Width + .06f,
                .1f);
            mesh.Paint = lower;
            mesh.Slab(Width - .1f, .15f, .08f, new(Front - .25f, Low), new(Front + .09f, Low), new(Front + .09f, 1.72f),
                new(Front - .25f, 1.72f));
            mesh.Paint = Palette.Blossom.Shine(.2f);
            foreach (float x in stackalloc[] { -2.72f, -1.25f, -.48f, .72f })
                foreach (float side in stackalloc[] { -1f, 1f })
                    using (mesh.At(x, 2.75f, side * (Width / 2 - .25f))) mesh.AddBox(new(.34f, 1.5f, .08f), .04f, 1);
            mesh.Signs(Back + 3.6f, 1.15f, Width + .1f, b =>
            {
                b.Paint = Palette.Milk;
                b.Extrude(Garden.Petals(b, 5, .16f, .34f), .1f, .04f);
            });
            Finish(mesh, Palette.Milk);
        });
        // Add the pop-up roof.
        model.AddBone(Joint.Lid, Joint.Body, new(0, CabHeight - .1f, Front - .6f));
        model.Add(Joint.Lid, SideViewModel(mesh =>
        {
            mesh.Paint = upper;
            mesh.Slab(Width + .1f, .3f, .2f, new(-6.3f, 0), new(.1f, 0), new(-.25f, .42f), new(-6.2f, .42f));
            mesh.Paint = lower;
            foreach (float z in stackalloc[] { -.55f, .55f })
                using (mesh.At(-3.2f, .52f, z)) mesh.AddBox(new(4.4f, .12f, .14f), .05f, 1);
            mesh.Paint = Palette.Carrot;
            var surfboard = Angle.Directions(mesh.Steps(24, 10)).Select(direction => direction * new Vector2(1.9f, .48f));
            using (mesh.At(new Vector3(-3.2f, .64f, 0), pitch: 90)) mesh.Extrude(Outline.SmoothClosed([.. surfboard]), .14f, .06f);
            mesh.Paint = Palette.Honey;
            using (mesh.At(-3.2f, .7f, 0)) mesh.AddBox(new(3.4f, .06f, .12f), .03f, 1);
        }));
        return CreateToy("Camper van", model, Palette.Milk,
            [SeatSocket(.05f, DriverHeight, "Back seat"),
            new(SocketKind.Hold, new(0, 1.2f, -2), ParentJoint: Joint.Body, CustomName: "Bed")],
            WorkMoves.Opening(RideClips.Chugging, .9f, (pose, open) => pose.Turn(Joint.Lid, x: 13 * open)));
    }

    /// <summary>Creates a school bus with a window at every seat.</summary>
    public static Toy SchoolBus(Colour colour)
    {
        const float HalfLength = 4.9f;
        float[] seatPositions = [1.35f, -.25f, -1.85f, -3.45f];
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Coach(-HalfLength, HalfLength, colour, colour, [-3.1f, HalfLength - 1.25f],
                [(HalfLength - 2.2f, HalfLength), (.65f, 2.4f), (-.95f, .4f), (-2.55f, -1.2f), (-4.4f, -2.8f)], Width);
            mesh.Paint = Palette.Night;
            foreach (float y in stackalloc[] { 1.62f, 1.3f })
                mesh.Sides(Width + .05f, .1f, .04f, Band(mesh, -HalfLength + .1f, HalfLength - .2f, y, y + .13f));
            foreach (float x in seatPositions) mesh.Seat(x - .05f, DriverHeight, Palette.Leaf);
            mesh.Paint = Palette.Milk;
            using (mesh.At(HalfLength - .9f, CabHeight + .2f, 0)) mesh.AddBlock(new(.3f, .5f, 1.5f), .12f);
            mesh.Controls(HalfLength);
            mesh.Face(HalfLength + .06f, 1.35f, .85f, Palette.Night);
            mesh.TailLamps(-HalfLength, 1.4f, 1);
            mesh.Beacon(HalfLength - .95f, CabHeight + .2f, -1, Palette.Poppy, .2f);
            mesh.Beacon(HalfLength - .95f, CabHeight + .2f, 1, Palette.Poppy, .2f);
        });
        model.AddAxles(1.16f, .76f, .56f, Palette.Milk, HalfLength - 1.25f, -3.1f);
        return new()
        {
            Name = "School bus", Puppet = model, IdleClip = RideClips.Chugging,
            Sockets = [Driver(HalfLength), .. seatPositions.Select((x, i) => SeatSocket(x, DriverHeight, $"Seat {i + 2}"))],
        };
    }

    /// <summary>Creates a double-decker bus with an open upper deck.</summary>
    public static Toy Bus(Colour colour, Colour trim)
    {
        const float HalfLength = 4.2f;
        const float Deck = CabHeight + .1f;
        float[] lowerSeats = [.75f, -.9f, -2.6f];
        float[] upperSeats = [2.4f, .75f, -.9f, -2.6f];
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Coach(-HalfLength, HalfLength, colour, null, [-2.6f, HalfLength - 1.25f],
                [(HalfLength - 2.2f, HalfLength), (-.15f, 1.75f), (-1.85f, -.4f), (-3.7f, -2.1f)], Width);
            mesh.Paint = trim;
            using (mesh.At(-.1f, Deck - .16f, 0)) mesh.AddBlock(new(2 * HalfLength - .2f, .3f, Width + .1f), .12f);
            mesh.Paint = colour;
            mesh.Sides(Width + .02f, .18f, .08f, mesh.Closed(.22f, new(-HalfLength, Deck), new(HalfLength - .55f, Deck),
                new(HalfLength - .65f, Deck + .95f), new(-HalfLength, Deck + .95f)));
            using (mesh.At(HalfLength - .7f, Deck, 0)) mesh.AddBlock(new(.2f, 1.25f, Width), .09f);
            using (mesh.At(-HalfLength + .1f, Deck, 0)) mesh.AddBlock(new(.2f, .95f, Width), .09f, 1);
            mesh.Paint = trim;
            mesh.Sides(Width + .1f, .1f, .04f, Band(mesh, -HalfLength + .2f, HalfLength - .8f, Deck + .4f, Deck + .62f));
            mesh.Sides(Width + .06f, .1f, .04f, Band(mesh, -HalfLength + .1f, HalfLength - .2f, 1.54f, 1.72f));
            foreach (float x in lowerSeats) mesh.Seat(x - .05f, DriverHeight, Palette.Ocean);
            foreach (float x in upperSeats) mesh.Seat(x - .05f, Deck + .45f, Palette.Honey);
            mesh.Controls(HalfLength);
            mesh.Face(HalfLength + .06f, 1.35f, .85f, trim);
            mesh.TailLamps(-HalfLength, 1.4f, 1);
        });
        model.AddAxles(1.16f, .76f, .56f, Palette.Honey, HalfLength - 1.25f, -2.6f);
        return new()
        {
            Name = "Bus", Puppet = model, IdleClip = RideClips.Chugging,
            Sockets =
            [
                Driver(HalfLength), .. lowerSeats.Select((x, i) => SeatSocket(x, DriverHeight, $"Seat {i + 2}")),
                .. upperSeats.Select((x, i) => SeatSocket(x, Deck + .45f, $"Upper seat {i + 1}")),
            ],
        };
    }

    static void Finish(MeshBuilder mesh, Colour bumper)
    {
        mesh.Controls(Front);
        mesh.Face(Front + .06f, 1.35f, .85f, bumper);
        mesh.TailLamps(Back, 1.4f, 1.05f);
        mesh.Bumper(Back, .7f, Width - .3f, bumper);
    }

    static Toy CreateToy(string name, RiggedModel model, Colour rims, Socket[] sockets, AnimatorController? controller = null)
    {
        model.AddAxles(1.16f, .76f, .56f, rims, axles[1], axles[0]);
        return new()
        {
            Name = name, Puppet = model, IdleClip = RideClips.Chugging, Controller = controller, Sockets = [Driver(Front), .. sockets],
        };
    }

    static void RearDoors(RiggedModel model, Colour colour, Colour trim)
    {
        var right = Model.Create(mesh =>
        {
            mesh.Paint = colour;
            using (mesh.At(-.62f, 0, 0)) mesh.AddBlock(new(1.22f, 2.9f, .16f), .07f);
            mesh.Paint = Glass;
            using (mesh.At(-.62f, 1.45f, -.06f)) mesh.AddBlock(new(.75f, .95f, .1f), .04f, 1);
            mesh.Paint = trim;
            using (mesh.At(-1.05f, 1, -.1f)) mesh.AddBox(new(.1f, .4f, .12f), .04f, 1);
        });
        model.AddPair(Joint.DoorRight, Joint.Body, new(Width / 2 - .08f, .85f, Back - .02f), right, left: right.Mirrored());
    }

    static Outline Band(MeshBuilder mesh, float from, float to, float bottom, float top) =>
        mesh.Closed(.05f, new(from, bottom), new(to, bottom), new(to, top), new(from, top));
}
