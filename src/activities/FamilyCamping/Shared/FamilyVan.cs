namespace Mobbi.FamilyCamping;

/// <summary>Builds the family's turquoise camper van, with a sleeping compartment above the cab and a roof that opens like a lid.</summary>
sealed class FamilyVan
{
    /// <summary>Z coordinate of the van's windscreen, in model units.</summary>
    public const float Front = 4.9f;

    /// <summary>Z coordinate of the van's rear end, in model units.</summary>
    public const float Back = -4.7f;

    /// <summary>Height of the van's roof above the ground, in model units.</summary>
    public const float Height = 5.15f;

    /// <summary>Height of the luggage rack on the roof, in model units.</summary>
    public const float RackHeight = Height + .4f;

    /// <summary>Width of the van's body, in model units.</summary>
    public const float Width = 3.1f;

    public const float SillHeight = 2.2f;

    /// <summary>Z coordinate of the rear edge of the van's large window, in model units.</summary>
    public const float WindowBack = -3.6f;

    /// <summary>Z coordinate of the front edge of the van's large window, in model units.</summary>
    public const float WindowFront = 2.1f;

    /// <summary>Z coordinate of the van's camera-facing side, in mesh space, where the x axis points forward.</summary>
    public const float NearSide = -Width / 2;

    const float WheelRadius = .86f;

    /// <summary>Z coordinates of the rear and front axles, in model units.</summary>
    public static readonly float[] Axles = [-2.9f, 3.1f];

    static readonly Toy body = new()
    {
        Name = "Van",
        RiggedModel = Bodywork.CreateVehicleRig(FamilyVanBody.Draw),
        Controller = FamilyVanAnimator.Controller,
    };

    static readonly Model wheel = Model.Create(mesh => mesh.AddWheel(WheelRadius, thickness: .62f, Palette.Honey));
    static readonly Model roof = Model.Create(FamilyVanRoof.Draw);

    /// <summary>Adds the van to a scene, facing right.</summary>
    public FamilyVan(Scene scene, Vector3 position)
    {
        Object = scene.Add(body, position, yaw: 90);
        Cabin = Object.Require(Joint.Body);
        var hinge = Cabin.Object.AddChild("Hinge", new(-Width / 2, Height - .1f, 0), new(0, 90, 0));
        Roof = AddPart(hinge, "Top", roof, default);
        AddLamp();
        AddWheels();
    }

    public SceneObject Object { get; }

    /// <summary>
    /// Parent transform for the passengers and the luggage. Its z axis points forward, and its x axis towards the camera.
    /// </summary>
    public Transform Cabin { get; }

    /// <summary>Roof of the van. Rotate it about its x axis to open it.</summary>
    public Transform Roof { get; }

    public List<Transform> Wheels { get; } = [];

    /// <summary>Returns the position of a seat in the van, in model units.</summary>
    /// <param name="seat">Index of the seat, from front to back. Seat 0 is the driver's seat.</param>
    /// <param name="height">Height of the seat, in model units.</param>
    public static Vector3 GetSeatPosition(int seat, float height)
    {
        const float SeatX = .15f;
        const float FrontSeatZ = 3.05f;
        const float SeatSpacing = 1.85f;
        return new(SeatX, height, FrontSeatZ - SeatSpacing * seat);
    }

    /// <summary>Seats the family in the van, turned slightly towards the camera. Kids sit higher.</summary>
    public SceneObject[] AddFamily(AnimatorController personController) => [.. Family.All.Select((appearance, i) =>
    {
        float seatHeight = appearance.Age.IsChild ? 1.6f : 1.4f;
        bool isDriver = i == 0;
        return Object.Scene.AddCamper(appearance, personController, GetSeatPosition(i, seatHeight), yaw: isDriver ? 22 : 42, Cabin);
    })];

    /// <summary>Adds the family's stool to the roof rack.</summary>
    public SceneObject AddStool() => Object.Scene.Add(Toy.Stool(Palette.Poppy), new(0, RackHeight, 1.3f), scale: 1.2f, parent: Cabin);

    /// <summary>Adds the family's guitar to the roof rack. Returns the guitar and its grip.</summary>
    public (SceneObject Guitar, Transform Grip) AddGuitar()
    {
        var (guitar, grip) = Object.Scene.AddGuitar(new(0, RackHeight + .55f, .1f), Cabin);
        guitar.Transform.LocalEulerAngles = new(0, -90, 78);
        return (guitar, grip);
    }

    /// <summary>Adds a lamp that lights up the passengers' faces in the shadow of the roof.</summary>
    void AddLamp() => Cabin.Object.AddChild("Lamp", new(2.6f, 3.6f, -.6f)).Add<Glow>(static lamp =>
    {
        lamp.Colour = Palette.Milk;
        lamp.Radius = 0;
        lamp.Range = 5;
    });

    void AddWheels()
    {
        foreach (float axle in Axles)
            foreach (float side in (float[])[-1, 1])
                Wheels.Add(AddPart(Object.Require(Joint.Root).Object, "Wheel", wheel, new(side * 1.4f, WheelRadius, axle)));
    }

    static Transform AddPart(SceneObject parent, string name, Model model, Vector3 position)
    {
        var part = parent.AddChild(name, position);
        part.Add<ModelRenderer>().Model = model;
        return part.Transform;
    }
}
