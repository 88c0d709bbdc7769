namespace Toybox.Toys.Vehicles;

/// <summary>
/// Creates the rigged models of vehicles and other toys with moving parts. Also defines their common colours and dimensions.
/// </summary>
public static class Bodywork
{
    internal static readonly Paint LampPaint = Palette.Milk.WithGlow(1);
    internal static readonly Paint GlassPaint = Palette.Sky.Mix(Palette.Milk, .45f).WithGlow(.6f);
    internal static readonly Colour MetalColour = Palette.Milk.Mix(Palette.Night, .22f);
    internal static readonly Colour DarkColour = Vehicles.Wheels.Rubber;

    /// <summary>Height of the driver's seat above the ground, in units.</summary>
    public const float DriverSeatHeight = 1.1f;
    public const float CabLength = 2.4f;
    public const float CabHeight = 3.85f;

    /// <summary>Height of a vehicle's underside above the ground, in units.</summary>
    public const float UndersideHeight = .6f;

    /// <summary>
    /// Creates the model of a vehicle with joints. Its body is drawn from the side, with the x axis pointing forward. Lengths are in units.
    /// </summary>
    /// <param name="bodyHeight">Height of the body joint above the ground.</param>
    public static RiggedModel CreateVehicleRig(Action<MeshBuilder> drawSide, float bodyHeight = 0)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, bodyHeight, 0));
        model.AddPart(Joint.Body, CreateSideViewModel(drawSide));
        return model;
    }

    /// <summary>Creates a model with a body joint at the origin and no parts. Lengths are in units.</summary>
    public static RiggedModel CreateStandingRig()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        return model;
    }

    /// <summary>Creates a rigged model with a body that stands on the ground. Moving parts can be added to it.</summary>
    public static RiggedModel CreateStandingRig(Action<MeshBuilder> drawBody)
    {
        var model = CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(drawBody));
        return model;
    }

    /// <summary>Adds a moving part, such as a lid or a door, to a rigged model. The part has its own joint.</summary>
    /// <param name="pivot">Position of the joint relative to its parent. Also the origin for drawing the part.</param>
    /// <param name="angles">Rotation of the part at rest, as Euler angles in degrees.</param>
    public static void AddMovingPart(this RiggedModel model, Joint joint, Vector3 pivot, Action<MeshBuilder> draw,
        Joint parent = Joint.Body, Vector3 angles = default)
    {
        model.AddBone(joint, parent, pivot, angles);
        model.AddPart(joint, Model.Create(draw));
    }

    /// <summary>Adds a moving part that is drawn in side view: the x axis points to the front of the vehicle.</summary>
    internal static void AddSideViewPart(this RiggedModel model, Joint joint, Vector3 pivot, Action<MeshBuilder> draw,
        Joint parent = Joint.Body)
    {
        model.AddBone(joint, parent, pivot);
        model.AddPart(joint, CreateSideViewModel(draw));
    }

    /// <summary>Creates the model of a vehicle without joints, which is drawn from the side, with the x axis pointing forward.</summary>
    public static Model CreateSideViewModel(Action<MeshBuilder> draw) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) draw(mesh);
    });

    /// <summary>Creates the socket for the driver's seat in a vehicle's cab.</summary>
    /// <param name="frontZ">Z coordinate of the front of the vehicle.</param>
    public static Socket CreateDriverSocket(float frontZ) => CreateSeatSocket(frontZ - 1.5f, DriverSeatHeight);

    public static Socket CreateSeatSocket(float z, float height, string? name = null) =>
        new(SocketKind.Seat, new(0, height, z), ParentJoint: Joint.Body, CustomName: name);

    /// <summary>Creates a place in a vehicle at which a character can stand.</summary>
    internal static Socket CreateStandSocket(float z, float height, string? name = null) =>
        new(SocketKind.Stand, new(0, height, z), ParentJoint: Joint.Body, CustomName: name);

    /// <summary>Creates the sockets of seats one behind the other, which are named "Seat", "Seat 2", "Seat 3" and so on.</summary>
    /// <param name="positions">Z coordinates of the seats.</param>
    /// <param name="firstNumber">Number of the first seat. 2 if the driver has a seat of the same kind.</param>
    internal static IEnumerable<Socket> CreateSeatSockets(IEnumerable<float> positions, float height, int firstNumber = 1) =>
        positions.Select((z, i) =>
        {
            int number = firstNumber + i;
            return CreateSeatSocket(z, height, number == 1 ? null : $"Seat {number}");
        });
}
