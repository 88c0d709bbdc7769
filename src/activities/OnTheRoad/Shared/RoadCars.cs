using Toybox.Toys.Vehicles;

namespace Mobbi.OnTheRoad;

/// <summary>
/// 3D models of open two-seater cars with luggage. The bodies are modelled in side view, with the x axis pointing forwards.
/// </summary>
static class RoadCars
{
    // Width of a car, in toy units.
    const float Width = 2.7f;
    const float BeltHeight = 1.75f;
    const float WheelRadius = .74f;

    /// <summary>Distance from the centre of the car to each axle, in toy units.</summary>
    const float AxleDistance = 2.05f;

    static readonly Joint[] wheels = [Joint.WheelFrontRight, Joint.WheelFrontLeft, Joint.WheelBackRight, Joint.WheelBackLeft];

    static readonly Colour leather = new(0xF3D9B0);

    /// <summary>3D model of a red car with suitcases and a surfboard.</summary>
    public static Toy Red { get; } = CreateCar("Red car", Palette.Poppy, Palette.Milk, static mesh =>
    {
        AddSuitcases(mesh, Palette.Ocean, Palette.Honey);
        AddSurfboard(mesh);
    });

    /// <summary>3D model of a red car with two passengers, for the menu.</summary>
    public static Toy WithPassengers { get; } = new()
    {
        Name = Red.Name,
        RiggedModel = Red.RiggedModel,
        Pieces =
        [
            new(Toy.Person(Characters.Amara), new(0, .35f, .2f), Joint.Body),
            new(Toy.Person(Characters.Leo), new(0, .35f, -1.35f), Joint.Body),
        ],
    };

    /// <summary>3D model of a yellow car with a rolled-up tent.</summary>
    public static Toy Yellow { get; } = CreateCar("Yellow car", Palette.Honey, Palette.Carrot, AddRolledTent);

    /// <summary>3D model of a mint-green car with suitcases and a beach ball.</summary>
    public static Toy Mint { get; } = CreateCar("Mint car", new(0x3CC6A8), Palette.Milk, static mesh =>
    {
        AddSuitcases(mesh, Palette.Blossom, Palette.Plum);
        using (mesh.PushTransform(-2.45f, 2.84f, .1f)) mesh.AddBeachBall(.5f, Palette.Poppy, Palette.Milk, Palette.Sky);
    });

    /// <summary>Makes a car's wheels rotate as the car moves.</summary>
    /// <param name="car">Object that contains the car model.</param>
    /// <param name="root">Object whose movement determines the wheel rotation.</param>
    public static SpinningWheels AddSpinningWheels(this SceneObject car, SceneObject root) => root.Add<SpinningWheels>(spin =>
    {
        spin.wheelTransforms = [.. wheels.Select(joint => car.GetOrAddJointHandle(joint))];
        spin.vehicleForwardOrientation = Vector3.UnitX;
    });

    static Toy CreateCar(string name, Colour bodyColour, Colour trimColour, Action<MeshBuilder> addLuggage)
    {
        var car = Bodywork.CreateVehicleRig(mesh =>
        {
            mesh.Paint = bodyColour;
            AddInnerBody(mesh);
            AddSideWalls(mesh);
            AddBonnet(mesh);
            AddBoot(mesh);
            mesh.Paint = trimColour;
            AddSideStripes(mesh);
            AddSeats(mesh);
            AddWindscreenFrame(mesh);
            AddLampsAndBumpers(mesh);
            addLuggage(mesh);
        });
        car.AddAxles(sideOffset: 1.16f, WheelRadius, thickness: .54f, Palette.Milk, AxleDistance, -AxleDistance);
        return new()
        {
            Name = name,
            RiggedModel = car,
            Controller = RoadAnimators.Car,
            Sockets =
            [
                VehicleSockets.CreateSeatSocket(.1f, height: 1.02f),
                VehicleSockets.CreateSeatSocket(-1.45f, height: 1.02f, name: "Back seat"),
            ],
        };
    }

    // Adds the inner part of the car body, which ends below the seats, between the side walls.
    static void AddInnerBody(MeshBuilder mesh)
    {
        const float FloorHeight = BeltHeight - .5f;
        var outline = CreateOutline(mesh, cornerRadius: .3f, new(-3.2f, 1), new(-3.05f, 1.62f), new(-2.3f, FloorHeight),
            new(1.3f, FloorHeight), new(2.7f, 1.1f), new(3.2f, .95f));
        mesh.AddExtruded(outline, Width - .1f, edgeRadius: .2f);
    }

    static void AddSideWalls(MeshBuilder mesh)
    {
        const float DoorHeight = BeltHeight - .08f;
        var outline = CreateOutline(mesh, cornerRadius: .34f, new(-3.25f, 1), new(-3.15f, 1.72f), new(-2.5f, BeltHeight + .06f),
            new(-1.9f, DoorHeight), new(1.2f, DoorHeight), new(1.7f, BeltHeight), new(2.8f, 1.62f), new(3.25f, 1.1f));
        mesh.AddSidePanels(Width, thickness: .26f, edgeRadius: .11f, outline);
    }

