namespace Mobbi.FamilyCamping;

/// <summary>
/// Builder for the family's turquoise camper van, with a sleeping compartment above the cab and a roof that opens like a lid.
/// </summary>
sealed class FamilyVan
{
    /// <summary>Z coordinate of the van's windscreen, in model units.</summary>
    public const float Front = 4.9f;

    /// <summary>Z coordinate of the van's back, in model units.</summary>
    public const float Back = -4.7f;

    /// <summary>Height of the van's roof above the ground, in model units.</summary>
    public const float Height = 5.15f;

    /// <summary>Height of the roof rack, on which the luggage lies, in model units.</summary>
    public const float RackHeight = Height + .4f;

    /// <summary>Width of the van's body, in model units.</summary>
    public const float Width = 3.1f;

    public const float SillHeight = 2.2f;

    /// <summary>Z coordinate of the back edge of the van's large window, in model units.</summary>
    public const float WindowBack = -3.6f;

    /// <summary>Z coordinate of the front edge of the van's large window, in model units.</summary>
    public const float WindowFront = 2.1f;

    /// <summary>
    /// Z coordinate of the van's side that faces the camera, in the coordinates of the mesh, whose x axis points forward.
    /// </summary>
    public const float NearSide = -Width / 2;

    const float WheelRadius = .86f;

    /// <summary>Z coordinates of the van's axles, in model units.</summary>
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

    /// <summary>Parent of the van's passengers and load. The z axis points forward, and the x axis towards the camera.</summary>
    public Transform Cabin { get; }

    /// <summary>Roof of the van. Rotate it around its x axis to open it.</summary>
    public Transform Roof { get; }

    public List<Transform> Wheels { get; } = [];

    /// <summary>Returns the position of a passenger in the van's cabin, in model units.</summary>
    /// <param name="seat">Index of the seat. Seat 0 is the driver's seat, and the others are behind it.</param>
    public static Vector3 GetSeatPosition(int seat, float height)
    {
        const float SeatX = .15f;
        const float FrontSeatZ = 3.05f;
        const float SeatSpacing = 1.85f;
        return new(SeatX, height, FrontSeatZ - SeatSpacing * seat);
    }

    /// <summary>
    /// Adds the family to the seats of the van, turned slightly towards the camera. The seats of the children are higher.
    /// </summary>
    public SceneObject[] AddFamily(AnimatorController personController) => [.. Family.All.Select((appearance, i) =>
    {
        float seatHeight = appearance.Age.IsChild ? 1.6f : 1.4f;
        bool isDriver = i == 0;
        return Object.Scene.AddCamper(appearance, personController, GetSeatPosition(i, seatHeight), yaw: isDriver ? 22 : 42, Cabin);
    })];

    /// <summary>Adds the family's stool to the roof rack.</summary>
    public SceneObject AddStool() => Object.Scene.Add(Toy.Stool(Palette.Poppy), new(0, RackHeight, 1.3f), scale: 1.2f, parent: Cabin);

    /// <summary>Adds the family's guitar to the roof rack, and returns it with its grip.</summary>
    public (SceneObject Guitar, Transform Grip) AddGuitar()
    {
        var (guitar, grip) = Object.Scene.AddGuitar(new(0, RackHeight + .55f, .1f), Cabin);
        guitar.Transform.LocalEulerAngles = new(0, -90, 78);
        return (guitar, grip);
    }

    /// <summary>Adds a lamp that brightens the passengers' faces, which are in the shadow of the roof.</summary>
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