    /// <summary>Creates the side-view outline of a car body, with wheel arches.</summary>
    /// <param name="upperCorners">Corners of the top edge, from rear to front.</param>
    static Outline CreateOutline(MeshBuilder mesh, float cornerRadius, params ReadOnlySpan<Vector2> upperCorners) =>
        mesh.CreateBodyOutline(cornerRadius, bottom: .55f, archRadius: .9f, [-AxleDistance, AxleDistance], upperCorners);

    static void AddBonnet(MeshBuilder mesh) => mesh.AddSideProfile(Width - .1f, cornerRadius: .3f, edgeRadius: .2f,
        new(1.25f, 1), new(3.2f, .95f), new(3.12f, 1.28f), new(2.6f, 1.66f), new(1.35f, BeltHeight + .05f));

    static void AddBoot(MeshBuilder mesh) => mesh.AddSideProfile(Width - .1f, cornerRadius: .26f, edgeRadius: .18f,
        new(-3.2f, 1), new(-2, 1), new(-2, BeltHeight), new(-2.6f, BeltHeight + .04f), new(-3.12f, 1.6f));

    static void AddSideStripes(MeshBuilder mesh)
    {
        var outline = mesh.RoundedOutline(.09f, new(-1.05f, 1.12f), new(2.95f, 1.02f), new(2.9f, 1.24f), new(-1.05f, 1.34f));
        mesh.AddSidePanels(Width + .07f, thickness: .1f, edgeRadius: .04f, outline);
    }

    static void AddSeats(MeshBuilder mesh)
    {
        foreach (float x in (float[])[.05f, -1.5f]) mesh.AddSeat(x, 1.15f, leather, width: 1.6f, backrestHeight: .8f);
        mesh.AddTiltedSteeringWheel(.95f, 2.05f);
    }

    static void AddWindscreenFrame(MeshBuilder mesh)
    {
        const float SideOffset = 1.16f;
        const float TopX = 1.1f;
        const float TopHeight = 2.75f;
        mesh.Paint = Palette.Milk.WithGloss(.8f);
        foreach (float z in (float[])[-SideOffset, SideOffset])
            mesh.AddTube(radius: .08f, segments: 8, new(1.55f, BeltHeight - .1f, z), new(TopX, TopHeight, z));
        mesh.AddTube(radius: .08f, segments: 8, new(TopX, TopHeight, -SideOffset), new(TopX, TopHeight, SideOffset));
    }

    static void AddLampsAndBumpers(MeshBuilder mesh)
    {
        mesh.AddFrontEnd(3.22f, height: 1.25f, sideOffset: .9f, Palette.Milk, bumperHeight: .68f, lampSize: .3f);
        mesh.AddTailLamps(-3.24f, 1.35f, sideOffset: .95f);
        mesh.AddBumper(-3.2f, .7f, width: 2.6f, Palette.Milk);
        mesh.AddDoorHandles(-.4f, 1.5f, Width + .06f);
    }

    static void AddSurfboard(MeshBuilder mesh)
    {
        var outline = Outline.SmoothOpen(new(-2.2f, 0), new(-1.4f, -.42f), new(.8f, -.44f), new(2.2f, 0), new(.8f, .44f), new(-1.4f, .42f));
        mesh.Paint = Palette.Lagoon.WithGloss(.6f);
        using (mesh.PushTransform(new Vector3(-.6f, 2.76f, 1.25f), roll: 6.5f, pitch: 76))
            mesh.AddExtruded(outline, thickness: .14f, edgeRadius: .06f);
    }

    static void AddRolledTent(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Leaf;
        AddRoll(z: 0, radius: .42f, halfLength: 1.15f);
        // Straps of the rolled-up tent.
        mesh.Paint = Palette.Poppy;
        foreach (float z in (float[])[-.6f, .6f]) AddRoll(z, radius: .45f, halfLength: .07f);

        void AddRoll(float z, float radius, float halfLength)
        {
            using (mesh.PushTransform(-2.5f, 2.15f, z)) mesh.AddTube(radius, segments: 14, new(0, 0, -halfLength), new(0, 0, halfLength));
        }
    }

    static void AddSuitcases(MeshBuilder mesh, Colour lowerColour, Colour upperColour)
    {
        AddSuitcase(mesh, lowerColour, new(-2.5f, 2.12f, 0), width: 1.9f, height: .62f);
        AddSuitcase(mesh, upperColour, new(-2.48f, 2.64f, 0), width: 1.35f, height: .44f);
    }

    static void AddSuitcase(MeshBuilder mesh, Colour colour, Vector3 position, float width, float height)
    {
        mesh.Paint = colour.WithGloss(.4f);
        using (mesh.PushTransform(position)) mesh.AddBox(new(.95f, height, width), edgeRadius: .14f);
        // Leather straps of the suitcase.
        mesh.Paint = leather;
        foreach (float side in (float[])[-.3f, .3f])
        {
            using (mesh.PushTransform(position with { Z = side * width }))
                mesh.AddBox(new(1, height + .05f, .1f), edgeRadius: .04f, steps: 1);
        }
    }
}
